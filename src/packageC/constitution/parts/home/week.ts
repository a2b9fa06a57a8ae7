import { cityNow } from '@/values/cityTime'

export const WEEKDAYS = ['一', '二', '三', '四', '五', '六', '日']

/** A day's place in its week, which begins on Monday. */
export const weekdayOf = (date = cityNow()) => (date.getDay() + 6) % 7

/** The week's kilometres from Monday on, of a list that begins today and goes back. */
export function weekFrom(todayFirst: (number | string)[], weekday: number): number[] {
  const run = todayFirst.slice(0, weekday + 1).reverse()
  return WEEKDAYS.map((_name, day) => Number(run[day]) || 0)
}
