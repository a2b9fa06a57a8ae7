import { config } from '../config'
import { withBase } from './withBase'

/** The addresses of the online marathons and of the friendship walks. */
export const marathonConfig = withBase(config.host, {
  marathonLine: '/marathon/point/lists',
  marathonPartnerList: '/marathon/point/partnerLists',
  marathonOrderList: '/marathon/order/lists',
  marathonList: '/marathon/index/lists',
  marathonDetail: '/marathon/index/detail',
  marathonPackageList: '/marathon/index/packageLists',
  marathonRank: '/marathon/statistic/lists',
  marathonSubmit: '/marathon/order/submit',
  marathonPay: '/marathon/order/pay',
  marathonCheckPaid: '/marathon/order/checkPaid',
  marathonCheckSubmit: '/marathon/order/checkSubmit',
  marathonNewCheckPaid: '/marathon/order/checkNewPaid',
  marathonDefaultAddress: '/user/address/default',
  marathonCancel: '/marathon/order/cancel',
  marathonDelete: '/marathon/order/delete',
  marathonRefund: '/marathon/order/refund',
  marathonCancelRefund: '/marathon/order/cancelRefund',
  marathonOrderDetail: '/marathon/order/detail',
  marathonRecord: '/marathon/order/record',
  marathonRunRecord: '/marathon/record/lists',
  marathonPassPoint: '/marathon/record/pointLists',
  checkRealInfo: '/user/profile/checkRealName',
  friendshipActivityDetail: '/v1/gov/friendship/detail',
  friendshipActivityJoin: '/v1/gov/friendship/join',
  friendshipActivityRank: '/v1/gov/friendship/rank',
})
