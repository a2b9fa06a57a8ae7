/*
 * Sells entries to school sites and follows each one through the gate. The offer checks a call
 * against the site's periods and the buyer's contacts, then returns what the order is to hold.
 * From there entryStatus derives the state from the order's status, its scan time and the clock,
 * and the lists, the write-off and the record all go by it. Venue tickets for schools pass through
 * the same functions, which is why missing booking fields have fallbacks.
 */
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { hasBegun } from '../../../src/domains/venues/siteSlots.ts'
import { readSeconds } from '../../../src/values/dates.ts'
import { refuse } from '../../answers.ts'
import { type Member, members } from '../members/members.ts'
import { type Order, orders, OrderStatus, sell } from '../orders/orders.ts'
import { day, moment } from '../seeded.ts'
import { checkEntry } from '../venues/venueEntry.ts'
import { venueOf, VenueType } from '../venues/venues.ts'
import { checkContacts, identityOf } from './contacts.ts'
import { schoolPeriods } from './schoolPeriods.ts'
import { schoolSite, type SchoolSite } from './schoolSites.ts'

export const BOOK_DAYS = 7

const { INTO_SCHOOL, VENUE_TICKET } = ORDER_TYPE

sell(INTO_SCHOOL, {
  offer(call, member) {
    const site = schoolSite(call.text('site_id', '请选择场地'))
    const venue = venueOf(site.venue_id)
    checkEntry(venue, member)
    const date = call.text('day', '请选择日期')
    // The dates are compared as text, which needs the year first and fixed widths. Today and the
    // six days after it are on offer; day seven is already outside.
    const isOffered = date >= day() && date < day(BOOK_DAYS)
    const wanted = call.number('time_id', '请选择一个消费时段')
    // A date outside the range gives false and a closed day gives no periods, so both end in the
    // same refusal as an unknown time_id.
    const period = isOffered && schoolPeriods(site, date).find(({ id }) => id === wanted)
    if (!period || (date === day() && hasBegun(period))) return refuse('该时段已不可预约')
    const people = call.list('contacts').map(Number)
    // Guarantees at least one person, no duplicates and a valid certificate for each. The buyer is
    // not added automatically and has to be among the people named in order to go in.
    checkContacts(member, people)
    // A site booking takes up to buy_limit people, or 10 where that is 0 or unset; other entries
    // are for one person.
    if (people.length > (site.is_site ? site.buy_limit || 10 : 1)) refuse('预约人数超出上限')
    // With 20 places and 17 taken, three people fit and a fourth is refused.
    if (period.count_num - period.count_order < people.length) refuse('该时段剩余名额不足')
    const number = period.nums.find(({ id }) => id === call.number('site_num_id'))
    // Only a site with numbered courts demands a choice. Elsewhere number stays undefined, and the
    // order gets an empty site_name.
    if (period.nums.length && (!number || number.is_order)) refuse('请选择可约的场地')
    // schoolPeriods reads day, time_id, site_num_id and num back out of goodsInfo to count what is
    // taken, so renaming one of them here would make booked places look free.
    return {
      title: venue.name,
      image: venue.thumbnail,
      price: period.price,
      goodsInfo: {
        id: site.id,
        name: date,
        type_name: site.type_name,
        image: venue.thumbnail,
        venue_id: venue.id,
        venue_type: venue.type,
        type: 2,
        num: people.length,
        day: date,
        start_time: period.start_time,
        end_time: period.end_time,
        time_id: period.id,
        site_num_id: number?.id,
        site_name: number?.name ?? '',
        sports_id: site.type_id,
        contacts: people,
        slot: [visitSlot(site, period, number?.name)],
        order_qrcode_number: String(Date.now()).slice(-12).padStart(12, '6'),
      },
    }
  },
})

/** A booked period, as those of venue courts are kept. */
export const visitSlot = (
  { type_name }: SchoolSite,
  { start_time, end_time, price }: { start_time: string; end_time: string; price: number },
  court = '',
) => ({ name: `${type_name} ${court}`.trim(), start: start_time, end: end_time, price })

/** How a booking stands at the gate. */
const EntryStatus = { cancelled: -1, open: 1, toEvaluate: 2, used: 3, expired: 4 } as const

const STATUS_TEXT: Record<number, string> = {
  [EntryStatus.cancelled]: '已取消',
  [EntryStatus.open]: '待使用',
  [EntryStatus.toEvaluate]: '待评价',
  [EntryStatus.used]: '已使用',
  [EntryStatus.expired]: '已过期',
}

/**
 * An order without a day counts as one for today, and without hours it runs from 00:00 to 23:59.
 * Times are cut to hours and minutes before they are read.
 */
const dayOf = ({ goodsInfo }: Order) => String(goodsInfo.day ?? day())
const startOf = (order: Order) =>
  readSeconds(`${dayOf(order)} ${String(order.goodsInfo.start_time ?? '00:00').slice(0, 5)}`)
const endOf = (order: Order) =>
  readSeconds(`${dayOf(order)} ${String(order.goodsInfo.end_time ?? '23:59').slice(0, 5)}`)

const nowInSeconds = () => Date.now() / 1000

/**
 * The order's own status decides first; only a paid order is measured against the clock. Whatever
 * is neither cancelled, finished nor paid counts as awaiting a review.
 */
function entryStatus(order: Order): number {
  if (order.status === OrderStatus.cancelled) return EntryStatus.cancelled
  if (order.status === OrderStatus.finished) return EntryStatus.used
  if (order.status !== OrderStatus.paid) return EntryStatus.toEvaluate
  // Somebody who has been scanned in does not expire, so the exit can still be written off after
  // the period ends.
  const isMissed = !order.goodsInfo.scan_time && endOf(order) < nowInSeconds()
  return isMissed ? EntryStatus.expired : EntryStatus.open
}

const peopleOf = ({ goodsInfo, member_id }: Order) =>
  (goodsInfo.contacts as number[] | undefined) ?? [member_id]

/**
 * Cancelled orders stay in the list and show as such; only unpaid ones are left out.
 */
const isEntry = ({ type, goodsInfo, status }: Order) =>
  status !== OrderStatus.unpaid &&
  (type === INTO_SCHOOL.value ||
    (type === VENUE_TICKET.value && goodsInfo.venue_type === VenueType.school))

/** The entries to schools that a member has booked, or is named in; newest first. */
export const entriesOf = (member: Member): Order[] =>
  orders
    .filter(
      (order) =>
        isEntry(order) && (order.member_id === member.id || peopleOf(order).includes(member.id)),
    )
    .toSorted((one, other) => other.time - one.time || other.id - one.id)

/**
 * Searching the member's own entries lets a person named in another's booking open it, while any
 * other order looks as if it did not exist.
 */
export const entryOf = (member: Member, id: number): Order =>
  entriesOf(member).find((order) => order.id === id) ?? refuse('没有找到该预约')

/** What can be used at a school today. */
export const usableEntries = (member: Member, venue_id: number) =>
  entriesOf(member).filter(
    (order) =>
      entryStatus(order) === EntryStatus.open &&
      dayOf(order) === day() &&
      (!venue_id || order.goodsInfo.venue_id === venue_id),
  )

/**
 * Seconds before the start at which the gate opens: an entry for 10:00 can be used from 09:55.
 */
const OPENS_BEFORE = 300

/** The first write-off is the entry, the second the exit. */
export function writeOff(order: Order, flag: number) {
  if (entryStatus(order) !== EntryStatus.open) refuse('该预约已不可核销')
  if (startOf(order) - OPENS_BEFORE > nowInSeconds()) refuse('未到入场时间，请稍后重试')
  const { goodsInfo } = order
  if (flag === 1 && goodsInfo.scan_time) refuse('您已入校，请勿重复核销')
  if (flag === 2 && !goodsInfo.scan_time) refuse('您还未入校')
  // The scan time tells the two steps apart. The exit makes the order ready, which entryStatus no
  // longer reports as open, so a third write-off is refused by the first check. Both steps change
  // the order in place.
  if (goodsInfo.scan_time) order.status = OrderStatus.ready
  else goodsInfo.scan_time = moment()
}

export function entryRecord(order: Order) {
  const { id, type, title, member_id, price, goodsInfo } = order
  const status = entryStatus(order)
  // The type name goes first because a site booking keeps its date under name.
  const name = goodsInfo.type_name ?? goodsInfo.name
  const people = peopleOf(order)
  // A visitor who is inside still has the open status; only the text tells the difference.
  const text = status === EntryStatus.open && goodsInfo.scan_time ? '已入校' : STATUS_TEXT[status]
  return {
    id,
    type,
    venue_id: goodsInfo.venue_id,
    venue_name: title,
    name,
    goodsname: name,
    site_name: goodsInfo.site_name ?? '',
    sports_id: goodsInfo.sports_id ?? 1,
    thumbnail: order.image,
    day: dayOf(order),
    start_time: String(goodsInfo.start_time ?? '').slice(0, 5),
    end_time: String(goodsInfo.end_time ?? '').slice(0, 5),
    start_timestamp: startOf(order),
    count_contact: people.length,
    price,
    status,
    status_text: text,
    statusName: text,
    scan_time: goodsInfo.scan_time,
    member_id,
    member_name: members.get(member_id)?.user_nickname,
    order_qrcode_number: goodsInfo.order_qrcode_number,
    contacts: people.map((person) => {
      // A person whose certificate no longer holds stays in the list with an empty name and
      // number, so the rows still agree with count_contact.
      const { real_name: name, auth_card: id_card } = identityOf(person)
      return { name, id_card }
    }),
  }
}
