import { readPoint, type GeoPoint, type LoosePoint } from '@/runtime/map/coordinates'

/*
 * Lists, labels and runs each measure in a way of their own, and the back end compares some of the
 * results: the functions differ in the last digits and must stay apart.
 */

const EARTH_RADIUS = 6378.137

type Coordinate = number | string | null

/** Metres between two points; a missing value counts as 0. */
export function getDistance(
  lat1?: Coordinate,
  lng1?: Coordinate,
  lat2?: Coordinate,
  lng2?: Coordinate,
): number {
  const from = readPoint({ latitude: lat1 || 0, longitude: lng1 || 0 })
  const to = readPoint({ latitude: lat2 || 0, longitude: lng2 || 0 })
  return centralAngle(from, to) * EARTH_RADIUS * 1000
}

/** Kilometres between two points of a run, to 0.1 m. */
export function getTrackDistance(from: GeoPoint, to: GeoPoint): number {
  return toTenthsOfMetres(centralAngle(from, to)) / 10_000
}

/** Metres between two positions, to 0.1 m. */
export function GetDistance(from: LoosePoint, to: LoosePoint): number {
  return toTenthsOfMetres(centralAngle(readPoint(from), readPoint(to), 3.1415926)) / 10
}

/** The distance of two positions as "1.2km" or "850m"; empty where one is not known. */
export function GetDistanceLabel(from: LoosePoint, to: LoosePoint): string {
  const metres = GetDistance(from, to)
  if (Number.isNaN(metres)) return ''
  return metres > 1000 ? `${(metres / 1000).toFixed(1)}km` : `${Math.trunc(metres)}m`
}

const toTenthsOfMetres = (angle: number) => Math.round(angle * EARTH_RADIUS * 10_000)

/** The angle between two points, seen from the centre of the earth. */
function centralAngle(from: GeoPoint, to: GeoPoint, pi = Math.PI): number {
  const radians = (degrees: number) => (degrees * pi) / 180
  const [fromLatitude, toLatitude] = [radians(from.latitude), radians(to.latitude)]
  const halfSine = (difference: number) => Math.sin(difference / 2) ** 2
  return (
    2 *
    Math.asin(
      Math.sqrt(
        halfSine(fromLatitude - toLatitude) +
          Math.cos(fromLatitude) *
            Math.cos(toLatitude) *
            halfSine(radians(from.longitude) - radians(to.longitude)),
      ),
    )
  )
}
