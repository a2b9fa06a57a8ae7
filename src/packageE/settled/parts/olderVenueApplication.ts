import { firstFault } from '@/domains/applications/checks'
import {
  filledFrom,
  landmarkId,
  noRegion,
  type VenueApplyRecord,
} from '@/domains/applications/records'
import type { GeoPoint } from '@/runtime/map/coordinates'
import { storage } from '@/runtime/storage'
import { isTel } from '@/values/checks'

/** What is typed and chosen on the older form; it has no description. */
type OlderVenueInfo = Omit<
  VenueApplyRecord,
  'id' | 'image_list' | 'license' | 'auth' | 'facility_list' | 'service_list' | 'description'
>

export const noPosition = { latitude: '', longitude: '' } as const

/** The phone's last known position, where the map opens. */
export function lastPosition(): GeoPoint | typeof noPosition {
  const { latitude, longitude } = storage.get<Partial<GeoPoint>>('my_location') ?? {}
  return latitude && longitude ? { latitude, longitude } : noPosition
}

export const emptyOlderVenue = (): OlderVenueInfo => ({
  venue_name: '',
  ...lastPosition(),
  location: '',
  address: '',
  ...noRegion,
  landmark: '',
  venue_type: '',
  has_field: -1,
  company: '',
  max_number: '',
  area: '',
  contact: '',
  phone_number: '',
})

/** The form of a refused application. The floor area is asked for anew; the phone may be far from the venue. */
export function olderVenueFrom(found: VenueApplyRecord): OlderVenueInfo {
  const info = filledFrom({ ...emptyOlderVenue(), ...noPosition }, found)
  return { ...info, area: '', has_field: Number(info.has_field), landmark: landmarkId(found) }
}

interface VenuePictures {
  photos: number
  licenses: number
  front: string
  back: string
}

export const olderVenueFault = (info: OlderVenueInfo, pictures: VenuePictures) =>
  firstFault(
    [pictures.photos, '请上传图片'],
    [info.venue_name, '请输入场馆名称'],
    [info.location, '请输入场馆地址'],
    [info.province, '请选择所在区域'],
    [info.venue_type, '请选择场馆类型'],
    [info.has_field >= 0, '请选择用户入场是否需要预定场地'],
    [info.company, '请输入公司名称'],
    [info.max_number, '请输入可容纳人数'],
    [info.area, '请输入占地面积'],
    [info.contact, '请输入联系人'],
    [info.phone_number, '请输入联系方式'],
    [isTel(info.phone_number), '请输入正确的联系电话'],
    [pictures.licenses, '请上传营业执照等信息'],
    [pictures.front, '请上传身份证正面'],
    [pictures.back, '请上传身份证反面'],
  )
