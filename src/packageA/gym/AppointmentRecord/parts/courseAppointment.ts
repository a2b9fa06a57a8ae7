import { getweek } from '@/values/calendar'
import { readTime } from '@/values/dates'
import { writePeriod } from '@/values/writers'

/** A course that the member has booked at a venue. */
export interface CourseAppointment {
  image: string
  type: number
  course_name: string
  instructor_name: string
  day: string
  start_time: string
  end_time: string
}

/** The first character of what a course is: private, for a team, in a small class. */
export const kindSigns: Record<number, string> = { 1: '私', 2: '团', 3: '小' }

export function whenOf({ day, start_time, end_time }: CourseAppointment): string {
  const time = readTime(day)
  return `${day} ${time ? getweek(time.getDay()) : ''} ${writePeriod(start_time, end_time)}`
}
