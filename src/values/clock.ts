import { cityNow } from './cityTime'

/** The minutes since midnight of a clock time: "18:30", also with seconds. No number without one. */
export function clockMinutes(clock?: string): number {
  if (!clock) return NaN
  const [hours = 0, minutes = 0] = clock.split(':').map(Number)
  return hours * 60 + minutes
}

export function minutesNow(): number {
  const now = cityNow()
  return now.getHours() * 60 + now.getMinutes()
}

/** A clock time without its seconds. */
export const shortClock = (clock = '') => clock.split(':').slice(0, 2).join(':')

/** How long a period is, from one hour on in whole hours: "45分钟", "1小时". */
export function periodLength(start: string, end: string): string {
  const minutes = clockMinutes(end) - clockMinutes(start)
  return minutes < 60 ? `${minutes}分钟` : `${Math.floor(minutes / 60)}小时`
}
