import { ORDER_TYPE } from '../../src/common/enums.ts'
import { answers } from '../answers.ts'
import { lessonsOn, type MemberLesson } from '../records/instructors/memberLessons.ts'
import type { Member } from '../records/members/members.ts'
import { day } from '../records/seeded.ts'
import {
  dayRecord,
  ReservationStatus,
  reservationsOn,
  statusOf,
} from '../records/venues/treadmillReservations.ts'
import { venues } from '../records/venues/venues.ts'

/** The kinds of booked lessons as the day plan names them; those of a package are a coach's own. */
const KINDS: Record<number, number> = {
  [ORDER_TYPE.VENUE_PERSONAL.value]: 1,
  [ORDER_TYPE.VENUE_TEAM.value]: 2,
  [ORDER_TYPE.VENUE_GRADE.value]: 3,
  [ORDER_TYPE.INSTRUCTOR_TEAM.value]: 5,
}
const WITH_COACH = 4

/** A coach without a venue teaches where the member wants, or at a place of the coach's own. */
function lessonRecord({ order, coach, start_time, end_time }: MemberLesson) {
  const { type, image, goodsInfo } = order
  const venue = venues.get(Number(goodsInfo.venue_id ?? coach?.venue_id))
  return {
    start_time,
    end_time,
    type: KINDS[type] ?? WITH_COACH,
    name: goodsInfo.name,
    image: goodsInfo.image ?? image,
    instructor_name: coach?.name ?? '',
    venue_id: venue?.id,
    venue_name: venue?.name,
  }
}

const treadmillsOn = (member: Member, date: string) =>
  reservationsOn(member, date).filter((one) => statusOf(one) !== ReservationStatus.cancelled)

/** How often the member plans to do sport today, tomorrow and the day after. */
const nextPlans = (member: Member) =>
  [0, 1, 2]
    .map(day)
    .map((date) => lessonsOn(member, date).length + treadmillsOn(member, date).length)

export default answers({
  new: {
    '/v1/member/course/list': (call) =>
      lessonsOn(call.member, call.text('day') || day()).map(lessonRecord),
    '/v1/member/course/next3days': ({ visitor }) => (visitor ? nextPlans(visitor) : [0, 0, 0]),
    '/v1/venue/treadmill/reserveList': (call) =>
      call.page(reservationsOn(call.member, call.text('day') || day()).map(dayRecord)),
  },
})
