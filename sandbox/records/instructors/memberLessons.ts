import { ORDER_TYPE } from '../../../src/common/enums.ts'
import type { ScheduledLesson } from '../../../src/packageB/course/parts/LessonLines.vue'
import { clockMinutes } from '../../../src/values/clock.ts'
import type { Member } from '../members/members.ts'
import { isPaid, type Order, orders } from '../orders/orders.ts'
import { coachOf } from './coaches.ts'
import { lessonBookings } from './lessonBookings.ts'

const KINDS: Record<number, string> = {
  [ORDER_TYPE.VENUE_PERSONAL.value]: '私教课',
  [ORDER_TYPE.VENUE_TEAM.value]: '团课',
  [ORDER_TYPE.VENUE_GRADE.value]: '班课',
  [ORDER_TYPE.INSTRUCTOR_PERSONAL.value]: '私教课',
  [ORDER_TYPE.INSTRUCTOR_TEAM.value]: '团课',
  [ORDER_TYPE.INSTRUCTOR.value]: '约教练',
}

const clock = (minutes: number) =>
  [Math.floor(minutes / 60), minutes % 60].map((part) => String(part).padStart(2, '0')).join(':')

/** The hours of an order on a day; without a written end, a lesson's length says it. */
export function hoursOn(date: string, { goodsInfo }: Order) {
  const { time = '', day, slot = [], duration = 60 } = goodsInfo
  if (day === date) {
    return (slot as { start: string; end: string }[]).map(({ start, end }) => ({
      start_time: start,
      end_time: end,
    }))
  }
  if (!String(time).startsWith(date)) return []
  const [start_time, end] = String(time).slice(11).split('-')
  return [{ start_time, end_time: end ?? clock(clockMinutes(start_time) + Number(duration)) }]
}

export function lessonsOn(member: Member, date: string): ScheduledLesson[] {
  const ordered = orders
    .filter((order) => order.member_id === member.id && order.type in KINDS && isPaid(order))
    .flatMap((order) =>
      hoursOn(date, order).map((hours) => ({
        ...hours,
        name: String(order.goodsInfo.name),
        type_name: KINDS[order.type],
        i_name: order.goodsInfo.coach_id ? coachOf(Number(order.goodsInfo.coach_id)).name : '',
      })),
    )
  const booked = lessonBookings
    .filter((booking) => booking.member_id === member.id && booking.day === date)
    .map(({ order_id, coach_id, start, end }) => ({
      name: String(orders.get(order_id)?.goodsInfo.name ?? ''),
      type_name: '私教优惠包',
      i_name: coachOf(coach_id).name,
      start_time: start,
      end_time: end,
    }))
  return [...ordered, ...booked].sort(
    (one, other) => clockMinutes(one.start_time) - clockMinutes(other.start_time),
  )
}
