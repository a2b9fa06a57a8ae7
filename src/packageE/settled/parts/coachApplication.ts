import { firstFault } from '@/domains/applications/checks'
import type { CheckInfo, Option, ServiceRegion } from '@/domains/applications/records'
import type { ChosenPlace } from '@/runtime/map/placeChooser'
import type { Applicant } from './applicant'

/** What a coach fills in on the second step. */
export interface CoachInfo {
  cert: string
  typeid: Option['id']
  region: ServiceRegion
  place: ChosenPlace | undefined
  /** Ids of the chosen skills. */
  skills: Option['id'][]
}

/** The application as the back end has it; the panel reads it as it is. */
export interface CoachApplication extends CheckInfo {
  id?: number
}

export const coachFault = ({ cert, typeid, region, place, skills }: CoachInfo) =>
  firstFault(
    [cert, '请上传教练证'],
    [region.province_code, '请选择服务区域'],
    [skills.length, '请选择技能标签'],
    [typeid, '请选择服务类型'],
    [place, '请选择详细地址'],
  )

/** The body of the application. */
interface CoachApplyRecord {
  avatar?: string
  /** The type of service. */
  teach: Option['id']
  sex?: number
  name: string
  birth?: string
  /** The coach's certificate, then the identity card's front and back. */
  auth: string[]
  province_code: string
  city_code: string
  district_code: string
  latitude?: number
  longitude?: number
  /** The chosen place's address; its name is in `address`. */
  address_name?: string
  address?: string
  label: Option['id'][]
  mobile?: string
}

export function coachApplyRecord(
  { member, card }: Pick<Applicant, 'member' | 'card'>,
  { cert, typeid, region, place, skills }: CoachInfo,
): CoachApplyRecord {
  const { province_code, city_code, district_code } = region
  return {
    avatar: member.avatar,
    teach: typeid,
    sex: member.sex,
    name: card.idName,
    birth: member.birthday,
    auth: [cert, card.idPic1, card.idPic2],
    province_code,
    city_code,
    district_code,
    latitude: place?.latitude,
    longitude: place?.longitude,
    address_name: place?.address,
    address: place?.name,
    label: skills,
    mobile: member.mobile,
  }
}
