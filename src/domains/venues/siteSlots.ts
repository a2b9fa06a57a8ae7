import { clockMinutes, minutesNow } from '@/values/clock'
import { toFixed } from '@/values/numbers'
import { writePeriod } from '@/values/writers'

/** A time slot of one site on one day. */
export interface SiteSlot {
  /** Unique among all slots of the day. */
  id: number
  /** "18:00"; seconds may follow. */
  start_time: string
  end_time: string
  /** In yuan. */
  price: number | string
  /** Somebody has booked it. */
  order?: unknown
}

/** One site with its slots of a day. */
export interface SiteDayRecord {
  site: { id: number; name: string }
  times: SiteSlot[]
}

/** A slot that the member has chosen, as the checkout shows it. */
export interface ChosenSlot {
  site_id: number
  site_name: string
  time_id: number
  /** "18:00-19:00" */
  time_name: string
  price: number | string
}

/** Whether a slot of today has begun; in its first minute it can still be booked. */
export const hasBegun = ({ start_time }: Pick<SiteSlot, 'start_time'>) =>
  minutesNow() > clockMinutes(start_time)

export const slotHours = ({ start_time, end_time }: Pick<SiteSlot, 'start_time' | 'end_time'>) =>
  writePeriod(start_time, end_time)

/** The price of all chosen slots, with both decimals. */
export const totalOf = (slots: { price: number | string }[]) =>
  toFixed(slots.reduce((total, { price }) => total + Number(price), 0))
