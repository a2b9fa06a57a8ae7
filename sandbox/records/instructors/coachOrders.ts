/*
 * Tells sell how to make an order for each of the five things a coach offers: cards, small
 * classes, private lessons, team classes and hours. Each offer function reads the call, refuses
 * what can't be bought, and ends in ofCoach, which looks up the coach and builds the common part;
 * withGoods then adds what is special to the kind. The calls to sell run on import, so the module
 * must be loaded before such orders are made. The checks count on refuse not returning.
 */
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { clockMinutes } from '../../../src/values/clock.ts'
import { refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { isPaid, type Offer, ordersFor, sell } from '../orders/orders.ts'
import { isToCome } from '../venues/venueOrders.ts'
import { venueOf } from '../venues/venues.ts'
import { type Coach, coachOf, venuesOfCoach } from './coaches.ts'
import { hourPrice } from './coachHours.ts'
import { coachLesson } from './coachLessons.ts'
import { coachCard, coachClasses, type CoachOffer } from './coachOffers.ts'
import { coachTeamSession, placesTakenIn } from './coachTeamClasses.ts'
import { grantCoachCard, payFromCoachCard } from './heldCoachCards.ts'

/** What a coach sells, as an order. */
function ofCoach(
  offer: Pick<CoachOffer, 'id' | 'coach_id' | 'name' | 'image' | 'price'> | undefined,
): Offer {
  // Takes undefined so that a lookup without a match can be passed in directly, as the small
  // classes do.
  if (!offer) return refuse('该课程已下架')
  const coach = coachOf(offer.coach_id)
  const { id, name, image, price } = offer
  return {
    title: coach.name,
    image: coach.avatar,
    price,
    goodsInfo: { id, name, image, num: 1, coach_id: coach.id, coach_member_id: coach.member_id },
  }
}

/**
 * The added goods come last and win over a field of the same name.
 */
const withGoods = (offer: Offer, goods: object): Offer => ({
  ...offer,
  goodsInfo: { ...offer.goodsInfo, ...goods },
})

// The card is granted only in the paid step, looked up again by the number kept in goodsInfo.
sell(ORDER_TYPE.INSTRUCTOR_CARD, {
  offer: (call) => ofCoach(coachCard(call.text('instructor_card_id', '请选择会员卡'))),
  paid: ({ member_id, goodsInfo }) => grantCoachCard(member_id, coachCard(Number(goodsInfo.id))),
})

sell(ORDER_TYPE.INSTRUCTOR_GRADE, {
  offer: (call) => ofCoach(coachClasses.get(call.text('grade_id', '请选择课程'))),
})

// Can be paid with a coach's card; payFromCoachCard finds the usable cards by the coach_id that
// ofCoach put in goodsInfo.
sell(ORDER_TYPE.INSTRUCTOR_PERSONAL, {
  offer(call) {
    const lesson = coachLesson(call.text('course_id', '请选择课程'))
    // The coach may come under either name. If neither is given the check is skipped, since the
    // lesson already knows its coach.
    const coach = call.number('instructor_id') || call.number('coach_id')
    if (coach && coach !== lesson.coach_id) refuse('没有找到该课程')
    const time = call.text('start_time', '请选择预约时间')
    if (!isToCome(time)) refuse('请选择以后的时间')
    const { duration, pay_type } = lesson
    return withGoods(ofCoach(lesson), { time, duration, pay_type })
  },
  payFromCard: payFromCoachCard,
})

// The id of a session covers class and day, so the checks below concern that day alone and the
// same class can be booked for another.
sell(ORDER_TYPE.INSTRUCTOR_TEAM, {
  offer(call, member) {
    const session = coachTeamSession(call.number('schedule_id', '请选择课程'))
    const { id, day, lesson } = session
    const { start, end, pay_type, id: course_id } = lesson
    if (!isToCome(`${day} ${start}`)) refuse('该课程已开始')
    // Comes before the check for free places, so a member who already has an order hears about
    // that and not that the class is full.
    const own = ordersFor(ORDER_TYPE.INSTRUCTOR_TEAM, id).find((o) => o.member_id === member.id)
    if (own) refuse(isPaid(own) ? '您已预约该课程' : '您有未支付的订单，请先完成支付')
    // Guests count as well as orders: a class with 12 places and 12 guests is full before anyone
    // orders.
    if (placesTakenIn(session) >= lesson.max_user) refuse('该课程已约满')
    const time = `${day} ${start}-${end}`
    // The session's id replaces the class's, because places are counted by orders under that id;
    // course_id keeps the class.
    return withGoods(ofCoach({ ...lesson, id }), { course_id, time, pay_type })
  },
  payFromCard: payFromCoachCard,
})

interface WantedHour {
  start: string
  end: string
}

/** Refuses hours that are closed or taken, and those that overlap each other. */
function bookedHours(coach: Coach, date: string, wanted: WantedHour[]) {
  // hourPrice knows just what is already booked, so hours within one request are compared here.
  // Starts at 540 and 585 minutes are 45 apart and refused, as are duplicates; 540 and 600 pass.
  const starts = wanted.map(({ start }) => clockMinutes(String(start)))
  if (starts.some((start, index) => starts.slice(index + 1).some((o) => Math.abs(o - start) < 60)))
    refuse('所选时间段有重叠，请重新选择')
  return wanted.map(({ start, end }) => {
    const isHour = clockMinutes(String(end)) - clockMinutes(String(start)) === 60
    // An hour that isn't exactly 60 minutes long gets no price and is refused below, where the
    // test is for undefined so that a price of 0 would pass.
    const price = isHour ? hourPrice(coach, date, String(start)) : undefined
    return price === undefined
      ? refuse('所选时间不可预约，请重新选择')
      : { name: date, start, end, price }
  })
}

/** One of the coach's venues, or for a coach without any the place that the member names. */
function trainingPlace(coach: Coach, call: Call) {
  // Without venues addrName goes first, and address is demanded only when that is empty.
  const venues = venuesOfCoach(coach)
  if (!venues.length) return call.text('addrName') || call.text('address', '请选择约练地址')
  const id = call.number('venue_id', '请选择约练地址')
  return venues.includes(id) ? venueOf(id).name : refuse('请选择约练地址')
}

// takenOn in coachHours.ts finds booked hours by the coach's id and reads day and slot from
// goodsInfo, so the offer uses that id and those names.
sell(ORDER_TYPE.INSTRUCTOR, {
  offer(call) {
    const coach = coachOf(call.text('instructor_id', '请选择教练'))
    const day = call.text('day', '请选择预约时间')
    const slot = bookedHours(coach, day, call.list<WantedHour>('slot', '请选择预约时间'))
    const address = trainingPlace(coach, call)
    const { id, name, avatar: image } = coach
    // Hours may differ in price: 17:00 and 18:00 with coach 102 come to 180 + 240 = 420.
    const price = slot.reduce((total, hour) => total + hour.price, 0)
    return withGoods(ofCoach({ id, coach_id: id, name, image, price }), { day, slot, address })
  },
})
