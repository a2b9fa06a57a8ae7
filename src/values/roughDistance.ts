/**
 * Measures the distance between two coordinates on a flattened globe and shortens it to a label.
 * Coordinates may be numbers or texts, are parsed first, and go on in degrees to the formula,
 * which turns them into radians. The metres that come back are cut more coarsely the longer they
 * are.
 */
const EQUATOR_RADIUS = 6378137
const FLATTENING = 1 / 298.257

type Degrees = number | string

/** The distance between two points, cut to a rough text; 0 when a coordinate is missing. */
export function roughDistance(
  latitude1: Degrees,
  longitude1: Degrees,
  latitude2: Degrees,
  longitude2: Degrees,
): string | 0 {
  const point = [latitude1, longitude1, latitude2, longitude2].map((degrees) =>
    parseFloat(String(degrees)),
  )
  // Rejects unreadable coordinates (not a number) and also 0.
  if (!point.every(Boolean)) return 0
  const meters = Math.floor(metersBetween(point))
  if (meters < 100) return '100m'
  if (meters < 1000) return `${Math.floor(meters / 100)}00m`
  // Cuts to whole hundreds before dividing, so that toFixed has nothing to round up: 4567 gives
  // 45, then 4.5km.
  if (meters < 10_000) return `${(Math.floor(meters / 100) / 10).toFixed(1)}km`
  return `${Math.floor(meters / 1000)}km`
}

/** Andoyer's formula for the flattened globe. */
function metersBetween(degrees: number[]): number {
  const [lat1, lng1, lat2, lng2] = degrees.map((value) => (value * Math.PI) / 180)
  const middle = Math.sin((lat1 + lat2) / 2) ** 2
  const latitude = Math.sin((lat1 - lat2) / 2) ** 2
  const longitude = Math.sin((lng1 - lng2) / 2) ** 2

  const s = latitude * (1 - longitude) + (1 - middle) * longitude
  const c = (1 - latitude) * (1 - longitude) + middle * longitude
  // Equal points would make the angle 0 and the next division 0 / 0.
  if (s === 0) return 0
  const angle = Math.atan(Math.sqrt(s / c))
  const r = Math.sqrt(s * c) / angle
  const h1 = (3 * r - 1) / (2 * c)
  const h2 = (3 * r + 1) / (2 * s)
  const correction = h1 * middle * (1 - latitude) - h2 * (1 - middle) * latitude
  return 2 * angle * EQUATOR_RADIUS * (1 + FLATTENING * correction)
}
