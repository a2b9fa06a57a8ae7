import settings from '@settings'
import type { GeoPoint } from '@/runtime/map/coordinates'
import { storage } from '@/runtime/storage'

/** Where distances are measured from: the phone's last known place, else the home city's middle. */
export const memberPoint = (): GeoPoint => ({
  latitude: storage.get<number>('lat') || settings.defaultPoint.lat,
  longitude: storage.get<number>('lng') || settings.defaultPoint.lng,
})
