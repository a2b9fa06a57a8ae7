import { noRegion, regionNames, type ServiceRegion } from '@/domains/applications/records'
import { locate } from '@/runtime/map/location'
import { placesAround, reverseGeocode } from '@/runtime/map/mapService'
import { CommonService } from '@/service/CommonService'
import { DataService } from '@/service/DataService'
import { GetDistance } from '@/values/distances'

interface Kind {
  name: string
  /** What the SMS code is for. */
  code: number
  /** How the applications are numbered once they are filed. */
  stored: number
}

const school: Kind = { name: '学校', code: 12, stored: 4 }

const kinds: Record<string, Kind> = {
  1: { name: '企业', code: 11, stored: 1 },
  2: { name: '单位', code: 12, stored: 2 },
}

/** Whatever is neither a company nor a public office is a school. */
export const kindOf = (type: string) => kinds[type] ?? school

/** What is shown, and sent, while the place is not known. */
export const REGION_PROMPT = '点击以选择地区'
export const ADDRESS_PROMPT = '点击以选择详细地址'

interface Settlement {
  logo: string
  name: string
  type: string
  mobile: string
  region: ServiceRegion
  address: string
  captcha: string
}

export const emptySettlement = (type = '0'): Settlement => ({
  logo: '',
  name: '',
  type,
  mobile: '',
  region: noRegion,
  address: ADDRESS_PROMPT,
  captcha: '',
})

/** The body of the application, with the applicant's name. */
export function settlementRecord({ region, ...form }: Settlement, username: string) {
  return {
    ...form,
    username,
    region: regionNames(region, '/') || REGION_PROMPT,
    province_code: Number(region.province_code),
    city_code: Number(region.city_code),
    district_code: Number(region.district_code),
  }
}

/** A place within so many metres names the address. */
const NEARBY = 100

/** Where the phone is. */
export async function placeNow(): Promise<Pick<Settlement, 'region' | 'address'>> {
  const point = await locate()
  const [{ formatted_address, addressComponent }, [nearest]] = await Promise.all([
    reverseGeocode(point),
    placesAround(point).catch(() => []),
    DataService.RegionList(),
  ])
  const place = nearest && GetDistance(point, nearest) <= NEARBY ? nearest.name : ''
  const { street = '', number = '' } = addressComponent
  const found = { ...noRegion, ...CommonService.ParseAddressCode(formatted_address) }
  const region = {
    ...found,
    province_code: String(found.province_code),
    city_code: String(found.city_code),
    district_code: String(found.district_code),
  }
  return { region, address: `${street}${number}${place}` }
}
