import type { RoutePoint } from '@/domains/runs/progress'
import { LINE } from '@/domains/runs/runMap'
import { readPoint } from '@/runtime/map/coordinates'
import type { MapLine } from '@/runtime/map/types'
import routeMark from './routeMark.svg'

/** The planned way; a new line begins at each point that is a start. */
export function routeLines(points: RoutePoint[]): MapLine[] {
  const lines: MapLine[] = []
  for (const point of points) {
    const isStart = !lines.length || Number(point.starter) === 1
    if (isStart) lines.push({ ...LINE, points: [], arrowLine: true, arrowIconPath: routeMark })
    lines.at(-1)!.points.push(point)
  }
  return lines
}

/** Ground that counts already is blue; what has been passed in another state is green. */
const colours: Record<number, string> = { 1: '#6388E1' }
const OTHER = '#31c27c'

/** What has been passed of the planned way, in stretches of one state. */
export function genPassedPolyline(passed: RoutePoint[], route: RoutePoint[]): MapLine[] {
  const known = new Set(passed.map(({ id }) => Number(id)))
  const points = [...passed, ...route.filter(({ id }) => !known.has(Number(id)))].sort(
    (one, other) => Number(one.list_order) - Number(other.list_order),
  )
  const lines: MapLine[] = []
  let before: number | undefined
  for (const point of points) {
    const state = Number(point.pass) || 0
    const goesOn = state === before && Number(point.starter) !== 1
    before = state
    if (!state) continue
    if (!goesOn) lines.push({ points: [], width: LINE.width, color: colours[state] ?? OTHER })
    lines.at(-1)!.points.push(readPoint(point))
  }
  return lines
}
