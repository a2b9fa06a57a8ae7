import { storedUserInfo } from '@/common/userInfo'
import type { MemberCard } from './memberCard'
import { pageAddress } from '@/runtime/address'

/** Which ways to pay are offered, by their value in `PAY_WAY`. */
export type OfferedWays = Record<number, boolean>

/** The order as the back end gets it: a value of `ORDER_TYPE` and what its kind asks for. */
export interface OrderRequest {
  type: number
  [field: string]: unknown
}

/** What the checkout shows of a purchase, and what bounds it. Further fields are passed over. */
export interface CheckoutGoods {
  id?: number
  /** The seller: a venue, a coach, a shop. */
  title?: string
  icon?: string
  image?: string
  name?: string
  /** In yuan, for one. */
  price?: number | string
  original_price?: number | string
  venue_id?: number
  /** Alipay and the messenger when absent. */
  payWay?: OfferedWays
  cardList?: MemberCard[]
  /** Mall goods: the most that can be bought; `stock` counts when there is no limit. */
  limit_num?: number
  stock?: number
  /** Other kinds: a quantity can be chosen between these. */
  showNum?: boolean
  buy_min?: number
  buy_max?: number
  // oxlint-disable-next-line typescript/no-explicit-any -- each kind has particulars of its own
  [particular: string]: any
}

/** What a selling page hands to the checkout. */
export interface HandOff {
  goodsInfo: CheckoutGoods
  orderInfo: OrderRequest
  /** Who chose it; visitors log in at the checkout, and their cards are not known before. */
  buyer?: number
}

/** The hand-offs of this run, as the checkout's address carries them, each with its buyer. */
const handOffs = new Map<string, number | undefined>()

/**
 * The address of the checkout for one purchase:
 * `this.$tool.topages(checkoutAddress(goods, { type: this.$enum.ORDER_TYPE.MATCH.value, match_id }))`
 */
export function checkoutAddress(goodsInfo: CheckoutGoods, orderInfo: OrderRequest): string {
  const handOff: HandOff = { goodsInfo, orderInfo }
  const paydata = JSON.stringify(handOff)
  handOffs.set(paydata, storedUserInfo().id)
  return pageAddress('/packageB/pay/pay', { paydata })
}

/**
 * What one of the app's pages has handed over: it names the price that the back end gave. A text from
 * anywhere else could ask for less than is then taken, and is no hand-off.
 */
export const handedOver = (paydata = ''): HandOff | undefined =>
  handOffs.has(paydata) ? { ...JSON.parse(paydata), buyer: handOffs.get(paydata) } : undefined

/** Where a member pays an order that was submitted before, in place of a second one. */
export const unpaidOrderAddress = (type: number, id: number | string) =>
  pageAddress('/packageE/order/detail', { type, id, payshows: true })

const MONEY = 1
const MEMBER_CARD = 2

/** The ways to pay a course, from the codes in its `pay_type`. Coaches of their own take no sports fund. */
export function courseWays(
  payTypes: (number | string)[],
  seller: 'venue' | 'instructor',
): OfferedWays {
  const codes = payTypes.map(Number)
  const ways: OfferedWays = {}
  if (codes.includes(MONEY))
    Object.assign(ways, { 1: true, 2: true, 3: false, 4: seller === 'venue' })
  if (codes.includes(MEMBER_CARD)) ways[5] = true
  return ways
}
