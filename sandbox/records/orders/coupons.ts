/*
 * Seeds the demo member's coupons and decides which of them a purchase may use. A coupon is open
 * while its `order_id` is 0; deductions.ts writes the order's id there when an order takes it and
 * 0 again on cancelling. `usableCoupon` narrows the list to the member's own open coupons before
 * `isUsable` tests expiry, price and venue.
 */
import type { CouponRecord } from '../../../src/domains/paying/coupon.ts'
import { refuse } from '../../answers.ts'
import { Collection, type Kept } from '../collection.ts'
import { DEMO_MEMBER, type Member } from '../members/members.ts'

const THRESHOLD = 1

export interface Coupon extends Kept<CouponRecord, 'member_coupon_id' | 'coupon_type_text'> {
  id: number
  member_id: number
  /** What it takes off, in yuan. */
  money: number
  /**
   * Lowest price in yuan at which it applies; 0 sets no threshold and gives the coupon type 2.
   */
  factor: number
  /** 0: everywhere. */
  venue_id: number
  /** The order that it was used for; 0: none yet. */
  order_id: number
}

/**
 * Seconds since the epoch, so `inDays(0)` is now; negative days give a past time, as for the seed
 * that is already expired.
 */
const inDays = (days: number) => Math.floor(Date.now() / 1000) + days * 86_400

/** name|yuan off|from how many yuan on|venue|days left */
const demoCoupons: [string, number, number, number, number][] = [
  ['新人立减券', 5, 0, 0, 20],
  ['周末运动满减券', 20, 60, 0, 9],
  ['澄屿市体育中心专享券', 10, 30, 1, 30],
  ['年度会员满减券', 100, 500, 0, 120],
  ['夏季游泳券', 15, 0, 2, -6],
]

export const coupons = new Collection<Coupon>(() =>
  demoCoupons.map(([coupon_name, money, factor, venue_id, days]) => ({
    member_id: DEMO_MEMBER,
    coupon_name,
    money,
    coupon_type: factor ? THRESHOLD : 2,
    factor,
    venue_id,
    expire_time: inDays(days),
    order_id: 0,
  })),
)

export const couponRecord = ({ member_id: _member, ...coupon }: Coupon) => ({
  ...coupon,
  member_coupon_id: coupon.id,
  coupon_type_text: coupon.factor ? `满${coupon.factor}使用` : '无门槛',
})

/** What is to be paid, and where. */
export interface Purchase {
  price: number
  venue_id: number
}

/**
 * The threshold itself is enough: with a factor of 60, a price of 60 passes and 59 does not.
 */
export const isUsable = (coupon: Coupon, { price, venue_id }: Purchase) =>
  !coupon.order_id &&
  coupon.expire_time > inDays(0) &&
  price >= coupon.factor &&
  (!coupon.venue_id || coupon.venue_id === venue_id)

/** The member's coupons that are still to be used. */
export const openCoupons = (member: Member): Coupon[] =>
  coupons.filter(({ member_id, order_id }) => member_id === member.id && !order_id)

export function usableCoupon(member: Member, id: number, purchase: Purchase): Coupon {
  const coupon = openCoupons(member).find((one) => one.id === id)
  return coupon && isUsable(coupon, purchase) ? coupon : refuse('该优惠券不能用于此订单')
}
