import settings from '@settings'
import { PLATFORM_ID } from '@/common/platformId'
import { storage } from '@/runtime/storage'

/** The chosen city's code; empty until a city is known. */
function cityCode(): string | number {
  const city = storage.get('curCityCode')
  return city?.value ?? city ?? ''
}

/** What the back end wants to know with every request. */
export const commonValues = () => ({ area_code: cityCode(), platform_id: PLATFORM_ID() })

/** How the newer API learns the city. */
export const cityHeader = () => ({
  'XX-City-Code': String(cityCode() || settings.defaultCityCode),
})
