import { getweek } from '@/values/calendar'
import { cityNow } from '@/values/cityTime'

/** A day of a strip of days on which courses are held. */
export interface CourseDay {
  /** The moment in milliseconds. */
  dateTime: number
  month: string
  date: number
  week: string
}

/** The days from today on, or from the day after a given one. */
export function courseDays(count: number, after?: CourseDay): CourseDay[] {
  const start = after ? new Date(after.dateTime) : cityNow()
  return Array.from({ length: count }, (_value, index) => {
    const day = new Date(start)
    day.setDate(start.getDate() + index + Number(Boolean(after)))
    return {
      dateTime: day.getTime(),
      month: `${day.getMonth() + 1}月`,
      date: day.getDate(),
      week: after || index ? getweek(day.getDay()) : '今日',
    }
  })
}
