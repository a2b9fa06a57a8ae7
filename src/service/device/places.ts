import settings from '@settings'
import { memberPoint } from '@/common/memberPoint'
import { splitAddress, type AddressParts } from '@/values/addressParts'
import { pastTime } from '@/values/elapsed'
import { readPoint, type GeoPoint, type LoosePoint } from '@/runtime/map/coordinates'
import { locate, type LocationFix } from '@/runtime/map/location'
import { reverseGeocode } from '@/runtime/map/mapService'
import { choosePlace, openPlace, type ChosenPlace } from '@/runtime/map/placeChooser'
import { Wrapper } from '../Wrapper'
import { deviceResult, type DeviceResult } from '@/values/deviceResult'

export { GetDistance, GetDistanceLabel } from '@/values/distances'

/** How long nobody asks the satellites again. */
const THROTTLE = 10_000

const LAST_FIX = 'CurrentGpsLocation'

interface StoredFix extends Partial<LocationFix> {
  address?: string
  /** When the fix was asked for. */
  currentTime?: number
}

/** As `memberPoint`, for callers that wait for it. */
export const GetLocation = async (): Promise<GeoPoint> => memberPoint()

export const GetGPS = GetLocation

/** Takes a new position for those who read it from the store; nobody waits for it. */
export function refreshGps(): void {
  const lastTime = pastTime(Wrapper.$getContent<StoredFix>(LAST_FIX)?.currentTime)
  const now = Date.now()
  if (now - lastTime < THROTTLE) return
  Wrapper.$setContent(LAST_FIX, { currentTime: now }, true)
  void takeFix(now)
}

async function takeFix(currentTime: number): Promise<void> {
  try {
    const fix = await locate()
    const geocode = await reverseGeocode(fix).catch(() => undefined)
    const stored: StoredFix = { ...fix, address: geocode?.formatted_address, currentTime }
    Wrapper.$setContent(LAST_FIX, stored, true)
    Wrapper.$setContent('my_location', stored, true)
  } catch {
    const { lat: latitude, lng: longitude } = settings.defaultPoint
    Wrapper.$setContent(LAST_FIX, { latitude, longitude }, true)
  }
}

/** Lets the user choose a place on the map. */
export function ChooseLocation(
  start?: Partial<LoosePoint>,
): Promise<DeviceResult<ChosenPlace & AddressParts>> {
  return deviceResult(
    choosePlace(start).then((place) => ({ ...place, ...splitAddress(place.address) })),
  )
}

/** Shows a place on the map, from which the user can be led there. */
export function OpenLocation(point: LoosePoint, address?: string, name?: string): void {
  void openPlace({ ...readPoint(point), address, name })
}
