/*
 * Registers, when loaded, how orders at a venue are checked and priced. An offer reads the call,
 * refuses what can't be sold and returns a price with goodsInfo through atVenue; the paid hooks
 * later read that goodsInfo back, so what they need must be put there. Site bookings close a
 * circle: siteDay finds held hours in the date and slot numbers that earlier offers stored. Team
 * sessions and small classes share checkPlaces, which counts orders plus a seeded number of places
 * gone at the counter.
 */
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { refuse } from '../../answers.ts'
import { cardsOf, grantCard } from '../orders/heldCards.ts'
import type { Member } from '../members/members.ts'
import { cents } from '../money.ts'
import { GoodsKind } from '../marketing/goods.ts'
import { wantedNumber } from '../orders/quantity.ts'
import { checkSeatPayable, isSeatLost, joinTeam, seatPaid } from '../marketing/groupTeams.ts'
import { isPaid, ordersFor } from '../orders/orders.ts'
import { Seeded } from '../seeded.ts'
import { CardType, venueCard } from './venueCards.ts'
import { privateCourses, smallClasses, teamSession } from './venueCourses.ts'
import { venueCoaches } from './venueCoaches.ts'
import { checkEntry } from './venueEntry.ts'
import { BOOKING_RULES, isFree, siteDay } from './venueSites.ts'
import { bookPeriod } from './ticketPeriods.ts'
import {
  atVenue,
  classGoods,
  coachOf,
  entryCode,
  sellAtVenue,
  ticketGoods,
} from './venueSelling.ts'
import { venueTicket } from './venueTickets.ts'
import { venueOf } from './venues.ts'

/**
 * The T makes it an ISO time, read as local. A text that is no date gives NaN, the comparison
 * fails, and it counts as past.
 */
export const isToCome = (time: string) => new Date(time.replace(' ', 'T')).getTime() > Date.now()

// The order's name must stay the bare date and its slots must keep time_id: siteDay compares both
// to mark an hour as held.
sellAtVenue(ORDER_TYPE.VENUE_SITE, {
  offer(call, member) {
    const venue = venueOf(call.text('venue_id') || call.text('id', '请选择场馆'))
    checkEntry(venue, member)
    const date = call.text('date', '请选择日期')
    const wanted = call.list('time_id', '请选择场次').map(Number)
    if (wanted.length > BOOKING_RULES.max_count)
      refuse(`每天最多可订 ${BOOKING_RULES.max_count} 场`)
    const slots = siteDay(venue.id, date).flatMap((one) => one.slots)
    // The slots are looked up afresh, so an hour booked in the meantime is refused, as is any
    // number on a closed day, when siteDay returns nothing. The Set drops repeats: 109, 109, 110
    // charges two hours. A 40 yuan site on a weekday at 17:00 and 18:00 comes to 40 + 60 = 100.
    const chosen = [...new Set(wanted)].map((id) => {
      const slot = slots.find((one) => one.id === id)
      return slot && isFree(slot, date) ? slot : refuse('所选场次已被预订，请重新选择')
    })
    return atVenue(venue, {
      price: chosen.reduce((total, { price }) => total + price, 0),
      goodsInfo: {
        id: venue.id,
        name: date,
        type: venue.type === 5 ? 2 : 1,
        cancel_hour: BOOKING_RULES.cancel_hour,
        order_qrcode_number: entryCode(),
        slot: chosen.map(({ id, site, start_time: start, end_time: end, price }) => ({
          time_id: id,
          name: site.name,
          start,
          end,
          price,
        })),
      },
    })
  },
})

const MOST_TICKETS = 20

sellAtVenue(ORDER_TYPE.VENUE_TICKET, {
  offer(call, member) {
    const ticket = venueTicket(call.text('ticket_id', '请选择入场券'))
    const number = wantedNumber(call, MOST_TICKETS)
    checkEntry(venueOf(ticket.venue_id), member)
    const time = call.number('time_id')
    // Comes after the checks of ticket, number and entry, so none of them can refuse once
    // bookPeriod has run. Without a time_id no day is asked for.
    const booked = time ? bookPeriod(ticket, time, call.text('day', '请选择日期'), number) : {}
    return atVenue(venueOf(ticket.venue_id), {
      price: ticket.price * number,
      goodsInfo: { ...ticketGoods(ticket, number), ...booked },
    })
  },
  paid: ({ goodsInfo }) => {
    venueTicket(Number(goodsInfo.id)).buy_count += Number(goodsInfo.num)
  },
})

sellAtVenue(ORDER_TYPE.VENUE_CARD, {
  offer(call) {
    const card = venueCard(call.text('card_id', '请选择会员卡'))
    const isRecharge = card.type === CardType.recharge
    const amount = isRecharge ? cents(call.number('amount', '请输入充值金额')) : card.price
    if (amount < 1 || amount > 10_000) refuse('充值金额应在 1 到 10000 元之间')
    return atVenue(venueOf(card.venue_id), {
      price: amount,
      goodsInfo: {
        id: card.id,
        name: card.name,
        type: card.type,
        times: card.times,
        day: card.day,
      },
    })
  },
  // The sum of a recharge stands in no field of goodsInfo, so the order's price has to be handed
  // on.
  paid: ({ member_id, goodsInfo, price }) =>
    grantCard(member_id, venueCard(Number(goodsInfo.id)), price),
})

sellAtVenue(ORDER_TYPE.VENUE_FLASH, {
  offer(call) {
    const venue = venueOf(call.text('venue_id') || call.text('id', '请选择场馆'))
    const amount = call.text('amount', '请输入付款金额')
    const price = Number(amount)
    // The pattern is tested on the text because Number alone would also take 1e3. 12.5 and 12.50
    // pass; 12.505, -3 and 0 don't.
    if (!/^\d+(\.\d{1,2})?$/.test(amount) || price <= 0 || price > 50_000)
      refuse('请输入正确的付款金额')
    return atVenue(venue, { price, goodsInfo: { id: venue.id, name: '当面付' } })
  },
})

export const orderIn = (kind: { value: number }, id: number, member?: Member) =>
  ordersFor(kind, id).find((order) => order.member_id === member?.id)

interface Places {
  /** 0: no limit. */
  buy_max: number
  is_full: boolean
}

/** Places of a course that are taken, in the app or at the counter. */
export function placesTaken(kind: { value: number }, id: number, { buy_max, is_full }: Places) {
  if (is_full) return buy_max
  // Seeded with the course number, so that repeated calls agree. With buy_max 12 the counter takes
  // at most 8, which leaves 4 places or more to orders; where there is no limit, 20 stands in. A
  // limit below 4 would put the end of the range under its start.
  const atCounter = new Seeded(`places of ${id}`).between(0, (buy_max || 20) - 4)
  return ordersFor(kind, id).length + atCounter
}

/** Refuses a second place for the same member, and one too many. */
function checkPlaces(kind: { value: number }, id: number, places: Places, member: Member) {
  // Looked up before the places are counted, so a member who already holds one in a full course
  // hears about that order, not that the course is full.
  const own = orderIn(kind, id, member)
  if (own) refuse(isPaid(own) ? '您已预约该课程' : '您有未支付的订单，请先完成支付')
  // With buy_max 0 the count is skipped; otherwise a limit of 0 would be reached at once and every
  // booking refused.
  if (places.buy_max && placesTaken(kind, id, places) >= places.buy_max) refuse('该课程已约满')
}

sellAtVenue(ORDER_TYPE.VENUE_TEAM, {
  offer(call, member) {
    const id = call.number('schedule_id') || call.number('course_id', '请选择课程')
    const { lesson, day: date } = teamSession(id)
    if (!isToCome(`${date} ${lesson.start}`)) refuse('该课程已开始')
    checkPlaces(ORDER_TYPE.VENUE_TEAM, id, lesson, member)
    return atVenue(venueOf(lesson.venue_id), {
      price: lesson.price,
      goodsInfo: {
        id,
        name: lesson.name,
        image: lesson.thumbnail,
        time: `${date} ${lesson.start}-${lesson.end}`,
        pay_type: lesson.pay_type,
        ...coachOf(lesson.coach_id),
      },
    })
  },
})

sellAtVenue(ORDER_TYPE.VENUE_GRADE, {
  offer(call, member) {
    const id = call.number('grade_id') || call.number('course_id', '请选择课程')
    const course = smallClasses.get(id) ?? refuse('没有找到该课程')
    if (!isToCome(course.join_end_time)) refuse('报名已截止')
    if (course.is_limit && !cardsOf(member, course.venue_id).length)
      refuse('该课程仅限本馆会员报名')
    checkPlaces(ORDER_TYPE.VENUE_GRADE, id, course, member)
    const team = call.number('team_id')
    // Comes after the other checks, so a refusal by them leaves nobody in a team. Without a
    // team_id, seat is falsy and the course's own price and pay_type stand; with one, the seat's
    // goodsInfo is spread over that of the class.
    const seat = team && joinTeam(team, member, { good_type: GoodsKind.course, good_id: id })
    return atVenue(venueOf(course.venue_id), {
      price: seat ? seat.price : course.price,
      // The price of a team is paid in money alone.
      goodsInfo: { ...classGoods(course), ...(seat && { ...seat.goodsInfo, pay_type: ['1'] }) },
    })
  },
  paid: seatPaid,
  checkPayable: checkSeatPayable,
  isLost: isSeatLost,
})

sellAtVenue(ORDER_TYPE.VENUE_PERSONAL, {
  offer(call) {
    const course = privateCourses.get(call.number('course_id', '请选择课程'))
    const coach = venueCoaches.get(call.number('instructor_id') || call.number('coach_id'))
    const start = call.text('start_time', '请选择上课时间')
    // The coach must be the one this course belongs to; an unknown course and a wrong coach get
    // the same answer.
    if (!course || coach?.id !== course.coach_id) return refuse('没有找到该课程')
    if (!isToCome(start)) refuse('请选择以后的时间')
    return atVenue(venueOf(course.venue_id), {
      price: course.price,
      goodsInfo: {
        id: course.id,
        name: course.name,
        image: course.thumbnail,
        time: start,
        pay_type: course.pay_type,
        ...coachOf(coach.id),
        coach_member_id: coach.member_id,
      },
    })
  },
})
