/*
 * Builds the course answers for venues: private courses, team sessions and small classes, with
 * what the viewer has ordered and which cards can pay. Record functions turn one course into an
 * answer row, the courses table collects the rows of a venue by kind, and the handlers pick,
 * filter and page them. Places and orders are read afresh from the order records at each call, so
 * the counts follow bookings made elsewhere. The detail page of a venue reuses privateRecord.
 */
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { answers, refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { clubOf, membersOf } from '../../records/clubs.ts'
import { canPay, cardsOf, heldCardRecord } from '../../records/orders/heldCards.ts'
import type { Member } from '../../records/members/members.ts'
import { isPaid, OrderStatus } from '../../records/orders/orders.ts'
import { day } from '../../records/seeded.ts'
import { venueCard, venueCards } from '../../records/venues/venueCards.ts'
import { courseCoach, venueCoaches } from '../../records/venues/venueCoaches.ts'
import {
  type PrivateCourse,
  privateCourses,
  type SmallClass,
  smallClasses,
  type TeamSession,
  teamSession,
  teamSessions,
} from '../../records/venues/venueCourses.ts'
import { isToCome, orderIn, placesTaken } from '../../records/venues/venueOrders.ts'
import { venueOf } from '../../records/venues/venues.ts'

const { VENUE_GRADE, VENUE_TEAM } = ORDER_TYPE
/**
 * The numbers that a call sends as type when it asks for the cards of a course.
 */
const Kind = { personal: 1, team: 2, small: 3 }

/**
 * Relies on each course's coach_id being in venueCoaches; a missing coach would fail as soon as a
 * field is read from it.
 */
const coachOf = ({ coach_id }: { coach_id: number }) => venueCoaches.get(coach_id)!

const cardsOnSale = (venue_id: number) => venueCards.filter((card) => card.venue_id === venue_id)

/**
 * The part that private courses and small classes have in common. Callers spread it first and then
 * set their own fields, so quantity and the like can override it.
 */
const shared = (course: PrivateCourse) => ({
  ...course,
  image: course.thumbnail,
  venue_name: venueOf(course.venue_id).name,
  instructor: [{ avatar: coachOf(course).avatar }],
  instructors: [courseCoach(coachOf(course))],
  cards: cardsOnSale(course.venue_id),
})

/**
 * Takes no viewer: the counts are fixed at 0 and the times are empty, so the row is the same for
 * whoever asks.
 */
export const privateRecord = (course: PrivateCourse) => ({
  ...shared(course),
  strength: course.difficulty,
  quantity: 0,
  buy_count: 0,
  times: [],
})

/** A team class of one day; two pages read it under different names. */
export function teamRecord({ id, day: date, lesson }: TeamSession, viewer?: Member) {
  // Fields that are renamed or recomputed are taken out of the lesson, and the rest passes
  // through. The weekdays are taken out just to keep them from the answer.
  const { name, start, end, buy_max, difficulty, weekdays: _days, ...rest } = lesson
  const order = orderIn(VENUE_TEAM, id, viewer)
  const buy_count = placesTaken(VENUE_TEAM, id, lesson)
  // Booking needs three things: no order of the viewer's found, a free place and a start still to
  // come. With buy_max 20 and 20 places taken, 20 < 20 is false and the result is 0.
  const canBook = Number(!order && buy_count < buy_max && isToCome(`${date} ${start}`))
  const coach = coachOf(lesson)
  // The id comes after the spread so that it is the session's and not one from the lesson. Only an
  // unpaid order gives its id in order_id; a paid one shows in join_status instead.
  return {
    ...rest,
    id,
    day: date,
    name,
    title: name,
    image: lesson.thumbnail,
    i_name: coach.name,
    instructor_name: coach.name,
    starttime: start,
    start_time: start,
    endtime: end,
    end_time: end,
    difficulty,
    strength: difficulty,
    buy_count,
    buy_max,
    max_user: buy_max,
    is_limit: 0,
    join_status: Number(Boolean(order && isPaid(order))),
    order_id: order?.status === OrderStatus.unpaid ? order.id : '',
    can_reserve: canBook,
    can_book: canBook,
  }
}

export function smallClassRecord(course: SmallClass, viewer?: Member) {
  const order = orderIn(VENUE_GRADE, course.id, viewer)
  // The span runs from the start of the first lesson to the end of the last, so times must hold at
  // least one lesson and be in order. An unpaid order already sets is_buy, while is_pay waits for
  // payment.
  return {
    ...shared(course),
    quantity: course.buy_max,
    buy_count: placesTaken(VENUE_GRADE, course.id, course),
    class_hour: course.times.length,
    start_time: course.times[0].start_time,
    end_time: course.times.at(-1)!.end_time,
    is_buy: Number(Boolean(order)),
    is_pay: Number(Boolean(order && isPaid(order))),
    order_id: order?.id ?? 0,
  }
}

/** The courses of a venue, by their kind. */
const courses = {
  personal: (venue_id: number) =>
    privateCourses.filter((course) => course.venue_id === venue_id).map(privateRecord),
  // The default date applies only when the argument is undefined, so callers with an optional text
  // must turn an empty one into undefined first.
  team: (venue_id: number, { visitor }: Call, date = day()) =>
    teamSessions(venue_id, date).map((session) => teamRecord(session, visitor)),
  small: (venue_id: number, { visitor }: Call) =>
    smallClasses
      .filter((course) => course.venue_id === venue_id)
      .map((course) => smallClassRecord(course, visitor)),
}

const venueIn = (call: Call) => venueOf(call.text('venue_id', '请选择场馆')).id

/** The small classes of a venue, or those that a club's members teach. */
function classGroups(call: Call) {
  const club_id = call.number('club_id')
  // A venue_id wins over a club_id when both are sent. With neither, venueIn asks for a venue.
  if (!club_id || call.text('venue_id')) return courses.small(venueIn(call), call)
  // Coaches are matched to the club by member_id, not by their coach id.
  const ids = membersOf(clubOf(club_id)).map(({ member_id }) => member_id)
  return smallClasses
    .filter((course) => ids.includes(coachOf(course).member_id))
    .map((course) => smallClassRecord(course, call.visitor))
}

/**
 * Leaves the rows as they are unless the flag is set, and keeps their type so that paging sees the
 * full record.
 */
const wanted = <Row extends { is_recommend: number }>(call: Call, rows: Row[]) =>
  call.flag('is_recommend') ? rows.filter(({ is_recommend }) => is_recommend) : rows

const missing = () => refuse('没有找到该课程')

function venueOfCourse(type: number, id: number): number {
  // For a team class the id is that of a session, whose lesson knows the venue. For the rest, 3
  // looks among small classes and any other number among private courses.
  if (type === Kind.team) return teamSession(id).lesson.venue_id
  const course = type === Kind.small ? smallClasses.get(id) : privateCourses.get(id)
  return course?.venue_id ?? missing()
}

/** The member's cards that pay for a course, and those that can be bought for it. */
function courseCards(call: Call) {
  const venue_id = venueOfCourse(
    call.number('type') || Kind.personal,
    call.number('course_id', '请选择课程'),
  )
  // The first list holds cards the visitor has for this venue and that can pay now; the second
  // holds the venue's cards on sale, whether or not the visitor has them.
  return {
    card_list: cardsOf(call.visitor, venue_id).filter(canPay).map(heldCardRecord),
    need_vip_cards: cardsOnSale(venue_id),
  }
}

/** A card of a venue pays for all of its courses. */
const byCard = (kind: keyof typeof courses) => (call: Call) => {
  // Only the card's venue counts here; the courses are not filtered by how they may be paid. Team
  // classes come out for the default day, as no date is passed on.
  const { venue_id } = venueCard(call.text('card_id', '请选择会员卡'))
  return { list: courses[kind](venue_id, call) }
}

export default answers({
  main: {
    '/home/venue_course/index': (call) => {
      const id = venueIn(call)
      return {
        personal: courses.personal(id),
        team: courses.team(id, call),
        grade: courses.small(id, call),
      }
    },
    '/home/venue_course/personal': (call) =>
      call.listPage(wanted(call, courses.personal(venueIn(call)))),
    '/home/venue_course/personaldetail': (call) =>
      privateRecord(privateCourses.get(call.text('course_id', '请选择课程')) ?? missing()),
    '/home/venue_course/schedule': (call) =>
      wanted(call, courses.team(venueIn(call), call, call.text('date') || undefined)),
    '/home/venue_course/group': (call) => call.listPage(wanted(call, classGroups(call)), 100),
    '/home/venue_course/groupdetail': (call) =>
      smallClassRecord(
        smallClasses.get(call.text('course_id', '请选择课程')) ?? missing(),
        call.visitor,
      ),
    '/home/venue_course/getcards': courseCards,
    '/home/venue_course/getPersonalByCard': byCard('personal'),
    '/home/venue_course/getTeamByCard': byCard('team'),
    '/home/venue_course/getGradeByCard': byCard('small'),
  },
})
