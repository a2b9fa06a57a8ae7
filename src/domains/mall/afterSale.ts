import type { OrderAddress, Parcel } from '@/domains/orders/record'
import { DAY, HOUR } from '@/values/elapsed'
import { cityMoment } from '@/values/cityTime'

/** A buyer's wish to have money back. Times are texts. */
export interface AfterSaleRecord {
  id: number
  /** A code of `REFUND_STATE`. */
  status: number
  /** A value of `AfterSaleKind`. */
  refundtype: number
  /** In yuan. */
  price: number | string
  /** Missing where money went back without an application. */
  reasonname?: string
  userremark?: string
  userpiclist?: string[] | null
  createtime: string
  canceltime?: string
  shoprefuserefundmoneytime?: string
  shoprefusereason?: string
  /** Another application is possible after a refusal. */
  againaply?: number | boolean
  agreereturngoodstime?: string
  /** Where the goods go back to. */
  shoprefundaddress?: Partial<OrderAddress> | null
  returngoodstime?: string
  expresslogisticsinfo?: Parcel | null
}

/** The order that an after-sale belongs to. */
export interface AfterSaleOrder {
  id: number
  payid: string
  pay_type: number
  /** Who sold it; absent for the mall's own goods. */
  shopname?: string
  mainpic: string
  name: string
  price: number | string
  num: number
}

/** A wish for money back, in the member's list of them. */
export interface ListedAfterSale {
  id: number
  /** A code of `REFUND_STATE`. */
  status: number
  createtime?: string
  orderdetail?: AfterSaleOrder
}

export const AfterSaleKind = { refund: 1, return: 2 } as const

export const afterSaleKinds: Record<number, string> = { 1: '仅退款', 2: '退货退款' }

/** How an order was paid, and how its money goes back. */
export const refundWays: Record<number, string> = {
  1: '支付宝',
  2: '微信支付',
  6: '翎币余额',
  7: '运动基金',
}

interface AfterSaleState {
  label: string
  tone?: 'danger' | 'success'
  /** What the buyer can do: take the wish back, delete it, or send the goods. */
  act?: 'cancel' | 'remove' | 'send'
  /** How long somebody has to act, in milliseconds, from one of the record's times. */
  deadline?: {
    since: 'createtime' | 'agreereturngoodstime' | 'returngoodstime'
    time: number
  }
}

const review = { since: 'createtime', time: 48 * HOUR } as const

export const REFUND_STATE: Record<number, AfterSaleState> = {
  1: { label: '等待商家审核', act: 'cancel', deadline: review },
  2: { label: '商家同意退款，退款已完成' },
  3: { label: '商家已拒绝退款', tone: 'danger' },
  4: { label: '您已撤销退款', act: 'remove' },
  5: { label: '申请退货中', act: 'cancel', deadline: review },
  6: {
    label: '商家已同意退货，请退货',
    tone: 'danger',
    act: 'send',
    deadline: { since: 'agreereturngoodstime', time: 72 * HOUR },
  },
  7: { label: '商家已拒绝退货', tone: 'success' },
  8: { label: '您已撤销退货' },
  9: { label: '已退货，等待商家收货', deadline: { since: 'returngoodstime', time: 7 * DAY } },
  10: { label: '商家收到退货，退款已完成' },
}

/** Until when the buyer or the merchant has to act, in milliseconds; undefined when nobody has to. */
export function afterSaleDeadline(record: AfterSaleRecord): number | undefined {
  const deadline = REFUND_STATE[record.status]?.deadline
  const start = deadline && cityMoment(record[deadline.since])
  return start ? start + deadline.time : undefined
}
