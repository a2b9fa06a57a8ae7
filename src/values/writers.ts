import { cityClock } from './cityZone'
import { formatPattern, readCityTime } from './dates'
import { toFixed, UNKNOWN } from './numbers'
import { seconds2Pace, seconds2TimeString } from './runTimes'

/*
 * How the app writes its values wherever no other form is called for. The back end sends numbers
 * also as texts, and leaves out what it does not know.
 */

type Loose = number | string | null | undefined

export { UNKNOWN }

const writer = (write: (value: number) => string) => (value: Loose) => {
  const number = Number(value ?? NaN)
  return value === '' || !Number.isFinite(number) ? UNKNOWN : write(number)
}

/** An amount in yuan, without its sign: "45", "45.50". */
export const writePrice = writer((yuan) => toFixed(yuan).replace('.00', ''))

/** A number of people or things: "9999", "1.2万", "3亿". */
export const writeCount = writer((count) => {
  if (count >= 1e8) return `${cut(count / 1e8)}亿`
  return count >= 1e4 ? `${cut(count / 1e4)}万` : String(count)
})

/** A way in metres: "850m", "1.2km", "36km". */
export const writeDistance = writer((metres) => {
  if (metres < 1000) return `${Math.floor(metres)}m`
  return metres < 10_000 ? `${cut(metres / 1000)}km` : `${Math.floor(metres / 1000)}km`
})

/** A duration in seconds: "00:27:30". */
export const writeDuration = writer(seconds2TimeString)

/** A pace in seconds per kilometre; somebody who has not moved has none. */
export const writePace = writer((pace) => (pace > 0 ? seconds2Pace(pace) : UNKNOWN))

/** A moment as people name it: "今天 12:11", "5月18日 09:05", after another year with its year. */
export function writeMoment(value: unknown): string {
  const time = value ? readCityTime(value) : undefined
  if (!time) return UNKNOWN
  return `${writeDay(time)} ${formatPattern(time, 'hh:mm')}`
}

/**
 * From one end to the other: "08:00-22:00"; where one is not known "08:00起" or "22:00止", else an
 * empty text. The ends are texts to show: clock times as they came, or the texts of dates.
 */
export function writePeriod(start: Loose, end: Loose, between = '-'): string {
  if (start && end) return `${start}${between}${end}`
  if (start) return `${start}起`
  return end ? `${end}止` : ''
}

/** A text with values in it, or an empty one while any of them is not known: ifKnown`限${most}人`. */
export function ifKnown(texts: TemplateStringsArray, ...values: Loose[]): string {
  const isKnown = values.every((value) => value || value === 0)
  return isKnown ? String.raw({ raw: texts }, ...values) : ''
}

function writeDay(time: Date): string {
  const now = cityClock()
  const near = { 昨天: -1, 今天: 0, 明天: 1 }
  for (const [name, offset] of Object.entries(near)) {
    const day = new Date(now.getFullYear(), now.getMonth(), now.getDate() + offset)
    if (day.toDateString() === time.toDateString()) return name
  }
  return formatPattern(time, time.getFullYear() === now.getFullYear() ? 'M月d日' : 'yyyy年M月d日')
}

/** One decimal where it says something; never more than there is. */
const cut = (value: number) => Math.floor(Number((value * 10).toPrecision(12))) / 10
