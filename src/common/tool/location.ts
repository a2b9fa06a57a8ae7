import settings from '@settings'
import type { GeoPoint } from '@/runtime/map/coordinates'
import { locate } from '@/runtime/map/location'
import { placesNear, reverseGeocode, type Geocode } from '@/runtime/map/mapService'
import { openPlace } from '@/runtime/map/placeChooser'
import { permissionState } from '@/runtime/permissions'
import { storage } from '@/runtime/storage'
import { splitAddress } from '@/values/addressParts'
import { pastTime } from '@/values/elapsed'
import { placings } from '../memberPoint'

const THROTTLE = 20_000

export const LocationOutcome = { skipped: 0, located: 1, failed: 2 } as const

type Outcome = (typeof LocationOutcome)[keyof typeof LocationOutcome]

/**
 * Takes the phone's position where the user has allowed it, or may still be asked; tells whether that is so. Nobody
 * waits for the position.
 */
export async function updateLocation(mayAsk = false): Promise<boolean> {
  const state = await permissionState('geolocation')
  const isAllowed = state === 'granted' || (mayAsk && state === 'prompt')
  if (isAllowed) void getlocation()
  return isAllowed
}

/**
 * Takes the phone's position, at most every 20 s, and keeps it with its regions in the storage,
 * where lists, posts and region pickers find it.
 */
export async function getlocation(callback: (outcome: Outcome) => void = () => {}): Promise<void> {
  const lastTime = pastTime(storage.get<number>('locationTime'))
  if (lastTime && Date.now() - lastTime < THROTTLE) return callback(LocationOutcome.skipped)
  // Calls that come while the very first position is still being taken are skipped too.
  if (!lastTime) storage.set('locationTime', Date.now())
  let fix: GeoPoint
  try {
    fix = await locate()
  } catch {
    keepPoint(settings.fallbackPosition)
    return callback(LocationOutcome.failed)
  }
  const wasKnown = storage.has('lat')
  keepPoint({ lat: fix.latitude, lng: fix.longitude })
  if (!wasKnown) placings.value++
  storage.set('locationTime', Date.now())
  try {
    keepRegions(await reverseGeocode(fix))
  } catch (error) {
    console.log('位置没有地址', error)
  }
  callback(LocationOutcome.located)
}

function keepPoint({ lat, lng }: { lat: number; lng: number }): void {
  storage.set('lat', lat)
  storage.set('lng', lng)
}

/** What the address does not name keeps its earlier value. */
function keepRegions({ formatted_address, addressComponent }: Geocode): void {
  const { adcode, street = '', number = '' } = addressComponent
  storage.set('locationnumber', adcode)
  const { province, city, district } = splitAddress(formatted_address)
  if (!province) throw new Error(`没有省市区：${formatted_address}`)
  storage.set('province', province)
  storage.set('city', city)
  storage.set('district', district)
  storage.set('addressmore', `${street}${number}`)
  if (typeof adcode !== 'string') throw new Error('没有行政区划代码')
  storage.set('locationCityCode', `${adcode.slice(0, 4)}00`)
  storage.set('locationCity', city)
}

export const getGeocode = (latitude: number, longitude: number) =>
  reverseGeocode({ latitude, longitude })

export const getnearbyiocation = (latitude: number, longitude: number) =>
  placesNear({ latitude, longitude })

interface RegionCodes {
  province_code: string
  city_code: string
  district_code: string
}

/** The codes of the phone's region; the home city's while it is unknown. */
export function getscdnumber(): Partial<RegionCodes> {
  const code = storage.get<unknown>('locationnumber')
  if (!code) return { ...settings.defaultRegion }
  if (typeof code !== 'string') {
    console.log('行政区划代码无效', code)
    return {}
  }
  return {
    province_code: `${code.slice(0, 2)}0000`,
    city_code: `${code.slice(0, 4)}00`,
    district_code: code,
  }
}

/** Shows a named point on the map. */
export function openMap(latitude?: number | string, longitude?: number | string, name = ''): void {
  const point = { latitude: Number(latitude), longitude: Number(longitude) }
  void openPlace({ ...point, name, address: name })
}
