/*
 * Lists a member's paid lessons with a coach, checks the member in, lays out the timetable for the
 * coming days and books lessons from a prepaid package. State lives in the orders and in
 * lessonBookings: a check-in marks the order's goods, while a booking lowers the count left on the
 * order and adds a row. The hours on offer and the booking itself both rely on hourPrice, so an
 * hour shown without a price is also refused when someone tries to book it.
 */
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { OLDER_ORDER_TYPE } from '../../../src/domains/orders/record.ts'
import type { ScheduledLesson } from '../../../src/packageB/course/parts/LessonLines.vue'
import { getweek } from '../../../src/values/calendar.ts'
import { clockMinutes } from '../../../src/values/clock.ts'
import { answers, refuse, succeed } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { type Coach, coachOf } from '../../records/instructors/coaches.ts'
import { DAYS_AHEAD, hourPrice, workingDay } from '../../records/instructors/coachHours.ts'
import { type LessonBooking, lessonBookings } from '../../records/instructors/lessonBookings.ts'
import { hoursOn, lessonsOn, type MemberLesson } from '../../records/instructors/memberLessons.ts'
import { isPaid, type Order, orders, OrderStatus, ownOrder } from '../../records/orders/orders.ts'
import { day, moment } from '../../records/seeded.ts'
import { venueOf } from '../../records/venues/venues.ts'

const { INSTRUCTOR_PERSONAL, INSTRUCTOR_TEAM } = ORDER_TYPE

/** The kinds of lessons as the check-in names them; a class names its course, too. */
const SIGN_KINDS: Record<number, number> = {
  [INSTRUCTOR_PERSONAL.value]: 1,
  [INSTRUCTOR_TEAM.value]: 2,
}

/**
 * Keeps the date, the first ten characters of the time. Goods without a time give the text
 * "undefined", which equals no day.
 */
const dayOf = ({ goodsInfo }: Order) => String(goodsInfo.time).slice(0, 10)

/**
 * The type is undefined for an order that is not a lesson with a coach, and checkIn relies on that
 * to refuse it. The first entry of hoursOn is spread in; if there is none, nothing is added.
 */
const signRecord = (order: Order) => ({
  id: order.id,
  type: SIGN_KINDS[order.type],
  course_id: order.goodsInfo.course_id ?? order.goodsInfo.id,
  name: order.goodsInfo.name,
  day: dayOf(order),
  ...hoursOn(dayOf(order), order)[0],
  is_sign: Number(Boolean(order.goodsInfo.is_sign)),
})

function lessonsWith(call: Call) {
  const { id } = coachOf(call.text('instructor_id', '请选择教练'))
  return orders
    .filter(
      (order) =>
        order.member_id === call.member.id &&
        order.type in SIGN_KINDS &&
        order.goodsInfo.coach_id === id &&
        isPaid(order),
    )
    .map(signRecord)
}

function checkIn(call: Call) {
  const order = ownOrder(call.member, call.text('order_id', '请选择课程'))
  const { type, course_id } = signRecord(order)
  // The kind has to match the one sent with the request. For a class, the next line compares the
  // course as well.
  if (!isPaid(order) || type !== call.number('type')) refuse('没有找到该课程')
  if (type === 2 && course_id !== call.number('course_id')) refuse('没有找到该课程')
  if (order.goodsInfo.is_sign) refuse('该课程已签到')
  if (dayOf(order) !== day()) refuse('请在上课当天签到')
  // Written only after all the checks have passed. The mark is what refuses a second check-in and
  // what lessonsWith reports as is_sign.
  order.goodsInfo.is_sign = 1
  return succeed('签到成功')
}

/**
 * The hours from 6 to 21, as the index runs from 0 to 15; the last one ends at 22:00.
 */
const HOURS = Array.from({ length: 16 }, (_, index) => index + 6)
const pad = (hour: number) => `${String(hour).padStart(2, '0')}:00`

const daysAhead = () =>
  Array.from({ length: DAYS_AHEAD }, (_, index) => {
    const date = day(index)
    // With a time but no zone the text is read as local time. A bare date would be read as UTC,
    // and west of it getDay would return the day before.
    const daynum = new Date(`${date}T00:00`).getDay()
    return { date, daynum, name: index ? getweek(daynum) : '今天' }
  })

/**
 * Needs an entry for each order type that lessonsOn can return, since scheduled reads it without a
 * fallback.
 */
const LESSON_NAMES: Record<number, string> = {
  [ORDER_TYPE.VENUE_PERSONAL.value]: '私教课',
  [ORDER_TYPE.VENUE_TEAM.value]: '团课',
  [ORDER_TYPE.VENUE_GRADE.value]: '班课',
  [INSTRUCTOR_PERSONAL.value]: '私教课',
  [INSTRUCTOR_TEAM.value]: '团课',
  [ORDER_TYPE.INSTRUCTOR.value]: '约教练',
  [OLDER_ORDER_TYPE.course]: '私教优惠包',
}

const scheduled = ({ order, coach, start_time, end_time }: MemberLesson): ScheduledLesson => ({
  start_time,
  end_time,
  name: String(order.goodsInfo.name),
  type_name: LESSON_NAMES[order.type]!,
  i_name: coach?.name ?? '',
})

function timetable({ member }: Call) {
  const days = daysAhead().map(({ date, name: week_name }) => {
    const lessons = lessonsOn(member, date).map(scheduled)
    return {
      status: Number(lessons.length > 0),
      week_name,
      date: date.slice(5),
      lessons,
      hour_list: HOURS.map((hour) => ({
        start_time: hour,
        order: lessons.filter((one) => Math.floor(clockMinutes(one.start_time) / 60) === hour),
      })),
    }
  })
  // The total is taken from the full lessons lists, which are then left out of the reply. A lesson
  // appears under the hour in which it starts, so 09:30 is 570 minutes and falls under 9. One that
  // starts before 6 or from 22 on is counted but appears under no hour.
  return {
    count: days.reduce((sum, { lessons }) => sum + lessons.length, 0),
    time_list: days.map(({ lessons: _lessons, ...one }) => one),
  }
}

function openDays(coach: Coach) {
  return daysAhead().map(({ date, daynum, name }) => {
    const { is_work } = workingDay(coach, date)
    const detailtimelist = HOURS.map((hour) => {
      // An hour that cannot be booked has no price and goes out as an empty text. A price of 0
      // would be kept, and the day's status below would count it as open.
      const price = hourPrice(coach, date, pad(hour))
      return { time: hour, endtime: hour + 1, price: price ?? '', status: is_work ? '' : '休息' }
    })
    const status = Number(detailtimelist.some(({ price }) => price !== ''))
    return { status, name, time: date.slice(5), daynum, ymd: date, detailtimelist }
  })
}

/** Takes one lesson from a package that the member has paid. */
function bookLesson(call: Call) {
  const order = ownOrder(call.member, call.text('orderid', '请选择订单'))
  const coach = coachOf(call.text('instructor_id', '请选择教练'))
  const date = call.text('day', '请选择日期')
  const [start, end] = ['start_time', 'end_time'].map((name) => call.number(name, '请选择时间段'))
  const left = Number(order.particulars?.completion ?? 0)
  if (order.type !== OLDER_ORDER_TYPE.course || order.status !== OrderStatus.paid || left < 1)
    refuse('该订单没有可预约的课时')
  // One booking covers exactly one hour, as it takes one lesson: 9 to 10 passes, 9 to 11 does not.
  // The price is looked up again because the hour may have gone since it was shown.
  if (end !== start + 1 || hourPrice(coach, date, pad(start)) === undefined)
    refuse('该时间段不可预约')
  // All refusals lie above, so a rejected request changes neither the count nor the bookings.
  // Nothing is awaited between the check and the two writes, so no other request can come in
  // between.
  order.particulars!.completion = left - 1
  lessonBookings.add({
    member_id: call.member.id,
    order_id: order.id,
    coach_id: coach.id,
    day: date,
    start: pad(start),
    end: pad(end),
    creatime: moment(),
  })
  return succeed('预约成功')
}

/**
 * The completion shown is what the package has left now, not at the time of booking, so all
 * bookings from one package show the same number.
 */
function bookingRecord(booking: LessonBooking) {
  const { id, price, image, type, goodsInfo, particulars = {} } = orders.get(booking.order_id)!
  const { name: username, avatar, venue_id } = coachOf(booking.coach_id)
  return {
    id: booking.id,
    creatime: booking.creatime,
    day: `${booking.day} ${booking.start}-${booking.end}`,
    venueinfo: { name: venue_id ? venueOf(venue_id).name : '' },
    orderinfo: {
      id,
      type,
      price,
      num: goodsInfo.num,
      name: goodsInfo.name,
      mainpic: goodsInfo.image ?? image,
      shopdetailtype: particulars.shopdetailtype,
      completion: particulars.completion,
      payinfo: { ...(particulars.payinfo as object), coachinfo: { avatar, username } },
    },
  }
}

function bookings(call: Call) {
  // Without an order number, the bookings from all of the member's packages are listed.
  const order = call.number('orderid')
  const own = lessonBookings.filter(
    ({ member_id, order_id }) => member_id === call.member.id && (!order || order_id === order),
  )
  return call.dataPage(own.toReversed().map(bookingRecord), 100)
}

/** One address books a lesson and lists those that were booked. */
function appointments(call: Call) {
  // Guards both branches, so it has to stay in front of them. An optype of 1 books; any other
  // value lists.
  if (call.number('zqid') !== call.member.id) refuse('只能查看和预约自己的课程')
  return call.number('optype') === 1 ? bookLesson(call) : bookings(call)
}

/** A member's lessons with coaches: when they are, and the check-in. */
export default answers({
  main: {
    '/instructor/course/lists': lessonsWith,
    '/instructor/course/sign': checkIn,
    '/user/schedule/lists': timetable,
    '/instructor/arrange/opdate': (call) => openDays(coachOf(call.text('userid', '请选择教练'))),
    '/instructor/arrange/opsubscribe': appointments,
  },
})
