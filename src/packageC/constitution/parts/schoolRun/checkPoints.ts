import { PointKind, type MarkerPoint } from '@/domains/runs/progress'
import { type CheckInPoint, PointMode, type SchoolTask } from '@/domains/schoolSport/runRule'
import type { LoosePoint } from '@/runtime/map/coordinates'
import { kilometresBetween } from '../run/track'

/** Kilometres within which the next point is drawn by lot. */
const NEAR = 0.5

/**
 * Chooses the points that a run is to pass: each near the one before, the first near the runner. A school
 * with hardly enough of them has the runner pass all, in any order.
 */
export function choosePoints(
  points: CheckInPoint[],
  need: number,
  here: LoosePoint,
  random = Math.random,
): MarkerPoint[] {
  const pool = [...points]
  const chosen: CheckInPoint[] = []
  const distance = (point: LoosePoint) => kilometresBetween(chosen.at(-1) ?? here, point)
  const candidates = () =>
    points.length <= need ? pool : pool.filter((point) => distance(point) < NEAR)
  while (pool.length && chosen.length < need) {
    const near = candidates()
    const next = near.length
      ? near[Math.floor(random() * near.length)]!
      : pool.reduce((best, point) => (distance(point) < distance(best) ? point : best))
    pool.splice(pool.indexOf(next), 1)
    chosen.push(next)
  }
  return chosen.map((point, index) => ({ ...point, type: PointKind.checkIn, index }))
}

/** The name of a point, with its place where the order counts. */
export function orderedName({ type, index, name }: MarkerPoint, task?: SchoolTask): string {
  const isOrdered = type === PointKind.checkIn && task?.mode === PointMode.ordered
  return isOrdered ? `${index! + 1}.${name}` : name
}
