import { ORDER_TYPE } from '../../../src/common/enums.ts'
import type { OrderedGoods, OrderRecord } from '../../../src/domains/orders/record.ts'
import { isDeletable, showRefund } from '../../../src/domains/orders/rules.ts'
import { refuse } from '../../answers.ts'
import type { Call, Values } from '../../call.ts'
import {
  afterSaleOf,
  afterSales,
  AfterSaleKind,
  AfterSaleStatus,
  endLate,
  isOpen,
  isRefunded,
} from './afterSales.ts'
import { Collection, type KeptOnly } from '../collection.ts'
import { checkCourseWay } from './courseWays.ts'
import { deduct, type Deductions, returnDeductions, takeDeductions } from './deductions.ts'
import { payFromCard } from './heldCards.ts'
import type { Member } from '../members/members.ts'
import { olderKindNames } from './olderOrders.ts'
import { parcelRecord, parcels } from './parcels.ts'
import { orderInformation } from './payments.ts'
import { moment } from '../seeded.ts'

export const OrderStatus = {
  unpaid: 0,
  /** Paid: goods wait for shipping, a booking for its day. */
  paid: 1,
  /** Goods are under way; others can be used. */
  ready: 2,
  review: 3,
  finished: 4,
  cancelled: 5,
  /** Cancelled, of the older kinds. */
  revoked: -1,
} as const

const GOODS_STATUS = ['待付款', '待发货', '待收货', '待评价', '已完成', '已取消']
const BOOKING_STATUS = ['待付款', '已支付', '待使用', '待评价', '已完成', '已取消']
const OLDER_STATUS: Record<number, string> = { [-1]: '已取消', 8: '已退款' }

/** How an order was paid, as the app numbers it. */
export const PayType = {
  none: 0,
  alipay: 1,
  wxpay: 2,
  card: 3,
  coupon: 5,
  coin: 6,
  fund: 7,
  /** Came with another purchase. */
  activity: 8,
  coachCard: 9,
} as const

/** An unpaid order is cancelled after five minutes, one of the older kinds after an hour. */
const secondsToPay = ({ type }: Order) => (type in olderKindNames ? 3600 : 300)

/** What a member is about to buy, priced by the seller. */
export interface Offer
  extends Deductions, KeptOnly<OrderRecord, 'title' | 'image' | 'price' | 'goodsInfo'> {
  /** In yuan, for all that is bought. */
  price: number
  /** As the order pages read it: `id`, `name`, `image`, `num`, `venue_id` … */
  goodsInfo: Values
  addressInfo?: Values
}

export interface Order
  extends
    Offer,
    KeptOnly<
      OrderRecord,
      'id' | 'no' | 'type' | 'status' | 'time' | 'payTime' | 'payType' | 'remark'
    > {
  /** What it cost before coupon, coins and fund, where they took something off. */
  originalPrice?: number
  member_id: number
  /** Until when a ticket or a booking counts. */
  endtime?: string
  card?: Values
  memberCardPrice?: number
  /** When goods were sent, and how. */
  deliverytime?: string
  parcel_id?: number
  cancelTime?: string
  /** The present order service does not know it. */
  olderOnly?: true
  /** Its buyer no longer sees it; what came of it stays. */
  deleted?: true
  /** What only the older kinds have. */
  particulars?: Values
}

/** What one kind of order sells. */
export interface Seller {
  /** Checks and prices what a member asks for. */
  offer(request: Call, member: Member): Offer
  /** Refuses a payment where what was ordered cannot be had any more. */
  checkPayable?(order: Order): void
  /** Hands over what was bought. */
  paid?(order: Order): void
  cancelled?(order: Order): void
  /** Whether what was ordered cannot come about any more; the money goes back. */
  isLost?(order: Order): boolean
  /** Pays an order from one of the seller's own cards; without it, those of the venues do. */
  payFromCard?(order: Order, card_id: number | string): Partial<Order>
}

const sellers = new Map<number, Seller>()

/** Names the seller of a kind: `sell(ORDER_TYPE.VENUE_SITE, { offer, paid })`. */
export const sell = ({ value }: { value: number }, seller: Seller) =>
  void sellers.set(value, seller)

export const orders = new Collection<Order>()

const now = () => Math.floor(Date.now() / 1000)

/** Does what is due by now: nobody pays, or a merchant does not answer. */
function bringUpToDate(order: Order): Order {
  if (order.status === OrderStatus.unpaid && order.time + secondsToPay(order) <= now()) {
    closeOrder(order)
  }
  const afterSale = afterSaleOf(order.id)
  if (afterSale && isOpen(afterSale)) {
    endLate(afterSale)
    if (isRefunded(afterSale)) closeOrder(order)
  }
  if (order.status !== OrderStatus.cancelled && sellers.get(order.type)?.isLost?.(order)) {
    if (isPaid(order)) giveBack(order)
    else closeOrder(order)
  }
  return order
}

export function closeOrder(order: Order) {
  order.status = OrderStatus.cancelled
  order.cancelTime = moment()
  returnDeductions(order)
  sellers.get(order.type)?.cancelled?.(order)
}

type OrderTest = (order: Order) => unknown

/** The member's orders at both order services, newest first. */
export const everyOrderOf = (member: Member, test: OrderTest = () => true): Order[] =>
  orders
    .filter(
      (order) => order.member_id === member.id && !order.deleted && test(bringUpToDate(order)),
    )
    .toSorted((one, other) => other.time - one.time || other.id - one.id)

/** The member's orders, newest first; those of one kind or status when asked for. */
export const ordersOf = (member: Member, test: OrderTest = () => true): Order[] =>
  everyOrderOf(member, (order) => !order.olderOnly && test(order))

/** One of the member's orders; others are refused. */
export const ownOrder = (member: Member, id: number | string): Order =>
  everyOrderOf(member, (order) => order.id === Number(id))[0] ?? refuse('没有找到该订单')

/** The orders of everyone that count still. */
export const liveOrders = (test: OrderTest): Order[] =>
  orders.filter((order) => test(order) && bringUpToDate(order).status !== OrderStatus.cancelled)

/** The live orders of everyone for the same goods: they take up its places. */
export const ordersFor = ({ value }: { value: number }, goods_id: number): Order[] =>
  liveOrders((order) => order.type === value && order.goodsInfo.id === goods_id)

/** Prices and keeps what the member asks for; a free order is paid at once. */
export function submitOrder(call: Call, type = call.number('type', '支付类型错误')): Order {
  const { member } = call
  const seller = sellers.get(type) ?? refuse('暂不支持该类型订单')
  const offer = seller.offer(call, member)
  const venue_id = Number(offer.goodsInfo.venue_id) || 0
  const { coupon, taken, price } = deduct(call, member, { price: offer.price, venue_id })
  const isReduced = price < offer.price
  if (isReduced) checkCourseWay(offer.goodsInfo, 'money')
  const order = placeOrder(
    member,
    type,
    { ...offer, ...taken, price, ...(isReduced && { originalPrice: offer.price }) },
    call.text('remark'),
  )
  takeDeductions(order, coupon)
  return order
}

export function placeOrder(member: Member, type: number, offer: Offer, remark = ''): Order {
  const time = now()
  const order = orders.add({
    ...offer,
    no: `${type}${time}${String(orders.all.length).padStart(4, '0')}`,
    member_id: member.id,
    type,
    status: OrderStatus.unpaid,
    time,
    payTime: '',
    payType: PayType.none,
    remark,
  })
  if (order.price <= 0) settle(order, deductionThatPaid(order))
  return order
}

/** What has paid an order from which nothing is left. */
function deductionThatPaid({ fundPrice, coinNum, couponPrice }: Order): number {
  if (fundPrice) return PayType.fund
  if (coinNum) return PayType.coin
  return couponPrice ? PayType.coupon : PayType.none
}

/**
 * Starts a payment of the order. A member card pays at once; a provider's payment is settled when the
 * provider has taken the money, and the app gets its order information.
 */
export function payOrder(order: Order, way: string, card_id?: number | string) {
  checkPayable(order)
  checkCourseWay(order.goodsInfo, way === 'card' ? 'card' : 'money')
  if (way === 'card') {
    if (order.coinNum || order.couponPrice || order.fundPrice)
      refuse('优惠后的订单不能使用会员卡支付')
    const seller = sellers.get(order.type)
    const pay = seller?.payFromCard ?? payFromCard
    Object.assign(order, pay(order, card_id || refuse('请选择会员卡')))
    settle(order, seller?.payFromCard ? PayType.coachCard : PayType.card)
    return null
  }
  if (way !== 'wxpay' && way !== 'alipay') return refuse('请选择支付方式')
  return orderInformation(way, order.price, () => {
    checkPayable(order)
    settle(order, PayType[way])
  })
}

/** The order may have been paid otherwise or cancelled since a payment was begun. */
export function checkPayable(order: Order) {
  if (bringUpToDate(order).status !== OrderStatus.unpaid) refuse('订单状态已变更，无法支付')
  sellers.get(order.type)?.checkPayable?.(order)
}

export function settle(order: Order, payType: number) {
  order.status = OrderStatus.paid
  order.payType = payType
  order.payTime = moment()
  sellers.get(order.type)?.paid?.(order)
}

/** A marathon takes sign-ups back; an appointment of the older kind too. */
export function revokeOrder(order: Order, type: number) {
  if (order.type !== type || order.status !== OrderStatus.paid) refuse('该订单不能取消')
  closeOrder(order)
  if (type in olderKindNames) order.status = OrderStatus.revoked
}

export function cancelOrder(order: Order) {
  if (order.status !== OrderStatus.unpaid) refuse('该订单不能取消')
  closeOrder(order)
}

/** Who orders a place again wants the new order: nobody pays for one twice. */
export const dropUnpaid = (kind: { value: number }, goods_id: number, { id }: Member) =>
  ordersFor(kind, goods_id)
    .filter(({ member_id, status }) => member_id === id && status === OrderStatus.unpaid)
    .forEach(cancelOrder)

/** Tickets and site bookings are refunded at once. */
export function refundOrder(order: Order, userremark: string) {
  if (order.payType === PayType.activity) refuse('购买后不能退款')
  const goodsInfo = order.goodsInfo as OrderedGoods
  const isVisit = order.type === ORDER_TYPE.INTO_SCHOOL.value && !order.useFund
  const isRefundable =
    !order.goodsInfo.scan_time &&
    (isVisit || showRefund({ ...order, goodsInfo })) &&
    !order.couponPrice
  if (order.status !== OrderStatus.paid || !isRefundable) refuse('该订单不能申请退款')
  giveBack(order, userremark)
}

/** Returns what was paid, and ends the order. */
function giveBack(order: Order, userremark = '') {
  const { id: order_id, member_id, price } = order
  const [createtime, refundtime] = [moment(), moment()]
  afterSales.add({
    order_id,
    member_id,
    refundtype: AfterSaleKind.refund,
    status: AfterSaleStatus.refunded,
    price,
    userremark,
    createtime,
    refundtime,
  })
  closeOrder(order)
}

/** Goods have arrived. */
export function receiveOrder(order: Order) {
  if (order.status !== OrderStatus.ready || !order.addressInfo) refuse('该订单还不能确认收货')
  const afterSale = afterSaleOf(order.id)
  if (afterSale && isOpen(afterSale)) refuse('该订单正在售后中')
  order.status = OrderStatus.review
}

export function deleteOrder(order: Order) {
  if (!isDeletable(order)) refuse('该订单还不能删除')
  order.deleted = true
}

export const isPaid = ({ status }: Pick<Order, 'status'>) =>
  status >= OrderStatus.paid && status !== OrderStatus.cancelled

const kindName = (type: number) =>
  Object.values(ORDER_TYPE).find(({ value }) => value === type)?.desc ?? olderKindNames[type] ?? ''

function statusName({ id, status, addressInfo }: Order): string {
  if (addressInfo) return GOODS_STATUS[status] ?? OLDER_STATUS[status]!
  const afterSale = afterSaleOf(id)
  if (afterSale && isOpen(afterSale)) return '待退款'
  return BOOKING_STATUS[status] ?? OLDER_STATUS[status]!
}

/** The order as the order pages read it; the code for the door comes with the payment. */
export function orderRecord(kept: Order) {
  const { member_id: _member, particulars, parcel_id = 0, ...order } = kept
  const afterSale = afterSaleOf(order.id)
  const parcel = parcels.get(parcel_id)
  const { order_qrcode_number, ...goodsInfo } = order.goodsInfo
  return {
    couponPrice: 0,
    coinPrice: 0,
    coinNum: 0,
    ...order,
    ...particulars,
    ...(parcel && {
      [order.type in olderKindNames ? 'expresslogisticsinfo' : 'expressInfo']: parcelRecord(parcel),
    }),
    goodsInfo: { ...goodsInfo, ...(isPaid(order) && { order_qrcode_number }) },
    typeName: kindName(order.type),
    statusName: statusName(kept),
    createTime: moment((order.time * 1000 - Date.now()) / 86_400_000),
    originalPrice: order.originalPrice ?? order.price,
    ...(afterSale && {
      refundid: afterSale.id,
      refundinfo: { status: afterSale.status, refundtime: afterSale.refundtime },
    }),
  }
}
