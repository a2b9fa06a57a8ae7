/*
 * Gathers all that a venue's page needs into one answer, and serves its ticket details,
 * evaluations and collecting. The venue is looked up first, and its id then picks the matching
 * rows from the separate record collections. Nothing is stored here: the one request that changes
 * something hands over to toggleCollected.
 */
import { answers } from '../answers.ts'
import type { Call } from '../call.ts'
import { members } from '../records/members.ts'
import { newestFirst, Seeded } from '../records/seeded.ts'
import { venueCoaches } from '../records/venueCoaches.ts'
import { isCollected, toggleCollected } from '../records/venueCollections.ts'
import { privateCourses, teamClasses } from '../records/venueCourses.ts'
import { venueEvaluations } from '../records/venueEvaluations.ts'
import { messagesOf } from '../records/venueMessages.ts'
import { venueTicket, venueTickets } from '../records/venueTickets.ts'
import { announcements, type Venue, venueOf, venueRecord, VenueType } from '../records/venues.ts'
import { privateRecord } from './venueCourses.ts'

/** What the sensors of a smart gym measure. */
function indoorAir({ id, type }: Venue) {
  if (type !== VenueType.smartGym) return undefined
  // The seed text holds only the venue's id, so neither the caller nor the time enters into the
  // readings.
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

/** Everything that the page of a venue shows at once. */
function venueData(call: Call) {
  const venue = venueOf(call.text('venueid', '请选择场馆'))
  // Asks for no more than a venue_id, so one predicate fits announcements, tickets, courses and
  // coaches alike.
  const ofVenue = ({ venue_id }: { venue_id: number }) => venue_id === venue.id
  // Kept in full because the page shows two messages but counts them all: with five,
  // memberspeaknum is 5 and memberspeak holds 2.
  const messages = messagesOf(venue.id, call.visitor)
  const venuedata = {
    ...venueRecord(venue, { lat: call.number('lat'), lng: call.number('lng') }),
    subname: venue.name,
    license_img: JSON.stringify([venue.thumbnail]),
    follow: isCollected(call.visitor, venue.id),
    environment: indoorAir(venue),
    announce: announcements.filter(ofVenue),
    ticket: venueTickets.filter(ofVenue),
    personalcourse: privateCourses.filter(ofVenue).map(privateRecord),
    has_team_course: teamClasses.find(ofVenue) !== undefined,
    instructor: venueCoaches.filter((coach) => ofVenue(coach) && !coach.has_left),
    MemberSaidButton: 1,
    memberspeaknum: messages.length,
    memberspeak: messages.slice(0, 2),
  }
  return { venuedata }
}

function evaluations(call: Call) {
  // The request carries text; going through venueOf yields the numeric id that the strict
  // comparison below needs.
  const { id } = venueOf(call.text('venue_id', '请选择场馆'))
  const found = newestFirst(venueEvaluations.filter(({ venue_id }) => venue_id === id))
  return call.page(
    found.map((evaluation) => {
      // Relies on the author of each evaluation being in members; destructuring undefined would
      // fail the whole page.
      const { avatar, user_nickname } = members.get(evaluation.member_id)!
      return { ...evaluation, avatar, user_nickname }
    }),
  )
}

export default answers({
  main: {
    '/venue/venue_detail/VenueDetailData': venueData,
    '/business/ticket/detail': (call) => venueTicket(call.text('id', '请选择入场券')),
  },
  new: {
    '/v1/venue/evaluate/page': evaluations,
    '/v1/venue/collection/doCollect': (call) =>
      toggleCollected(call.member, venueOf(call.text('venue_id', '请选择场馆')).id),
  },
})
