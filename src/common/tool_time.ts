import { cityMoment } from '@/values/cityTime'
import { formatPattern, readSeconds } from '@/values/dates'
import { countElapsed, DAY, HOUR, MINUTE, MONTH, WEEK, YEAR } from '@/values/elapsed'

export { formatPattern as _formatDate, readSeconds as get_todatetime }
export { msgTimeFormat } from '@/values/messageTimes'

/** Whether a text consists of blanks only. */
export const has_space = (text: string) => /^ +$/.test(text)

/** The parts of a time in seconds, or of the current one. */
export function get_todaytime(seconds?: number | string) {
  const time = seconds ? new Date(Number(seconds) * 1000) : new Date()
  return {
    year: time.getFullYear(),
    month: time.getMonth() + 1,
    day: time.getDate(),
    hours: time.getHours(),
    minutes: time.getMinutes(),
    seconds: time.getSeconds(),
    all: formatPattern(time, 'yyyy-MM-dd hh:mm:ss'),
    allWithoutSeconds: formatPattern(time, 'yyyy-MM-dd hh:mm'),
  }
}

/** The seconds of a date text, or the current ones. */
export const get_totimestamp = (text?: string) => readSeconds(text || new Date())

/** The time left until a moment in milliseconds. */
export function getcountDownFun(target: number): string {
  const left = Math.max(target - Date.now(), 0)
  const two = (count: number) => String(Math.floor(count)).padStart(2, '0')
  const days = two(left / DAY)
  const hours = two((left % DAY) / HOUR)
  const minutes = two((left % HOUR) / MINUTE)
  const seconds = two((left % MINUTE) / 1000)
  if (left >= DAY) return `${days}天${hours}小时${minutes}分钟${seconds}秒`
  if (left >= HOUR) return `${hours}小时${minutes}分${seconds}秒`
  return `${minutes}分钟${seconds}秒`
}

/** How long ago a moment was; nothing for one in the future. */
export function getdateTimeStamps(date: unknown): string | undefined {
  const elapsed = Date.now() - (cityMoment(date) || Date.now())
  if (elapsed < 0) return undefined
  const count = countElapsed(elapsed, [
    [YEAR, '年前'],
    [MONTH, '月前'],
    [WEEK, '周前'],
    [DAY, '天前'],
    [HOUR, '小时前'],
    [MINUTE, '分钟前'],
  ])
  return count ?? '刚刚'
}
