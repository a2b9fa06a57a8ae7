import { listOf } from '@/common/answers'
import { request } from '@/common/request'
import type { MemberCard } from '@/domains/paying/memberCard'

/** A private course of a coach. */
export interface PersonalCourseRecord {
  id: number
  name: string
  image: string
  price: number | string
  original_price?: number | string
  /** Places in all; 0 or absent: no limit. */
  quantity?: number
  buy_count?: number
  strength?: number | string
  /** Minutes of a lesson. */
  duration?: number | string
  /** Rich text. */
  description?: string
  /** The coach's cards that pay for it. */
  cards?: CourseCard[]
  /** 1 money, 2 a card of the coach. */
  pay_type?: (number | string)[]
  areas?: { address: string }[]
  /** The coach. */
  instructor_id?: number
  instructor_name?: string
  /** Courses of a venue have one. */
  venue_id?: number
}

export interface CourseCard {
  card_id: number
  card_name: string
  card_type: number
  /** Uses that a lesson takes. */
  times?: number
}

/** The member's cards that pay for a coach's course; rejects with the back end's message, without showing it. */
export async function coachCardsForCourse(course_id: number | string): Promise<MemberCard[]> {
  const params = { course_id }
  const url = '/v1/member/instructor-card/course'
  return listOf<MemberCard>(await request.getDataV4(url, { params, autoAlert: false }))
}
