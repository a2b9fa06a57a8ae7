/*
 * Holds the treadmill bookings of a smart gym and turns them into the records that members see. A
 * row stores only whether it was cancelled; statusOf works out the rest from the clock, and both
 * bookingRecord and cancelBooking go by its answer. Times are text with the date first, so they
 * can be compared, cut and sorted as strings.
 */
import { refuse } from '../../answers.ts'
import { Collection } from '../collection.ts'
import type { Member } from '../members/members.ts'
import { day, moment } from '../seeded.ts'
import { venueOf } from './venues.ts'

export const BookingStatus = { booked: 1, used: 2, cancelled: 3 } as const

/** A treadmill of a smart gym, kept for a member. */
export interface TreadmillBooking {
  id: number
  member_id: number
  venue_id: number
  /** The treadmill. */
  name: string
  start_time: string
  end_time: string
  create_time: string
  is_cancelled: boolean
}

/** Bookings and orders are cancelled by the same number, so their numbers differ. */
const FIRST_ID = 700_001

/**
 * Offsets count days from today, so the rows move along with the calendar.
 */
const seed = (member_id: number, offset: number, name: string, from: string, to: string) => ({
  member_id,
  venue_id: 7,
  name,
  start_time: `${day(offset)} ${from}`,
  end_time: `${day(offset)} ${to}`,
  create_time: moment(-1, '20:15'),
  is_cancelled: false,
})

export const treadmillBookings = new Collection<TreadmillBooking>(() => [
  { id: FIRST_ID, ...seed(1, 0, '2 号跑步机', '00:00', '00:30') },
  seed(1, 1, '3 号跑步机', '19:00', '19:40'),
  seed(1, 1, '1 号跑步机', '07:00', '07:30'),
  seed(2, 1, '4 号跑步机', '19:00', '19:30'),
])

const labels = { 1: '已预约', 2: '已使用', 3: '已取消' } as const

function statusOf({ is_cancelled, start_time }: TreadmillBooking) {
  if (is_cancelled) return BookingStatus.cancelled
  // Cut to the minute to match start_time. A booking counts as used from the minute it starts, not
  // when it ends.
  return start_time > moment().slice(0, 16) ? BookingStatus.booked : BookingStatus.used
}

const clock = (time: string) => time.slice(11, 16)
/**
 * Minutes since midnight, without the date: 19:00 to 19:40 is 1180 - 1140 = 40. Both ends of a
 * booking must therefore lie on one day.
 */
const minutes = (time: string) => Number(clock(time).slice(0, 2)) * 60 + Number(time.slice(14, 16))

export function bookingRecord(booking: TreadmillBooking) {
  // The flag is left out because status already tells it; name stays the treadmill's, next to
  // venue_name.
  const { is_cancelled: _cancelled, start_time, end_time, ...record } = booking
  const { name: venue_name, thumbnail } = venueOf(booking.venue_id)
  const status = statusOf(booking)
  return {
    ...record,
    venue_name,
    thumbnail,
    status,
    status_text: labels[status],
    duration: minutes(end_time) - minutes(start_time),
    start_time: clock(start_time),
    end_time: clock(end_time),
  }
}

export const bookingsOn = (member: Member, date: string) =>
  treadmillBookings
    .filter(({ member_id, start_time }) => member_id === member.id && start_time.startsWith(date))
    .sort((one, other) => one.start_time.localeCompare(other.start_time))

export function cancelBooking(member: Member, booking: TreadmillBooking) {
  if (booking.member_id !== member.id) refuse('没有找到该预约')
  // A second cancellation ends here too, since the status is then cancelled.
  if (statusOf(booking) !== BookingStatus.booked) refuse('该预约已不能取消')
  booking.is_cancelled = true
}
