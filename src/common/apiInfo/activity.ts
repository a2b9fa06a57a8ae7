import { filled, given, labelled, optional, paging, phone } from './fields'
import type { ApiGroup } from './types'

export const Activity = {
  ActivityType: {
    url: '/home/Activity/projectList',
    desc: '活动-类型列表',
    params: { id: labelled('我的活动号') },
  },
  MyList: {
    url: '/user/Order_Activity/lists',
    desc: '活动--我的活动',
    params: { ...paging(), state: {}, keyword: {} },
  },
  HotSignUp: {
    url: '/home/Activity/lists',
    params: {
      ...paging(),
      ...optional('keyword', 'activity_id', 'sport_id', 'time_sort', 'stage', 'cid'),
    },
    autoAlert: false,
  },
  Register: {
    url: '/user/Order_Activity/submit',
    desc: '活动报名',
    data: {
      id: labelled('活动ID'),
      progrom_id: labelled('活动项ID'),
      expenses: { ...given('不能为空'), default: 0 },
      username: labelled('用户名'),
      sex: labelled('性别'),
      phone: phone('不能为空', '请填写正确的手机', '手机号'),
    },
  },
  DetailByMine: {
    url: '/activity/mine/detail',
    desc: '我的活动详情',
    params: { id: labelled('我的活动号') },
  },
  RecommentList: { url: '/activity/recomment/list', params: { id: labelled('我的活动号') } },
  Detail: { url: '/home/Activity/detail', params: { id: labelled('活动号') } },
  Follow: { url: '/activity/follow', desc: '点赞', data: { id: labelled('活动号') } },
  FollowCancel: {
    url: '/activity/followCancel',
    desc: '点赞取消',
    data: { id: labelled('活动号') },
  },
  QRCodeInfo: {
    url: '/user/Order_Activity/qrcodeDetail',
    desc: '获取用户的签到码',
    params: { code: labelled('活动号') },
    autoAlert: false,
  },
  QRSignUp: {
    url: '/user/Order_Activity/doSign',
    data: { code: labelled('活动号'), id: labelled('活动号') },
    autoAlert: false,
  },
  ProjectDetail: {
    url: '/home/activity/projectDetail',
    params: { id: labelled('活动号') },
    autoAlert: false,
  },
  Member: {
    url: '/home/Activity/joinList',
    params: {
      id: labelled('我的赛事ID'),
      page: { require: true, default: 1 },
      size: { default: 1000 },
      page_size: { default: 1000 },
      keyword: {},
    },
  },
  ClubActivityList: {
    url: '/club/activity/lists',
    params: { ...paging(20), cid: filled('请选择俱乐部ID') },
  },
} satisfies ApiGroup
