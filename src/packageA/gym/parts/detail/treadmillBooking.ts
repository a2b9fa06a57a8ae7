import { DAY } from '@/values/elapsed'
import { formatPattern } from '@/values/dates'
import { cityNow } from '@/values/cityTime'

/** A treadmill and when it is taken. */
export interface TreadmillRecord {
  id: number
  name: string
  /** Taken during the chosen span. */
  is_work: boolean | number
  work?: { start_time: string; end_time: string }[]
}

const SHOWN = 'yyyy-MM-dd HH:mm'

/** The moment of today that a time of day stands for. */
export function todayAt(hour: string, minute: string, now = cityNow()): Date {
  return new Date(now.getFullYear(), now.getMonth(), now.getDate(), Number(hour), Number(minute))
}

export const writeStart = (start: Date) => formatPattern(start, SHOWN)

/** The list of treadmills is asked with the day's short form. */
export const writeAsked = (start: Date) => formatPattern(start, 'yyyy-M-d HH:mm')

/** A run may end on the next day. */
export const writeEnd = (start: Date, minutes: number) =>
  formatPattern(new Date(start.getTime() + minutes * 60_000), SHOWN)

/** Whether a start was chosen on an earlier day. */
export const isOutdated = (start: Date, now = cityNow()) =>
  start.getTime() < todayAt('0', '0', now).getTime() ||
  start.getTime() >= todayAt('0', '0', now).getTime() + DAY
