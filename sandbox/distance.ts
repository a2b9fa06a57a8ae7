/**
 * Measures distances on a sphere with the haversine formula, from coordinates in degrees, and
 * sorts items by them into a new array.
 */
export interface Point {
  lat: number
  lng: number
}

const EARTH_DIAMETER = 12_756_274
const radians = (degrees: number) => (degrees * Math.PI) / 180

/** The distance of two points in metres. */
export function metresBetween(one: Point, other: Point): number {
  const north = Math.sin(radians(other.lat - one.lat) / 2) ** 2
  const east = Math.sin(radians(other.lng - one.lng) / 2) ** 2
  const parallel = Math.cos(radians(one.lat)) * Math.cos(radians(other.lat))
  // The arcsine gives half the angle, hence the diameter: one degree of latitude comes to about
  // 111,319 metres.
  return EARTH_DIAMETER * Math.asin(Math.sqrt(north + parallel * east))
}

export const nearestFirst = <Item extends Point>(items: readonly Item[], point: Point): Item[] =>
  items.toSorted((one, other) => metresBetween(one, point) - metresBetween(other, point))
