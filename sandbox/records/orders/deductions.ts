import { refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { type Coupon, coupons, type Purchase, usableCoupon } from './coupons.ts'
import { returnCoins, spendCoins } from '../members/coinRecords.ts'
import { type Member, members } from '../members/members.ts'
import { cents } from '../money.ts'
import { payOrderFromFund } from '../organisations/fundRecords.ts'

/** The smallest number of coins is worth one yuan; at most half of a total is paid in coins. */
export const COINS = { rate: 0.01, discount: 0.5, least: 100 }

/** The share of a total that the sports fund may pay; the venue waives the rest. Other venues take none. */
const FUND_RATES: Record<number, number> = { 1: 0.9, 2: 0.85, 4: 0.95, 8: 1 }

export const fundRate = (venue_id: number): number | undefined => FUND_RATES[venue_id]

/** What a member takes off an order's price. */
export interface Deductions {
  couponPrice?: number
  coinNum?: number
  coinPrice?: number
  useFund?: 1
  fundPrice?: number
  fundDiscountRate?: number
}

/** The price that is left, and what was taken off it; all of it is counted from the full price. */
export function deduct(call: Call, member: Member, purchase: Purchase) {
  const coupon = wantedCoupon(call, member, purchase)
  const fund: Deductions = call.flag('use_fund') ? fromFund(member, purchase) : {}
  if (fund.fundPrice && coupon) refuse('订单不能同时使用优惠券和运动基金')
  const taken: Deductions = {
    ...fund,
    ...fromCoins(call.number('coin'), member, purchase),
    ...(coupon && { couponPrice: Math.min(coupon.money, purchase.price) }),
  }
  const { fundPrice = 0, fundDiscountRate = 1, coinPrice = 0, couponPrice = 0 } = taken
  const waived = purchase.price * (1 - fundDiscountRate)
  const price = purchase.price - fundPrice - waived - coinPrice - couponPrice
  return { coupon, taken, price: cents(Math.max(0, price)) }
}

const wantedCoupon = (call: Call, member: Member, purchase: Purchase): Coupon | undefined => {
  const id = call.number('member_coupon_id')
  return id ? usableCoupon(member, id, purchase) : undefined
}

function fromFund(member: Member, { price, venue_id }: Purchase): Deductions {
  const rate = fundRate(venue_id) ?? refuse('该场馆不支持运动基金支付')
  const fundPrice = cents(Math.min(member.fund, price * rate))
  return fundPrice ? { useFund: 1, fundPrice, fundDiscountRate: rate } : {}
}

function fromCoins(coinNum: number, member: Member, { price }: Purchase): Deductions {
  if (!coinNum) return {}
  const most = Math.floor((price * COINS.discount) / COINS.rate)
  if (!Number.isInteger(coinNum) || coinNum < COINS.least || coinNum > most) {
    refuse(`请使用 ${COINS.least} 到 ${most} 个翎币`)
  }
  if (member.coin < coinNum) refuse('翎币余额不足')
  return { coinNum, coinPrice: cents(coinNum * COINS.rate) }
}

interface DeductedOrder extends Deductions {
  id: number
  member_id: number
  type: number
  title: string
}

/** Takes what an order uses from the member. */
export function takeDeductions(order: DeductedOrder, coupon?: Coupon) {
  move(order, spendCoins, -1)
  if (coupon) coupon.order_id = order.id
}

/** Gives it back when the order is cancelled. */
export function returnDeductions(order: DeductedOrder) {
  move(order, returnCoins, 1)
  for (const coupon of coupons.filter(({ order_id }) => order_id === order.id)) coupon.order_id = 0
}

function move(order: DeductedOrder, moveCoins: typeof spendCoins, sign: 1 | -1) {
  const { member_id, coinNum = 0, fundPrice = 0 } = order
  const member = members.get(member_id)!
  moveCoins(member, coinNum, order)
  if (fundPrice) payOrderFromFund(member, sign * fundPrice, order)
}
