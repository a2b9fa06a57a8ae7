import type { AfterSaleRecord } from '../../../src/domains/mall/afterSale.ts'
import { readSeconds } from '../../../src/values/dates.ts'
import { DAY, HOUR } from '../../../src/values/elapsed.ts'
import { Collection } from '../collection.ts'
import { moment } from '../seeded.ts'

export const AfterSaleKind = { refund: 1, return: 2 } as const

export const AfterSaleStatus = {
  refundAsked: 1,
  refunded: 2,
  refundRefused: 3,
  refundCancelled: 4,
  returnAsked: 5,
  /** The buyer is to send the goods. */
  returnAgreed: 6,
  returnRefused: 7,
  returnCancelled: 8,
  returnSent: 9,
  returnRefunded: 10,
} as const

const { refundAsked, refunded, returnAsked, returnAgreed, returnCancelled } = AfterSaleStatus
const { returnSent, returnRefunded } = AfterSaleStatus

/** A buyer's wish to have money back, with or without a return of goods. */
export interface AfterSale extends Omit<
  AfterSaleRecord,
  'shoprefundaddress' | 'expresslogisticsinfo'
> {
  order_id: number
  member_id: number
  price: number
  userremark: string
  userpiclist?: string[]
  refundtime?: string
  /** Another application is possible after a refusal. */
  againaply?: 1
  /** The parcel that goes back. */
  parcel_id?: number
}

export const afterSales = new Collection<AfterSale>()

/** The last one of an order. */
export const afterSaleOf = (order_id: number): AfterSale | undefined =>
  afterSales.all.findLast((one) => one.order_id === order_id)

const open: number[] = [refundAsked, returnAsked, returnAgreed, returnSent]

export const isOpen = ({ status }: AfterSale) => open.includes(status)

export const isRefunded = ({ status }: AfterSale) =>
  status === refunded || status === returnRefunded

/** The money goes back. */
export function refund(one: AfterSale) {
  one.status = one.refundtype === AfterSaleKind.refund ? refunded : returnRefunded
  one.refundtime = moment()
}

/** What a merchant does not answer in time is refunded; goods that are not sent back in time are kept. */
export function endLate(one: AfterSale) {
  const isOver = (since: string | undefined, time: number) =>
    readSeconds(since ?? one.createtime) * 1000 + time <= Date.now()
  const { status, agreereturngoodstime, returngoodstime } = one
  if (status === returnAgreed && isOver(agreereturngoodstime, 72 * HOUR)) {
    Object.assign(one, { status: returnCancelled, canceltime: moment() })
  }
  const isUnanswered =
    (status === refundAsked || status === returnAsked) && isOver(one.createtime, 48 * HOUR)
  if (isUnanswered || (status === returnSent && isOver(returngoodstime, 7 * DAY))) refund(one)
}
