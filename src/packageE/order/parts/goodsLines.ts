import { ORDER_TYPE } from '@/common/enums'
import { ticketTerms } from '@/domains/orders/ticketTerms'
import { type BookedSlot, type OrderedGoods, type OrderRecord } from '@/domains/orders/record'
import { ifKnown, writePeriod } from '@/values/writers'

const { VENUE_TICKET, VENUE_GRADE, VENUE_PERSONAL, VENUE_TEAM } = ORDER_TYPE
const COURSES: number[] = [VENUE_GRADE.value, VENUE_PERSONAL.value, VENUE_TEAM.value]

/** For whom, how long and when a ticket counts. */
export function ticketLines({ type, goodsInfo }: OrderRecord): string[] {
  if (type !== VENUE_TICKET.value) return []
  const { day, start_time, end_time } = goodsInfo
  const period = [day, writePeriod(start_time, end_time, ' - ')]
  return [ticketTerms(goodsInfo), period]
    .map((parts) => parts.filter(Boolean).join(' '))
    .filter(Boolean)
}

export const courseLines = ({ type, goodsInfo }: OrderRecord): string[] =>
  COURSES.includes(type) && goodsInfo.time ? [`上课时间: ${goodsInfo.time}`] : []

export const slotLine = (slot: BookedSlot, { name }: OrderedGoods): string =>
  [`${slot.name || name || ''} ${writePeriod(slot.start, slot.end)}`, ifKnown`￥${slot.price}`]
    .filter(Boolean)
    .join('|')
