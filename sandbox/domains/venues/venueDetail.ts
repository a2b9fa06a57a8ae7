/*
 * Puts together the page of a venue and the smaller calls around it: visiting terms, gate counts,
 * evaluations and collecting. The page call finds the venue once and then gathers what belongs to
 * it from many collections by venue_id. Sensor and gate figures are drawn from generators seeded
 * by venue id rather than stored. Apart from toggling a collected venue, the handlers only read.
 */
import { answers } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { type Member, members } from '../../records/members/members.ts'
import { day, newestFirst, Seeded } from '../../records/seeded.ts'
import { venueCoaches } from '../../records/venues/venueCoaches.ts'
import { isCollected, toggleCollected } from '../../records/venues/venueCollections.ts'
import { privateCourses, teamClasses } from '../../records/venues/venueCourses.ts'
import { venueEvaluations } from '../../records/venues/venueEvaluations.ts'
import { messagesOf } from '../../records/venues/venueMessages.ts'
import { isBarred } from '../../records/venues/venueEntry.ts'
import { BOOKING_RULES, hasSites, siteDay } from '../../records/venues/venueSites.ts'
import { venueTicket, venueTickets } from '../../records/venues/venueTickets.ts'
import {
  announcements,
  isClosedOn,
  type Venue,
  venueOf,
  venueRecord,
  VenueType,
} from '../../records/venues/venues.ts'
import { privateRecord } from './venueCourses.ts'

/** The value by which a venue shows its board on its page too. */
const SHOWN_ON_PAGE = 1000

/** What the sensors of a smart gym measure. */
function indoorAir({ id, type }: Venue) {
  if (type !== VenueType.smartGym) return undefined
  // The seed text carries the venue's id, so two gyms do not share a seed; the word before it
  // keeps these figures apart from those of the gate.
  const seeded = new Seeded(`air ${id}`)
  return {
    status: 1,
    more: {
      TEMP: seeded.between(21, 26),
      CO2: seeded.between(500, 900),
      PM25: seeded.between(8, 40),
      VOC: 0.2,
    },
  }
}

/** The gate of a smart gym counts who comes and goes. */
function gateCounts({ id, type }: Venue) {
  if (type !== VenueType.smartGym) return { in: 0, out: 0 }
  const out = new Seeded(`gate ${id}`).between(40, 90)
  // Arrivals are derived from departures, so they can never fall below them: 50 out gives 62 in,
  // which leaves 12 inside.
  return { in: out + 12, out }
}

/**
 * Starts with Sunday because getDay counts it as 0; another order would name the wrong days.
 */
const DAYS = ['周日', '周一', '周二', '周三', '周四', '周五', '周六']

/** The next days on which courts or a school's ground can be booked, each with the price of its first hour. */
function bookingDays(venue: Venue) {
  const { id, type, worktime } = venue
  // A venue that is neither a school nor has sites gets an empty list, not days with a price of 0.
  if (type !== VenueType.school && !hasSites(id)) return []
  return Array.from({ length: BOOKING_RULES.advance_time }, (_, offset) => {
    const date = day(offset)
    // A date with a time but no zone is read as local time, so getDay gives the weekday of that
    // very date; a bare date would be read as UTC and could slip by a day. Offset 0 is labelled as
    // today. Without a first site or slot the price is 0.
    return {
      dayname: offset ? DAYS[new Date(`${date}T00:00`).getDay()] : '今日',
      time: `${worktime.start_time}-${worktime.end_time}`,
      price: siteDay(id, date)[0]?.slots[0]?.price ?? 0,
      is_halt: Number(isClosedOn(venue, date)),
    }
  })
}

/** When members may come to a venue. */
const visitingTerms = (venue: Venue, visitor?: Member) => ({
  business_time: DAYS.map((_, week) => ({ week, ...venue.worktime })),
  site_time: bookingDays(venue),
  is_black: Number(isBarred(venue, visitor)),
})

/**
 * The breaks between paragraphs become newlines before the remaining tags are dropped. The other
 * way round, paragraphs A and B would run together as AB.
 */
const plainText = (html: string) => html.replaceAll('</p><p>', '\n').replace(/<[^>]+>/g, '')

/** Everything that the page of a venue shows at once. */
function venueData(call: Call) {
  const venue = venueOf(call.text('venueid', '请选择场馆'))
  const ofVenue = ({ venue_id }: { venue_id: number }) => venue_id === venue.id
  // Without a latitude there is no position at all, which keeps a missing place from being taken
  // for the point 0, 0.
  const position = call.text('lat')
    ? { lat: call.number('lat'), lng: call.number('lng') }
    : undefined
  const messages = messagesOf(venue.id, call.visitor)
  // The venue's record is spread first, so the fields below win over its own. The licence images
  // go out as a JSON array in text form. With three messages the button is 1000, the count is 3
  // and two messages are included; with none the button is 1. Coaches who have left are dropped.
  const venuedata = {
    ...venueRecord(venue, position),
    subname: venue.name,
    license_img: JSON.stringify([venue.thumbnail]),
    follow: isCollected(call.visitor, venue.id),
    environment: indoorAir(venue),
    announce: announcements.filter(ofVenue),
    ticket: venueTickets.filter(ofVenue).map((ticket) => ({
      ...ticket,
      notice: plainText(ticket.notice),
      description: plainText(ticket.description),
    })),
    personalcourse: privateCourses.filter(ofVenue).map(privateRecord),
    has_team_course: teamClasses.find(ofVenue) !== undefined,
    instructor: venueCoaches
      .filter((coach) => ofVenue(coach) && !coach.has_left)
      .map((coach) => ({ ...coach, min_price11: coach.min_price, remark: coach.description })),
    MemberSaidButton: messages.length ? SHOWN_ON_PAGE : 1,
    memberspeaknum: messages.length,
    memberspeak: messages.slice(0, 2),
  }
  return { venuedata }
}

function evaluations(call: Call) {
  const { id } = venueOf(call.text('venue_id', '请选择场馆'))
  const found = newestFirst(venueEvaluations.filter(({ venue_id }) => venue_id === id))
  return call.page(
    found.map((evaluation) => {
      // Relies on the author of each evaluation still being among the members; a missing one would
      // make this line throw. Name and picture are read at each call, so they follow changes to
      // the member.
      const { avatar, user_nickname } = members.get(evaluation.member_id)!
      return { ...evaluation, avatar, user_nickname }
    }),
  )
}

export default answers({
  main: {
    '/venue/venue_detail/VenueDetailData': venueData,
    '/v1/venue/device/flow': (call) => gateCounts(venueOf(call.text('venue_id', '请选择场馆'))),
    '/business/ticket/detail': (call) => venueTicket(call.text('id', '请选择入场券')),
  },
  new: {
    '/v1/venue/detail': (call) =>
      visitingTerms(venueOf(call.text('venue_id', '请选择场馆')), call.visitor),
    '/v1/venue/evaluate/page': evaluations,
    '/v1/venue/collection/doCollect': (call) =>
      toggleCollected(call.member, venueOf(call.text('venue_id', '请选择场馆')).id),
  },
})
