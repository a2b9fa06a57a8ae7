import { refuse } from '../../answers.ts'
import { formatPattern } from '../../../src/values/dates.ts'
import { Collection } from '../collection.ts'
import type { Member } from '../members/members.ts'
import type { RunTraces } from './runTraces.ts'
import { seedRuns } from './seedRuns.ts'

export const RunKind = { outdoor: 1, marathon: 2, school: 3, walk: 4 } as const

/** A run as it was uploaded; all totals, weeks, levels, ranks and bests are worked out from these. */
export interface Run {
  id: number
  member_id: number
  type: number
  /** Unix seconds. */
  begin_time: number
  end_time: number
  /** Kilometres. */
  distance: number
  /** Seconds of running, without pauses. */
  duration: number
  step: number
  /** Kilocalories. */
  cal: number
  /** Check-in points passed. */
  point: number
  is_valid: boolean
  /** The checks of a school run that it failed. */
  fail_types: number[]
  face_valid: boolean
  offset_distance: number
  /** Ids of what the run counts for; 0: nothing. */
  marathon_id: number
  campaign_id: number
  student_id: number
  homework_id: number
  traces: () => RunTraces
}

export const runs = new Collection<Run>(seedRuns)

/** The member's runs, newest first. */
export const runsOf = ({ id }: Pick<Member, 'id'>): Run[] =>
  runs.filter((run) => run.member_id === id).sort((one, other) => other.begin_time - one.begin_time)

/** When the run began: "2026-05-18 06:05:00". */
export const beginningOf = ({ begin_time }: Run) =>
  formatPattern(new Date(begin_time * 1000), 'yyyy-MM-dd HH:mm:ss')

export const dayOf = (run: Run) => beginningOf(run).slice(0, 10)

/** Seconds a kilometre. */
export const paceOf = ({ distance, duration }: Pick<Run, 'distance' | 'duration'>) =>
  distance ? Math.trunc(duration / distance) : 0

/** The member's run that a new post is to carry; none for 0. */
export function ownAttachedRun(member: Member, id: number) {
  const run = runs.get(id)
  if (id && run?.member_id !== member.id) refuse('该运动记录不存在')
  return run ? attachedRun(run) : null
}

/** What a post shows of the run that it carries. */
export const attachedRun = ({ id, type, distance }: Run) => ({ id, type, distance })
