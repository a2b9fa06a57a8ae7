/*
 * Turns the raw numbers of an activity into the texts that members read: the button's label, the
 * target, the ranking and the limits. The functions keep no state and depend only on the record
 * they are given; pace is shared by the limits and the editor's list of paces.
 */
import type { GovActivityRecord } from '@/domains/organisations/records'
import { ActivityType } from '@/domains/races/rankFigures'
import { seconds2Pace } from '@/values/runTimes'
import { ifKnown } from '@/values/writers'

const FREE_SIGN_UP = 4
const [RUNNING, OVER] = [2, 3]
const ALSO_LATER = 1
const FIRST_COMES_FIRST = 1

type Joinable = Pick<GovActivityRecord, 'status' | 'is_join' | 'join_type' | 'can_join_type'>

/** The label of the button at the page's foot; none where there is nothing to do. */
export function joinLabel({ status, is_join, join_type, can_join_type }: Joinable): string {
  // This comes first, so that members who joined get no button either once it is over.
  if (status >= OVER) return ''
  if (is_join) return '开始运动'
  // With can_join_type 2, sign-up ends when the status reaches 2; with 1 it lasts until the
  // activity is over.
  const isOpen = join_type === FREE_SIGN_UP && (can_join_type === ALSO_LATER || status < RUNNING)
  return isOpen ? '马上报名' : ''
}

const targets: Record<number, string> = {
  [ActivityType.daily]: '每人每日目标',
  [ActivityType.total]: '个人累计目标',
}

export const targetText = ({ type, need_distance }: GovActivityRecord) =>
  targets[type] ? ifKnown`${targets[type]}：${need_distance}公里` : ''

export const orderText = ({ rank_type }: GovActivityRecord) =>
  `完赛排名方式：${rank_type === FIRST_COMES_FIRST ? '完成目标先后顺序排名' : '累计里程排名'}`

export const pace = (seconds: number) => seconds2Pace(seconds).replace('"', "''")

type Limits = Pick<
  GovActivityRecord,
  'pre_day_distance' | 'pre_min_distance' | 'min_speed' | 'max_speed'
>

/** Which runs count; empty when all do. */
export function limitsText(limits: Limits): string {
  // Converted first, because a limit stored as the text "0" would otherwise be truthy and be
  // written as a limit.
  const [cap, least, fastest, slowest] = [
    limits.pre_day_distance,
    limits.pre_min_distance,
    limits.min_speed,
    limits.max_speed,
  ].map(Number) as [number, number, number, number]
  // A limit of 0 is falsy and drops out; the range of paces stays if either end is set.
  const parts = [
    cap && `上限${cap}公里/日`,
    least && `每次运动最少${least}公里`,
    (fastest || slowest) && `配速需在${pace(fastest)}至${pace(slowest)}之间`,
  ].filter(Boolean)
  return parts.length ? `成绩有效范围：${parts.map((part) => `${part}；`).join('')}` : ''
}
