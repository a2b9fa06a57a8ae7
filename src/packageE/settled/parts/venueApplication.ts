import { type Check, firstFault } from '@/domains/applications/checks'
import { noRegion, type VenueApplyRecord } from '@/domains/applications/records'
import { $isMobilePhone } from '@/values/checks'

/** The fields of the first step, as the member fills them. */
export type VenueInfo = Omit<
  VenueApplyRecord,
  'id' | 'image_list' | 'license' | 'auth' | 'facility_list' | 'service_list'
>

export const emptyVenue = (): VenueInfo => ({
  ...noRegion,
  venue_name: '',
  company: '',
  max_number: '',
  area: '',
  contact: '',
  phone_number: '',
  venue_type: '',
  location: '',
  address: '',
  longitude: '',
  latitude: '',
  has_field: -1,
  description: '',
  landmark: '',
})

/** What the member reads who wants to go on from the first step too early. */
export const venueFault = (info: VenueInfo, pictures: number) =>
  firstFault(
    [pictures, '请上传图片'],
    [info.venue_name, '请输入场馆名称'],
    [info.company, '请输入公司名称'],
    [info.max_number, '请输入可容纳人数'],
    [info.area, '请输入占地面积'],
    [info.contact, '请输入联系人'],
    [info.phone_number, '请输入联系方式'],
    [$isMobilePhone(info.phone_number), '请输入正确的联系电话'],
    [info.venue_type, '请选择场馆类型'],
    [info.province_code, '请选择服务区域'],
    [info.location, '请输入场馆详细地址'],
    [info.has_field >= 0, '请选择用户入场是否需要预定场地'],
  )

export interface UnitPapers {
  license: string
  front: string
  back: string
}

/** The checks of the papers that prove who applies. */
export const paperChecks = ({ license, front, back }: UnitPapers): Check[] => [
  [license, '请上传营业执照等信息'],
  [front, '请上传身份证正面'],
  [back, '请上传身份证反面'],
]
