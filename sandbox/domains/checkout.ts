/*
 * Tells what coupons, coins or the fund can take off a purchase, without changing anything. The
 * coupon routes start from the member's open coupons and let isUsable judge them against the price
 * and venue of the call.
 */
import { answers } from '../answers.ts'
import type { Call } from '../call.ts'
import { couponRecord, isUsable, openCoupons } from '../records/orders/coupons.ts'
import { COINS, fundRate } from '../records/orders/deductions.ts'

function couponsFor(call: Call, usable: boolean) {
  const purchase = { price: call.number('price'), venue_id: call.number('venue_id') }
  return openCoupons(call.member)
    .filter((coupon) => isUsable(coupon, purchase) === usable)
    .map(couponRecord)
}

/** The coupons for a payment at the counter, told in full. */
const couponsToSpend = (call: Call) => {
  const purchase = { price: call.number('order_price'), venue_id: call.number('venue_id') }
  return openCoupons(call.member)
    .filter((coupon) => isUsable(coupon, purchase))
    .map((coupon) => ({
      ...couponRecord(coupon),
      use_type: 0,
      use_type_text: '全部消费',
      brand_id: '0',
      venue_lists: coupon.venue_id ? [{ venue_id: coupon.venue_id }] : [],
    }))
}

/** What a member can take off an order before it is submitted. */
export default answers({
  main: {
    '/user/order/getCoinDiscount': (call) => ({
      coin: call.member.coin,
      rate: COINS.rate,
      discount: COINS.discount,
    }),
    '/v1/coupon/coupon/availableLists': (call) => couponsFor(call, true),
    '/user/coupon/enableLists': couponsToSpend,
    '/v1/coupon/coupon/unavailableList': (call) => couponsFor(call, false),
  },
  new: {
    '/v1/order/getFundDiscount': (call) => {
      // No rate means that the venue does not take the fund, told as a discount of 1 and use_fund
      // 0. A rate of 0.9 gives 0.9 and 1.
      const rate = fundRate(call.number('venue_id'))
      return { discount: rate ?? 1, use_fund: Number(rate !== undefined) }
    },
  },
})
