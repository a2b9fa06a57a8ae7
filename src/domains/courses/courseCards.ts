import { listOf } from '@/common/answers'
import { config } from '@/common/config'
import { request } from '@/common/request'
import type { MemberCard } from '@/domains/paying/memberCard'

/** The kinds of a venue's courses, as its cards are asked for. */
export const CourseKind = { personal: 1, team: 2, grade: 3 } as const

/** The cards that pay for a course, as the back end lists them; rejects with the back end's message, without showing it. */
export async function cardsForCourse(
  course_id: number | string | undefined,
  type: number,
): Promise<MemberCard[]> {
  const answer = await request.read(config.venueCourseCards, { course_id, type })
  return listOf<MemberCard>(answer, 'card_list')
}
