import { cityClock } from './cityZone'
import { YEAR } from './elapsed'

/** A date with an optional time of day, as the back end writes it: local time, also with dashes. */
const localTime =
  /^(\d{4})[-/](\d{1,2})(?:[-/](\d{1,2})(?:[ T]+(\d{1,2}:\d{1,2}(?::\d{1,2})?)(?:\.\d+)?)?)?$/

/**
 * The moment that a value stands for: ten digits are seconds, other digits milliseconds, other
 * texts dates. Nothing when it cannot be read.
 */
export function readTime(value: unknown): Date | undefined {
  const time = value instanceof Date ? value : new Date(readMoment(value))
  return Number.isNaN(time.getTime()) ? undefined : time
}

/** A time as the clocks in the cities show it: texts do so already, while numbers are moments. */
export function readCityTime(value: unknown): Date | undefined {
  const time = readTime(value)
  const isMoment = !(value instanceof Date) && /^\d+(\.\d+)?$/.test(String(value).trim())
  return time && isMoment ? cityClock(time.getTime()) : time
}

function readMoment(value: unknown): number | string {
  const text = String(value ?? '').trim()
  if (/^-?\d+(\.\d+)?$/.test(text)) return /^\d{10}(\.|$)/.test(text) ? +text * 1000 : +text
  const [, year, month, day = 1, clock = '00:00'] = localTime.exec(text) ?? []
  return year ? `${year}/${month}/${day} ${clock}` : text
}

/** The seconds since 1970 that a value stands for; not a number when it cannot be read. */
export const readSeconds = (value: unknown) => (readTime(value)?.getTime() ?? NaN) / 1000

/**
 * Writes each value in place of the first run of its letter, with leading zeros up to the length
 * of the run, but to no more than `width` digits.
 */
export function fillPattern(pattern: string, values: Record<string, number>, width = 2): string {
  return Object.entries(values).reduce(
    (text, [letter, value]) =>
      text.replace(new RegExp(`${letter}+`), (run) =>
        String(value).padStart(Math.min(run.length, width), '0'),
      ),
    pattern,
  )
}

/**
 * Writes a date by a pattern such as "yyyy/MM/dd hh:mm". Both "h" and "H" are hours from 0 to 23,
 * "q" is the quarter and "S" the milliseconds. Only the first run of a letter counts. Without a valid
 * date the text is empty.
 */
export function formatPattern(date: Date, pattern: string): string {
  if (Number.isNaN(date.getTime())) return ''
  const withYear = pattern.replace(/y+/i, (run) => String(date.getFullYear()).slice(-run.length))
  return fillPattern(withYear, {
    M: date.getMonth() + 1,
    d: date.getDate(),
    D: date.getDate(),
    H: date.getHours(),
    h: date.getHours(),
    m: date.getMinutes(),
    s: date.getSeconds(),
    q: Math.ceil((date.getMonth() + 1) / 3),
  }).replace('S', String(date.getMilliseconds()))
}

/** The text of a time; what cannot be read gives the current one. */
export function formatDate(value: unknown, pattern = 'yyyy/MM/dd hh:mm:ss'): string {
  if (!value) return ''
  return formatPattern(readCityTime(value) ?? cityClock(), pattern || 'yyyy/MM/dd HH:mm:ss.S')
}

export const formatDateString = formatDate

/** As `formatDate`, but numbers are milliseconds only: shorter ones give the current time. */
export function formatMilliseconds(value: unknown, pattern: string): string {
  if (!value) return ''
  const isShort = typeof value === 'number' && Math.abs(value) < 1e10
  const time = isShort ? cityClock() : readCityTime(value)
  return time ? formatPattern(time, pattern) : ''
}

/** A short label for lists: the time today, else the day, after a year with its year. */
export function formatTime(value: unknown): string {
  const time = readCityTime(value)
  if (!time) return ''
  const now = cityClock()
  if (time.toDateString() === now.toDateString()) return formatPattern(time, 'hh:mm')
  const isOld = now.getTime() - time.getTime() > YEAR
  return formatPattern(time, isOld ? 'yyyy/M/dd' : 'M/dd')
}
