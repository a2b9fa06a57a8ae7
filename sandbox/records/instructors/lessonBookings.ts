/*
 * Holds the lessons that members take from a bought package, apart from the order itself: the
 * order says what was paid for, a booking says when one lesson happens. The seeds hang on a
 * package order that the demo member must already have.
 */
import { OLDER_ORDER_TYPE } from '../../../src/domains/orders/record.ts'
import { Collection } from '../collection.ts'
import { DEMO_MEMBER } from '../members/members.ts'
import { orders } from '../orders/orders.ts'
import { day, moment } from '../seeded.ts'

/** One lesson of a package that a member has bought, at a fixed time. */
export interface LessonBooking {
  id: number
  member_id: number
  /** The order of the package. */
  order_id: number
  coach_id: number
  day: string
  start: string
  end: string
  creatime: string
}

const isLessonPackage = ({ type, particulars }: (typeof orders.all)[number]) =>
  type === OLDER_ORDER_TYPE.course && particulars?.shopdetailtype === 1

/**
 * One lesson lies six days back and one three days ahead, so both a past and a coming lesson
 * exist. Both point to the same order; without a matching one, reading order.id throws.
 */
export const lessonBookings = new Collection<LessonBooking>(() => {
  const order = orders.find((one) => one.member_id === DEMO_MEMBER && isLessonPackage(one))!
  const booking = { member_id: DEMO_MEMBER, order_id: order.id, coach_id: 1 }
  return [
    { ...booking, day: day(-6), start: '10:00', end: '11:00', creatime: moment(-8, '21:12') },
    { ...booking, day: day(3), start: '15:00', end: '16:00', creatime: moment(-1, '12:40') },
  ]
})
