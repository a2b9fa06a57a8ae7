export const CardType = { recharge: 1, timed: 2, count: 3 } as const

/** A member card on sale. */
export interface VenueCard {
  id: number
  venue_id: number
  name: string
  type: number
  /** Days of validity. */
  day: number
  /** Uses of a count card. */
  times: number
  price: number
  original_price?: number | string
  /** What a stored-value card gives on top of an amount paid in, in yuan. */
  activity?: { condition: number; give: number }[]
  /** The first of these offers in words. */
  msg?: string
}

export interface CardGroup {
  id: number
  name: string
  list: VenueCard[]
}

export function validity({ type, day, times }: VenueCard): string {
  if (type === CardType.recharge) return '无限期'
  return type === CardType.count ? `${day}天丨${times}次` : `${day}天`
}
