/*
 * Lets an application form look up the venue, coach or landmark that it refers to. Venues and
 * coaches are first narrowed by sport, then all three go through `found`, which matches the name
 * and cuts the result into pages of one size.
 */
import { answers } from '../answers.ts'
import type { Call } from '../call.ts'
import { activeCoaches, sportsOfCoach } from '../records/instructors/coaches.ts'
import { landmarks } from '../records/landmarks.ts'
import { offersSport, sportsOf } from '../records/venues/venueRows.ts'
import { venues } from '../records/venues/venues.ts'

const PAGE = 10

/** A page of what the keyword finds, with the number of pages. */
function found<Row extends { name: string }>(call: Call, rows: Row[]) {
  // An empty keyword is contained in every name, so it keeps all rows.
  const named = rows.filter(({ name }) => name.includes(call.text('keyword')))
  // The pages are counted after the keyword filter: 23 matches make 3 pages, and no match still
  // makes 1.
  return { list: call.rows(named, PAGE), count_page: Math.max(1, Math.ceil(named.length / PAGE)) }
}

/** What an application refers to: a venue, a coach or a landmark. */
export default answers({
  main: {
    '/home/Venue/authVenueList': (call) => {
      const sport = call.number('sport_id')
      // Sport 0 is taken as no choice and keeps every venue.
      const offered = venues.filter((venue) => !sport || offersSport(venue, sport))
      return found(
        call,
        offered.map((venue) => ({
          id: venue.id,
          name: venue.name,
          venue_type: sportsOf(venue)[0]?.name,
        })),
      )
    },
    '/home/Instructor/authInstructorList': (call) => {
      const sport = call.number('sport_id')
      // Only active coaches can be picked, with or without a sport.
      const teaching = activeCoaches().filter(
        (coach) => !sport || sportsOfCoach(coach).some(({ id }) => id === sport),
      )
      return found(
        call,
        teaching.map(({ id, name, avatar }) => ({ id, name, avatar })),
      )
    },
    '/home/Venue/markList': (call) => found(call, landmarks),
  },
})
