/*
 * Answers the requests for finding a coach and for seeing the coach's profile, reviews, lessons,
 * classes and cards. A handler reads the parameters from the call, picks rows from the records and
 * reshapes them into the field names that the reply uses. Lists are filtered first and paged last,
 * so the pages hold matching rows only. Where a reply depends on who is looking, the visitor is
 * passed along and may be absent. The handlers here assign nothing to the records.
 */
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { answers } from '../../answers.ts'
import type { Call } from '../../call.ts'
import {
  activeCoaches,
  type Coach,
  CoachKind,
  coachOf,
  lessonsTaught,
  sportsOfCoach,
  venuesOfCoach,
} from '../../records/instructors/coaches.ts'
import { coachScore, evaluationsOf } from '../../records/instructors/coachEvaluations.ts'
import { workingDay } from '../../records/instructors/coachHours.ts'
import {
  type CoachLesson,
  coachLesson,
  coachLessons,
} from '../../records/instructors/coachLessons.ts'
import { type CoachCard, coachCard, coachCards } from '../../records/instructors/coachOffers.ts'
import {
  coachOfTeamClass,
  type CoachTeamSession,
  coachTeamSessions,
  placesTakenIn,
} from '../../records/instructors/coachTeamClasses.ts'
import { coachCardsFor, coachCardsOf } from '../../records/instructors/heldCoachCards.ts'
import { type Member, members } from '../../records/members/members.ts'
import { careerOf } from '../../records/members/timeline.ts'
import { isPaid, ordersFor } from '../../records/orders/orders.ts'
import { photo } from '../../records/pictures.ts'
import { day } from '../../records/seeded.ts'
import { sports } from '../../records/sports.ts'
import { privateCourses, teamSessions } from '../../records/venues/venueCourses.ts'
import { orderIn } from '../../records/venues/venueOrders.ts'
import { isVenueIn } from '../../records/venues/venueRows.ts'
import { venueOf } from '../../records/venues/venues.ts'
import { privateRecord, teamRecord } from '../venues/venueCourses.ts'

const coachIn = (call: Call) => coachOf(call.text('instructor_id', '请选择教练'))

/**
 * Takes the call first and returns a predicate, so that it fits straight into filter. A coach with
 * a venue is where the venue is; one without is placed by the city of their own member record,
 * which therefore has to exist.
 */
const isIn =
  (call: Call) =>
  ({ venue_id, member_id }: Coach) =>
    venue_id ? isVenueIn(call)(venueOf(venue_id)) : members.get(member_id)!.city_code === call.city

/**
 * The short form used by the search results. The profile spreads it as well, so a field added here
 * appears in both replies.
 */
const brief = (coach: Coach) => ({
  id: coach.id,
  member_id: coach.member_id,
  username: coach.name,
  avatar: coach.avatar,
  score: coachScore(coach),
  count_teach: lessonsTaught(coach),
  labels: coach.label,
})

function find(call: Call) {
  // A filter that comes out as zero is not applied: with sport 3 and sex 0, coaches of sport 3 are
  // found whatever their sex.
  const sport = call.number('sport_ids')
  const sex = call.number('sex')
  const venue = call.number('gym')
  const found = activeCoaches()
    .filter(isIn(call))
    .filter(
      (coach) =>
        (!sport || sportsOfCoach(coach).some(({ id }) => id === sport)) &&
        (!sex || coach.sex === sex) &&
        (!venue || coach.venue_id === venue),
    )
  return call.page(found.map(brief))
}

/** Some coaches show pictures of their lessons. */
const galleryOf = (coach: Coach) =>
  coach.id % 2 ? ['park', 'stadium', 'sea'].map((_, at) => photo('park', 480 + coach.id + at)) : []

/**
 * Here count_order repeats count_teach from the short form, as both come from lessonsTaught. The
 * kind of coach is derived from whether a venue is set.
 */
const profile = (coach: Coach) => ({
  ...brief(coach),
  type: coach.venue_id ? CoachKind.venue : CoachKind.independent,
  imgs: galleryOf(coach),
  count_order: lessonsTaught(coach),
  introduction: coach.description,
  experience: careerOf(coach),
})

/**
 * Takes member_id out of the evaluation and puts the avatar and nickname of that member in its
 * place. The member has to exist, or the destructuring below throws.
 */
const evaluationRecord = ({
  member_id,
  ...evaluation
}: ReturnType<typeof evaluationsOf>[number]) => {
  const { avatar, user_nickname } = members.get(member_id)!
  return { ...evaluation, avatar, user_nickname }
}

const cardRecord = (card: CoachCard, viewer?: Member) => {
  // Stays undefined without a viewer or when the viewer does not hold this card, and
  // user_card_info is then undefined too.
  const held = viewer && coachCardsFor(viewer.id, card.coach_id).find((o) => o.card_id === card.id)
  return {
    ...card,
    instructor_id: card.coach_id,
    use_count: card.times,
    user_card_info: held && { expiration_short: held.expire_time },
  }
}

/**
 * The address leaves the row and returns as areas, a list of one or, without an address, an empty
 * list. Cards are offered only if pay_type contains 2, and only those of the same coach. A card of
 * type 3 counts 1 time per lesson, the others 0.
 */
const lessonRecord = ({ address, ...lesson }: CoachLesson) => ({
  ...lesson,
  instructor_id: lesson.coach_id,
  instructor_name: coachOf(lesson.coach_id).name,
  buy_count: ordersFor(ORDER_TYPE.INSTRUCTOR_PERSONAL, lesson.id).length,
  areas: address ? [{ address }] : [],
  cards: coachCards
    .filter(({ coach_id }) => lesson.pay_type.includes(2) && coach_id === lesson.coach_id)
    .map(({ id, name, type }) => ({
      card_id: id,
      card_name: name,
      card_type: type,
      times: type === 3 ? 1 : 0,
    })),
})

/**
 * Without an order the missing value itself is passed on; otherwise status is 1 for a paid order
 * and 0 for an unpaid one.
 */
const standing = (order: ReturnType<typeof orderIn>) =>
  order && { id: order.id, status: Number(isPaid(order)) }

function ownClass(session: CoachTeamSession, viewer?: Member) {
  const { id, day: date, lesson } = session
  // Takes guests out so that the reply does not carry them, and renames the hours. The rest still
  // holds the lesson's own id, which is why the session's id is written after the spread below;
  // the lesson's id goes out as course_id.
  const { start: start_time, end: end_time, guests: _guests, ...rest } = lesson
  const order = orderIn(ORDER_TYPE.INSTRUCTOR_TEAM, id, viewer)
  return {
    ...rest,
    id,
    course_id: lesson.id,
    day: date,
    start_time,
    end_time,
    count_reserve: placesTakenIn(session),
    order: standing(order),
  }
}

function venueClasses(call: Call) {
  const coach = coachIn(call)
  // A coach without a venue asks for the classes of venue 0. An empty date means today.
  return teamSessions(coach.venue_id ?? 0, call.text('date') || day())
    .filter(({ lesson }) => lesson.coach_id === coach.id)
    .map((session) => {
      const order = orderIn(ORDER_TYPE.VENUE_TEAM, session.id, call.visitor)
      const row = teamRecord(session, call.visitor)
      // The row already has the number of buyers as buy_count; it is repeated under the name that
      // ownClass uses.
      return { ...row, count_reserve: row.buy_count, order: standing(order) }
    })
}

/** What the sports of a city's coaches are. */
function coachedSports(call: Call) {
  // Holds a sport once for each coach who teaches it. Filtering the full list below instead of
  // mapping this one gives each sport once, in the order of that list. The comparison is by
  // identity, so sportsOfCoach has to return the same objects that sports holds.
  const taught = activeCoaches().filter(isIn(call)).flatMap(sportsOfCoach)
  return sports.filter((sport) => taught.includes(sport)).map(({ id, name }) => ({ id, name }))
}

function usableCards(call: Call) {
  const id = call.number('course_id', '请选择课程')
  // The id may belong to a team class or to a personal lesson. The class is tried first, and the
  // lesson is looked up only if no class gives a coach.
  return coachCardsFor(call.member.id, coachOfTeamClass(id) ?? coachLesson(id).coach_id)
}

/** The coaches, and what they sell. */
export default answers({
  main: {
    '/venue/venue_coach/VenueCoachInfo': (call) => ({ sportsist: coachedSports(call) }),
    '/home/Instructor/getWorkTime': (call) =>
      workingDay(coachOf(call.text('id', '请选择教练')), call.text('day', '请选择日期')),
    '/home/Instructor/workVenues': (call) =>
      venuesOfCoach(coachOf(call.text('id', '请选择教练'))).map((venue) => {
        const { id, name, address, lat: latitude, lng: longitude } = venueOf(venue)
        return { id, name, address, latitude, longitude }
      }),
  },
  new: {
    '/v1/instructor/page': find,
    '/v1/instructor/detail': (call) => profile(coachIn(call)),
    '/v1/instructor/evaluate/page': (call) =>
      call.page(evaluationsOf(coachIn(call).id).map(evaluationRecord), 3),
    '/v1/instructor/personal/page': (call) => {
      const { id } = coachIn(call)
      return call.page(coachLessons.filter(({ coach_id }) => coach_id === id).map(lessonRecord))
    },
    '/v1/instructor/personal/detail': (call) =>
      lessonRecord(coachLesson(call.text('course_id', '请选择课程'))),
    '/v1/instructor/team/list': (call) =>
      coachTeamSessions(coachIn(call).id, call.text('date') || day()).map((session) =>
        ownClass(session, call.visitor),
      ),
    '/v1/instructor/card/page': (call) => {
      const { id } = coachIn(call)
      const type = call.number('type')
      const found = coachCards.filter(
        (card) => card.coach_id === id && (!type || card.type === type),
      )
      return call.page(found.map((card) => cardRecord(card, call.visitor)))
    },
    '/v1/instructor/card/detail': (call) =>
      cardRecord(coachCard(call.text('instructor_card_id', '请选择会员卡')), call.visitor),
    '/v1/venue/personal/page': (call) => {
      const { id } = coachIn(call)
      return call.page(privateCourses.filter(({ coach_id }) => coach_id === id).map(privateRecord))
    },
    '/v1/venue/team/list': venueClasses,
    '/v1/member/instructor-card/course': usableCards,
    '/v1/member/instructor-card/page': (call) => {
      // Turns 0 into undefined, so that a request without a coach does not ask for the cards of a
      // coach numbered 0.
      const coach = call.number('instructor_id') || undefined
      const status = call.number('status')
      const cards = coachCardsOf(call.member.id, coach)
      return call.page(cards.filter((card) => !status || card.status === status))
    },
  },
})
