import { filled } from './fields'
import type { ApiGroup } from './types'

export const MatchNew = {
  List: {
    url: '/match/index/lists',
    params: { status: {}, page: { default: 1 }, size: { default: 20 } },
  },
  Project: {
    Detail: { url: '/match/project/details', params: { project_id: filled('请选择赛事项目') } },
  },
  Leader: {
    PlayerList: {
      url: '/match/leader/playerLists',
      params: { match_id: filled('赛事ID不能为空') },
    },
  },
  Live: {
    Detail: { url: '/match/live/detail', params: { id: filled('请选择直播ID') } },
    Lists: { url: '/match/live/lists', params: { match_id: filled('请选择一个赛事') } },
  },
  Raceinfo: {
    Detail: { url: '/match/raceinfo/detail', params: { id: filled('请选择一个风采详情') } },
  },
  Profile: {
    GetRealName: { url: '/user/profile/getRealName' },
  },
  Order: {
    List: { url: '/match/order/lists' },
    Detail: { url: '/match/order/detail', params: { order_id: filled('请选择一个订单') } },
    CheckPaid: { url: '/match/order/checkPaid', params: { order_id: filled('请选择一个订单') } },
    Pay: {
      url: '/match/order/pay',
      data: {
        order_id: filled('请选择一个订单'),
        payment_type: filled('请选择一个支付类型'),
        method: { require: true, default: 'app' },
      },
    },
    Cancel: { url: '/match/order/cancel', data: { order_id: filled('请选择一个订单') } },
  },
  Schedule: {
    Detail: { url: '/match/schedule/details', params: { schedule_id: filled('请选择赛程') } },
  },
} satisfies ApiGroup
