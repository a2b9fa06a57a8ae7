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
import { type Venue, venues } from '../../records/venues/venues.ts'

const SCHOOLS = -1

/** Where the staff of the caller's organisation train. */
function isVenueOfStaff(call: Call) {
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
  const isInReach = call.text('gov_id') ? isVenueOfStaff(call) : isVenueIn(call)
  const isWanted = (venue: Venue) =>
    isInReach(venue) &&
    venue.name.includes(keyword) &&
    (!sport || offersSport(venue, sport)) &&
    (!type || venue.type === type) &&
    (!call.flag('is_recommend') || isRecommended(venue))
  const rows = venues.filter(isWanted).map((one) => venueRow(one, metresBetween(from, one) / 1000))
  return call.page(rows.toSorted((one, other) => one.distance - other.distance))
}

/** Where members look for a venue. */
export default answers({
  main: {
    '/venue/venue_detail/BaseVenueList': () => ({
      venvelist: [{ id: SCHOOLS, name: '学校场地' }, ...venueSports],
    }),
  },
  new: { '/v1/venue/page': page },
})
