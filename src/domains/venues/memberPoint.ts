import settings from '@settings'
import { storage } from '@/runtime/storage'

/** Where venues are measured from: the member's last known place, else the home city's middle. */
export const memberPoint = (): { lat: number; lng: number } => ({
  lat: storage.get<number>('lat') || settings.defaultPoint.lat,
  lng: storage.get<number>('lng') || settings.defaultPoint.lng,
})
