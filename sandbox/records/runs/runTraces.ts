import type {
  TrackPoint as TrackPointRecord,
  CadenceSample as CadenceSampleRecord,
  MarkerPoint,
} from '../../../src/domains/runs/progress.ts'
import type { Kept } from '../collection.ts'
import { Seeded } from '../seeded.ts'

/** What the phone measured along the way. */
export interface RunTraces {
  tracklist: TrackPoint[]
  steplist: CadenceSample[]
  /** Seconds of each kilometre; the last entry is the part kilometre. */
  speedlist: number[]
  pointlist: CheckInPoint[]
  router_pointlist: unknown[]
}

export type TrackPoint = Required<TrackPointRecord>

interface CadenceSample extends CadenceSampleRecord {
  /** Steps a second. */
  frequency: number
}

export interface CheckInPoint extends Kept<
  MarkerPoint,
  'passTimes' | 'distance' | 'nextMiles' | 'partner'
> {
  id: number
  type: 0
  latitude: number
  longitude: number
}

interface Way {
  id: number
  /** Unix seconds. */
  begin_time: number
  /** Kilometres. */
  distance: number
  duration: number
  step: number
}

const STARTS = [
  { latitude: 30.0153, longitude: 122.1062 },
  { latitude: 29.9936, longitude: 122.1468 },
  { latitude: 30.0081, longitude: 122.1889 },
]
const METRES_A_DEGREE = 111_320
const SECONDS_A_FIX = 8
const SECONDS_A_SAMPLE = 20
const LAP = 2.4

/** Draws what a phone would have measured on a seeded run; the same at every call. */
export function drawTraces(way: Way): RunTraces {
  const seeded = new Seeded(`run ${way.id}`)
  const speedlist = splits(way, seeded)
  return {
    tracklist: track(way, seeded),
    steplist: cadence(way, seeded),
    speedlist,
    pointlist: [],
    router_pointlist: [],
  }
}

/** Laps with a few bends; every stretch is as long as the pace makes it. */
function track({ begin_time, distance, duration }: Way, seeded: Seeded): TrackPoint[] {
  const count = Math.max(2, Math.round(duration / SECONDS_A_FIX))
  const stretch = distance / count
  const heading = seeded.fraction() * 2 * Math.PI
  const bends = 0.25 + seeded.fraction() / 4
  let { latitude, longitude } = seeded.pick(STARTS)
  return Array.from({ length: count + 1 }, (_, index) => {
    if (index) {
      const turn = (2 * Math.PI * index * stretch) / LAP
      const angle = heading + turn + bends * Math.sin(3 * turn)
      const degrees = (stretch * 1000) / METRES_A_DEGREE
      latitude += degrees * Math.cos(angle)
      longitude += (degrees * Math.sin(angle)) / Math.cos((latitude * Math.PI) / 180)
    }
    return {
      latitude: Number(latitude.toFixed(7)),
      longitude: Number(longitude.toFixed(7)),
      accuracy: seeded.between(4, 18),
      altitude: seeded.between(6, 14),
      altitudeAccuracy: 3,
      state: 1,
      time: Math.round((begin_time + (duration * index) / count) * 1000),
    }
  })
}

/** Each kilometre a little faster or slower than the average; together they last as long as the run. */
function splits({ distance, duration }: Way, seeded: Seeded): number[] {
  const whole = Math.floor(distance)
  const weights = Array.from({ length: whole }, () => 0.95 + seeded.fraction() / 10)
  weights.push(distance - whole)
  const total = weights.reduce((sum, weight) => sum + weight, 0)
  return weights.map((weight) => Math.max(1, Math.round((duration * weight) / total)))
}

function cadence({ begin_time, distance, duration, step }: Way, seeded: Seeded): CadenceSample[] {
  const count = Math.floor(duration / SECONDS_A_SAMPLE)
  return Array.from({ length: count }, (_, index) => {
    const share = (index + 1) / count
    return {
      time: Math.round((begin_time + duration * share) * 1000),
      frequency: Number(((step / duration) * (0.94 + seeded.fraction() / 8)).toFixed(2)),
      steps: Math.round(step * (share + (index < count - 1 ? seeded.fraction() / count / 8 : 0))),
      distance: Number((distance * share).toFixed(4)),
    }
  })
}
