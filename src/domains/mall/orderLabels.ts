/*
 * Turns the kind, sub-kind and status numbers of a mall order into what is shown with it: status
 * label, tags, seller and page title. The functions keep no state and can be called in any order;
 * most of them look their answer up in a table keyed by `MALL_ORDER_KIND` or `MALL_ORDER_STATUS`.
 * The number in `shopdetailtype` means something else under each kind, so it has to be read
 * together with `type`; `venueItem` leaves that check to its caller.
 */
import { SHOP } from './shop'
import { MALL_ORDER_KIND, MALL_ORDER_STATUS, type MallOrderRecord } from './mallOrder'

const { goods, course, membership, venue, activity, coach } = MALL_ORDER_KIND
const { revoked, unpaid, paid, ready, review } = MALL_ORDER_STATUS
const { finished, cancelled, expired, afterSale, refunded } = MALL_ORDER_STATUS

type Sorted = Pick<MallOrderRecord, 'type' | 'shopdetailtype'>
type Standing = Sorted & Pick<MallOrderRecord, 'status' | 'refundtype' | 'status_name'>

/**
 * The sub-kind alone proves nothing: 1 is a lesson package under a course but a ticket under a
 * venue, so both fields are tested.
 */
const isLessonPackage = ({ type, shopdetailtype }: Sorted) =>
  type === course && shopdetailtype === 1
const isClass = ({ type, shopdetailtype }: Sorted) => type === course && shopdetailtype === 2
const isOf =
  (kind: number) =>
  ({ type }: Sorted) =>
    type === kind
const isReturn = ({ type, refundtype }: Standing) => type === goods && refundtype === 2
const isRefund = ({ type, refundtype }: Standing) => type === goods && refundtype === 1

/** How an order stands, for the kinds that each test lets pass. */
const labels: [status: number, label: string, fits?: (order: Standing) => boolean][] = [
  [unpaid, '待支付'],
  [paid, '待发货', isOf(goods)],
  [paid, '系统确认中', isLessonPackage],
  [paid, '待上课', isClass],
  [paid, '已开通', isOf(membership)],
  [ready, '待收货', isOf(goods)],
  [ready, '待约课', isLessonPackage],
  [ready, '待使用', isOf(venue)],
  [review, '待评价', (order) => order.type === goods || isLessonPackage(order)],
  [review, '已核销', isOf(venue)],
  [finished, '已完成'],
  [cancelled, '已取消'],
  [expired, '已过期', isOf(venue)],
  [afterSale, '退款售后中', isRefund],
  [afterSale, '退货售后中', isReturn],
  [refunded, '售后完成', isOf(goods)],
  [refunded, '已退款', isOf(venue)],
]

/** The back end has words of its own for activities. */
export function statusLabel(order: Standing): string {
  // The first row that has the order's status and passes its test wins; a row without a test fits
  // every kind. A paid class fails the tests for goods and lesson packages and lands on 待上课, while
  // a paid coach order matches no row and leaves `found` undefined.
  const found = labels.find(
    ([status, , fits = () => true]) => status === order.status && fits(order),
  )
  const own = order.type === activity ? order.status_name : ''
  // Empty parts drop out before the join, so no stray space appears. An unpaid activity named 报名中
  // reads "待支付 报名中"; an order with neither part gives an empty string.
  return [found?.[1], own].filter(Boolean).join(' ')
}

/** What the kinds are called at the top of an order's card. */
export function kindTags({ type, shopdetailtype = 0 }: Sorted): string[] {
  const tags: Record<number, (string | undefined)[]> = {
    [goods]: ['商城'],
    [course]: ['课程', { 1: '私教优惠包', 2: '团课' }[shopdetailtype]],
    [membership]: ['会员'],
    [venue]: ['场馆', shopdetailtype === 1 ? '门票' : undefined],
    [activity]: [shopdetailtype === 1 ? '马拉松' : '活动'],
    [coach]: [shopdetailtype === 1 ? '教练' : undefined],
  }
  // Undefined stands for a tag that does not apply: a coach order of sub-kind 0 ends with an empty
  // list, and so does a kind that has no entry.
  return (tags[type] ?? []).filter((tag) => tag !== undefined)
}

/**
 * The position carries the meaning, because `venueItem` reads sub-kind n at index n - 1. Inserting
 * or reordering entries would rename existing orders. Sub-kind 2 gives 订场; 0 asks for index -1 and
 * gives undefined.
 */
const venueItems = [
  '门票',
  '订场',
  '会员卡',
  '水控',
  '售货机',
  '当面付',
  '私教优惠包',
  '班课',
  '团课',
]

/** What a venue sold; undefined for what is no item of its own. */
export const venueItem = ({ shopdetailtype = 0 }: Sorted): string | undefined =>
  venueItems[shopdetailtype - 1]

interface Seller {
  name?: string
  picture?: string
}

export function sellerOf({ type, payinfo = {}, venueinfo }: MallOrderRecord): Seller {
  const { coachinfo, thumbnail, image, name } = payinfo
  const sellers: Record<number, Seller> = {
    [goods]: { name: SHOP.name, picture: SHOP.logo },
    [course]: { name: coachinfo?.username, picture: coachinfo?.avatar },
    [membership]: { name: '澜翎运动超级会员', picture: SHOP.logo },
    [venue]: { name: venueinfo?.name, picture: venueinfo?.thumbnail },
    [activity]: { name, picture: thumbnail },
    [coach]: { name, picture: image },
  }
  return sellers[type] ?? {}
}

/**
 * Unpaid, revoked and cancelled have no entry because `orderTitle` answers them before it looks
 * here.
 */
const goodsTitles: Record<number, string> = {
  [paid]: '订单待发货',
  [ready]: '订单待收货',
  [review]: '订单待评价',
  [finished]: '订单已评价',
  [afterSale]: '订单售后中',
  [refunded]: '订单售后完成',
}

/** The title of the order's own page; undefined where its state has no name there. */
export function orderTitle(order: MallOrderRecord): string | undefined {
  const { type, status, shopdetailtype = 0, orderinfo } = order
  if (type !== goods && type !== course && type !== venue) return undefined
  if (status === revoked || status === cancelled) return '订单已取消'
  if (status === unpaid) return '订单待付款'
  if (type === goods) return goodsTitles[status]
  // Goods have returned by now, so the remaining lines deal with courses and venues only.
  if (status === review || status === finished) return '订单已完成'
  if (type === course && status === paid) return '预约成功'
  if (status !== ready) return undefined
  if (type === course) return isLessonPackage(order) ? '待约课' : undefined
  // A card that is ready gets its title only when `orderinfo` carries a code; tickets and sites
  // get theirs without one.
  if (shopdetailtype === 3 && !orderinfo?.code) return undefined
  return { 1: '门票待使用', 2: '订场待使用', 3: '会员卡待使用' }[shopdetailtype]
}
