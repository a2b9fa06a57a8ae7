import type { ChosenSlot } from '@/domains/venues/siteSlots'
import type { SlotState, TimeSlot } from '@/pageKit/slots'
import { ifKnown } from '@/values/writers'
import { cityNow } from '@/values/cityTime'

/** One site in one hour. */
export interface SiteGridCell {
  site_id: number
  time_id: number
  /** In yuan. */
  price: number | string
  is_sold?: number
  is_open?: number | boolean
  /** Sold at a special price. */
  is_holiday?: number
  order_id?: number
  buyer_id?: number | string
  is_pay?: number
}

export interface SiteGrid {
  /** When the rows begin: "08:00". */
  time_arr: string[]
  list: { site_info: SiteGridCell[] }[]
  site: { name: string }[]
  advance_time?: number
  max_count?: number
}

/** A chosen cell with its column and row. */
export interface ChosenCell extends ChosenSlot {
  site_index: number
  time_index: number
}

/** "08:00" is followed by "09:00". */
const nextHour = (start: string) => `${String(parseInt(start) + 1).padStart(2, '0')}:00`

export const rowHours = (start: string) => `${start}-${nextHour(start)}`

/** When the grid ends: one hour after its last row began. */
export const gridEnd = ({ time_arr }: SiteGrid) =>
  time_arr.length ? `${parseInt(time_arr.at(-1)!) + 1}:00` : ''

/** Whether the hour has come; the current one can no longer be booked. */
export const hasPassed = (start: string, isToday: boolean) =>
  isToday && parseInt(start) <= cityNow().getHours()

const isOwn = ({ buyer_id }: SiteGridCell, member?: number | string) =>
  Boolean(member) && String(buyer_id) === String(member)

/** The slots of the day that the member holds already. */
export const heldSlots = ({ list }: SiteGrid, member?: number | string) =>
  list.flatMap(({ site_info }) => site_info).filter((cell) => cell.order_id && isOwn(cell, member))
    .length

interface Standing {
  isPast: boolean
  isChosen: boolean
  member?: number | string
}

/** How the grid shows a cell. */
export function gridSlot(cell: SiteGridCell, { isPast, isChosen, member }: Standing): TimeSlot {
  const slot = (state: SlotState, note: string) => ({
    id: `${cell.site_id}-${cell.time_id}`,
    state,
    note,
  })
  const isSold = Number(cell.is_sold) === 1
  if (isSold && isOwn(cell, member)) return slot('own', cell.is_pay ? '已支付' : '未支付')
  if (isSold || isPast || !cell.is_open) return slot('taken', '已售出')
  const price = ifKnown`￥${cell.price}`
  if (isChosen) return slot('chosen', price)
  return slot(Number(cell.is_holiday) === 1 ? 'offer' : 'free', price)
}
