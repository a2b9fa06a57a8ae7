import { filled, given, labelled, optional, paging } from './fields'
import type { ApiGroup } from './types'

export const Club = {
  List: {
    url: '/home/club/lists',
    desc: '列表',
    params: { ...paging(), sports_id: {}, type: { require: true, default: 1 }, keyword: {} },
  },
  My: {
    url: '/home/club/mylists',
    desc: '我的',
    params: { ...paging(), type: { require: true, default: 1 }, keyword: {}, isManager: {} },
    needLogin: true,
  },
  Recomment: {
    url: '/home/club/recommendLists',
    desc: '推荐',
    params: {
      ...paging(),
      type: { require: true, default: 1 },
      ...optional('keywords', 'sports_id', 'longitude', 'latitude'),
    },
  },
  Detail: { url: '/home/club/detail', params: { id: labelled('ID') } },
  Members: {
    url: '/home/club_join/lists',
    desc: '俱乐部成员',
    params: { ...paging(), club_id: labelled('ID'), username: {}, status: { default: 1 } },
  },
  Dynamic: { url: '/home/article/clubLists', desc: '俱乐部动态', params: paging() },
  DynamicDetail: {
    url: '/home/article/detail',
    desc: '俱乐部动态详情',
    params: { id: labelled('动态ID') },
  },
  Join: {
    url: '/home/club_join/setClubJoin',
    desc: '申请加入俱乐部',
    data: {
      club_id: labelled('ID'),
      reamark: {},
      type: { default: 1 },
      pay_status: { default: 0 },
    },
  },
  LikesAndCollection: {
    url: '/home/article/setArticleRecord',
    desc: '点击收藏',
    data: { article_id: labelled('动态ID'), type: { ...labelled('类型'), default: 1 } },
    autoAlert: false,
  },
  LikesAndCollectionCancel: {
    url: '/home/article/cancelRecord',
    desc: '取消点赞和收藏',
    data: {
      article_id: labelled('动态ID'),
      id: labelled('动态ID'),
      type: { ...labelled('类型'), default: 1 },
    },
    autoAlert: false,
  },
  UserJoinClubExamine: {
    url: '/club/member/handleClubJoin',
    data: {
      club_id: labelled('俱乐部ID'),
      club_join_id: labelled('记录ID'),
      status: { require: true, default: 1 },
    },
  },
  TipOffs: {
    url: '/home/toreport/setReport',
    desc: '动态详情-举报接口',
    data: {
      type: { require: true, default: 1 },
      id: labelled('动态ID'),
      content: labelled('举报内容'),
      report_id: labelled('举报类型'),
    },
  },
  setReport: {
    url: '/home/comment_report/setReport',
    desc: '举报评论',
    data: {
      type: { ...labelled('类型'), default: 1 },
      id: labelled('举报对象ID'),
      content: labelled('举报内容'),
      report_id: labelled('举报类型'),
    },
  },
  UserRole: {
    url: '/home/club_join/myClubJoinInfo',
    desc: '获取用户俱乐部角色',
    params: { club_id: labelled('俱乐部ID') },
  },
  UserRoleModify: {
    url: '/club/member/setClubJoinRole',
    desc: '修改用户俱乐部角色',
    data: {
      club_id: labelled('俱乐部ID'),
      club_join_id: labelled('记录ID'),
      is_vice: given('不能为空', '权限'),
    },
  },
  UserRoleTrans: {
    url: '/club/profile/transfer',
    desc: '转换副主席',
    data: { club_id: labelled('俱乐部'), user_id: labelled('用户') },
  },
  UserExistVice: {
    url: '/club/profile/quitVice',
    desc: '退出副主席',
    data: { club_id: labelled('俱乐部ID') },
  },
  DeleteMember: {
    url: '/club/profile/kickOut',
    desc: '删除用户',
    data: {
      type: { require: true, default: 1 },
      club_id: labelled('俱乐部'),
      user_id: labelled('用户'),
    },
  },
  PackageLists: {
    url: '/home/club_Package/lists',
    desc: '课程列表',
    data: { club_id: labelled('俱乐部') },
  },
  CourseGroupLists: { url: '/home/venue_course/group', params: { club_id: labelled('俱乐部') } },
  Balance: { url: '/club/index/index', params: { id: filled('该俱乐部不存在', '俱乐部ID') } },
  CashList: {
    url: '/club/cash/lists',
    params: {
      club_id: filled('该俱乐部不存在', '俱乐部ID'),
      ...paging(),
      start_time: {},
      end_time: {},
    },
  },
  AddCash: {
    url: '/club/cash/addCash',
    data: {
      club_id: filled('该俱乐部不存在', '俱乐部ID'),
      money: filled('必须输入提现金额', '提现金额'),
      mode: filled('必须选择提现模式', '提现模式'),
      ...optional('bank', 'user', 'account', 'qrcode', 'captcha', 'remarks'),
    },
  },
  GetMyWithdrawData: {
    url: '/club/cash/getMyWithdrawData',
    params: { club_id: filled('请选择一个俱乐部') },
  },
  CancelCash: { url: '/club/cash/cancel', params: { id: filled('选中要取消项', '提现ID') } },
  CancelClub: { url: '/home/club_join/unjoin', data: { join_id: labelled('ID') } },
  ApplyClubJoinList: {
    url: '/club/member/applyClubJoinList',
    params: { ...paging(), club_id: labelled('ID') },
  },
  PublishActivety: {
    url: '/club/activity/addActivity',
    data: {
      is_signup: {},
      id: {},
      title: filled('请填写活动名称'),
      poster: filled('请填上传活动图片'),
      description: filled('请填写活动简介'),
      content: filled('请填写活动详情'),
      registration_time: filled('请选择报名截止时间'),
      activity_time: filled('请选择活动开始时间'),
      end_time: filled('请选择活动结束时间'),
      province: filled('请选择活动地点'),
      address: filled('请选择详细地址'),
      sport_name: filled('请选择运动类型'),
      activity_type: filled('请选择活动类型'),
      cancel_time: filled('请选择退款时间'),
      ...optional('people_number', 'sport_id', 'project'),
      type: { default: 1 },
      ...optional('longitude', 'latitude', 'location', 'city'),
      ...optional('district', 'province_code', 'city_code', 'district_code'),
    },
  },
} satisfies ApiGroup
