/*
 * Answers for schools that let citizens use their grounds: lists and details of schools, the
 * periods of their sites, a member's contacts, and the bookings with their scanning at the
 * entrance. Most handlers look up a school, site or booking by the id sent and reshape it for the
 * app. The rules for contacts and for writing off an entry sit in the record modules, which get
 * the member from here. Closed days and missing walk-in entries are shown with empty times or left
 * out, without refusing the request.
 */
import { answers } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { metresBetween } from '../../distance.ts'
import {
  addContact,
  contactRows,
  deleteContact,
  findPerson,
} from '../../records/schools/contacts.ts'
import {
  BOOK_DAYS,
  entriesOf,
  entryOf,
  entryRecord,
  usableEntries,
  writeOff,
} from '../../records/schools/schoolOrders.ts'
import { schoolPeriods } from '../../records/schools/schoolPeriods.ts'
import {
  schoolOf,
  schools,
  schoolSite,
  sitesOf,
  siteTypes,
} from '../../records/schools/schoolSites.ts'
import { day } from '../../records/seeded.ts'
import { ticketPeriods } from '../../records/venues/ticketPeriods.ts'
import { isCollected } from '../../records/venues/venueCollections.ts'
import { barOf, isOut } from '../../records/venues/venueEntry.ts'
import { isVenueIn } from '../../records/venues/venueRows.ts'
import { venueTickets } from '../../records/venues/venueTickets.ts'
import { isClosedOn, type Venue, venueOf } from '../../records/venues/venues.ts'

/**
 * Has the two fields of a venue's worktime, so the app finds the same shape on closed days, with
 * empty times.
 */
const CLOSED = { start_time: '', end_time: '' }

const hoursToday = (venue: Venue) => (isClosedOn(venue, day()) ? CLOSED : venue.worktime)

function grounds(call: Call) {
  const from = { lat: call.number('latitude'), lng: call.number('longitude') }
  // 0 asks for sites of every type.
  const type = call.number('type')
  const rows = schools()
    .filter(isVenueIn(call))
    .map((venue) => {
      // Sites are gathered per school first, because the filter by type below works on the
      // site_types made from them.
      const sites = sitesOf(venue)
      return {
        id: venue.id,
        name: venue.name,
        thumbnail: venue.thumbnail,
        site_types: sites.map(({ type_id }) => type_id),
        is_out: Number(isOut(venue)),
        open_time: hoursToday(venue),
        light: Number(sites.some(({ light }) => light)),
        distance: metresBetween(from, venue) / 1000,
      }
    })
    .filter(({ site_types }) => !type || site_types.includes(type))
  // Sorting comes before paging, so the first page holds the nearest schools. Distances are in
  // kilometres: 1500 metres give 1.5.
  return call.page(rows.toSorted((one, other) => one.distance - other.distance))
}

/** The walk-in entry of a school, with its hours from Sunday to Saturday. */
function walkIn(venue: Venue) {
  const ticket = venueTickets.find(({ venue_id }) => venue_id === venue.id)
  // A school without a ticket, or one that is out, has no walk-in entry at all.
  if (!ticket || isOut(venue)) return undefined
  // The weekly list wants seconds: "08:00" becomes "08:00:00", whereas open_time keeps the short
  // form.
  const hours = Object.fromEntries(
    Object.entries(venue.worktime).map(([name, clock]) => [name, `${clock}:00`]),
  )
  const MONDAY = 1
  // The position in time_list is the weekday, with 0 for Sunday, so only index 1 is closed.
  // Today's open_time depends on the ticket having periods today.
  return {
    id: ticket.id,
    open_time: ticketPeriods(ticket, day()).length ? venue.worktime : CLOSED,
    time_list: Array.from({ length: 7 }, (_, week) => (week === MONDAY ? CLOSED : hours)),
  }
}

function ground(call: Call) {
  const venue = schoolOf(call.text('venue_id', '请选择学校'))
  // Without a bar, spreading the empty value adds nothing, so the answer has no black field. The
  // caller is passed as visitor, as with the collected mark.
  const bar = barOf(venue, call.visitor)
  return {
    id: venue.id,
    name: venue.name,
    thumbnail: venue.thumbnail,
    fav: isCollected(call.visitor, venue.id),
    latitude: venue.lat,
    longitude: venue.lng,
    district_name: venue.district_name,
    address: venue.address,
    contact_tel: venue.contact_tel,
    is_out: Number(isOut(venue)),
    sites: sitesOf(venue).map((site) => ({ ...site, open_time: hoursToday(venue) })),
    ticket: walkIn(venue),
    ...(bar && { black: bar }),
  }
}

function siteInfo(call: Call) {
  // The request names only a site; its venue_id leads on to the school whose address and telephone
  // are shown.
  const { venue_id, type_name, is_site, buy_limit } = schoolSite(call.text('site_id', '请选择场地'))
  const { name, thumbnail, contact_tel, district_name, address } = venueOf(venue_id)
  return {
    venue: {
      name,
      thumbnail,
      contact_tel,
      province_name: '浙江省',
      city_name: '澄屿市',
      district_name,
      address,
    },
    type_name,
    setting: { book_day: BOOK_DAYS },
    is_site,
    buy_limit,
  }
}

function bookings(call: Call) {
  const venue = call.number('venue_id')
  // Read as text so that status 0 can be asked for: '0' is truthy and filters, while an empty text
  // means all statuses. As a number, the two could not be told apart.
  const status = call.text('status')
  // Orders become records first, since both filters compare fields of the finished record.
  const rows = entriesOf(call.member)
    .map(entryRecord)
    .filter((one) => !venue || one.venue_id === venue)
    .filter((one) => !status || one.status === Number(status))
  return call.page(rows)
}

/**
 * Shared by the detail and scan routes. It passes the member along with the id, so entryOf can
 * decide whose booking it is.
 */
const booking = (call: Call) => entryOf(call.member, call.number('order_id', '请选择预约'))

/** Schools that open their grounds to citizens, and who comes there. */
export default answers({
  new: {
    '/v1/smrx/type': () => siteTypes,
    '/v1/smrx/page': grounds,
    '/v1/smrx/detail': ground,
    '/v1/smrx/site/info': siteInfo,
    '/v1/smrx/site/times': (call) =>
      schoolPeriods(schoolSite(call.text('site_id', '请选择场地')), call.text('day') || day()),

    '/v1/member/contact/page': (call) => call.page(contactRows(call.member)),
    '/v1/member/contact/search': (call) =>
      call.member && findPerson(call.text('mobile', '请输入手机号').slice(-11)),
    '/v1/member/contact/create': (call) =>
      addContact(
        call.member,
        call.number('contact_id', '请选择联系人'),
        call.text('name', '请输入姓名'),
      ),
    '/v1/member/contact/delete': (call) =>
      deleteContact(call.member, call.number('id', '请选择联系人')),

    '/v1/order/venue-school/page': bookings,
    '/v1/order/venue-school/scanList': (call) =>
      usableEntries(call.member, call.number('venue_id')).map(entryRecord),
    '/v1/order/venue-school/detail': (call) => entryRecord(booking(call)),
    '/v1/order/venue-school/scan': (call) => writeOff(booking(call), call.number('flag')),
  },
})
