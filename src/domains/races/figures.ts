import { DAY } from '@/values/elapsed'
import { toFixed } from '@/values/numbers'

/** As the back end sends a number: also as text, or not at all. */
export type Figure = number | string | null

/** How much of a target is reached, in percent with two decimals; without a target, nothing. */
export function percentOf(reached?: Figure, target?: Figure): number {
  const percent = (100 * Number(reached ?? 0)) / Number(target ?? 0)
  return Number.isFinite(percent) ? Number(toFixed(percent)) : 0
}

/** A percentage that ends at 100: "39.99", "100". */
export const writeCapped = (percent: number) => (percent > 100 ? '100' : toFixed(percent))

const levels = ['var(--level-low)', 'var(--level-middle)', 'var(--level-high)']

/** The colour of a percentage: up to 40, up to 80, above. */
export const levelColor = (percent: number) =>
  levels[Math.min(2, Math.max(0, Math.trunc(percent / 40)))]!

/** The length in days of an activity; the last day counts as far as it goes. */
export const daysOfActivity = (begin: Date | undefined, end: Date | undefined) =>
  begin && end ? (end.getTime() - begin.getTime()) / DAY : 0

/** On which day of an activity we are, the first being 1; it stays at the last one. */
export function dayOfActivity(start_time: number, end_time: number, now = Date.now()): number {
  if (!start_time) return 0
  const start = start_time * 1000
  const last = end_time ? Math.min(now, end_time * 1000 - 1) : now
  return now < start ? 0 : Math.trunc((last - start) / DAY) + 1
}
