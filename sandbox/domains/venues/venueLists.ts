/*
 * Lists venues for a searching member, a school or the staff of an organisation, with distances
 * from the point sent in the call. The search joins its conditions into one test, turns the
 * matches into rows and sorts them before paging.
 */
import { answers } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { metresBetween } from '../../distance.ts'
import { ownOrganisation } from '../../records/organisations/staff.ts'
import {
  isRecommended,
  isVenueIn,
  offersSport,
  venueRow,
  venueSports,
} from '../../records/venues/venueRows.ts'
import { type Venue, venueOf, venueRecord, venues } from '../../records/venues/venues.ts'

/**
 * Negative, to stand apart from the sports it is listed with.
 */
const SCHOOLS = -1

/** The venues that work with a school, by its number. */
const PARTNERS: Record<number, number[]> = { 1: [1, 2, 8], 2: [4] }

function partnersOf(call: Call) {
  const from = { lat: call.number('lat'), lng: call.number('lng') }
  // A school without an entry gets an empty list, not a refusal.
  const ids = PARTNERS[call.number('school_id', '请选择学校')] ?? []
  return ids.map((id) => venueRecord(venueOf(id), from))
}

/** Where the staff of the caller's organisation train. */
function isVenueOfStaff(call: Call) {
  // Read once, outside the returned test, so the organisation is not looked up again for each
  // venue.
  const { venue_ids } = ownOrganisation(call)
  return ({ id }: Venue) => venue_ids.includes(id)
}

function page(call: Call) {
  const from = { lat: call.number('latitude'), lng: call.number('longitude') }
  const [keyword, sport, type] = [
    call.text('keyword'),
    call.number('sport_id'),
    call.number('type'),
  ]
  // With a gov_id the staff's venues replace the usual area test; the two are not combined.
  const isInReach = call.text('gov_id') ? isVenueOfStaff(call) : isVenueIn(call)
  // A sport or type of 0 sets no condition, and an empty keyword matches each name.
  const isWanted = (venue: Venue) =>
    isInReach(venue) &&
    venue.name.includes(keyword) &&
    (!sport || offersSport(venue, sport)) &&
    (!type || venue.type === type) &&
    (!call.flag('is_recommend') || isRecommended(venue))
  const rows = venues.filter(isWanted).map((one) => venueRow(one, metresBetween(from, one) / 1000))
  // Sorting comes before paging, so the nearest venues of the whole result are on the first page.
  return call.page(rows.toSorted((one, other) => one.distance - other.distance))
}

/** Where members look for a venue. */
export default answers({
  main: {
    '/v1/school/venue/list': (call) => ({ list: partnersOf(call) }),
    '/venue/venue_detail/BaseVenueList': () => ({
      venvelist: [{ id: SCHOOLS, name: '学校场地' }, ...venueSports],
    }),
  },
  new: { '/v1/venue/page': page },
})
