/*
 * Builds the records that the pages of the older order service read. Orders are picked by kind;
 * olderRow makes the entry for a list, and olderDetail starts from that row and overrides or adds
 * what a single order's page needs. Both also read orderRecord, which supplies the status name,
 * the parcel and the refund. Nothing is written here directly, but picking a member's orders
 * brings them up to date first, and that can cancel or refund some of them.
 */
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { MALL_ORDER_KIND, MALL_ORDER_STATUS } from '../../../src/domains/mall/mallOrder.ts'
import type { Call, Values } from '../../call.ts'
import type { Member } from '../members/members.ts'
import { MEMBERSHIP_GOODS } from '../members/superMembership.ts'
import { cents } from '../money.ts'
import { moment } from '../seeded.ts'
import { venues } from '../venues/venues.ts'
import { afterSaleOf, isOpen, isRefunded } from './afterSales.ts'
import { evaluationOf, evaluationRecord } from './goodsEvaluations.ts'
import { olderKindNames } from './olderOrders.ts'
import { everyOrderOf, isPaid, type Order, orderRecord, PayType } from './orders.ts'

const isMall = ({ type }: Order) => type === ORDER_TYPE.MALL.value

/** The orders that the older order service keeps. */
export const olderOrdersOf = (member: Member) =>
  everyOrderOf(member, (order) => isMall(order) || order.type in olderKindNames)

/** How the older service numbers the ways to pay. */
const payTypes: Record<number, number> = {
  [PayType.alipay]: 1,
  [PayType.wxpay]: 2,
  [PayType.coin]: 3,
  [PayType.fund]: 4,
  [PayType.card]: 5,
}

/**
 * Splits the one mall type into membership and goods; other orders keep their own type as their
 * kind.
 */
function kindOf(order: Order): number {
  if (!isMall(order)) return order.type
  const isMembership = order.goodsInfo.goods_type === MEMBERSHIP_GOODS
  return isMembership ? MALL_ORDER_KIND.membership : MALL_ORDER_KIND.goods
}

/**
 * An open after-sale wins over a refunded one, and both win over the order's own status. A refund
 * also closes its order, so without this a refunded order would show as cancelled.
 */
function statusOf(order: Order): number {
  const afterSale = afterSaleOf(order.id)
  if (afterSale && isOpen(afterSale)) return MALL_ORDER_STATUS.afterSale
  return afterSale && isRefunded(afterSale) ? MALL_ORDER_STATUS.refunded : order.status
}

function boughtGoods(order: Order): Values {
  const { goodsInfo, image, particulars, price } = order
  const { payinfo = {} } = (particulars ?? {}) as { payinfo?: Values }
  // The order's price covers all pieces, so 60 yuan for 3 pieces becomes 20 each. A missing num
  // counts as one, or the division would give NaN.
  const shown = { name: goodsInfo.name, price: cents(price / Number(goodsInfo.num || 1)), image }
  // What the order keeps in payinfo comes later and so replaces the derived values. A set meal
  // gets the same name, piece price and image, except where it brings its own.
  return {
    id: goodsInfo.id,
    ...shown,
    thumbnail: image,
    images: kindOf(order) === MALL_ORDER_KIND.goods ? [image] : image,
    ...payinfo,
    ...('setMeal' in payinfo && { setMeal: { ...shown, ...(payinfo.setMeal as Values) } }),
  }
}

/** An order as the lists of the older service show it. */
export function olderRow(order: Order) {
  const { id, time, image, price, endtime, goodsInfo, particulars = {} } = order
  // The code must not reach the lists; olderDetail hands it out for a paid order only.
  const { code: _code, ...own } = particulars
  const { statusName, expressInfo, expresslogisticsinfo } = orderRecord(order) as Values
  const venue = venues.get(Number(particulars.venue_id))
  // The order's own particulars come first, so that the fields worked out below replace any of the
  // same name, payinfo among them.
  return {
    ...own,
    id,
    type: kindOf(order),
    status: statusOf(order),
    status_name: statusName,
    refundtype: afterSaleOf(id)?.refundtype,
    creatime: time,
    name: goodsInfo.name,
    mainpic: image,
    price,
    num: Number(goodsInfo.num) || 1,
    endtime,
    venueinfo: venue && { id: venue.id, name: venue.name, thumbnail: venue.thumbnail },
    expresslogisticsinfo: expresslogisticsinfo ?? expressInfo,
    payinfo: boughtGoods(order),
  }
}

/** The same with all that the order's own page shows. */
export function olderDetail(order: Order, { member }: Call) {
  const { id, no, member_id, remark, time, payTime, payType, cancelTime, particulars = {} } = order
  const { refundid, refundinfo } = orderRecord(order) as Values
  const evaluation = evaluationOf(id)
  // The raw type will do here, since kindOf changes mall orders only. A course reports
  // cancel_time, with 0 when it was not cancelled; other kinds report canceltime and leave it
  // undefined.
  const isCourse = order.type === MALL_ORDER_KIND.course
  // The row's creatime, in epoch seconds, is replaced by formatted text. moment takes an offset in
  // days from now, so an order placed 36 hours ago passes -1.5.
  return {
    ...olderRow(order),
    payid: no,
    order_sn: no,
    zqid: member_id,
    remark,
    creatime: moment((time * 1000 - Date.now()) / 86_400_000),
    paytime: payTime,
    deliverytime: order.deliverytime,
    ...(isCourse ? { cancel_time: cancelTime ?? 0 } : { canceltime: cancelTime }),
    paytype: payTypes[payType],
    refundid,
    refundinfo,
    useraddress: order.addressInfo,
    orderinfo: isPaid(order) ? { code: particulars.code } : {},
    evaluateinfo: evaluation && evaluationRecord(evaluation, member),
  }
}
