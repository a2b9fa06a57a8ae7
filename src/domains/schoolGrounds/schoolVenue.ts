import type { Hours } from '@/domains/venues/venueRecord'
import { writePeriod } from '@/values/writers'
import { shortClock } from '@/values/clock'

/** A site of a school that citizens can book. */
export interface SchoolSite {
  id: number
  /** Its kind; picks the picture. */
  type_id: number
  type_name: string
  /** Lit at night. */
  light?: unknown
  outside?: unknown
  open_time?: Hours
}

/** A school's ground with all that it offers. */
export interface SchoolVenueDetail {
  id: number
  name: string
  thumbnail: string
  /** The member keeps it among the favourites. */
  fav?: unknown
  latitude: number
  longitude: number
  district_name?: string
  address?: string
  /** As the back end words it. */
  distance?: number | string
  contact_tel?: string
  /** 1: closed to citizens at this time of the year. */
  is_out?: number
  sites?: SchoolSite[]
  /** The entry for a walk, with the hours from Sunday to Saturday. */
  ticket?: { id: number; open_time?: Hours; time_list?: Hours[] }
  /** The member is barred: for how many days, and until when in seconds. */
  black?: { day?: number; open_time?: number }
}

const weekObj = ['周日', '周一', '周二', '周三', '周四', '周五', '周六']
const MONDAY_FIRST = [1, 2, 3, 4, 5, 6, 0]

/** The open days of a week: "周一：18:00~21:00". */
export const openDays = (hours: Hours[] = []): string[] =>
  MONDAY_FIRST.filter((day) => hours[day]?.start_time).map((day) => {
    const { start_time, end_time } = hours[day]!
    return `${weekObj[day]}：${writePeriod(shortClock(start_time), shortClock(end_time), '~')}`
  })
