import { recordOf } from '@/common/answers'
import type { Region } from '@/pageKit/RegionPicker.vue'

/** One of several things to choose from. */
export interface Option {
  id: number | string
  name: string
}

/** Where somebody offers a service: names and six-digit codes. */
export interface ServiceRegion {
  province: string
  city: string
  district: string
  province_code: string
  city_code: string
  district_code: string
}

export const noRegion: ServiceRegion = {
  province: '',
  city: '',
  district: '',
  province_code: '',
  city_code: '',
  district_code: '',
}

export const serviceRegion = ([province, city, district]: (Region | undefined)[]) => ({
  province: province?.label ?? '',
  city: city?.label ?? '',
  district: district?.label ?? '',
  province_code: province?.value ?? '',
  city_code: city?.value ?? '',
  district_code: district?.value ?? '',
})

/** The names of a region in one text. */
export const regionNames = (region: Partial<ServiceRegion>, between = '') =>
  [region.province, region.city, region.district].filter(Boolean).join(between)

/** An empty form with what an earlier application says; what that does not know stays empty. */
export function filledFrom<Form extends object>(empty: Form, found: object): Form {
  const known = Object.entries(found).filter(([name]) => name in empty)
  return { ...empty, ...Object.fromEntries(known) }
}

/** What the panel of the review's state reads. */
export interface CheckInfo {
  /** -1 refused, 2 approved; other values say nothing. */
  status?: number
  /** -1 refused, 0 and 1 waiting, 2 approved; other values say nothing. */
  check_status?: number
  update_time?: string
  create_time?: string
  cert_time?: string
}

/** Numbers a list of choices from 1 on, as the back end does. */
export const numbered = (...names: string[]): Option[] =>
  names.map((name, index) => ({ id: index + 1, name }))

/** A venue's application to join the platform. */
export interface VenueApplyRecord extends ServiceRegion {
  /** Only where a rejected application is filed again. */
  id?: number | string
  venue_name: string
  company: string
  /** How many people the venue holds. */
  max_number: string
  /** In square metres. */
  area: string
  contact: string
  phone_number: string
  venue_type: number | string
  /** The full address of the chosen place, and its name. */
  location: string
  address: string
  longitude: number | string
  latitude: number | string
  /** 1: customers book sites; 0: they enter without. */
  has_field: number
  description: string
  image_list: string[]
  /** One picture; up to nine from the older form. */
  license: string[]
  /** The identity card's front and back. */
  auth: string[]
  facility_list?: (number | string)[]
  service_list?: (number | string)[]
  landmark: unknown
}

/** The number that the back end expects for a venue's landmark, which it hands out as a record. */
export const landmarkId = ({ landmark }: VenueApplyRecord): number | string =>
  recordOf<{ id: number }>(landmark)?.id ?? ''

/** A club's or an association's application. */
export interface ClubApplyRecord {
  /** Only where an application is filed again. */
  id?: number | string
  imgs: string[]
  club_name: string
  avatar: string
  /** 1 a province's, 2 a city's, 3 a district's. */
  administrative?: number
  longitude: number | string
  latitude: number | string
  province_code: string
  city_code: string
  district_code: string
  /** The full address of the chosen place, and its name. */
  location: string
  address: string
  mail: string
  /** The administrator, as on the identity card. */
  admin_name: string
  admin_ID: string
  admin_phone: string
  /** The yearly fee as typed; empty: none. */
  dues: string
  /** A sport. */
  project: number | string
  explain: string
  /** The proof that the organisation exists. */
  agency_prove: string
  idcard_front: string
  idcard_reverse: string
  /** 1 a club, 2 an association. */
  type: number | string
  /** 1 freely, 2 after a review, 3 for a fee, 4 not at all. */
  join_type?: number
}
