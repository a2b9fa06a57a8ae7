/*
 * Serves what is read before a booking: the hours of sites, the details and periods of tickets,
 * and what a member card is good for. Nothing here changes a record. The card calls start from the
 * card's id, take the venue from the card, and then look for that venue's row or courses.
 */
import { answers } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { metresBetween } from '../../distance.ts'
import { day } from '../../records/seeded.ts'
import { ticketPeriods } from '../../records/venues/ticketPeriods.ts'
import { venueCard } from '../../records/venues/venueCards.ts'
import { privateCourses, smallClasses, teamClasses } from '../../records/venues/venueCourses.ts'
import { venueRow } from '../../records/venues/venueRows.ts'
import { siteDay } from '../../records/venues/venueSites.ts'
import { venueTicket } from '../../records/venues/venueTickets.ts'
import { venueOf } from '../../records/venues/venues.ts'

const cardIn = (call: Call) => venueCard(call.text('id', '请选择会员卡'))
const ticketIn = (call: Call) => venueTicket(call.text('id', '请选择入场券'))

/** The sites of a day, each with its hours. */
function sites(call: Call) {
  const { id } = venueOf(call.text('venue_id', '请选择场馆'))
  // An empty day falls back to day() without an offset. The answer reduces order_id to 1 or 0, so
  // a caller learns that an hour is taken but not by which order.
  return siteDay(id, call.text('day') || day()).map(({ site, slots }) => ({
    site,
    times: slots.map(({ id, start_time, end_time, price, order_id }) => ({
      id,
      start_time,
      end_time,
      price,
      order: Number(order_id !== undefined),
    })),
  }))
}

function cardVenues(call: Call) {
  const venue = venueOf(cardIn(call).venue_id)
  const from = { lat: call.number('latitude'), lng: call.number('longitude') }
  // A card carries a single venue_id, so this list has exactly one row.
  return [venueRow(venue, metresBetween(from, venue) / 1000)]
}

/**
 * The fields that the three kinds of course share here, which lets one function serve them all.
 */
interface CardCourse {
  id: number
  venue_id: number
  name: string
  thumbnail: string
  description: string
  pay_type: string[]
}

/**
 * Text and not a number, because pay_type holds strings and includes compares strictly.
 */
const PAID_BY_CARD = '2'

/**
 * Takes the collection first and the call later, so the table below can make one handler for each
 * kind. The filter ensures that the card's venue_id is also that of each course returned.
 */
const coursesOf = (courses: { all: readonly CardCourse[] }) => (call: Call) => {
  const { venue_id } = cardIn(call)
  return courses.all
    .filter((course) => course.venue_id === venue_id && course.pay_type.includes(PAID_BY_CARD))
    .map(({ id, name, thumbnail: image, description }) => ({
      id,
      venue_id,
      name,
      image,
      description,
    }))
}

/** What a member looks at before booking a site, a ticket or a card. */
export default answers({
  new: {
    '/v1/venue/site/list': sites,

    '/v1/venue/ticket/detail': (call) => {
      const ticket = ticketIn(call)
      // The first image doubles as the thumbnail; with no images the field is undefined.
      return { ...ticket, thumbnail: ticket.images[0] }
    },
    '/v1/venue/ticket/times': (call) => ticketPeriods(ticketIn(call), call.text('day') || day()),

    '/v1/venue/card/detail': cardIn,
    '/v1/venue/card/venue': cardVenues,
    '/v1/venue/card/team': coursesOf(teamClasses),
    '/v1/venue/card/grade': coursesOf(smallClasses),
    '/v1/venue/card/personal': coursesOf(privateCourses),
  },
})
