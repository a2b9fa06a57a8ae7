import { coachCardsForCourse } from '@/domains/coaches/personalCourse'
import { courseWays, type OfferedWays } from '@/domains/paying/checkout'
import { ORDER_TYPE } from '@/common/enums'
import { cardsForCourse, CourseKind } from '@/domains/courses/courseCards'
import { cardsHeldAt } from '@/domains/paying/heldCards'
import type { OrderRecord } from '@/domains/orders/record'
import type { MemberCard } from '@/domains/paying/memberCard'

const { VENUE_SITE, VENUE_TICKET, INSTRUCTOR_PERSONAL, INSTRUCTOR_TEAM } = ORDER_TYPE

/** The venues' courses, as the cards that can pay them are asked for. */
const venueCourses: Record<number, number> = {
  [ORDER_TYPE.VENUE_PERSONAL.value]: CourseKind.personal,
  [ORDER_TYPE.VENUE_TEAM.value]: CourseKind.team,
  [ORDER_TYPE.VENUE_GRADE.value]: CourseKind.grade,
}
const entries: number[] = [VENUE_SITE.value, VENUE_TICKET.value]
const coachCourses: number[] = [INSTRUCTOR_PERSONAL.value, INSTRUCTOR_TEAM.value]

const MEMBER_CARD = 5
const MONEY: OfferedWays = { 1: true, 2: true }

/** How an unpaid order can be paid. A card pays nothing that coins, a coupon or the fund reduced. */
export function waysToPay(order: OrderRecord): OfferedWays {
  const { type, goodsInfo, coinNum, couponPrice, fundPrice } = order
  const isCoachCourse = coachCourses.includes(type)
  const takesCard = ![coinNum, couponPrice, fundPrice].some(Number)
  if (entries.includes(type)) return { ...MONEY, [MEMBER_CARD]: takesCard }
  if (!goodsInfo.pay_type || !(isCoachCourse || venueCourses[type])) return MONEY
  const codes = String(goodsInfo.pay_type).split(',')
  const ways = courseWays(codes, isCoachCourse ? 'instructor' : 'venue')
  return { ...ways, [MEMBER_CARD]: Boolean(ways[MEMBER_CARD]) && takesCard }
}

/** The member's cards that can pay an order. */
export async function cardsFor(order: OrderRecord): Promise<MemberCard[]> {
  const { type, goodsInfo } = order
  if (!waysToPay(order)[MEMBER_CARD]) return []
  if (coachCourses.includes(type)) return coachCardsForCourse(goodsInfo.id!)
  if (venueCourses[type]) return cardsForCourse(goodsInfo.id, venueCourses[type])
  return cardsHeldAt(goodsInfo.venue_id, type === VENUE_TICKET.value ? { type: 1 } : {})
}
