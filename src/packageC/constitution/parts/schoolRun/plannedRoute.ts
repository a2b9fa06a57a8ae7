import type { RunSession } from '@/domains/runs/progress'
import { RunKind } from '@/domains/runs/runKinds'
import { PointMode } from '@/domains/schoolSport/runRule'
import { type GeoPoint, isPlaced, type LoosePoint } from '@/runtime/map/coordinates'
import { getTrackDistance } from '@/values/distances'
import { askRuns, runAddresses } from '../askRuns'
import { kilometresBetween } from '../run/track'

interface WalkingRoute {
  /** Points as "longitude,latitude", joined by ";". */
  steps: { polyline: string }[]
}

/** So many points mark how much of a route was run. */
const FEWEST = 100
/** Kilometres under which two points of a route lie on each other. */
const CROWDED = 0.003
const CROWDED_SHARE = 0.2

const writePlace = ({ longitude, latitude }: LoosePoint) => `${longitude},${latitude}`

async function readSegment(from: LoosePoint, to: LoosePoint): Promise<GeoPoint[]> {
  const data = { start: writePlace(from), end: writePlace(to) }
  const routes = await askRuns<WalkingRoute[] | null>({ url: runAddresses.runRouter, data })
  const points = (routes?.[0]?.steps ?? [])
    .flatMap(({ polyline }) => polyline.split(';'))
    .map((place) => place.split(',').map(Number))
    .map(([longitude, latitude]) => ({ longitude: longitude!, latitude: latitude! }))
    .filter(isPlaced)
  if (!points.length) throw '没有找到路线'
  return points
}

/** The way on foot through these points; rejects when there is none. */
export async function planRoute(points: LoosePoint[]): Promise<GeoPoint[]> {
  const segments = points.slice(1).map((point, index) => readSegment(points[index]!, point))
  const route = (await Promise.all(segments)).flat()
  if (route.length < 2) throw '路线过短'
  return route
}

/** Whether much of a route leads over ground that it has covered already. */
export function isCrowded(route: GeoPoint[]): boolean {
  const crowded = route.filter((point, index) =>
    route.some(
      (other, place) => Math.abs(place - index) > 1 && getTrackDistance(point, other) < CROWDED,
    ),
  )
  return crowded.length > route.length * CROWDED_SHARE
}

const middle = (one: GeoPoint, other: GeoPoint): GeoPoint => ({
  longitude: (one.longitude + other.longitude) / 2,
  latitude: (one.latitude + other.latitude) / 2,
})

/** Fills a route up, so that its points lie close enough to be passed one by one. */
export function densified(route: GeoPoint[]): GeoPoint[] {
  if (route.length < 2 || route.length >= FEWEST) return route
  return densified(
    route.flatMap((point, index) => (index ? [middle(route[index - 1]!, point), point] : [point])),
  )
}

/** Metres of the planned route that the runner did not keep to. */
export function deviationOf({ run, routerlinePoints: route }: RunSession): number {
  const isPlanned = run.activityType === RunKind.school && run.task?.mode !== PointMode.free
  if (!isPlanned || !route.length) return 0
  const length = route
    .slice(1)
    .reduce((sum, point, index) => sum + kilometresBetween(route[index]!, point), 0)
  return length * (1 - (run.points_router ?? 0) / route.length) * 1000
}
