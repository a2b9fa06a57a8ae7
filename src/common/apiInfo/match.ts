import { filled, labelled } from './fields'
import type { ApiGroup } from './types'

export const Match = {
  List: {
    url: '/user/Order_Def_Match/lists',
    params: { page: { default: 1 }, size: { default: 10 }, status: {} },
  },
  MyReleaseList: {
    url: '/home/Def_Match/lists',
    params: { page: { default: 1 }, size: { default: 10 }, user_id: {} },
  },
  Submit: { url: '/user/Order_Def_Match/submit', data: { id: labelled('约赛项目') } },
  Refund: {
    url: '/user/Order_Def_Match/refund',
    data: { id: filled('请选择退款订单'), content: labelled('退款原因') },
  },
  CancelRefund: {
    url: '/user/Order_Def_Match/cancelRefund',
    data: { id: filled('请选择取消退款订单') },
  },
  Cancel: {
    url: '/user/Order_Def_Match/cancel',
    desc: '取消订单',
    data: { id: filled('请选择取消订单') },
  },
  Delete: {
    url: '/user/Order_Def_Match/delete',
    desc: '删除订单',
    data: { id: filled('请选择删除订单') },
  },
  MatchDelete: {
    url: '/home/Match/delRecord',
    desc: '赛事管理-删除赛事',
    data: { id: filled('请选择删除订单') },
  },
} satisfies ApiGroup
