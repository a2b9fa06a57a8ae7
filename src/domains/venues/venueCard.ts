import { CardType } from '@/service/memberCards'
import { ifKnown } from '@/values/writers'

/** A member card on sale; the ones that members hold are `MemberCard`s. */
export interface VenueCard {
  id: number
  venue_id: number
  name: string
  type: number
  /** Days of validity. */
  day: number
  /** Uses of a count card. */
  times: number
  price: number | string
  original_price?: number | string
  /** What a stored-value card gives on top of an amount paid in, in yuan. */
  activity?: { condition: number; give: number }[]
  /** The first of these offers in words. */
  msg?: string
  description?: string
}

export function validity({ type, day, times }: VenueCard): string {
  if (type === CardType.recharge) return '无限期'
  const terms = [ifKnown`${day}天`, type === CardType.count && ifKnown`${times}次`]
  return terms.filter(Boolean).join('丨')
}
