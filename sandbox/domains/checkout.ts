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

/** What a member can take off an order before it is submitted. */
export default answers({
  main: {
    '/user/order/getCoinDiscount': (call) => ({
      coin: call.member.coin,
      rate: COINS.rate,
      discount: COINS.discount,
    }),
    '/v1/coupon/coupon/availableLists': (call) => couponsFor(call, true),
    '/v1/coupon/coupon/unavailableList': (call) => couponsFor(call, false),
  },
  new: {
    '/v1/order/getFundDiscount': (call) => {
      const rate = fundRate(call.number('venue_id'))
      return { discount: rate ?? 1, use_fund: Number(rate !== undefined) }
    },
  },
})
