import { parseResponse } from '@/common/answers'
import { config } from '@/common/config'

/** A package of lessons in a club's list. */
export interface ClubPackageRow {
  id: number
  img: string
  name: string
  price: number | string
  /** Number of lessons. */
  time: number
  buy_count: number
  buy_max: number
}

/** A package of lessons as its own page shows it. */
export interface ClubPackageRecord {
  id: number
  thumbnail: string
  name: string
  /** Number of lessons. */
  class_hour: number
  price: number | string
  /** The former price. */
  orign_price: number | string
  buy_count: number
  buy_max: number
  join_start_time: string
  join_end_time: string
  start_time: string
  instructor_name: string
  place: string
  description: string
}

/** The packages of lessons that clubs sell. */
export const ClubPackageRequest = {
  getClubCourseList: `${config.host}/home/club_Package/lists`,
  getClubCourseDetail: `${config.host}/home/club_Package/detail`,
  parse: parseResponse,
}
