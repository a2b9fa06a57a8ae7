import { ORDER_TYPE } from '@/common/enums'
import { OLDER_ORDER_TYPE, ORDER_STATUS, type OrderRecord } from '@/domains/orders/record'
import { showRefund } from '@/domains/orders/rules'

const { unpaid, paid, ready, review, revoked } = ORDER_STATUS

export interface DetailButton {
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
    | 'cancelSignUp'
    | 'pay'
    | 'cancelBooking'
    | 'requestRefund'
  isPrimary?: boolean
  isOffered(order: OrderRecord): boolean
}

const isMall = ({ type }: OrderRecord) => type === ORDER_TYPE.MALL.value
const isOlderCourse = ({ type }: OrderRecord) => type === OLDER_ORDER_TYPE.course

const buttons: DetailButton[] = [
  {
    label: '售后详情',
    act: 'openAfterSale',
    isOffered: (order) => isMall(order) && Boolean(order.refundinfo),
  },
  {
    label: '申请退款',
    act: 'applyForRefund',
    isOffered: (order) => isMall(order) && order.status === paid,
  },
  {
    label: '申请退货',
    act: 'applyForReturn',
    isOffered: (order) => isMall(order) && order.status === ready,
  },
  {
    label: '确认收货',
    act: 'confirmReceipt',
    isPrimary: true,
    isOffered: (order) => isMall(order) && order.status === ready,
  },
  {
    label: '立即评价',
    act: 'evaluate',
    isPrimary: true,
    isOffered: (order) => isMall(order) && order.status === review,
  },
  {
    label: '重新预约',
    act: 'bookAgain',
    isPrimary: true,
    isOffered: (order) =>
      isOlderCourse(order) && (order.status === revoked || order.status === review),
  },
  { label: '取消支付', act: 'cancelPayment', isOffered: ({ status }) => status === unpaid },
  {
    label: '取消报名',
    act: 'cancelSignUp',
    isOffered: ({ type, status }) => type === ORDER_TYPE.MARATHON.value && status === paid,
  },
  {
    label: '立即支付',
    act: 'pay',
    isPrimary: true,
    isOffered: ({ status }) => status === unpaid,
  },
  {
    label: '取消预约',
    act: 'cancelBooking',
    isOffered: (order) => isOlderCourse(order) && order.status === paid,
  },
  {
    label: '申请退款',
    act: 'requestRefund',
    isOffered: (order) =>
      order.status === paid && showRefund(order) && !(Number(order.couponPrice) > 0),
  },
]

/** What the buyer can do about an order on its own page. */
export const buttonsFor = (order: OrderRecord) => buttons.filter((one) => one.isOffered(order))
