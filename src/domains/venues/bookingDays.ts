import { getDateArr } from '@/values/calendar'
import type { StripDay } from '@/pageKit/DayStrip.vue'

export type BookingDay = ReturnType<typeof getDateArr>

/** The days from today on that can be booked. */
export const bookingDays = (count: number | string): BookingDay[] =>
  Array.from({ length: Number(count) || 0 }, (_, offset) => getDateArr(offset))

/**
 * A strip as it is now, and where its chosen day stands: that stays the same when others have passed, and
 * gives way to the first when it is over.
 */
export function daysFromNow(days: BookingDay[], dayIndex: number) {
  const fromNow = bookingDays(days.length)
  const chosen = days[dayIndex]
  const place = fromNow.findIndex(({ day }) => day === chosen?.day)
  return { days: fromNow, dayIndex: chosen ? Math.max(0, place) : dayIndex }
}

/** How a strip shows them, with the day of the month. */
export const stripDays = (days: BookingDay[]): StripDay[] =>
  days.map(({ w, date }) => ({ label: w, day: date }))

/** The same with the month, for strips that reach into the next one. */
export const stripDates = (days: BookingDay[]): StripDay[] =>
  days.map(({ w, d }) => ({ label: w, day: d }))
