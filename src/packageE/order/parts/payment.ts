import { courseWays, type OfferedWays } from '@/domains/paying/checkout'
import { ORDER_TYPE } from '@/common/enums'
import { cardsThatPay, isCoachCourse, isVenueCourse } from '@/domains/paying/cardsThatPay'
import type { OrderRecord } from '@/domains/orders/record'
import type { MemberCard } from '@/domains/paying/memberCard'

const entries: number[] = [ORDER_TYPE.VENUE_SITE.value, ORDER_TYPE.VENUE_TICKET.value]

const MEMBER_CARD = 5
const MONEY: OfferedWays = { 1: true, 2: true }

/** How an unpaid order can be paid. A card pays nothing that coins, a coupon or the fund reduced. */
export function waysToPay(order: OrderRecord): OfferedWays {
  const { type, goodsInfo, coinNum, couponPrice, fundPrice } = order
  const takesCard = ![coinNum, couponPrice, fundPrice].some(Number)
  if (entries.includes(type)) return { ...MONEY, [MEMBER_CARD]: takesCard }
  if (!goodsInfo.pay_type || !(isCoachCourse(type) || isVenueCourse(type))) return MONEY
  const codes = String(goodsInfo.pay_type).split(',')
  const ways = courseWays(codes, isCoachCourse(type) ? 'instructor' : 'venue')
  return { ...ways, [MEMBER_CARD]: Boolean(ways[MEMBER_CARD]) && takesCard }
}

/** The member's cards that can pay an order. */
export async function cardsFor(order: OrderRecord): Promise<MemberCard[]> {
  return waysToPay(order)[MEMBER_CARD] ? cardsThatPay(order.type, order.goodsInfo) : []
}
