import { cityAhead } from './cityZone'
import { readTime } from './dates'

/** What the clocks in the cities show now. */
export const cityNow = () => new Date(Date.now() + cityAhead())

/** The moment, in milliseconds, at which it is so late in the cities; numbers are moments already. */
export function cityMoment(value: unknown): number {
  const time = readTime(value)?.getTime() ?? NaN
  return typeof value === 'string' && /^\d{4}[-/]/.test(value) ? time - cityAhead() : time
}
