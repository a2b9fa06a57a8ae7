/*
 * Keeps treadmill reservations, checks new ones and derives from them what was run. A reservation
 * stores its start, its end and perhaps the moment of its cancellation; statusOf reads the state
 * from these and the clock, so it changes without any write. Once finished, a reservation counts
 * as missed or yields a run, and both come from draws seeded by its id, not from stored data.
 * reserve and cancelReservation are what change the collection, and the record functions shape
 * rows for display.
 */
import { formatPattern } from '../../../src/values/dates.ts'
import { DAY } from '../../../src/values/elapsed.ts'
import { refuse } from '../../answers.ts'
import { Collection, type NewRow } from '../collection.ts'
import { DEMO_MEMBER, type Member, members } from '../members/members.ts'
import { day, Seeded } from '../seeded.ts'
import { reserveSetting, type Treadmill, treadmillOf, treadmills } from './treadmills.ts'
import { type Venue, venueOf } from './venues.ts'

export const ReservationStatus = { cancelled: -1, reserved: 1, running: 2, finished: 3 } as const

/** A treadmill that is kept for a member. */
export interface Reservation {
  id: number
  member_id: number
  treadmill_id: number
  /** Moments in milliseconds. */
  start: number
  end: number
  created: number
  /**
   * The moment of cancelling, which also serves as the flag; absent while the reservation stands.
   */
  cancelled?: number
}

/** Reservations and orders are cancelled by the same number, so their numbers differ. */
const FIRST_ID = 700_001
const MINUTE = 60_000
/** Who wants to start at once may take a while to say so. */
const GRACE = 5 * MINUTE

/**
 * The text names no time zone, so it is read as local time.
 */
const timeOn = (offset: number, clock: string) => new Date(`${day(offset)}T${clock}:00`).getTime()

/** Each member trains at an hour of their own, so that nobody is in another's way. */
function pastReservations({ id: member_id }: Member): NewRow<Reservation>[] {
  const seeded = new Seeded(`treadmills of ${member_id}`)
  // The hour runs from 6 to 20: member 1 trains at 07:30, member 14 at 20:30.
  const clock = `${String(6 + (member_id % 15)).padStart(2, '0')}:30`
  const count = member_id === DEMO_MEMBER ? 16 : seeded.between(1, 12)
  // Built from the latest day backwards, then reversed, so that a member's ids rise with time.
  return Array.from({ length: count }, (_, index) => {
    // The gaps widen further back: the indexes 0, 1, 2 and 3 fall 1, 2, 6 and 13 days ago.
    const start = timeOn(-Math.floor(1 + index ** 2 * 1.4), clock)
    const treadmill = seeded.pick(treadmills.all)
    // Picked from the gym's own list, so past rows have lengths that reserve would accept too.
    const minutes = seeded.pick(reserveSetting(venueOf(treadmill.venue_id)).durations)
    return {
      member_id,
      treadmill_id: treadmill.id,
      start,
      end: start + minutes * MINUTE,
      created: start - 2 * 60 * MINUTE,
    }
  }).reverse()
}

const ahead = (member_id: number, treadmill_id: number, offset: number, clock: string) => {
  const start = timeOn(offset, clock)
  return { member_id, treadmill_id, start, end: start + 30 * MINUTE, created: timeOn(-1, '20:15') }
}

export const reservations = new Collection<Reservation>(() => {
  // Needs at least four treadmills in the collection.
  const [first, second, third, fourth] = treadmills.all.map(({ id }) => id)
  const rows = [
    ...members.all.slice(0, 24).flatMap(pastReservations),
    ahead(1, second!, 0, '00:00'),
    ahead(1, third!, 1, '19:00'),
    ahead(1, first!, 1, '07:00'),
    ahead(2, fourth!, 1, '19:00'),
  ]
  // Nobody trains while the sandbox starts: members may reserve from that moment on.
  const isRunning = ({ start, end }: (typeof rows)[number]) =>
    start <= Date.now() && Date.now() < end
  // Numbered after the filter, so the ids have no gaps. The row from 00:00 today is dropped if the
  // rows are built in its half hour, and is finished later in the day.
  return rows
    .filter((row) => !isRunning(row))
    .map((row, index) => ({ ...row, id: FIRST_ID + index }))
})

/**
 * Cancellation outweighs the clock, so a cancelled reservation never becomes running or finished.
 * The end itself no longer belongs to the run.
 */
export function statusOf({ cancelled, start, end }: Reservation): number {
  if (cancelled) return ReservationStatus.cancelled
  if (Date.now() < start) return ReservationStatus.reserved
  return Date.now() < end ? ReservationStatus.running : ReservationStatus.finished
}

const hasEnded = (one: Reservation) => statusOf(one) === ReservationStatus.finished

/** Some do not turn up. */
export const isMissed = (one: Reservation) =>
  hasEnded(one) && new Seeded(`turns up ${one.id}`).fraction() < 0.1

/** What the machine measured, as far as a sandbox can tell from the length of a run. */
export interface TreadmillRun {
  member_id: number
  venue_id: number
  start: number
  end: number
  /** Kilometres, kilometres an hour, kilocalories. */
  distance: number
  speed: number
  cal: number
}

/**
 * The draws must keep their order and their seed, or the figures of known runs would change. A
 * slot of 30 minutes begun 60 seconds late and left 30 seconds early lasts 28.5 minutes; at 8 km/h
 * that is 3.8 km and 236 kcal.
 */
export function runOf(one: Reservation): TreadmillRun {
  const { member_id, treadmill_id } = one
  const seeded = new Seeded(`run ${one.id}`)
  const start = one.start + seeded.between(20, 150) * 1000
  const end = one.end - seeded.between(10, 60) * 1000
  const speed = seeded.between(70, 112) / 10
  const distance = Number(((speed * (end - start)) / (60 * MINUTE)).toFixed(2))
  const { venue_id } = treadmillOf(treadmill_id)
  return { member_id, venue_id, start, end, speed, distance, cal: Math.round(distance * 62) }
}

/** The runs that were made, in one gym or in all of them. */
export const treadmillRuns = (venue_id = 0): TreadmillRun[] =>
  reservations
    .filter((one) => hasEnded(one) && !isMissed(one))
    .map(runOf)
    .filter((run) => !venue_id || run.venue_id === venue_id)

/** The reservations that keep a treadmill busy from now on. */
export const takenSpans = ({ id }: Treadmill) =>
  reservations
    .filter((one) => one.treadmill_id === id && !one.cancelled && one.end > Date.now())
    .sort((one, other) => one.start - other.start)

/**
 * Spans that only touch do not overlap: 19:00–19:30 leaves 19:30–20:00 free.
 */
export const overlaps = (one: Reservation, start: number, end: number) =>
  one.start < end && one.end > start

interface Wish {
  venue: Venue
  treadmill: Treadmill
  start: number
  /** Minutes. */
  duration: number
}

/**
 * The checks rely on refuse ending the call; the row is added only after the last of them.
 */
export function reserve(member: Member, { venue, treadmill, start, duration }: Wish): Reservation {
  // Durations are checked against this venue, so the treadmill has to belong to it.
  if (treadmill.venue_id !== venue.id) refuse('没有找到该跑步机')
  if (!reserveSetting(venue).durations.includes(duration)) refuse('请选择可预约的时长')
  const end = start + duration * MINUTE
  // At 10:04 a start at 10:00 still passes, at 10:06 it does not. The end counts from the start
  // asked for, so a late start does not prolong the slot.
  if (start < Date.now() - GRACE) refuse('开始时间已过，请重新选择')
  // Only the start must lie before midnight; the run may end after it.
  if (start >= timeOn(0, '00:00') + DAY) refuse('只能预约今天的跑步机')
  if (takenSpans(treadmill).some((one) => overlaps(one, start, end))) {
    refuse('该时段已被预约，请重新选择')
  }
  // This looks at all gyms, as a member can't be on two treadmills at once.
  const isBusy = reservations.find(
    (one) => one.member_id === member.id && !one.cancelled && overlaps(one, start, end),
  )
  if (isBusy) refuse('您在该时段已有预约')
  return reservations.add({
    member_id: member.id,
    treadmill_id: treadmill.id,
    start,
    end,
    created: Date.now(),
  })
}

export const reservationsOf = (member: Member): Reservation[] =>
  reservations
    .filter(({ member_id }) => member_id === member.id)
    .sort((one, other) => other.start - one.start)

export function cancelReservation(member: Member, one: Reservation): void {
  if (one.member_id !== member.id) refuse('没有找到该预约')
  const { reserved, running } = ReservationStatus
  // A run under way can still be cancelled, a finished or missed one can't.
  if (![reserved, running].some((status) => status === statusOf(one))) refuse('该预约已不能取消')
  // The row stays for the member's list, but takenSpans passes over it, so the treadmill is free
  // again.
  one.cancelled = Date.now()
}

/**
 * A time that is absent stays undefined instead of becoming a date.
 */
const write = (time?: number) =>
  time ? formatPattern(new Date(time), 'yyyy-MM-dd HH:mm:ss') : undefined

/** What the list and the detail of a reservation have in common. */
export function reservationRecord(one: Reservation) {
  const status = statusOf(one)
  const is_miss = isMissed(one)
  // A run under way has its start shown already; use_end_time waits until it is finished.
  const hasRun = [2, 3].includes(status) && !is_miss
  const run = hasRun ? runOf(one) : undefined
  return {
    id: one.id,
    status,
    is_miss,
    order_sn: `PBJ${formatPattern(new Date(one.created), 'yyyyMMdd')}${one.id}`,
    start_time: write(one.start),
    end_time: write(one.end),
    duration: (one.end - one.start) / MINUTE,
    create_time: write(one.created),
    cancel_time: write(one.cancelled),
    use_start_time: write(run?.start),
    use_end_time: status === ReservationStatus.finished ? write(run?.end) : undefined,
  }
}

/**
 * Keyed by the values of ReservationStatus.
 */
const statusTexts: Record<number, string> = {
  1: '已预约',
  2: '运动中',
  3: '已完成',
  [-1]: '已取消',
}

/** The same as the plan of a day shows it. */
export function dayRecord(one: Reservation) {
  const { name, venue_id } = treadmillOf(one.treadmill_id)
  const { name: venue_name, thumbnail } = venueOf(venue_id)
  const { id, status, duration, create_time } = reservationRecord(one)
  // Replaces the full dates of reservationRecord with the time of day.
  const [start_time, end_time] = [one.start, one.end].map((time) =>
    formatPattern(new Date(time), 'HH:mm'),
  )
  const status_text = statusTexts[status]
  const place = { venue_id, venue_name, thumbnail, name }
  return { id, ...place, status, status_text, duration, start_time, end_time, create_time }
}

/**
 * reservationsOf gives the latest first; a day's plan reads from morning on, hence the reverse.
 */
export const reservationsOn = (member: Member, date: string): Reservation[] =>
  reservationsOf(member)
    .filter(({ start }) => formatPattern(new Date(start), 'yyyy-MM-dd') === date)
    .reverse()
