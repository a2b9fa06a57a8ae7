import { readPoint } from '@/runtime/map/coordinates'
import type { MapLine } from '@/runtime/map/types'
import { type MarkerPoint, PointKind, type RoutePoint } from './progress'
import routeArrow from './routeArrow.svg'
import routeMark from './routeMark.svg'
import { LINE } from './runMap'

/** A point of a marathon's course; some are a sponsor's. */
export interface MarathonLinePoint extends RoutePoint {
  name: string
  partner?: { id?: number | string; image: string } | null
}

/** The planned way, with its direction where that counts; a new line begins at each point that is a start. */
export function routeLines(points: RoutePoint[], isOrdered = false): MapLine[] {
  const arrowIconPath = isOrdered ? routeArrow : routeMark
  const lines: MapLine[] = []
  for (const point of points) {
    const isStart = !lines.length || Number(point.starter) === 1
    if (isStart) lines.push({ ...LINE, points: [], arrowLine: true, arrowIconPath })
    lines.at(-1)!.points.push(point)
  }
  return lines
}

/** Ground that counts already is blue; what has been passed in another state is green. */
const colours: Record<number, string> = { 1: '#6388E1' }
const OTHER = '#31c27c'

/** What has been passed of the planned way, in stretches of one state. */
export function genPassedPolyline(
  passed: RoutePoint[],
  route: RoutePoint[],
  other = OTHER,
): MapLine[] {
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
    if (!goesOn) lines.push({ points: [], width: LINE.width, color: colours[state] ?? other })
    lines.at(-1)!.points.push(readPoint(point))
  }
  return lines
}

const SPONSOR_SIZE = 50

/** The sponsors' points, which count like check-in points. */
export const sponsorPoints = (course: MarathonLinePoint[]): MarkerPoint[] =>
  course
    .filter(({ partner }) => partner?.id)
    .map(({ partner, pass: _pass, ...point }, index) => ({
      ...point,
      type: PointKind.checkIn,
      index,
      pass: false,
      partner: {
        ...partner!,
        imageRound: `${partner!.image}?imageMogr2/crop/300x300|roundPic/radius/10000000`,
        width: 30,
        height: 30,
      },
    }))

/** Shows the sponsor's own picture, as soon as its size is known. */
export async function sizePartner({ partner }: MarkerPoint): Promise<void> {
  const picture = new Image()
  picture.src = partner!.image
  await picture.decode()
  const factor = Math.min(1, SPONSOR_SIZE / Math.max(picture.naturalWidth, picture.naturalHeight))
  Object.assign(partner!, {
    imageRound: partner!.image,
    width: Math.trunc(picture.naturalWidth * factor),
    height: Math.trunc(picture.naturalHeight * factor),
  })
}
