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
