import { cityClock } from '@/values/cityZone'
import { formatPattern } from '@/values/dates'

/** One run for a marathon or an organisation's activity. */
export interface RunEntry {
  /** Kilometres. */
  distance: number | string
  /** 1: it counts. */
  is_valid?: number
  /** Why it does not count. */
  check_remark?: string
  /** The time of day. */
  date: string
}

export interface MarathonRunEntryRecord extends Omit<RunEntry, 'date'> {
  /** Unix seconds. */
  begin_time: number
}

/** The runs of a day. */
export interface RunDayRecord {
  /** "2026-05-18" */
  date: string
  distance: number | string
  list?: RunEntry[]
  /** Its runs are shown. */
  expand?: boolean
}

/** Puts runs together by the day on which they began, in the order of each day's first run. */
export function runsByDay(runs: MarathonRunEntryRecord[]): RunDayRecord[] {
  const days = new Map<string, RunDayRecord & { distance: number; list: RunEntry[] }>()
  for (const run of runs) {
    const began = cityClock(run.begin_time * 1000)
    const date = formatPattern(began, 'yyyy-MM-dd')
    const day = days.get(date) ?? { date, distance: 0, list: [] }
    day.distance += Number(run.distance)
    day.list.push({ ...run, date: formatPattern(began, 'hh:mm') })
    days.set(date, day)
  }
  return [...days.values()]
}
