/*
 * Cuts the opening hours of a ticket's venue into periods, counts the places taken in each and
 * checks a wish to book one. No period is stored: the list is built afresh on each call from the
 * opening hours, a seeded draw and the ticket's orders. bookPeriod searches that same list, so an
 * order counts against the quota as soon as ordersFor returns it.
 */
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { isClosed, type TicketPeriod } from '../../../src/domains/venues/ticketPeriods.ts'
import { refuse } from '../../answers.ts'
import { ordersFor } from '../orders/orders.ts'
import { day, Seeded } from '../seeded.ts'
import { isClosedOn, venueOf } from './venues.ts'
import type { VenueTicket } from './venueTickets.ts'

/** Hours between the starts of two periods. */
const LENGTH = 3
const QUOTA = 20

const clock = (hour: number) => `${String(hour).padStart(2, '0')}:00:00`

/** The periods of a day for which a ticket is sold; the last one has places left at the counter. */
export function ticketPeriods(ticket: VenueTicket, date: string): TicketPeriod[] {
  const venue = venueOf(ticket.venue_id)
  if (isClosedOn(venue, date)) return []
  // Only whole hours count: parseInt reads '09:30' as 9.
  const [first, last] = [venue.worktime.start_time, venue.worktime.end_time].map((time) =>
    parseInt(time),
  )
  const orders = ordersFor(ORDER_TYPE.VENUE_TICKET, ticket.id)
  // Opening from 9 to 22 gives ceil(13 / 3) = 5 periods, the last one cut short to 21:00–22:00.
  const count = Math.ceil((last! - first!) / LENGTH)
  return Array.from({ length: count }, (_, index) => {
    // Ticket 12 gets 1201, 1202 and so on, so periods of different tickets do not share a number.
    const id = ticket.id * 100 + index + 1
    const seeded = new Seeded(`ticket period ${id} on ${date}`)
    const isFull = seeded.fraction() < 0.15 && index < count - 1
    const atCounter = isFull ? QUOTA : seeded.between(0, QUOTA / 2)
    // Booked places come on top of those taken at the counter: 8 and 3 make a count of 11, which
    // leaves 9.
    const booked = orders
      .filter(({ goodsInfo }) => goodsInfo.time_id === id && goodsInfo.day === date)
      .reduce((total, { goodsInfo }) => total + Number(goodsInfo.num), 0)
    return {
      id,
      start_time: clock(first + index * LENGTH),
      end_time: clock(Math.min(first + (index + 1) * LENGTH, last)),
      price: ticket.price,
      quota: QUOTA,
      count: Math.min(atCounter + booked, QUOTA),
    }
  })
}

/** What the order keeps of its period; a past or full one is refused. */
export function bookPeriod(ticket: VenueTicket, time_id: number, date: string, number: number) {
  // Dates compare as text, from today up to six days ahead; day(7) itself is out.
  const isOffered = date >= day() && date < day(7)
  const period = isOffered && ticketPeriods(ticket, date).find(({ id }) => id === time_id)
  if (!period || isClosed(period, date === day())) return refuse('该时段已不可预定，请重新选择')
  if (period.quota - period.count < number) return refuse('该时段余票不足')
  const { start_time, end_time } = period
  return { time_id, day: date, start_time, end_time }
}
