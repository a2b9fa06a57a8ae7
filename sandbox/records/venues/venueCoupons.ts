/*
 * Lists the coupons that venues hand out and lets a member claim one. A claim finds the offer by
 * its code and copies its terms into the member's coupons, so the offer itself stays unchanged and
 * open to others.
 */
import type { VenueCouponRecord } from '../../../src/packageA/gym/parts/detail/VenueCoupons.vue'
import { refuse } from '../../answers.ts'
import { Collection } from '../collection.ts'
import { coupons } from '../orders/coupons.ts'
import type { Member } from '../members/members.ts'
import { seconds } from '../seeded.ts'
import { table } from '../table.ts'

/** A coupon that a venue hands out, once to each member. */
interface VenueCoupon extends VenueCouponRecord {
  id: number
  venue_id: number
}

/** venue|name|yuan off|from how many yuan on|days from the claim on|days from today on */
const COUPONS = `
1|新会员见面礼|10|0|30|0
1|订场满减券|25|100|0|45
2|清凉一夏游泳券|15|60|0|60
3|工作日订场券|20|80|14|0
4|团课体验立减券|30|0|7|0`

/**
 * A row fills either days or end: time_type 1 counts from the claim, 2 has a fixed last day. Type
 * 1 needs a minimum sum, type 2 none.
 */
export const venueCoupons = new Collection<VenueCoupon>(() =>
  table(COUPONS).map(([venue, name, money, factor, days, end], index) => ({
    venue_id: Number(venue),
    name,
    money: Number(money),
    type: Number(factor) ? 1 : 2,
    factor: Number(factor),
    time_type: Number(days) ? 1 : 2,
    day: Number(days),
    use_end_time: Number(end) ? seconds(Number(end), '18:05') : 0,
    qrcode_number: `VC${100_200 + index * 37}`,
  })),
)

/** Puts the coupon among the member's own. */
export function claimCoupon(member: Member, code: string): void {
  const offer = venueCoupons.find(({ qrcode_number }) => qrcode_number === code)
  if (!offer) return refuse('该优惠券已领完')
  const { name, money, type, factor, venue_id, day, use_end_time } = offer
  const coupon_name = name
  // Claimed coupons don't keep the code, so venue and name identify them. Two offers of one venue
  // must therefore differ in name.
  const isHeld = coupons.find(
    (one) =>
      one.member_id === member.id && one.venue_id === venue_id && one.coupon_name === coupon_name,
  )
  if (isHeld) refuse('您已领取过该优惠券')
  // A fixed end wins; where it is 0, as for 新会员见面礼, the 30 days run from the claim.
  coupons.add({
    member_id: member.id,
    coupon_name,
    money,
    coupon_type: type,
    factor,
    venue_id,
    expire_time: use_end_time || seconds(day),
    order_id: 0,
  })
}
