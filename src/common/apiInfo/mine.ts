import { filled, optional, paging, required } from './fields'
import type { ApiGroup } from './types'

export const Mine = {
  Info: { url: '/user/Index/index' },
  Fans: { url: '/user/Follow/fansList', params: { ...paging(20), keyword: {} } },
  FansByCancel: {
    url: '/user/Follow/doAction',
    data: { user_id: { require: true }, type: { require: true, default: 2 } },
  },
  FansByFollow: {
    url: '/user/Follow/doAction',
    desc: '我的-粉丝-关注',
    data: { user_id: { require: true }, type: { require: true, default: 1 } },
  },
  Friend: { url: '/user/Follow/friendList', params: { ...paging(), keyword: {} } },
  FriendDelete: { url: '/user/friend/delete', data: required('user_id') },
  FollowList: {
    url: '/user/Follow/followList',
    desc: '我关注的列表',
    params: { ...paging(), keyword: {} },
  },
  ToDoList: { url: '/user/message/todoList', params: { ...paging(), time: {} } },
  RecordList: { url: '/user/record/lists', params: { ...paging(), income: {} } },
  CashList: {
    url: '/user/cash/lists',
    params: { ...paging(), starttime: {}, endtime: {}, type: { default: 0 } },
  },
  CashAdd: {
    url: '/user/cash/addCash',
    data: {
      money: filled('必须输入提现金额', '提现金额'),
      mode: filled('必须选择提现模式', '提现模式'),
      ...optional('bank', 'user', 'account', 'qrcode'),
      captcha: filled('请填写手机验证码'),
      remarks: {},
    },
  },
  CashWithdrawData: { url: '/user/cash/getMyWithdrawData' },
  CashCancel: {
    url: '/user/cash/cancel',
    data: { cash_id: filled('请选择要取消的提现申请', 'ID') },
  },
  CardList: {
    url: '/user/Index/cardList',
    params: { venue_id: {}, status: {}, page: { default: 1 }, is_all: { default: 0 }, type: {} },
  },
  SupplierList: { url: '/user/Favorites/supplierList', params: paging() },
  PlaceList: { url: '/user/Favorites/placeList', params: paging() },
  CommonVenue: { url: '/user/index/commonVenue', params: { page: { require: true, default: 1 } } },
  AccountCancellation: { url: '/user/public/accountCancellation' },
  CheckCacellation: { url: '/user/public/checkCacellation' },
  ActivityList: {
    url: '/user/Favorites/activityList',
    params: { page: { default: 1 }, size: { default: 10 } },
  },
  DeleteOrderVenueGrade: {
    url: '/user/order_venue_grade/delete',
    data: { id: filled('请选择要删除订单') },
  },
  DeleteOrderVenueTeam: {
    url: '/user/order_venue_team/delete',
    data: { id: filled('请选择要删除订单') },
  },
  DeleteOrderVenuePersonal: {
    url: '/user/order_venue_personal/delete',
    data: { id: filled('请选择要删除订单') },
  },
  CancelOrderVenueGrade: {
    url: '/user/order_venue_grade/cancel',
    data: { id: filled('请选择要删除订单') },
  },
  CancelOrderVenueTeam: {
    url: '/user/order_venue_team/cancel',
    data: { id: filled('请选择要删除订单') },
  },
  CancelOrderVenuePersonal: {
    url: '/user/order_venue_personal/cancel',
    data: { id: filled('请选择要删除订单') },
  },
  SportRecordDetail: { url: '/run/record/detail', params: required('id') },
} satisfies ApiGroup
