import { ORDER_TYPE } from '@/common/enums'
import {
  type BookedSlot,
  OLDER_ORDER_TYPE,
  type OrderedGoods,
  type OrderRecord,
} from '@/domains/orders/record'

const { VENUE_TICKET, VENUE_GRADE, VENUE_PERSONAL, VENUE_TEAM } = ORDER_TYPE
const COURSES: number[] = [VENUE_GRADE.value, VENUE_PERSONAL.value, VENUE_TEAM.value]
const audiences: Record<number, string> = { 1: '限儿童', 2: '限成人' }

/** For whom, how long and when a ticket counts. */
export function ticketLines({ type, goodsInfo }: OrderRecord): string[] {
  if (type !== VENUE_TICKET.value) return []
  const { age_type = 0, effective_day, use_mins, day, start_time, end_time } = goodsInfo
  const terms = [
    audiences[age_type],
    effective_day && `有效期${effective_day}天`,
    use_mins && `可使用${use_mins}分钟`,
  ]
  const period = [day, start_time && `${start_time} - ${end_time}`]
  return [terms, period].map((parts) => parts.filter(Boolean).join(' ')).filter(Boolean)
}

export const courseLines = ({ type, goodsInfo }: OrderRecord): string[] =>
  COURSES.includes(type) && goodsInfo.time ? [`上课时间: ${goodsInfo.time}`] : []

export const slotLine = (slot: BookedSlot, { name }: OrderedGoods): string =>
  `${slot.name || name || ''} ${slot.start}-${slot.end}|￥${slot.price}`

/** What a course of the older kind consists of. */
export function lessonLines({
  type,
  shopdetailtype,
  payinfo = {},
  completion,
}: OrderRecord): string[] {
  if (type !== OLDER_ORDER_TYPE.course) return []
  const { sumnum, evrytime, close_time, venueinfo, stock } = payinfo
  if (shopdetailtype === 1) return [`${sumnum}节课/剩${completion}节丨每节 ${evrytime} 分`]
  if (shopdetailtype !== 2) return []
  return [`课时${evrytime}分丨${close_time}时上课`, `${venueinfo?.name ?? ''}丨限${stock}人`]
}
