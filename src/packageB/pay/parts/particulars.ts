/*
 * Sums up the goods of an order as short lines for a last look before paying. The order type picks
 * one writer from a table, which joins the details of that kind of goods into a single line.
 * Chosen slots and booked coaching hours follow, one line apiece with their price. Empty lines are
 * dropped at the end, so a type without a writer and without slots gives an empty list.
 */
import type { CheckoutGoods } from '@/domains/paying/checkout'
import { ORDER_TYPE } from '@/common/enums'
import type { BookedSlot } from '@/domains/orders/record'
import type { ChosenSlot } from '@/domains/venues/siteSlots'
import { ifKnown, writePeriod } from '@/values/writers'

/**
 * Drops falsy parts together with their separator: with '-' between, ['', '10:00'] gives '10:00',
 * not '-10:00'. A number 0 is dropped, too.
 */
const present = (parts: unknown[], between: string) => parts.filter(Boolean).join(between)

const ages: Record<number, string> = { 1: '限儿童', 2: '限成人' }

const ticket = ({ age_type, effective_day, use_mins }: CheckoutGoods) =>
  present(
    [
      ages[age_type],
      effective_day && `有效期${effective_day}天`,
      use_mins && `可使用${use_mins}分钟`,
    ],
    '丨',
  )

const TIMED_CARD = 2
const COUNT_CARD = 3

/**
 * The kind may arrive as text, hence the conversion before the strict comparison. A count card
 * names its uses and its days, a timed card its days alone, another kind nothing.
 */
function venueCard({ type, times, day }: CheckoutGoods): string {
  const kind = Number(type)
  return present(
    [
      kind === COUNT_CARD && ifKnown`可使用${times}次`,
      (kind === COUNT_CARD || kind === TIMED_CARD) && ifKnown`有效期${day}天`,
    ],
    '丨',
  )
}

const privateLesson = ({ start_time, duration }: CheckoutGoods) =>
  present([start_time, duration && `${duration}分钟`], '|')

const teamLesson = ({ day, start_time, end_time }: CheckoutGoods) =>
  present([day, present([start_time, end_time], '-')], ' ')

const coachHours = ({ day, addrName }: CheckoutGoods) => present([day, addrName], ' ')

const schoolVisit = ({ day, start, end, site }: CheckoutGoods) =>
  present([day, present([start, end], '-'), site], ' ')

const byKind: Record<number, (goods: CheckoutGoods) => string> = {
  [ORDER_TYPE.VENUE_TICKET.value]: ticket,
  [ORDER_TYPE.VENUE_CARD.value]: venueCard,
  [ORDER_TYPE.VENUE_PERSONAL.value]: privateLesson,
  [ORDER_TYPE.INSTRUCTOR.value]: coachHours,
  [ORDER_TYPE.INSTRUCTOR_PERSONAL.value]: privateLesson,
  [ORDER_TYPE.INSTRUCTOR_TEAM.value]: teamLesson,
  [ORDER_TYPE.INTO_SCHOOL.value]: schoolVisit,
}

/** What the buyer should check once more: times, places, how long it counts. One text a line. */
export function particulars(type: number, goods: CheckoutGoods): string[] {
  const slots = ((goods.chooseList ?? []) as ChosenSlot[]).map(
    ({ site_name, time_name, price }) => `${site_name}|${time_name}|￥${price}`,
  )
  // For other order types the condition is false, and the empty list takes its place, so a slot
  // they carry is not listed.
  const hours = ((type === ORDER_TYPE.INSTRUCTOR.value && goods.slot) || []) as BookedSlot[]
  return [
    byKind[type]?.(goods) ?? '',
    ...slots,
    ...hours.map(({ start, end, price }) =>
      present([writePeriod(start, end), ifKnown`￥${price}`], '|'),
    ),
  ].filter(Boolean)
}
