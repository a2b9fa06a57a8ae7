import settings from '@settings'
import type { GeoPoint } from './coordinates.ts'
import { sendRequest, type HttpResponse } from '../http.ts'

/** What the map service knows of a point. */
export interface Geocode {
  formatted_address: string
  addressComponent: { adcode: string; street?: string; number?: string }
}

export interface Place extends GeoPoint {
  id: string
  name: string
  /** The full address, from the province down. */
  address: string
}

type Answer<Body> = { status: number | string } & Body

interface PlaceRow {
  id: string
  name: string
  /** Longitude and latitude. */
  location: string
  pname: string
  cityname: string
  adname: string
  /** The service writes an absent text as an empty list. */
  address: string | []
}

/** Names a point; rejects with the answer when the service does not know it. */
export async function reverseGeocode(point: GeoPoint): Promise<Geocode> {
  const { regeocode } = await ask<{ regeocode: Geocode }>('/v3/geocode/regeo', {
    location: asLocation(point),
  })
  return regeocode
}

/** The weather of a district just now; undefined where the service has none. */
export async function liveWeather(
  adcode: string,
): Promise<{ weather: string; temperature: string } | undefined> {
  const { lives } = await ask<{ lives?: { weather: string; temperature: string }[] }>(
    '/v3/weather/weatherInfo',
    { city: adcode, extensions: 'base', output: 'JSON' },
  )
  return lives?.[0]
}

/** Places near a point, the nearest first. */
export const placesAround = (point: GeoPoint) =>
  findPlaces('/v3/place/around', { location: asLocation(point), radius: 3000 })

/** Places by a word of their name or address, also far from the point. */
export const searchPlaces = (keywords: string, point: GeoPoint) =>
  findPlaces('/v3/place/text', { keywords, location: asLocation(point) })

/** Places near a point as the second map service lists them. */
export async function placesNear({ latitude, longitude }: GeoPoint): Promise<unknown[]> {
  const { url, key } = settings.mapGeocoder
  const { data } = await sendRequest<{ result?: { pois?: unknown[] } }>({
    url: `${url}/ws/geocoder/v1/`,
    data: { location: `${latitude},${longitude}`, key, get_poi: 1 },
  })
  return data?.result?.pois ?? []
}

async function findPlaces(path: string, values: Record<string, unknown>): Promise<Place[]> {
  const { pois } = await ask<{ pois: PlaceRow[] }>(path, values)
  return pois.map(({ id, name, location, pname, cityname, adname, address }) => {
    const [longitude, latitude] = location.split(',').map(Number)
    // A municipality stands for both its province and its city.
    const regions = new Set([pname, cityname, adname])
    return { id, name, latitude, longitude, address: [...regions, String(address)].join('') }
  })
}

async function ask<Body>(path: string, values: Record<string, unknown>): Promise<Answer<Body>> {
  const { url, key } = settings.mapReverseGeocoder
  const response: HttpResponse<Answer<Body>> = await sendRequest({
    url: url + path,
    data: { key, ...values },
  })
  if (response.statusCode !== 200 || Number(response.data?.status) !== 1) throw response
  return response.data
}

const asLocation = ({ latitude, longitude }: GeoPoint) => `${longitude},${latitude}`
