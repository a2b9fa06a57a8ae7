/*
 * Answers the requests about a venue: its details, notices, coaches, cards on sale, booking grid
 * and the member's recent courses there. Most handlers first resolve the venue through one helper,
 * then filter shared records by its id and hand the rows to the call for paging. The records are
 * kept elsewhere and are read live, so a coach marked as gone by one request is missing from the
 * next list. A refusal ends the request at once, which lets checks stand as plain statements
 * before a change.
 */
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { answers, refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { ordersOf } from '../../records/orders/orders.ts'
import { day } from '../../records/seeded.ts'
import { steps } from '../../records/health/steps.ts'
import { venueCards } from '../../records/venues/venueCards.ts'
import { venueCoaches } from '../../records/venues/venueCoaches.ts'
import { isCollected } from '../../records/venues/venueCollections.ts'
import { BOOKING_RULES, isFree, siteDay } from '../../records/venues/venueSites.ts'
import { announcements, showcase, venueOf, venueRecord } from '../../records/venues/venues.ts'

const { VENUE_GRADE, VENUE_PERSONAL, VENUE_TEAM } = ORDER_TYPE
/**
 * The order matters: recentCourses reports the position in this list plus one as the type, so
 * personal is 1, team is 2 and grade is 3.
 */
const COURSE_KINDS = [VENUE_PERSONAL, VENUE_TEAM, VENUE_GRADE].map(({ value }) => value)

/**
 * Requests name the venue in either field. The message belongs to the fallback, so it appears when
 * both are missing.
 */
const venueIn = (call: Call) => venueOf(call.text('venue_id') || call.text('id', '请选择场馆'))

/** The sites of a day as a grid: a row for each hour, a cell for each site. */
function siteGrid(call: Call) {
  const date = call.text('date') || day()
  const columns = siteDay(venueIn(call).id, date)
  // The hours come from the first site and their index is then used on every site, so all sites of
  // a day must have equally many slots in the same order. A venue without sites gets an empty
  // grid.
  const hours = columns[0]?.slots.map(({ start_time }) => start_time) ?? []
  return {
    ...BOOKING_RULES,
    site: columns.map(({ site }) => site),
    time_arr: hours,
    list: hours.map((_, row) => ({
      site_info: columns.map(({ site, slots }) => {
        const { id, price, is_holiday, order_id, buyer_id, is_pay } = slots[row]
        // A slot counts as sold once it carries an order, whether or not that order is paid;
        // is_pay tells the two apart.
        const is_sold = Number(order_id !== undefined)
        // Not the reverse of is_sold: the date is weighed too, so an unsold slot may still be
        // closed.
        const is_open = Number(isFree(slots[row], date))
        return {
          site_id: site.id,
          time_id: id,
          price,
          is_holiday,
          is_sold,
          is_open,
          order_id,
          buyer_id,
          is_pay,
        }
      }),
    })),
  }
}

/** The member's latest courses at the venue. */
function recentCourses(call: Call) {
  const { id } = venueIn(call)
  const orders = ordersOf(
    call.member,
    ({ type, goodsInfo }) => COURSE_KINDS.includes(type) && goodsInfo.venue_id === id,
  )
  const course = call.rows(orders).map(({ type, goodsInfo }) => {
    // The time is one string of a date and a range: "<date> 09:00-10:00" splits at the space, then
    // "09:00-10:00" at the dash. A time with no range yields empty start and end times.
    const [date, hours = ''] = String(goodsInfo.time).split(' ')
    const [start_time, end_time = ''] = hours.split('-')
    return {
      image: goodsInfo.image,
      type: COURSE_KINDS.indexOf(type) + 1,
      course_name: goodsInfo.name,
      instructor_name: venueCoaches.get(Number(goodsInfo.coach_id))?.name ?? '',
      day: date,
      start_time,
      end_time,
    }
  })
  return { course }
}

function cardsOnSale(call: Call) {
  const { id } = venueIn(call)
  const type = call.number('type')
  // A type of 0 sets no limit, and is_recommend narrows the list when it is set but never asks for
  // the cards that are not recommended.
  const rows = venueCards.filter(
    (card) =>
      card.venue_id === id &&
      (!type || card.type === type) &&
      (!call.flag('is_recommend') || card.is_recommend),
  )
  return call.listPage(rows, 100)
}

export default answers({
  main: {
    '/home/Venue/detail': (call) => {
      const venue = venueIn(call)
      return { detail: { ...venueRecord(venue), follow: isCollected(call.visitor, venue.id) } }
    },
    '/home/venue/style': (call) => call.listPage(showcase(venueIn(call))),
    '/home/venue/announceList': (call) => {
      const { id } = venueIn(call)
      return call.listPage(announcements.filter(({ venue_id }) => venue_id === id))
    },
    '/home/venue/announceDetail': (call) =>
      announcements.get(call.text('id', '请选择公告')) ?? refuse('该公告已被删除'),

    '/home/venue/getInstructor': (call) => {
      const { id } = venueIn(call)
      return call.listPage(venueCoaches.filter((coach) => coach.venue_id === id && !coach.has_left))
    },
    '/home/venue_instructor/delRecord': (call) => {
      const coach = venueCoaches.get(call.text('i_id', '请选择要删除的记录'))
      if (!coach) return refuse('没有找到该教练')
      // There is no return here, so the next line depends on refuse throwing.
      if (venueOf(coach.venue_id).owner_id !== call.member.id) refuse('只有场馆管理员可以移除教练')
      // The coach is marked and not deleted: getInstructor stops listing them, while recentCourses
      // can still find the name for courses already taken.
      coach.has_left = true
    },

    '/home/venue/getCardList': cardsOnSale,
    '/home/venue/getOrder': recentCourses,
    '/home/Venue/getSiteData': siteGrid,
    '/user/public/getDeviceData': (call) => {
      const own = steps.filter(({ member_id }) => member_id === call.member.id)
      // Counts records as days and adds up their steps, so records of 3000 and 4500 give 2 days
      // and 7500 steps; with no records both are 0.
      return { days: own.length, step: own.reduce((total, { step }) => total + step, 0) }
    },
  },
})
