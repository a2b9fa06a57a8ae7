import { formatPattern } from '../../../src/values/dates.ts'
import type { Call } from '../../call.ts'
import { metresBetween } from '../../distance.ts'
import { isOwnFace } from '../members/faceChecks.ts'
import type { Member } from '../members/members.ts'
import type { CheckInPoint, TrackPoint } from '../runs/runTraces.ts'
import { dayOf, paceOf, type Run, RunKind, runsOf } from '../runs/runs.ts'
import { studentOf } from './schoolMembers.ts'
import { ruleFor } from './schoolRules.ts'

/** The checks of a school run, by the numbers that the app knows them by. */
const Check = { often: 2, window: 3, face: 4, distance: 5, points: 6, pace: 7, route: 8 } as const

/** Metres from a point at which a runner has passed it, and what a phone may be wrong by. */
const REACH = 60

type UploadedRun = Pick<Run, 'begin_time' | 'distance' | 'duration' | 'offset_distance'>

/** The checks that a student's run fails; a run of anybody else counts nowhere. */
export function failedChecks(call: Call, run: UploadedRun): number[] {
  const rule = ruleFor(studentOf(call.member))
  if (!rule) return [Check.window]
  const [date, time] = formatPattern(new Date(run.begin_time * 1000), 'yyyy-MM-dd HH:mm').split(' ')
  const isInTerm = date! >= rule.begin_date && date! <= rule.end_date
  const pace = paceOf(run)
  const passes: Record<number, boolean> = {
    [Check.often]: validRunsOn(call.member, date!) < rule.day_times,
    [Check.window]: isInTerm && time! >= rule.begin_time && time! < rule.end_time,
    [Check.face]: !rule.point_times || isOwnFace(call.member, call.text('face_url')),
    [Check.distance]: run.distance >= rule.distance,
    [Check.points]: passedPoints(call, rule.points) >= rule.point_times,
    [Check.pace]: pace >= rule.max_speed && pace <= rule.min_speed,
    [Check.route]: run.offset_distance <= rule.offset_distance,
  }
  return Object.values(Check).filter((check) => !passes[check])
}

const validRunsOn = (member: Member, date: string) =>
  runsOf(member).filter((run) => run.type === RunKind.school && run.is_valid && dayOf(run) === date)
    .length

/** Counts the school's own points that the track leads by, whatever the phone says. */
function passedPoints(call: Call, points: { id: number; latitude: number; longitude: number }[]) {
  const track = call.list<TrackPoint>('tracklist')
  const marked = call.list<CheckInPoint>('pointlist').filter(({ pass }) => pass)
  return points.filter(
    (point) =>
      marked.some(({ id }) => Number(id) === point.id) &&
      track.some((fix) => metresBetween(place(fix), place(point)) < REACH),
  ).length
}

const place = ({ latitude: lat, longitude: lng }: { latitude: number; longitude: number }) => ({
  lat,
  lng,
})
