type Amount = number | string

/** What flash sales, group buys and rebates tell of themselves. */
export interface Offer {
  id: number
  venue_ids?: number[]
  name: string
  thumbnail: string
  min_thumbnail?: string
  goods?: { name: string }
  /** A value of `OfferStatus`. */
  status: number
  status_name?: string
  /** Seconds since 1970. */
  start_time: number
  end_time: number
  original_price: Amount
  /** How many are left. */
  stock?: number
  sold?: number
  order_count?: number
  /** 1: for members of the venue only. */
  is_exclusive?: number
  description?: string
  imgs?: string[]
}

/** A flash sale or a rebate. */
export interface PricedOffer extends Offer {
  price: Amount
}

export interface GroupBuyRole {
  id: number
  /** Members in a team. */
  number: number
  /** For each of them. */
  price: Amount
}

export interface GroupBuyRecord extends Offer {
  roles?: GroupBuyRole[]
  /** A value of `GoodType`, and the number of that course, card or ticket. */
  good_type: number
  good_id: number
}

export const OfferStatus = { coming: 0, running: 1, ended: 2 } as const

export const GoodType = { course: 1, card: 2, ticket: 3 } as const

/** Somebody who has bought an offer. */
export interface BuyerRecord {
  user_avatar: string
  user_name: string
  create_time: number
}

/** The cheapest size of a team; of equally cheap ones the last. Undefined when there is none. */
export const cheapestRole = (roles: GroupBuyRole[] = []): GroupBuyRole | undefined =>
  roles.reduce<GroupBuyRole | undefined>(
    (best, role) => (best && cents(best.price) < cents(role.price) ? best : role),
    undefined,
  )

const cents = (price: Amount) => Math.round(Number(price) * 100)

/** The lowest price of a group buy, without trailing zeros. */
export function getMinPrice(roles?: GroupBuyRole[]): number | undefined {
  const role = cheapestRole(roles)
  return role && cents(role.price) / 100
}

/** How much of an offer is taken, in percent. */
export function soldShare({ sold = 0, order_count = 0, stock = 0 }: Offer): number {
  const total = Number(order_count) + Number(stock)
  return total ? Math.min(100, (100 * Number(sold)) / total) : 0
}
