import { formatPattern } from '@/values/dates'

/** The ways to look at one's runs, by the position of their tabs. */
export const RANGE_TYPES = [
  { id: 1, name: '周' },
  { id: 2, name: '月' },
  { id: 3, name: '年' },
  { id: 4, name: '总' },
] as const

export interface Period {
  start_time: string
  end_time: string
  date: string
  /** As it stands between the arrows. */
  label: string
}

const none: Period = { start_time: '', end_time: '', date: '', label: '' }

const shifted = (date: Date, days: number) =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate() + days)

/** The Monday and the Sunday of a date's week. */
export function getWeek(date: Date): [Date, Date] {
  const monday = shifted(date, -((date.getDay() + 6) % 7))
  return [monday, shifted(monday, 6)]
}

/** The week, month or year so many steps before the current one; of "总" there is one. */
export function periodOf(tab: number, stepsBack: number, today = new Date()): Period {
  if (tab === 0) {
    const [monday, sunday] = getWeek(shifted(today, -7 * stepsBack))
    const write = (pattern: string) => [monday, sunday].map((day) => formatPattern(day, pattern))
    const [start_time, end_time] = write('yyyy-MM-dd') as [string, string]
    return { ...none, start_time, end_time, label: write('MM.dd').join('-') }
  }
  if (tab === 3) return none
  const [months, pattern] = tab === 1 ? [1, 'yyyy-MM'] : [12, 'yyyy']
  const first = new Date(today.getFullYear(), today.getMonth() - months * stepsBack, 1)
  const date = formatPattern(first, pattern)
  return { ...none, date, label: date }
}

/** A column of the chart; each way has its own name for it. */
export interface Column {
  total_distance?: number | string
  total_duration?: number | string
  day?: string
  year?: number | string
}

const WEEKDAYS = ['一', '二', '三', '四', '五', '六', '日']

export function labelsOf(tab: number, list: Column[]): string[] {
  if (tab === 0) return WEEKDAYS
  if (tab === 2) return Array.from({ length: 12 }, (_, index) => String(index + 1))
  if (!list.length) return [tab === 3 ? '暂无数据' : '']
  if (tab === 3) return list.map(({ year }) => String(year))
  return list.map(({ day }) => String(Number(day?.slice(-2)) || ''))
}

/** Where the value axis ends: never below its usual height, else at a round number. */
export const updateMax = (values: number[], usual: number): number => {
  const highest = Math.max(0, ...values)
  return highest < usual ? usual : 10 * Math.ceil(highest / 10)
}
