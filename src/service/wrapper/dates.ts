import { cityMoment } from '@/values/cityTime'
import { formatMilliseconds, formatPattern, readCityTime } from '@/values/dates'
import { countElapsed, DAY, HOUR, MINUTE, MONTH, SECOND } from '@/values/elapsed'
import { $isDate } from '@/values/checks'

export const $formatDate = (value: unknown, format = 'yyyy/MM/dd hh:mm:ss') =>
  formatMilliseconds(value, format || 'yyyy/MM/dd HH:mm:ss.S')
export const formatDate = $formatDate

/** How long ago a time was; after 30 days the time itself. */
export function $convertDateTimeDesc(value: unknown): string {
  const time = readCityTime(value)
  if (!value || !time) return '刚刚'
  const elapsed = Date.now() - cityMoment(value)
  if (elapsed >= MONTH) return formatPattern(time, 'yyyy/MM/dd hh:mm:ss')
  const count = countElapsed(elapsed, [
    [DAY, '天之前'],
    [HOUR, '小时之前'],
    [MINUTE, '分钟之前'],
    [SECOND, '秒钟之前'],
  ])
  return count ?? '刚刚'
}

/** The milliseconds of a date or date text; 0 for anything else, numbers too. */
export const $converDataValueToTime = (value: unknown) =>
  $isDate(value) ? cityMoment(value) || 0 : 0
export const converDataValueToTime = $converDataValueToTime

/** The text of a time in seconds, in milliseconds or as text. */
export const $dateTimeTo1 = (value: unknown, format = 'yyyy/MM/dd hh:mm') =>
  value ? $formatDate(readCityTime(value), format) : ''
