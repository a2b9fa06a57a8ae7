import { cityAhead, cityClock } from './cityZone'
import { readTime } from './dates'

/** What the clocks in the cities show now. */
export const cityNow = () => cityClock()

/** The moment, in milliseconds, at which it is so late in the cities; numbers are moments already. */
export function cityMoment(value: unknown): number {
  const time = readTime(value)
  if (!time) return NaN
  const isText = typeof value === 'string' && /^\d{4}[-/]/.test(value)
  return time.getTime() - (isText ? cityAhead(time) : 0)
}
