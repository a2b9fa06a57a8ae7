import settings from '@settings'
import { ref } from 'vue'
import type { GeoPoint } from '@/runtime/map/coordinates'
import { storage } from '@/runtime/storage'

/** Grows when the phone's place becomes known that was not, as after a login: distances are others then. */
export const placings = ref(0)

/**
 * Where distances are measured from: the phone's last known place, else the home city's middle. What a page works out
 * with it follows the place; what it has read is read again by `fromHere`.
 */
export function memberPoint(): GeoPoint {
  void placings.value
  return {
    latitude: storage.get<number>('lat') || settings.defaultPoint.lat,
    longitude: storage.get<number>('lng') || settings.defaultPoint.lng,
  }
}
