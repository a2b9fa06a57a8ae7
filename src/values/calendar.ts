import { formatPattern, readTime } from './dates'
import { cityNow } from './cityTime'

const weekDays = ['日', '一', '二', '三', '四', '五', '六']

interface DateRange {
  frist: Date
  last: Date
}

function dayFromToday(offset: number): Date {
  const day = cityNow()
  day.setDate(day.getDate() + offset)
  return day
}

export const getYMDDateStr = (offset = 0) => formatPattern(dayFromToday(offset), 'yyyy-MM-dd')

/** The name of a week-day, counted from 0 for Sunday. */
export function getweek(day: number | string): string {
  const name = weekDays[day as number]
  return name ? `周${name}` : ''
}

/** A day as in "3月5日 (周二)". */
export function getDateStr(offset = 0, withWeek = true, withMonth = true): string {
  const { d, w } = getDateArr(offset, withMonth)
  return withWeek ? `${d} (${w})` : d
}

/** A day of a date strip; without the month it has its labels only. */
export function getDateArr(offset = 0, withMonth = true) {
  const date = dayFromToday(offset)
  return {
    d: formatPattern(date, withMonth ? 'M月d日' : 'd日'),
    w: offset === 0 ? '今天' : getweek(date.getDay()),
    week: date.getDay(),
    day: withMonth ? getYMDDateStr(offset) : '',
    date: withMonth ? date.getDate() : '',
  }
}

/** A day of a narrow date strip. */
export function getDateJson(offset = 0) {
  const date = dayFromToday(offset)
  return {
    d: date.getDate(),
    w: offset === 0 ? '今天' : weekDays[date.getDay()],
    day: getYMDDateStr(offset),
  }
}

/** A week from Monday to Sunday, counted from the current one. */
export function getWeekStr(offset = 0): DateRange {
  const daysSinceMonday = (cityNow().getDay() + 6) % 7
  const monday = offset * 7 - daysSinceMonday
  return { frist: dayFromToday(monday), last: dayFromToday(monday + 6) }
}

/** A month of the current year, counted from 1; without one the current month. */
export function getMonthStr(month?: number): DateRange {
  const now = cityNow()
  const next = month || now.getMonth() + 1
  return {
    frist: new Date(now.getFullYear(), next - 1, 1),
    last: new Date(now.getFullYear(), next, 0),
  }
}

/** The age in whole years; nothing when the birthday cannot be read. */
export function getAge(birthday: string | number | Date): number | undefined {
  const born = readTime(birthday)
  if (!born) return undefined
  const now = new Date()
  const hadBirthday = formatPattern(now, 'MMdd') >= formatPattern(born, 'MMdd')
  return now.getFullYear() - born.getFullYear() - (hadBirthday ? 0 : 1)
}
