import { ORDER_TYPE } from '@/common/enums'
import { type CheckoutGoods, checkoutAddress, courseWays } from '@/domains/paying/checkout'
import { cardsForCourse, CourseKind } from './courseCards'

/** A team class on one day, as far as every list of them agrees on its fields. */
export interface TeamClass {
  id: number
  image: string
  room_name: string
  buy_count: number
  /** The member's unpaid order for it; empty when there is none. */
  order_id?: number | string
  /** "1" money, "2" a member card. */
  pay_type?: string[]
}

export type ClassAction = 'joined' | 'pay' | 'book' | 'closed'

interface Standing {
  /** The member holds a place. */
  isJoined?: boolean
  order_id?: number | string
  canBook: boolean
}

/** What a member can do about a class. */
export function classAction({ isJoined, order_id, canBook }: Standing): ClassAction {
  if (isJoined) return 'joined'
  if (order_id) return 'pay'
  return canBook ? 'book' : 'closed'
}

/** The checkout for a place in a class, with the cards that can pay for it. */
export async function teamClassCheckout(entry: TeamClass, goods: CheckoutGoods): Promise<string> {
  const cardList = await cardsForCourse(entry.id, CourseKind.team)
  return checkoutAddress(
    { ...entry, ...goods, cardList, payWay: courseWays(entry.pay_type ?? [], 'venue') },
    { type: ORDER_TYPE.VENUE_TEAM.value, schedule_id: entry.id, times: 1 },
  )
}
