/** A point on the map, in the GCJ-02 degrees that Chinese maps use. */
export interface GeoPoint {
  latitude: number
  longitude: number
}

/** A point as records carry it, often with numeric text. */
export type LoosePoint = { [Coordinate in keyof GeoPoint]: number | string }

export function readPoint({ latitude, longitude }: LoosePoint): GeoPoint {
  return { latitude: Number(latitude), longitude: Number(longitude) }
}

/** The point as the map's library takes it. */
export function toLatLng(point: LoosePoint): [latitude: number, longitude: number] {
  const { latitude, longitude } = readPoint(point)
  return [latitude, longitude]
}

/** Whether a record says where on earth it is; a map leaves others out, as it would never finish drawing far off. */
export const isPlaced = ({ latitude, longitude }: Partial<LoosePoint>): boolean =>
  isWithin(90, Number(latitude)) && isWithin(180, Number(longitude))

/** Records say 0 where nobody knows. */
const isWithin = (most: number, degrees: number) => degrees !== 0 && Math.abs(degrees) <= most

const SEMI_MAJOR_AXIS = 6378245
const ECCENTRICITY_SQUARED = 0.006693421622965943

/** Moves a satellite position (WGS-84) to where Chinese maps draw it; other countries stay put. */
export function toChineseMap(point: GeoPoint): GeoPoint {
  const { latitude, longitude } = shift(point)
  return { latitude: point.latitude + latitude, longitude: point.longitude + longitude }
}

/** The satellite position of a point on a Chinese map, to within a few metres. */
export function fromChineseMap(point: GeoPoint): GeoPoint {
  const { latitude, longitude } = shift(point)
  return { latitude: point.latitude - latitude, longitude: point.longitude - longitude }
}

function shift({ latitude, longitude }: GeoPoint): GeoPoint {
  if (!isInChina(latitude, longitude)) return { latitude: 0, longitude: 0 }
  const x = longitude - 105
  const y = latitude - 35
  const radians = (latitude / 180) * Math.PI
  const curvature = 1 - ECCENTRICITY_SQUARED * Math.sin(radians) ** 2
  const meridianRadius =
    (SEMI_MAJOR_AXIS * (1 - ECCENTRICITY_SQUARED)) / (curvature * Math.sqrt(curvature))
  const parallelRadius = (SEMI_MAJOR_AXIS / Math.sqrt(curvature)) * Math.cos(radians)
  return {
    latitude: (northward(x, y) / (meridianRadius * Math.PI)) * 180,
    longitude: (eastward(x, y) / (parallelRadius * Math.PI)) * 180,
  }
}

const isInChina = (latitude: number, longitude: number) =>
  longitude >= 72.004 && longitude <= 137.8347 && latitude >= 0.8293 && latitude <= 55.8271

/** Metres by which the map is moved north. */
function northward(x: number, y: number): number {
  return (
    -100 +
    2 * x +
    3 * y +
    0.2 * y * y +
    0.1 * x * y +
    0.2 * Math.sqrt(Math.abs(x)) +
    waves(x, [20, 6], [20, 2]) +
    waves(y, [20, 1], [40, 1 / 3], [160, 1 / 12], [320, 1 / 30])
  )
}

/** Metres by which the map is moved east. */
function eastward(x: number, y: number): number {
  return (
    300 +
    x +
    2 * y +
    0.1 * x * x +
    0.1 * x * y +
    0.1 * Math.sqrt(Math.abs(x)) +
    waves(x, [20, 6], [20, 2], [20, 1], [40, 1 / 3], [150, 1 / 12], [300, 1 / 30])
  )
}

/** Two thirds of a sum of sines, each given by its height and its frequency. */
function waves(value: number, ...sines: [height: number, frequency: number][]): number {
  const sum = sines.reduce(
    (total, [height, frequency]) => total + height * Math.sin(frequency * value * Math.PI),
    0,
  )
  return (sum * 2) / 3
}
