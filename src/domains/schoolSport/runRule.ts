import type { LoosePoint } from '@/runtime/map/coordinates'
import { formatPattern } from '@/values/dates'
import type { StudentRecord } from './authStatus'
import { cityNow } from '@/values/cityTime'

type Loose = number | string

/** A place that school runs lead by. */
export interface CheckInPoint extends LoosePoint {
  id: number
  name: string
  address: string
  /** 1: in use. */
  status: number
  remark?: string
}

/** What one run must reach; paces in seconds a kilometre, `max_speed` the fast bound. */
export interface GenderRule {
  distance?: Loose
  /** Check-in points to pass; 0 for none. */
  point_times?: Loose
  max_speed?: Loose
  min_speed?: Loose
  max_speed_m?: Loose
  max_speed_s?: Loose
  min_speed_m?: Loose
  min_speed_s?: Loose
}

/** What a school asks of its students' runs in a term. */
export interface RunRule {
  /** 1 points in their order along a route, 2 in any order, 3 a course without order; 0 no rule. */
  type: number
  begin_date: string
  end_date: string
  begin_time: string
  end_time: string
  all_times: Loose
  day_times: Loose
  /** How alike two scans of access points must be. */
  threshold?: Loose
  points?: CheckInPoint[]
  male_rule?: GenderRule | null
  female_rule?: GenderRule | null
}

/** The numbers of the check-in modes. */
export const PointMode = { ordered: 1, free: 2, course: 3 } as const

/** What a school asks of one run; saved with the run, so that a restored one is judged the same way. */
export interface SchoolTask {
  /** The school's hours are open: outside them a run has no check-in points and does not count. */
  isOpen: boolean
  mode: number
  isMale: boolean
  threshold: number
  rule: GenderRule
}

/** A run counts on the days of the term, between two times of the day. */
export function isWithinHours(rule: Omit<RunRule, 'type'>, now: Date): boolean {
  const moment = (day: string, time: string) => new Date(`${day.replaceAll('-', '/')} ${time}`)
  const today = formatPattern(now, 'yyyy/MM/dd')
  const isInTerm =
    now >= moment(rule.begin_date, '00:00:00') && now <= moment(rule.end_date, '23:59:59')
  return isInTerm && now > moment(today, rule.begin_time) && now < moment(today, rule.end_time)
}

/** What the rule asks of a run that this student begins now; undefined when it asks nothing of them. */
export function taskFor(
  rule: RunRule,
  { sex }: Pick<StudentRecord, 'sex'>,
  now = cityNow(),
): SchoolTask | undefined {
  const isMale = Number(sex) === 1
  const own = isMale ? rule.male_rule : rule.female_rule
  if (!own) return undefined
  const threshold = Number(rule.threshold) || 0
  return { isOpen: isWithinHours(rule, now), mode: rule.type, isMale, threshold, rule: own }
}

const writePace = (pace: Loose = 0) =>
  `${Math.trunc(Number(pace) / 60)}'${Math.trunc(Number(pace) % 60)}"`

/** The paces that count, the fast bound first. */
export const writePaces = ({ max_speed, min_speed }: GenderRule) =>
  `${writePace(max_speed)}-${writePace(min_speed)}`

/** Why a run would not count; undefined for one that does. A value that the rule lacks asks nothing. */
export function shortcomingOf(
  { miles, time }: { miles: number; time: number },
  { isMale, rule }: SchoolTask,
): string | undefined {
  const pace = time / miles
  const slowest = Math.trunc(Number(rule.min_speed)) || Infinity
  const isOffPace = pace < Math.trunc(Number(rule.max_speed)) || pace > slowest
  const missed =
    miles < Number(rule.distance)
      ? `所需的最小里程${Number(rule.distance).toFixed(2)}km`
      : isOffPace && `规定配速${writePaces(rule)}`
  if (!missed) return undefined
  const student = isMale ? '男生' : '女生'
  return `您未达到${student}${missed}，此时上传成绩将无效，请问您是否上传成绩`
}
