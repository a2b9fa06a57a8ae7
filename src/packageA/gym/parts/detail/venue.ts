export { VenueType } from '@/domains/venues/venueRecord'

import type { PrivateCourse } from '@/domains/courses/venueCourses'
import type { MemberSaidRecord } from '../board/message'

/** What the sensors of a venue measure. */
export interface AirReadings {
  /** °C */
  TEMP?: number
  /** ppm */
  CO2?: number
  /** μg/m³ */
  PM25?: number
  /** μg/m³ */
  VOC?: number
}

export interface Announcement {
  title: string
  content: string
  create_time: string
}

interface Ticket {
  id: number
  /** Plain texts. */
  notice?: string
  description?: string
}

export interface VenueCoach {
  id: number
  member_id: number
  avatar: string
  name?: string
  username: string
  label?: { name: string }[]
  /** The lowest price of a lesson. */
  min_price?: number
  /** The price is only shown when this is set. */
  min_price11?: number
  remark?: string
}

/** Everything about a venue that its page asks for at once. */
export interface VenueDetail {
  id: number
  name: string
  type: number
  thumbnail: string
  imgs?: string[]
  score: number | string
  worktime?: { start_time: string; end_time: string }
  /** Square metres. */
  area?: number
  address: string
  latitude: number | string
  longitude: number | string
  /** Metres from the member. */
  distance: number
  contact_tel: string
  company_name?: string
  subname?: string
  /** The business licence: the JSON text of a list of pictures. */
  license_img?: string
  follow: unknown
  environment?: { more?: AirReadings }
  announce?: Announcement[]
  ticket?: Ticket[]
  /** `strength`: 0 to 5 stars. */
  personalcourse?: (PrivateCourse & { strength: number })[]
  has_team_course?: unknown
  instructor?: VenueCoach[]
  MemberSaidButton?: number
  memberspeaknum?: number
  memberspeak?: MemberSaidRecord[]
  equipmentservice?: { icon: string; name: string }[]
}

export interface SiteDay {
  dayname: string
  time: string
  price: number | string
  is_halt: unknown
}

/** When a venue can be booked, and what a school tells citizens about coming to its ground. */
export interface VisitingTerms {
  site_time?: SiteDay[]
  business_time?: { week: number; start_time: string; end_time: string }[]
  is_black?: number
}
