import { cityMoment } from './cityTime'
import { fillPattern, formatPattern, readCityTime } from './dates'
import { countElapsed, DAY, HOUR, MINUTE, MONTH, SECOND, WEEK, YEAR } from './elapsed'
import { toFixed } from './numbers'

type Count = number | string | null | undefined

export function getSex(value: unknown): string {
  if (value === 1) return '男'
  return value === 2 ? '女' : '未知'
}

/** The text of a time, of the current one by default. In the pattern "m" is the month, "M" minutes. */
export function FormatDate(time?: unknown, pattern = 'yyyy/mm/dd'): string {
  const date = readCityTime(time || Date.now())
  if (!date) return ''
  const values = {
    y: date.getFullYear(),
    m: date.getMonth() + 1,
    d: date.getDate(),
    h: date.getHours(),
    M: date.getMinutes(),
    s: date.getSeconds(),
  }
  return fillPattern(pattern, values, Infinity)
}

/** How long ago a time was. After 30 days its date, or the months and years if there is no pattern. */
export function timeFrom(time?: unknown, pattern: string | false = 'yyyy/mm/dd'): string {
  const date = readCityTime(time || Date.now())
  if (!date) return ''
  const elapsed = time ? Date.now() - cityMoment(time) : 0
  if (elapsed < 5 * MINUTE) return '刚刚'
  if (elapsed >= MONTH && pattern !== false) return FormatDate(date, pattern)
  const count = countElapsed(elapsed, [
    [YEAR, '年前'],
    [MONTH, '个月前'],
    [DAY, '天前'],
    [HOUR, '小时前'],
    [MINUTE, '分钟前'],
  ])
  return count ?? ''
}

/** How long ago a time was, to the nearest unit; after a week the time itself. */
export function FormatDatePretty(time?: unknown): string {
  const date = time ? readCityTime(time) : undefined
  if (!date) return ''
  const elapsed = Date.now() - cityMoment(time)
  if (elapsed < 10 * SECOND) return '刚刚'
  if (elapsed >= WEEK) return formatPattern(date, 'yyyy/MM/dd hh:mm')
  const units: [number, string][] = [
    [DAY, '天前'],
    [HOUR, '小时前'],
    [MINUTE, '分钟前'],
    [SECOND, '秒前'],
  ]
  const count = countElapsed(elapsed, units, Math.round) ?? ''
  return count === '1天前' ? '昨天' : count
}

/** A count, from 1000 on in units of 10000. */
export function FormatCommentCount(count: Count): number | string {
  if (!count) return ''
  if (Number(count) < 1000) return Number(count)
  const units = Number(count) / 10_000
  return `${units > 1 ? Math.floor(units) : units.toFixed(1)}万`
}

/** A price or measure with fixed decimals. */
export const ToFixed = (number: Count, digits = 2) =>
  Number(number) ? toFixed(Number(number), digits) : '0.00'

/** A count, above 1000 in thousands. */
export function formatCountK(count: Count): number | string {
  if (!count) return ''
  return Number(count) > 1000 ? `${(Number(count) / 1000).toFixed(1)}k` : count
}
