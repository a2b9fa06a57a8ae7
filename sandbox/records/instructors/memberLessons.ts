/*
 * Answers which lessons a member has on a given day, for a timetable. Two sources are joined: paid
 * orders that carry their own hours, which hoursOn reads in three different forms, and bookings
 * taken from a package. Both are brought to the same shape with HH:MM times and then sorted
 * together.
 */
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { clockMinutes } from '../../../src/values/clock.ts'
import type { Member } from '../members/members.ts'
import { isPaid, type Order, orders } from '../orders/orders.ts'
import { smallClasses } from '../venues/venueCourses.ts'
import { type Coach, coachOf } from './coaches.ts'
import { lessonBookings } from './lessonBookings.ts'

const {
  VENUE_PERSONAL,
  VENUE_TEAM,
  VENUE_GRADE,
  INSTRUCTOR_PERSONAL,
  INSTRUCTOR_TEAM,
  INSTRUCTOR,
} = ORDER_TYPE

/** The kinds of orders that book a lesson. */
const LESSON_TYPES = [
  VENUE_PERSONAL,
  VENUE_TEAM,
  VENUE_GRADE,
  INSTRUCTOR_PERSONAL,
  INSTRUCTOR_TEAM,
  INSTRUCTOR,
].map(({ value }) => value)

interface Hours {
  start_time: string
  end_time: string
}

/** A lesson that a member has on a day: ordered by itself, or taken from the package of an order. */
export interface MemberLesson extends Hours {
  order: Order
  coach?: Coach
}

/**
 * Turns minutes since midnight into HH:MM: 1005 gives 16:45.
 */
const clock = (minutes: number) =>
  [Math.floor(minutes / 60), minutes % 60].map((part) => String(part).padStart(2, '0')).join(':')

/** The hours of an order on a day; without a written end, a lesson's length says it. */
export function hoursOn(date: string, { type, goodsInfo }: Order): Hours[] {
  const { time = '', day, slot = [], duration = 60 } = goodsInfo
  // A small class keeps its timetable with the class and not in the order, so one order can yield
  // several lessons. Positions 11 to 15 of the full time are the HH:MM part; a class that is not
  // found yields none.
  if (type === VENUE_GRADE.value) {
    return (smallClasses.get(Number(goodsInfo.id))?.times ?? [])
      .filter(({ start_time }) => start_time.startsWith(date))
      .map(({ start_time, end_time }) => ({
        start_time: start_time.slice(11, 16),
        end_time: end_time.slice(11, 16),
      }))
  }
  // An order with a day of its own lists its hours as slots, each of which becomes a separate
  // entry.
  if (day === date) {
    return (slot as { start: string; end: string }[]).map(({ start, end }) => ({
      start_time: start,
      end_time: end,
    }))
  }
  if (!String(time).startsWith(date)) return []
  // Past the date and a space, the text is either "15:00-16:00" or just "16:00". In the second
  // case end is undefined and a duration of 45 gives 16:45; an order without a duration counts as
  // 60 minutes.
  const [start_time, end] = String(time).slice(11).split('-')
  return [{ start_time, end_time: end ?? clock(clockMinutes(start_time) + Number(duration)) }]
}

/** Earliest first. */
export function lessonsOn(member: Member, date: string): MemberLesson[] {
  const ordered = orders
    .filter(
      (order) =>
        order.member_id === member.id && LESSON_TYPES.includes(order.type) && isPaid(order),
    )
    .flatMap((order) => {
      // An order without a coach gives NaN here, which is falsy, so coachOf is not called and
      // coach stays undefined.
      const coach_id = Number(order.goodsInfo.coach_id)
      const coach = coach_id ? coachOf(coach_id) : undefined
      return hoursOn(date, order).map((hours) => ({ ...hours, order, coach }))
    })
  // These carry the order of their package, which must still exist. On equal start times they come
  // after the ordered lessons, because the sort is stable.
  const booked = lessonBookings
    .filter((booking) => booking.member_id === member.id && booking.day === date)
    .map(({ order_id, coach_id, start, end }) => ({
      order: orders.get(order_id)!,
      coach: coachOf(coach_id),
      start_time: start,
      end_time: end,
    }))
  return [...ordered, ...booked].sort(
    (one, other) => clockMinutes(one.start_time) - clockMinutes(other.start_time),
  )
}
