import { clockMinutes, minutesNow } from '@/values/clock'

/** A team class of one day; the whole row goes to the checkout. */
export interface TeamClassRecord {
  /** The class on this day. */
  id: number
  /** The course that it belongs to, of an independent coach. */
  course_id?: number
  image: string
  name: string
  /** "18:30" */
  start_time: string
  end_time: string
  strength?: number
  /** Places booked, and places in all. */
  count_reserve: number
  max_user: number
  /** The member's own order. */
  order?: { id: number; status: number } | null
  order_id?: number | string
  /** 1 money, 2 a member card. */
  pay_type?: (number | string)[]
}

export interface ClassButton {
  label: string
  act?: 'pay' | 'book'
}

const UNPAID = 0
const PAID = 1

/** What the member can do about a class, or why there is nothing to do. */
export function classButton(entry: TeamClassRecord, isToday: boolean): ClassButton {
  const { count_reserve, max_user, order, start_time } = entry
  if (Number(count_reserve) >= Number(max_user)) return { label: '已满人' }
  if (order && Number(order.status) === UNPAID) return { label: '去支付', act: 'pay' }
  if (order && Number(order.status) === PAID) return { label: '已预约' }
  if (isToday && clockMinutes(start_time) < minutesNow()) return { label: '已过期' }
  return { label: '预约', act: 'book' }
}
