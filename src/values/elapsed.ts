export const SECOND = 1000
export const MINUTE = 60 * SECOND
export const HOUR = 60 * MINUTE
export const DAY = 24 * HOUR
export const WEEK = 7 * DAY
export const MONTH = 30 * DAY
export const YEAR = 365 * DAY

/** A stored time; 0 for one that lies ahead, since the clock was wrong then. */
export const pastTime = (time = 0) => (time > Date.now() ? 0 : time)

/**
 * Counts an elapsed time in the first of the units that it fills, as in "3天前"; nothing when it is
 * shorter than all of them. The units run from long to short.
 */
export function countElapsed(
  elapsed: number,
  units: [length: number, text: string][],
  round = Math.floor,
): string | undefined {
  const unit = units.find(([length]) => elapsed >= length)
  return unit && `${round(elapsed / unit[0])}${unit[1]}`
}
