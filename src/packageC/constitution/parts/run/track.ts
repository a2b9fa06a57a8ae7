import { getTrackDistance } from '@/values/distances'
import type { LocationFix } from '@/runtime/map/location'
import { readPoint, type LoosePoint } from '@/runtime/map/coordinates'
import { PointKind, RunState, type MarkerPoint, type RunSession } from '@/domains/runs/progress'
import { PointMode } from '@/domains/schoolSport/runRule'

/** Kilometres at which a point counts as passed. */
const REACH = 0.03

export const kilometresBetween = (one: LoosePoint, other: LoosePoint) =>
  getTrackDistance(readPoint(one), readPoint(other))

/**
 * Adds a position to the track of an active run. Only ground between two positions taken while
 * running counts. Gives the whole kilometres when the runner has just completed one.
 */
export function recordFix(
  session: RunSession,
  fix: LocationFix,
  now = Date.now(),
): number | undefined {
  const { run, polylinePoints, markerPoints } = session
  const before = polylinePoints.at(-1)
  const { latitude, longitude, accuracy, altitude, altitudeAccuracy } = fix
  const point = {
    latitude,
    longitude,
    accuracy,
    altitude,
    altitudeAccuracy,
    state: run.state,
    time: now,
  }
  polylinePoints.push(point)
  if (run.state !== RunState.running || before?.state !== RunState.running) return undefined

  const completed = Math.trunc(run.miles)
  run.miles += getTrackDistance(before, point)
  const kilometres = Math.trunc(run.miles)
  if (kilometres === completed) return undefined
  markerPoints.push({
    ...point,
    type: PointKind.kilometre,
    nextMiles: kilometres,
    name: `${kilometres}公里`,
  })
  run.paceList.push(run.currentMileTime)
  run.currentMileTime = 0
  return kilometres
}

/**
 * Marks what the runner passes; gives the check-in points that are passed for the first time. Where their
 * order counts, only the next one does.
 */
export function passPoints({ run, markerPoints, routerlinePoints }: RunSession, fix: LoosePoint) {
  const isNear = (point: LoosePoint) => kilometresBetween(fix, point) < REACH
  const isDue = ({ index }: MarkerPoint) =>
    run.task?.mode !== PointMode.ordered || index === run.points
  const passed: MarkerPoint[] = []
  for (const point of markerPoints) {
    if (point.type !== PointKind.checkIn || !isDue(point) || !isNear(point)) continue
    if (!point.pass) {
      run.points++
      point.passTimes = 0
      passed.push(point)
    }
    point.pass = true
    point.passTimes = (point.passTimes ?? 0) + 1
  }
  for (const point of routerlinePoints) {
    if (!isNear(point)) continue
    if (!point.pass) run.points_router = (run.points_router ?? 0) + 1
    point.pass = true
  }
  return passed
}

/** Notes how far the check-in points are, in whole metres. */
export function measurePoints(markerPoints: MarkerPoint[], fix: LoosePoint): void {
  for (const point of markerPoints) {
    if (point.type !== PointKind.checkIn) continue
    point.distance = Math.trunc(kilometresBetween(fix, point) * 1000)
  }
}

/** The points as a new run finds them: none passed, no kilometres completed. */
export const clearedPoints = (markerPoints: MarkerPoint[]): MarkerPoint[] =>
  markerPoints
    .filter(({ type }) => type !== PointKind.kilometre)
    .map((point) => ({ ...point, pass: false, passTimes: 0 }))
