/*
 * Lists what venues sell, grouped by venue, for comparison across venues, and picks recommended
 * goods of three kinds. The list routes share byVenue, which takes a function giving the goods of
 * one venue and returns the handler. That function gets the call as well, so filters such as the
 * day are applied per venue before empty venues drop out.
 */
import { answers } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { nearestFirst } from '../../distance.ts'
import { day } from '../../records/seeded.ts'
import { privateCourses, smallClasses, teamSessions } from '../../records/venues/venueCourses.ts'
import { venueRecord, venues } from '../../records/venues/venues.ts'
import { venueTickets } from '../../records/venues/venueTickets.ts'
import { privateRecord, smallClassRecord, teamRecord } from './venueCourses.ts'

/** Venues with what each sells, the nearest first; those that sell nothing of the kind are left out. */
const byVenue = (goodsOf: (venue_id: number, call: Call) => object[]) => (call: Call) => {
  // A coordinate of 0 counts as missing. Without a full position the venues keep their own order.
  const [lat, lng] = [call.number('latitude'), call.number('longitude')]
  const position = lat && lng ? { lat, lng } : undefined
  const wanted = call.number('venue_id')
  const found = venues.filter(({ id }) => !wanted || id === wanted)
  // Goods are fetched before the filter, as only then is it known who has none. Venues with 2, 0
  // and 1 goods leave two groups, and paging counts those groups, not the goods.
  const groups = (position ? nearestFirst(found, position) : found)
    .map((venue) => ({ ...venueRecord(venue, position), course: goodsOf(venue.id, call) }))
    .filter(({ course }) => course.length)
  return call.listPage(groups)
}

const at = (id: number) => (goods: { venue_id: number }) => goods.venue_id === id

/**
 * Takes today if no day is sent. The can_book flag only narrows the list: unset, full classes stay
 * in.
 */
const teamClassesOf = (venue_id: number, call: Call) =>
  teamSessions(venue_id, call.text('day') || day())
    .map((session) => teamRecord(session, call.visitor))
    .filter(({ can_book }) => can_book || !call.flag('can_book'))

const classesOf = (venue_id: number, call: Call) =>
  smallClasses.filter(at(venue_id)).map((course) => {
    // The record's times hold date and clock; "2026-03-04 13:00" is cut to "2026-03-04". The
    // spread must come first so that the short forms win.
    const record = smallClassRecord(course, call.visitor)
    const [start_time, end_time] = [record.start_time, record.end_time].map(
      (time) => time.split(' ')[0],
    )
    return { ...record, start_time, end_time }
  })

const ticketsOf = (venue_id: number) =>
  venueTickets.filter(at(venue_id)).map((ticket) => ({ ...ticket, image: ticket.images[0] }))

/** Some of each kind: 1 private lessons, 2 team classes, 3 class courses. */
function recommended() {
  // Only today's team sessions count. The session's id is written over that of its lesson, so the
  // entry points to the session.
  const kinds = [
    { type: 1, courses: privateCourses },
    {
      type: 2,
      courses: venues.all
        .flatMap(({ id }) => teamSessions(id, day()))
        .map(({ id, lesson }) => ({ ...lesson, id })),
    },
    { type: 3, courses: smallClasses },
  ]
  // The limit of four applies to each kind separately, which makes twelve entries at most.
  return kinds.flatMap(({ type, courses }) =>
    courses
      .filter(({ is_recommend }) => is_recommend)
      .slice(0, 4)
      .map(({ id, venue_id, name, thumbnail, description, price, original_price }) => ({
        id,
        type,
        venue_id,
        name,
        image: thumbnail,
        description,
        price,
        original_price,
      })),
  )
}

/** What all venues sell, to be compared. */
export default answers({
  main: {
    '/venue/course/teamList': byVenue(teamClassesOf),
    '/venue/course/personalList': byVenue((id) => privateCourses.filter(at(id)).map(privateRecord)),
    '/venue/course/gradeList': byVenue(classesOf),
    '/venue/course/ticketList': byVenue(ticketsOf),
  },
  new: { '/v1/venue/course/recommend': recommended },
})
