/*
 * Cuts a site's opening hours into periods of two hours and works out what is taken in each.
 * Invented bookings, drawn from a seed, are added to the real orders for that day. Because the
 * seed names the period and the day, the offer that checks a booking meets the same invented
 * figures as an earlier listing.
 */
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import type { SchoolPeriod as SchoolPeriodRecord } from '../../../src/packageA/school/parts/siteBooking.ts'
import { ordersFor } from '../orders/orders.ts'
import type { Kept } from '../collection.ts'
import { Seeded } from '../seeded.ts'
import { isClosedOn, venueOf } from '../venues/venues.ts'
import type { SchoolSite } from './schoolSites.ts'

/** Hours of a period. */
const LENGTH = 2

interface SchoolPeriod extends Kept<SchoolPeriodRecord, 'order'> {
  price: number
}

const clock = (hour: number) => `${String(hour).padStart(2, '0')}:00`

/** The periods of a site on a day, with the places that are taken. */
export function schoolPeriods(site: SchoolSite, day: string): SchoolPeriod[] {
  const venue = venueOf(site.venue_id)
  if (isClosedOn(venue, day)) return []
  const { start_time, end_time } = site.open_time
  // parseInt stops at the colon, so 08:00 gives 8 and the periods start on whole hours.
  const [first, last] = [parseInt(start_time), parseInt(end_time)]
  const bookings = ordersFor(ORDER_TYPE.INTO_SCHOOL, site.id)
  // A site open from 8 to 21 gets seven periods, the last cut short to 20:00 to 21:00.
  return Array.from({ length: Math.ceil((last - first) / LENGTH) }, (_, index) => {
    // The second period of site 3 is 302 on every day, so bookings have to be matched by day as
    // well.
    const id = site.id * 100 + index + 1
    const seeded = new Seeded(`school period ${id} on ${day}`)
    const booked = bookings.filter(
      ({ goodsInfo }) => goodsInfo.time_id === id && goodsInfo.day === day,
    )
    const people = booked.reduce((total, { goodsInfo }) => total + Number(goodsInfo.num), 0)
    return {
      id,
      start_time: clock(first + index * LENGTH),
      end_time: clock(Math.min(first + (index + 1) * LENGTH, last)),
      price: site.price,
      count_num: site.places,
      count_order: seeded.between(0, Math.floor(site.places / 2)) + people,
      nums: site.nums.map((name, position) => {
        const number = id * 100 + position + 1
        const isBooked = booked.some(({ goodsInfo }) => goodsInfo.site_num_id === number)
        // The first number is taken only by a real booking. The seeded draws depend on their
        // order, so another draw in between would change those that follow.
        const isTaken = position > 0 && seeded.fraction() < 0.3
        return { id: number, name, is_order: Number(isBooked || isTaken) }
      }),
    }
  })
}
