/*
 * Turns a finished session and the runner's weight into the body that `sendRun` posts. The
 * deviation and the cheat measure are read from the run itself, so they have to be written there
 * beforehand; without them 0 goes out. Start and end are converted from milliseconds to seconds,
 * while distance and duration go out in the units the run keeps. Ids that do not apply to the kind
 * of run are sent as 0.
 */
import {
  type CadenceSample,
  type MarkerPoint,
  PointKind,
  type RoutePoint,
  type RunSession,
  type TrackPoint,
} from '@/domains/runs/progress'
import { RunKind, runKinds } from '@/domains/runs/runKinds'
import { fixFrequency } from './cadence'
import { caloriesOf } from './figures'

/** The finished run as the back end takes it: kilometres, Unix seconds, seconds a kilometre. */
interface RunRecord {
  type: number
  begin_time: number
  end_time: number
  /** Check-in points passed. */
  point: number
  distance: number
  /** How far a school run strayed from the planned way. */
  offset_distance: number
  /**
   * Cut to whole seconds: 700 seconds over 2 kilometres give 350.
   */
  speed: number
  duration: number
  step: number
  /**
   * Steps a minute, not rounded: 1400 steps in 700 seconds give 120.
   */
  avg_step: number
  cal: number
  /**
   * Only the route points that were passed, cut down to six fields.
   */
  router_pointlist: Partial<RoutePoint>[]
  /**
   * Check-in points whether passed or not; the kilometre marks that `recordFix` adds to the same
   * list are left out.
   */
  pointlist: MarkerPoint[]
  /** The pace of each kilometre, the one under way last. */
  speedlist: number[]
  /**
   * Not empty even without samples: a single zero sample then takes their place.
   */
  steplist: Partial<CadenceSample>[]
  tracklist: TrackPoint[]
  cheat: number | string
  /** Samples of the movement, as JSON text. */
  anti: string
  /**
   * Set to 1 on the run once a face photo has been recognised; the address of the photo is added
   * only when there is one.
   */
  face_valid: number
  face_url?: string
  marathon_id: number | string
  campaign_id: number | string
  student_id: number | string
  homework_id: number | string
}

/**
 * The last pace is the time of the unfinished kilometre plus one second: paces of 350 and 340 with
 * 10 seconds under way become 350, 340, 11.
 */
export function runRecord(session: RunSession, weight: number): RunRecord {
  const { run, polylinePoints, markerPoints, routerlinePoints, antiSpamInfo } = session
  const { activityType, activityId, homeworkId, adolescentId, miles, time, steps } = run
  // For these two kinds `activityId` is a campaign's, unless the run belongs to an adolescent. A
  // marathon sends the same field as `marathon_id`, so at most one of the two ids is filled.
  const isFree = activityType === RunKind.free || activityType === RunKind.walk
  const steplist = fixFrequency(run.stepFrequencies)
  return {
    type: runKinds[activityType].recordType,
    begin_time: Math.round(run.startTime / 1000),
    end_time: Math.round(run.endTime / 1000),
    point: run.points,
    distance: miles,
    offset_distance: run.offset_distance ?? 0,
    speed: Math.trunc(time / miles),
    duration: time,
    step: steps,
    avg_step: steps / (time / 60),
    cal: caloriesOf(weight, run) || 0,
    router_pointlist: routerlinePoints
      .filter(({ pass }) => pass)
      .map(({ id, name, pass, longitude, latitude, list_order }) => ({
        id,
        name,
        pass,
        longitude,
        latitude,
        list_order,
      })),
    pointlist: markerPoints.filter(({ type }) => type === PointKind.checkIn),
    speedlist: [...run.paceList, run.currentMileTime + 1],
    steplist: steplist.length ? steplist : [{ time: 0, frequency: 0 }],
    tracklist: polylinePoints,
    cheat: run.cheat ?? 0,
    anti: JSON.stringify(antiSpamInfo),
    face_valid: run.faceResult,
    marathon_id: activityType === RunKind.marathon ? activityId : 0,
    ...(run.face_url ? { face_url: run.face_url } : {}),
    // A homework's id is no campaign's.
    campaign_id: isFree && !adolescentId ? activityId : 0,
    student_id: adolescentId || 0,
    homework_id: homeworkId || 0,
  }
}
