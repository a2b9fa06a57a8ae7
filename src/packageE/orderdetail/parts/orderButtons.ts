import { MALL_ORDER_KIND, MALL_ORDER_STATUS, type MallOrderRecord } from '@/domains/mall/mallOrder'

const { goods, course, venue } = MALL_ORDER_KIND
const { revoked, unpaid, paid, ready, review } = MALL_ORDER_STATUS
const PAID_OFFLINE = 6

export interface OrderButton {
  label: string
  /** The page's method. */
  act:
    | 'openAfterSale'
    | 'applyForRefund'
    | 'applyForReturn'
    | 'confirmReceipt'
    | 'evaluate'
    | 'bookAgain'
    | 'cancelPayment'
    | 'openPayment'
    | 'cancelBooking'
  isPrimary?: boolean
}

type Offer = OrderButton & { isOffered(order: MallOrderRecord): unknown }

const when =
  (kind: number, ...statuses: number[]) =>
  ({ type, status }: MallOrderRecord) =>
    type === kind && statuses.includes(status)

const offers: Offer[] = [
  {
    label: '售后详情',
    act: 'openAfterSale',
    isOffered: ({ type, refundinfo }) => type === goods && refundinfo,
  },
  { label: '申请退款', act: 'applyForRefund', isOffered: when(goods, paid) },
  { label: '申请退货', act: 'applyForReturn', isOffered: when(goods, ready) },
  { label: '确认收货', act: 'confirmReceipt', isPrimary: true, isOffered: when(goods, ready) },
  { label: '立即评价', act: 'evaluate', isPrimary: true, isOffered: when(goods, review) },
  {
    label: '重新预约',
    act: 'bookAgain',
    isPrimary: true,
    isOffered: when(course, revoked, review),
  },
  { label: '取消支付', act: 'cancelPayment', isOffered: when(goods, unpaid) },
  { label: '立即支付', act: 'openPayment', isPrimary: true, isOffered: when(goods, unpaid) },
  { label: '取消预约', act: 'cancelBooking', isOffered: when(course, paid) },
  {
    label: '申请退款',
    act: 'applyForRefund',
    isOffered: (order) => when(venue, ready)(order) && order.paytype !== PAID_OFFLINE,
  },
]

/** What the buyer can do about an order of the older order service. */
export const buttonsFor = (order: MallOrderRecord): OrderButton[] =>
  offers.filter(({ isOffered }) => isOffered(order))
