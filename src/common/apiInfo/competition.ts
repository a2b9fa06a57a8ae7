import { filled, given, labelled, optional, paging, phone } from './fields'
import type { ApiGroup } from './types'

export const Competition = {
  InfomationList: {
    url: '/home/raceinfo/lists',
    params: { match_id: {}, ...paging(), keyword: {} },
    autoAlert: false,
  },
  InfomationDetail: {
    url: '/home/raceinfo/detail',
    desc: '赛事-详情',
    params: optional('id', 'match_id'),
  },
  MatchStyleImage: {
    url: '/home/match_picture/lists',
    params: { match_id: filled('赛事ID不能为空'), ...optional('page', 'size', 'keywords') },
  },
  MatchStyleVideo: {
    url: '/home/match_picture/videoLists',
    params: { match_id: filled('赛事ID不能为空'), ...optional('page', 'size', 'keywords') },
  },
  MatchPartnerList: {
    url: '/home/match_partner/lists',
    params: { match_id: filled('赛事ID不能为空') },
  },
  AnnouncementList: {
    url: '/home/Match/endList',
    desc: '赛事 公告 公示',
    params: { ...paging(), keyword: {} },
  },
  MyList: {
    url: '/user/Order_Match/lists',
    params: { ...paging(), keyword: {} },
    autoAlert: false,
  },
  Register: {
    url: '/user/Order_Match/submit',
    desc: '赛事报名',
    data: {
      id: labelled('赛事ID'),
      progrom_id: labelled('赛事ID'),
      expenses: { ...given('不能为空'), default: 10 },
      username: labelled('用户名'),
      sex: labelled('性别'),
      phone: phone('不能为空', '请填写正确的手机', '手机号'),
    },
  },
  RegisterList: {
    url: '/home/Match/lists',
    params: {
      ...paging(),
      ...optional('keyword', 'sport_id', 'type', 'time_sort', 'stage', 'cid'),
    },
    autoAlert: false,
  },
  Detail: { url: '/home/Match/detail', desc: '火热报名', params: { id: labelled('赛事ID') } },
  Follow: {
    url: '/user/Favorites/doAction',
    desc: '点赞',
    data: {
      object_id: labelled('赛事ID'),
      object_type: { require: true, default: 3 },
      type: { require: true },
    },
  },
  FollowCancel: {
    url: '/competition/detail/followCancel',
    desc: '取消点赞',
    data: { id: labelled('赛事ID') },
  },
  Progrom: { url: '/home/Match/projectList', desc: '赛事项目', params: { id: labelled('赛事ID') } },
  ProgromRegister: {
    url: '/home/Match/projectList',
    desc: '赛事-报名',
    params: { id: labelled('赛事ID') },
  },
  ProgromResult: {
    url: '/home/Match/projectResult',
    desc: '赛事项目-结果',
    params: { ...paging(), keyword: {}, id: labelled('赛事ID'), progrom_id: labelled('项目ID') },
    autoAlert: false,
  },
  MyInfo: {
    url: '/competition/mine/detail',
    desc: '赛事--我的赛事-详情',
    params: { id: labelled('我的赛事ID') },
  },
  RecommentList: {
    url: '/home/Match/recommentList',
    desc: '赛事-其它赛事推荐',
    params: { id: labelled('赛事ID') },
  },
  QRCodeInfo: {
    url: '/user/Order_Match/qrcodeDetail',
    desc: '赛事--查看签到码',
    params: { code: labelled('我的赛事ID') },
    autoAlert: false,
  },
  QRSignUp: {
    url: '/user/Order_Match/doSign',
    desc: '用户开始签到码',
    data: { code: labelled('赛事签到码'), id: labelled('赛事签到码') },
    autoAlert: false,
  },
  Member: {
    url: '/home/Match/joinList',
    desc: '报名人员列表',
    params: {
      id: labelled('我的赛事ID'),
      ...paging(1000),
      page_size: { require: true, default: 1000 },
      keyword: {},
    },
  },
  ProjectDetail: {
    url: '/home/match/projectDetail',
    desc: '项目报名',
    params: { id: labelled('项目报名ID') },
  },
  LiveSportList: { url: '/home/match_live/lists', params: { match_id: labelled('赛事ID') } },
} satisfies ApiGroup
