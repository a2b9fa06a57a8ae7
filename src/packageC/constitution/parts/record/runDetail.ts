import type { CadenceSample, MarkerPoint, TrackPoint } from '@/domains/runs/progress'
import { isMe } from '@/common/userInfo'
import { PointKind, RunState } from '@/domains/runs/progress'
import type { GenderRule } from '@/domains/schoolSport/runRule'
import { isPlaced, readPoint } from '@/runtime/map/coordinates'
import { getTrackDistance } from '@/values/distances'
import { seconds2Pace, seconds2TimeString } from '@/values/runTimes'
import { ifKnown } from '@/values/writers'

type Loose = number | string

/** The kinds of a record. */
export const RecordType = { outdoor: 1, marathon: 2, school: 3, walk: 4 } as const

/** What a school asks of a run that counts. */
export interface RunRule extends GenderRule {
  day_times?: Loose
}

/** A stored run with all that was measured. Numbers may come as text. */
export interface RunRecordDetail {
  id: number
  type: Loose
  /** Kilometres, seconds, and seconds a kilometre. */
  distance: Loose
  duration: Loose
  speed: Loose
  point?: Loose
  cal?: Loose
  avg_step?: Loose
  step?: Loose
  speedlist?: Loose[]
  steplist?: CadenceSample[]
  tracklist?: TrackPoint[]
  pointlist?: MarkerPoint[]
  is_valid: Loose
  fail_types?: Loose[]
  rule?: RunRule | null
  member?: { id: number; avatar: string; member_name: string }
  member_id: number
  create_time: string
  record_id: number
}

export const isSchoolRun = ({ type }: RunRecordDetail) => Number(type) === RecordType.school
export const isOwnRun = (record?: RunRecordDetail) => isMe(record?.member_id)
export const isValid = ({ is_valid }: RunRecordDetail) => Number(is_valid) === 1

const titles: Record<number, string> = { 2: '马拉松', 3: '校园跑', 4: '健步' }
export const titleOf = ({ type }: RunRecordDetail) => titles[Number(type)] ?? '户外跑'

/** The length of a step in centimetres. */
export const strideOf = ({ distance, step }: RunRecordDetail) =>
  Number(step) ? Math.round((1000 * Number(distance) * 100) / Number(step)) : 0

const paces: [name: string, from: number, to: number][] = [
  ['步行缓缓', 1200, 999_999_999],
  ['步调一致', 900, 1200],
  ['大步流星', 600, 900],
  ['健步如飞', 300, 600],
  ['一日千里', 180, 300],
  ['风驰电挚', 0, 180],
]

/** A word for the pace; on a bound the faster one. */
export const paceComment = (speed: Loose) =>
  paces.findLast(([, from, to]) => Number(speed) >= from && Number(speed) <= to)?.[0] ?? ''

/** The fastest of the whole kilometres. */
export function fastPace(speedlist: Loose[] = []): string {
  const seconds = speedlist.map((value) => Math.trunc(Number(value)))
  if (!seconds.length) return "00'00''"
  return seconds2Pace(Math.min(seconds[0]!, ...seconds.slice(0, -1)))
}

interface Split {
  pace: string
  /** Of the width of the widest bar, 0 to 1. */
  share: number
  isFastest: boolean
}

/** The whole kilometres; what is left of the last one is not among them. */
export function splitsOf({ speedlist = [] }: RunRecordDetail): Split[] {
  const fastest = fastPace(speedlist)
  const longest = Math.max(...speedlist.map((value) => Math.trunc(Number(value))))
  return speedlist.slice(0, -1).map((value) => {
    const pace = seconds2Pace(value)
    return { pace, share: Number(value) / (longest + 10), isFastest: pace === fastest }
  })
}

interface Total {
  label: string
  value: string | number
}

export function totalsOf(record: RunRecordDetail): Total[] {
  const { duration, speed, point, cal, distance, avg_step, step } = record
  const total = (label: string, given: Loose | undefined, shown: Loose = given ?? 0) => ({
    label,
    value: Number(given) ? shown : '-',
  })
  const isSchool = isSchoolRun(record)
  return [
    total('总计用时', duration, seconds2TimeString(duration)),
    total('平均配速', speed, seconds2Pace(speed)),
    ...(isSchool ? [total('已打卡', point)] : []),
    total('总消耗(千卡)', cal),
    ...(isSchool ? [] : [total('平均步幅(厘米)', distance, strideOf(record))]),
    total('平均步频(步/分钟)', avg_step),
    total('总步数(步)', step),
  ]
}

interface RunFailType {
  id: number
  text: string
  failed: boolean
}

/** What a school run is checked for. */
export function checksOf({ rule, fail_types = [] }: RunRecordDetail): RunFailType[] {
  const { distance, point_times, day_times, max_speed_m, max_speed_s, min_speed_m, min_speed_s } =
    rule ?? ({} as RunRule)
  const pace = ifKnown`${max_speed_m}'${max_speed_s}''~${min_speed_m}'${min_speed_s}''`
  const failed = fail_types.map(Number)
  return [
    '疑似使用代步工具',
    `跑步次数在当日记录成绩范围内(${Number(day_times) || 1}次)`,
    '在规定跑步时间范围内',
    '跑步人脸校验身份通过',
    ifKnown`里程最少${distance}公里` || '里程达标',
    `通过所有打卡点${ifKnown`(${point_times}个)`}`,
    ifKnown`平均配速控制在${pace}` || '平均配速达标',
    '按照规划路线跑步',
  ].map((text, index) => ({ id: index + 1, text, failed: failed.includes(index + 1) }))
}

/** Only a run of the right length and pace may be appealed for. */
export function isEnableApply({ rule, speed, distance }: RunRecordDetail): boolean {
  if (!rule) return false
  const [pace, fast, slow] = [speed, rule.max_speed, rule.min_speed].map(Number)
  return pace! >= fast! && pace! <= slow! && Number(distance) >= Number(rule.distance)
}

/** In kilometres. Nobody runs farther, and a map would take long to draw thousands of signs. */
const LONGEST_RUN = 500

/** The start, the end and each whole kilometre of a track, and the check-in points of the run. */
export function pointsOf({ tracklist = [], pointlist = [] }: RunRecordDetail): MarkerPoint[] {
  const points: MarkerPoint[] = []
  let total = 0
  const track = tracklist.filter(isPlaced)
  track.forEach((point, index) => {
    const before = track[index - 1]
    if (!before) return void points.push({ ...point, type: PointKind.start, name: '起点' })
    if (index === track.length - 1) points.push({ ...point, type: PointKind.end, name: '终点' })
    if (Number(point.state) !== RunState.running) return
    const kilometres = Math.trunc(total)
    total += getTrackDistance(readPoint(before), readPoint(point))
    const nextMiles = Math.trunc(total)
    if (nextMiles === kilometres || nextMiles > LONGEST_RUN) return
    points.push({ ...point, type: PointKind.kilometre, nextMiles, name: `${nextMiles}公里` })
  })
  return [
    ...points,
    ...pointlist.filter(isPlaced).map((point) => ({ ...point, type: Number(point.type) })),
  ]
}
