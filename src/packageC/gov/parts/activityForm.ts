import settings from '@settings'
import type { GovActivityRecord } from '@/domains/organisations/records'
import { ActivityType } from '@/domains/races/rankFigures'
import { readTime } from '@/values/dates'
import { DAY } from '@/values/elapsed'
import { toFixed } from '@/values/numbers'
import { pace } from './activityTexts'

/** What only the editor knows of an activity; it is sent along with the rest. */
interface EditorFields {
  join_type_name: string
  /** The first and the last moment; empty until the days are chosen. */
  time: string[]
  miles_limit_on: boolean
  min_miles_limit_on: boolean
  pace_limit_on: boolean
  /** The places of the slowest and the fastest pace among the paces. */
  max_pace: number
  min_pace: number
  awards_on: boolean
}

type Sent = Omit<GovActivityRecord, 'id' | 'status_name' | 'count' | 'awards' | DistanceField>
type DistanceField = 'need_distance' | 'pre_day_distance' | 'pre_min_distance'

/** An activity while it is edited: distances and prizes are as typed. */
export interface ActivityForm extends Sent, EditorFields, Record<DistanceField, number | string> {
  /** Absent for a new one. */
  id?: number
  awards: { balance: number | string }[]
}

export const memberTypes = ['所有成员', '全部男性成员', '全部女性成员', '自由报名参与'].map(
  (name, index) => ({ type: index + 1, name }),
)

const [FASTEST, SLOWEST, STEP] = [180, 900, 10]

/** The paces to choose from, the fastest first. */
export const paces = Array.from({ length: (SLOWEST - FASTEST) / STEP + 1 }, (_, index) => {
  const seconds = FASTEST + index * STEP
  return { seconds, label: pace(seconds) }
})

const placeOf = (seconds: number) =>
  Math.min(Math.max(Math.trunc((seconds - FASTEST) / STEP), 0), paces.length - 1)

export const emptyActivity = (type: number, tenant_id: number): ActivityForm => ({
  type,
  tenant_id,
  name: '',
  image: `${settings.website}/logo.png`,
  begin_time: '',
  end_time: '',
  join_type: 0,
  join_type_name: '',
  can_join_type: 1,
  pre_day_distance: 0,
  min_speed: 0,
  max_speed: 0,
  pre_min_distance: 0,
  is_join_show: 0,
  description: '',
  rank_type: 1,
  need_distance: 0,
  awards: [{ balance: '' }, { balance: '' }, { balance: '' }],
  status: 1,
  time: [],
  miles_limit_on: false,
  max_pace: 0,
  min_pace: 0,
  pace_limit_on: false,
  min_miles_limit_on: false,
  awards_on: false,
})

/** The form of an activity that is there already. */
export function editedActivity(record: GovActivityRecord): ActivityForm {
  const { begin_time, end_time, awards = [] } = record
  const [slowest, fastest] = [Number(record.max_speed ?? 0), Number(record.min_speed ?? 0)]
  return {
    ...emptyActivity(record.type, record.tenant_id),
    ...record,
    type: Number(record.type),
    join_type: Number(record.join_type ?? 0),
    awards,
    time: begin_time && end_time ? [begin_time, end_time] : [],
    can_join_type: Number(record.can_join_type) === 1 ? 1 : 2,
    rank_type: Number(record.rank_type) === 1 ? 1 : 2,
    join_type_name: memberTypes.find(({ type }) => type === Number(record.join_type))?.name ?? '',
    miles_limit_on: Number(record.pre_day_distance ?? 0) !== 0,
    min_miles_limit_on: Number(record.pre_min_distance ?? 0) !== 0,
    pace_limit_on: slowest !== 0,
    max_pace: placeOf(slowest),
    min_pace: placeOf(fastest),
    awards_on: awards.length > 0,
  }
}

/** From when to when: "2024-05-01 00:00:00 至" and "05-31 23:59:59"; nothing until it is chosen. */
export function writeTime([start, end]: string[]): string[] {
  if (!start || !end) return []
  const isOneYear = start.slice(0, 4) === end.slice(0, 4)
  return [`${start} 至`, isOneYear ? end.slice('yyyy-'.length) : end]
}

const MOST_SHOWN = 99

/** How far everybody has to run a day to reach the target in time. */
export function expectedPerDay({ type, time, need_distance }: ActivityForm): string {
  const [start, end] = time.map((moment) => readTime(moment)?.getTime())
  const target = Number(need_distance)
  if (Number(type) !== ActivityType.total || !start || !end || !(target > 0)) return '0'
  const days = Math.max(1, Math.floor((end - start) / DAY))
  return target / days > MOST_SHOWN ? `${MOST_SHOWN}+` : toFixed(target / days)
}

/** What is sent: of what can be switched off, only what is on. */
export function activityBody(form: ActivityForm) {
  const [begin_time, end_time] = form.time
  return {
    ...form,
    begin_time,
    end_time,
    pre_day_distance: form.miles_limit_on ? form.pre_day_distance : 0,
    pre_min_distance: form.min_miles_limit_on ? form.pre_min_distance : 0,
    max_speed: form.pace_limit_on ? paces[form.max_pace]!.seconds : 0,
    min_speed: form.pace_limit_on ? paces[form.min_pace]!.seconds : 0,
    awards: form.awards_on
      ? form.awards.map((award, index) => ({ ...award, rank: index + 1 }))
      : [],
    per_day_avg_distance: expectedPerDay(form),
  }
}

export type ActivityBody = ReturnType<typeof activityBody>
