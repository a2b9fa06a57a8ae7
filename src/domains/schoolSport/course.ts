import { formatDate } from '@/values/dates'
import { ifKnown } from '@/values/writers'

/** A sports course of a school. */
export interface SchoolCourse {
  id: number
  name: string
  /** 0 is Sunday. */
  week: number
  class_time: string
  /** The sign-up window in Unix seconds. */
  begin_time: number
  end_time: number
  quota: number
  count_join: number
  teacher_name: string
  teacher_avatar?: string
}

/** A course that the member joined or follows; `id` is that entry's own. */
export interface SchoolCourseOrder extends SchoolCourse {
  course_id: number
}

export interface SchoolCourseDetail extends SchoolCourse {
  address: string
  description: string
  is_join: number
  /** The viewer's place in the course, by which it is left. */
  order_id: number
  is_favorite: number
}

export interface SchoolTerm {
  id: number
  name: string
}

export const courseIdOf = ({ id, course_id }: SchoolCourse & Partial<SchoolCourseOrder>) =>
  course_id ?? id

const WEEKDAYS = '日一二三四五六'

export const weekdayName = (week?: number) => ifKnown`星期${WEEKDAYS[Number(week)]}`

const SignUp = { ahead: 0, open: 1, over: 2 } as const

/** How the sign-up for a course stands. */
export function signUpState(
  { begin_time, end_time }: Pick<SchoolCourse, 'begin_time' | 'end_time'>,
  now = Date.now() / 1000,
): number {
  if (begin_time > now) return SignUp.ahead
  return begin_time < now && now < end_time ? SignUp.open : SignUp.over
}

export const writeSeconds = (seconds: number | undefined, pattern: string) =>
  formatDate(Number(seconds) * 1000, pattern)
