import { clockMinutes, minutesNow } from '@/values/clock'

/** A period of a day for which a venue sells entry tickets. */
export interface TicketPeriod {
  id: number
  /** "08:30:00" */
  start_time: string
  end_time: string
  /** In yuan. */
  price: number
  /** Tickets on offer. */
  quota: number
  /** Tickets sold. */
  count: number
}

/** Whether no ticket can be had for a period any more: it is sold out, or over today. */
export const isClosed = ({ end_time, count, quota }: TicketPeriod, isToday: boolean) =>
  count >= quota || (isToday && minutesNow() >= clockMinutes(end_time))
