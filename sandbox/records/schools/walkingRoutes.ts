/*
 * Draws a walking route as two straight legs with a corner between them, each leg a polyline of
 * "lng,lat" pairs joined by semicolons.
 */
import { refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { metresBetween, type Point } from '../../distance.ts'

/** Metres between two points of a drawn way. */
const STRIDE = 15

const write = ({ lat, lng }: Point) => `${lng.toFixed(6)},${lat.toFixed(6)}`

function readPlace(call: Call, name: string): Point {
  const [lng, lat] = call.text(name, '请选择起点和终点').split(',').map(Number)
  return Number.isFinite(lng) && Number.isFinite(lat)
    ? { lat: lat!, lng: lng! }
    : refuse('坐标错误')
}

/**
 * Both ends are included: 100 metres give round(100 / 15) = 7 strides and so 8 points. At least
 * one stride is kept, since two equal points would otherwise divide 0 by 0 and write NaN.
 */
function straight(from: Point, to: Point): string {
  const count = Math.max(1, Math.round(metresBetween(from, to) / STRIDE))
  return Array.from({ length: count + 1 }, (_, index) => {
    const share = index / count
    return write({
      lat: from.lat + (to.lat - from.lat) * share,
      lng: from.lng + (to.lng - from.lng) * share,
    })
  }).join(';')
}

/** A way on foot along streets that run north and east. */
export function walkingRoutes(call: Call) {
  const [start, end] = [readPlace(call, 'start'), readPlace(call, 'end')]
  // The first leg changes the latitude alone, the second the longitude.
  const corner = { lat: end.lat, lng: start.lng }
  const legs = [straight(start, corner), straight(corner, end)]
  return [{ steps: legs.map((polyline) => ({ polyline })) }]
}
