import { storage } from '@/runtime/storage'
import { removeTabBadge, setTabBadge } from '@/runtime/tabBadges'
import { cityNow } from '@/values/cityTime'
import { clockMinutes } from '@/values/clock'
import { formatPattern } from '@/values/dates'

export * from '@/values/calendar'
export { roughDistance as getDistance } from '@/values/roughDistance'
export { getBackgroundImageFullUrl } from './tool/pictures'

const MY_TAB = 4

const digits = ['一', '二', '三', '四', '五', '六', '七', '八', '九']

/** The Chinese digit of a number from 1 to 9. */
export const number2String = (number: unknown) =>
  digits.find((_, position) => position + 1 === number)

/** Whether clock time A, such as "9:05", is later than B or than now. */
export const comparisonTime = (a: string, b = formatPattern(cityNow(), 'h:m')) =>
  clockMinutes(a) > clockMinutes(b)

/** Whether version B is newer than A; the first three numbers count. */
export function comparisonVersion(a: string, b: string): boolean {
  if (!a || !b) return false
  const [current, other] = [a, b].map((version) => version.split('.').map(Number))
  const level = other[0] !== current[0] ? 0 : other[1] !== current[1] ? 1 : 2
  return other[level] > current[level]
}

/** Whether a value's text is a whole number; the empty text passes. */
export const isNumber = (value: unknown) => /^-?\d*$/.test(String(value))

export const getJsonLength = (record: object) => Object.keys(record).length

/** Masks the middle of a text. */
export function plusXing(text: string, head: number, tail: number, mask: string): string {
  const hidden = Math.max(text.length - head - tail, 0)
  return text.slice(0, head) + mask.repeat(hidden) + (tail ? text.slice(-tail) : '')
}

/** Shows the number of new messages on the member's own tab. */
export function setTabBarBadge(): number {
  try {
    const { comment = 0, like = 0, fans = 0 } = storage.get('msg_count') || {}
    const count = [comment, like, fans].reduce((sum, part) => sum + (parseInt(part) || 0), 0)
    if (count < 1) removeTabBadge(MY_TAB)
    else setTabBadge(MY_TAB, count > 99 ? '99+' : String(count))
    return count
  } catch (error) {
    console.log('The badge was not set', error)
    return 0
  }
}
