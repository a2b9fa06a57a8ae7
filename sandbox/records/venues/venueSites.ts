import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { hasBegun } from '../../../src/domains/venues/siteSlots.ts'
import { Collection } from '../collection.ts'
import { ordersFor, type Order } from '../orders/orders.ts'
import { day, Seeded } from '../seeded.ts'
import { table } from '../table.ts'
import { isClosedOn, venueOf } from './venues.ts'

/** A court, lane or ground that is booked by the hour. */
interface Site {
  id: number
  venue_id: number
  name: string
  /** Yuan for an hour; evenings and weekends cost half as much again. */
  price: number
}

/** One hour of a site on one day. */
interface Slot {
  /** Tells the site and the hour. */
  id: number
  site: Site
  hour: number
  start_time: string
  end_time: string
  price: number
  is_holiday: number
  /** The order that holds it; 0: someone at the counter. */
  order_id?: number
  buyer_id?: number
  is_pay?: number
}

/** How many days ahead can be booked, and how many hours of a day. */
export const BOOKING_RULES = { advance_time: 7, max_count: 3, cancel_hour: 2 }

/** venue|names|price */
const SITES = `
1|羽毛球 1 号场,羽毛球 2 号场,羽毛球 3 号场,篮球半场 A,篮球半场 B|40
2|1 号泳道,2 号泳道,3 号泳道|60
3|1 号场,2 号场,3 号场,4 号场,5 号场,6 号场|50
5|篮球场 A,篮球场 B,五人制足球场|0
6|篮球场,排球场|0
8|乒乓球 1 号台,乒乓球 2 号台,乒乓球 3 号台|15
9|沙滩排球场|80`

const sites = new Collection<Site>(() =>
  table(SITES).flatMap(([venue, names, price]) =>
    names.split(',').map((name) => ({ venue_id: Number(venue), name, price: Number(price) })),
  ),
)

export const hasSites = (id: number) => sites.find(({ venue_id }) => venue_id === id) !== undefined

const clock = (hour: number) => `${String(hour).padStart(2, '0')}:00`

interface BookedSlot {
  time_id: number
}

const holds = (order: Order, date: string, id: number) =>
  order.goodsInfo.name === date &&
  (order.goodsInfo.slot as BookedSlot[]).some(({ time_id }) => time_id === id)

/** A venue's sites, each with its hours on a day; the last one is left over at the counter. */
export function siteDay(venue_id: number, date: string): { site: Site; slots: Slot[] }[] {
  const venue = venueOf(venue_id)
  if (isClosedOn(venue, date)) return []
  const { worktime } = venue
  const first = Math.ceil(parseFloat(worktime.start_time.replace(':30', '.5')))
  const last = parseInt(worktime.end_time)
  const bookings = ordersFor(ORDER_TYPE.VENUE_SITE, venue_id)
  const isWeekend = [0, 6].includes(new Date(`${date}T00:00`).getDay())
  return sites
    .filter((site) => site.venue_id === venue_id)
    .map((site) => {
      const seeded = new Seeded(`site ${site.id} on ${date}`)
      const slots = Array.from({ length: last - first }, (_, index): Slot => {
        const hour = first + index
        const id = site.id * 100 + hour
        const isBusy = isWeekend || hour >= 18
        const isTaken = seeded.fraction() < (isBusy ? 0.4 : 0.15) && hour < last - 1
        const order = bookings.find((one) => holds(one, date, id))
        return {
          id,
          site,
          hour,
          start_time: clock(hour),
          end_time: clock(hour + 1),
          price: isBusy ? site.price * 1.5 : site.price,
          is_holiday: Number(isWeekend),
          ...(order
            ? { order_id: order.id, buyer_id: order.member_id, is_pay: Number(order.status > 0) }
            : isTaken && { order_id: 0, buyer_id: 0, is_pay: 1 }),
        }
      })
      return { site, slots }
    })
}

/** Whether a slot can be booked now. */
export const isFree = (slot: Slot, date: string) =>
  slot.order_id === undefined &&
  date < day(BOOKING_RULES.advance_time) &&
  (date > day() || (date === day() && !hasBegun(slot)))
