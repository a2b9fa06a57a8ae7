import { readTime } from '@/values/dates'
import { toFixed } from '@/values/numbers'
import { seconds2TimeString } from '@/values/runTimes'
import { daysOfActivity, type Figure, levelColor, percentOf, writeCapped } from './figures'

/** How an organisation ranks its staff. */
export const ActivityType = { mileage: 1, daily: 2, total: 3 } as const
/** By what a marathon's runners are ranked. */
export const MarathonType = { valid: 1, completion: 2, total: 3 } as const

const BY_DURATION = 3
/** Beyond it a plain figure changes its colour. */
const THRESHOLD = 10

/** Somebody's place among those who take part; the figures differ between the rankings. */
export interface ActivityRankRecord {
  rownum?: number
  avatar?: string
  username?: string
  member_name?: string
  staff_name?: string
  dept_name?: string
  tenant_name?: string
  member_id?: number
  /** Kilometres. */
  total_distance?: Figure
  valid_distance?: Figure
  distance?: Figure
  /** Days on which the target was reached. */
  times?: Figure
  complete_ratio?: Figure
  run_count?: number
  /** Seconds. */
  duration?: Figure
}

/** What the ranking is about. */
export interface RankedActivity {
  need_distance?: Figure
  begin_time?: unknown
  end_time?: unknown
}

export interface RankKinds {
  type: number
  activityType: number
  marathonType: number
  friendshipActivityType: number
}

/** The result at the end of a row, and what explains it. */
interface RankFigure {
  figure: string
  color?: string
  caption: string
  captionColor?: string
}

const kilometres = (distance?: Figure) => toFixed(Number(distance ?? 0))

const thresholdColor = (figure?: Figure) => levelColor(Number(figure ?? 0) > THRESHOLD ? 0 : 100)

/** How much of the target somebody has run. */
export const distancePercent = (info: ActivityRankRecord, activity?: RankedActivity) =>
  percentOf(info.total_distance, activity?.need_distance)

/** On how many of an activity's days somebody has reached the target. */
export const targetPercent = ({ times }: ActivityRankRecord, activity?: RankedActivity) =>
  percentOf(times, daysOfActivity(readTime(activity?.begin_time), readTime(activity?.end_time)))

const daysOnTarget = ({ total_distance, times }: ActivityRankRecord) =>
  `累计${kilometres(total_distance)}公里 达标${times ?? 0}天`

/** The line below the name of somebody who has a target for each day. */
export const targetLine = (info: ActivityRankRecord, { activityType }: RankKinds) =>
  activityType === ActivityType.daily ? daysOnTarget(info) : ''

function friendshipFigure({ distance, duration }: ActivityRankRecord, type: number): RankFigure {
  const way = { text: `${kilometres(distance)}公里`, color: thresholdColor(distance) }
  const time = { text: seconds2TimeString(duration || 0), color: thresholdColor(duration) }
  const [main, other] = type === BY_DURATION ? [time, way] : [way, time]
  return {
    figure: main.text,
    color: main.color,
    caption: other.text,
    captionColor: other.color,
  }
}

function staffFigure(
  info: ActivityRankRecord,
  activityType: number,
  activity?: RankedActivity,
): RankFigure {
  if (activityType === ActivityType.daily) {
    const percent = targetPercent(info, activity)
    return { figure: `${writeCapped(percent)}%`, color: levelColor(percent), caption: '达标率' }
  }
  return {
    figure: `${info.total_distance ?? 0}KM`,
    color:
      activityType === ActivityType.total ? 'var(--text-2)' : thresholdColor(info.total_distance),
    caption: '累计里程(公里)',
  }
}

function marathonFigure(info: ActivityRankRecord, marathonType: number): RankFigure {
  if (marathonType === MarathonType.completion) {
    const percent = percentOf(info.complete_ratio, 100)
    return {
      figure: `${toFixed(percent)}%`,
      color: levelColor(percent),
      caption: `${info.valid_distance ?? 0}公里`,
    }
  }
  const way = (marathonType === MarathonType.valid ? info.valid_distance : info.distance) ?? 0
  return { figure: `${way}KM`, color: thresholdColor(way), caption: `${info.run_count ?? 0}次跑步` }
}

/** What a row shows at its end, by the kind of its ranking. */
export function rankFigure(
  info: ActivityRankRecord,
  { type, activityType, marathonType, friendshipActivityType }: RankKinds,
  activity?: RankedActivity,
): RankFigure {
  if (friendshipActivityType) return friendshipFigure(info, type)
  if (activityType) return staffFigure(info, activityType, activity)
  return marathonFigure(info, marathonType)
}
