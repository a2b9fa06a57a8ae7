/*
 * Makes the days of a strip, from today on, each with a label, a two-digit day and its full date.
 */
import type { StripDay } from '@/pageKit/DayStrip.vue'
import { formatPattern } from '@/values/dates'
import { cityNow } from '@/values/cityTime'

const DAYS = 15
const NEXT = ['今天', '明天', '后天']
const WEEK = ['周日', '周一', '周二', '周三', '周四', '周五', '周六']

interface PlanDay extends StripDay {
  /** "yyyy-MM-dd" */
  datetime: string
}

/** Today and the two weeks after it. */
export const planDays = (today = cityNow()): PlanDay[] =>
  Array.from({ length: DAYS }, (_value, offset) => {
    // A day past the end of the month rolls over: January 31 plus 1 becomes February 1.
    const day = new Date(today.getFullYear(), today.getMonth(), today.getDate() + offset)
    const datetime = formatPattern(day, 'yyyy-MM-dd')
    // From offset 3 on `NEXT` has no entry, and the weekday is used.
    return { label: NEXT[offset] ?? WEEK[day.getDay()], day: datetime.slice(-2), datetime }
  })
