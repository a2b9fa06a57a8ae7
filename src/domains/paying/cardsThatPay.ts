import { ORDER_TYPE } from '@/common/enums'
import { coachCardsForCourse } from '@/domains/coaches/personalCourse'
import { cardsForCourse, CourseKind } from '@/domains/courses/courseCards'
import { cardsHeldAt } from './heldCards'
import type { MemberCard } from './memberCard'

/** The venues' courses, as the cards that can pay them are asked for. */
const venueCourses: Record<number, number> = {
  [ORDER_TYPE.VENUE_PERSONAL.value]: CourseKind.personal,
  [ORDER_TYPE.VENUE_TEAM.value]: CourseKind.team,
  [ORDER_TYPE.VENUE_GRADE.value]: CourseKind.grade,
}
const coachCourses: number[] = [
  ORDER_TYPE.INSTRUCTOR_PERSONAL.value,
  ORDER_TYPE.INSTRUCTOR_TEAM.value,
]

export const isCoachCourse = (type: number) => coachCourses.includes(type)
export const isVenueCourse = (type: number) => type in venueCourses

/** The member's cards that can pay for a course, or at a venue, by the order's kind. */
export function cardsThatPay(
  type: number,
  { id, venue_id }: { id?: number | string; venue_id?: number | string },
): Promise<MemberCard[]> {
  if (isCoachCourse(type)) return coachCardsForCourse(id!)
  if (isVenueCourse(type)) return cardsForCourse(id, venueCourses[type]!)
  return cardsHeldAt(venue_id, type === ORDER_TYPE.VENUE_TICKET.value ? { type: 1 } : {})
}
