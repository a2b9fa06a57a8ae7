import { ORDER_TYPE } from '../../src/common/enums.ts'
import { answers } from '../answers.ts'
import type { Call } from '../call.ts'
import { isPaid, type Order, orders } from '../records/orders/orders.ts'
import { day } from '../records/seeded.ts'
import { dayRecord, reservationsOn } from '../records/venues/treadmillReservations.ts'
import { venueCoaches } from '../records/venues/venueCoaches.ts'
import { smallClasses } from '../records/venues/venueCourses.ts'
import { venueOf } from '../records/venues/venues.ts'

/** The kinds of booked lessons as the day plan names them. */
const LESSONS: Record<number, number> = {
  [ORDER_TYPE.VENUE_PERSONAL.value]: 1,
  [ORDER_TYPE.VENUE_TEAM.value]: 2,
  [ORDER_TYPE.VENUE_GRADE.value]: 3,
}

/** When a lesson begins and ends on a day; undefined when it is on another one. */
function hoursOn(date: string, { type, goodsInfo }: Order) {
  if (type === ORDER_TYPE.VENUE_GRADE.value) {
    const lesson = smallClasses
      .get(Number(goodsInfo.id))
      ?.times.find(({ start_time }) => start_time.startsWith(date))
    return (
      lesson && {
        start_time: lesson.start_time.slice(11, 16),
        end_time: lesson.end_time.slice(11, 16),
      }
    )
  }
  const time = String(goodsInfo.time)
  if (!time.startsWith(date)) return undefined
  const [start_time, end_time = ''] = time.slice(11).split('-')
  return { start_time, end_time }
}

function lessonOn(date: string, order: Order) {
  const hours = hoursOn(date, order)
  if (!hours) return []
  const { type, goodsInfo } = order
  const venue = venueOf(Number(goodsInfo.venue_id))
  return {
    ...hours,
    type: LESSONS[type],
    name: goodsInfo.name,
    image: goodsInfo.image ?? venue.thumbnail,
    instructor_name: venueCoaches.get(Number(goodsInfo.coach_id))?.name ?? '',
    venue_id: venue.id,
    venue_name: venue.name,
  }
}

function lessons(call: Call) {
  const { member } = call
  const date = call.text('day') || day()
  return orders
    .filter((order) => order.member_id === member.id && order.type in LESSONS && isPaid(order))
    .flatMap((order) => lessonOn(date, order))
}

export default answers({
  new: {
    '/v1/member/course/list': lessons,
    '/v1/venue/treadmill/reserveList': (call) =>
      call.page(reservationsOn(call.member, call.text('day') || day()).map(dayRecord)),
  },
})
