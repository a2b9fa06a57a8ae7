import { UNKNOWN } from './numbers'

/** Running times and paces as text, from seconds; nothing is rounded up. */

const twoDigits = (value: number) =>
  Number.isNaN(value) ? UNKNOWN : String(value).padStart(2, '0')

/** A duration as "01:02:05". */
export function seconds2TimeString(duration?: number | string): string {
  const seconds = Math.trunc(Number(duration))
  return [seconds / 3600, (seconds % 3600) / 60, seconds % 60]
    .map((part) => twoDigits(Math.trunc(part)))
    .join(':')
}

/** A pace per kilometre as 05'30". */
export function seconds2Pace(pace?: number | string): string {
  const seconds = Number(pace)
  return `${twoDigits(Math.trunc(seconds / 60))}'${twoDigits(Math.trunc(seconds % 60))}"`
}

/** A duration to be spoken: "5分30秒". */
export function seconds2Pacestring(duration: number | string): string {
  const minutes = Math.trunc(Number(duration) / 60)
  const seconds = Number(duration) % 60
  if (!minutes) return `${seconds}秒`
  return seconds ? `${minutes}分${seconds}秒` : `${minutes}分`
}
