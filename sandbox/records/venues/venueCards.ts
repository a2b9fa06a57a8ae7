/*
 * Offers the same set of member cards at each venue of type 1. The text table is read once per
 * venue, so each venue has cards of its own, and venueCard looks one up by id or refuses.
 */
import type { VenueCard as VenueCardRecord } from '../../../src/domains/venues/venueCard.ts'
import { refuse } from '../../answers.ts'
import { Collection, type Kept } from '../collection.ts'
import { table } from '../table.ts'
import { venues } from './venues.ts'

export const CardType = { recharge: 1, timed: 2, count: 3 } as const

/** A member card that a venue sells. */
export interface VenueCard extends Kept<VenueCardRecord, 'msg'> {
  sub_name: string
  price: number
  original_price: number
  /**
   * Holds the same number as day, just as use_count repeats times; a change to one has to reach
   * the other.
   */
  expire_days: number
  use_count: number
  is_recommend: number
}

/**
 * The top-up steps, attached to recharge cards only; other cards get an empty list. All recharge
 * cards share this one array.
 */
const RECHARGES = [
  { condition: 200, give: 10 },
  { condition: 500, give: 50 },
  { condition: 1000, give: 150 },
]

/** type|name|price|original price|days|uses|description */
const CARDS = `
1|会员储值卡|200|0|0|0|场馆内订场、课程和入场均可抵扣，余额长期有效。
2|畅练月卡|268|358|30|0|开卡后 30 天内不限次数入场，仅限本人使用。
2|畅练年卡|1980|2680|365|0|开卡后一年内不限次数入场，可请假一次。
3|十次团课卡|398|498|90|10|90 天内可用于本馆所有团课，每节抵扣一次。`

/**
 * An original price of 0 means no discount, so the recharge card shows 200 for both prices.
 */
export const venueCards = new Collection<VenueCard>(() =>
  venues
    .filter(({ type }) => type === 1)
    .flatMap((venue) =>
      table(CARDS).map(([type, name, price, original, days, uses, description]) => ({
        venue_id: venue.id,
        type: Number(type),
        name: name,
        sub_name: name,
        price: Number(price),
        original_price: Number(original) || Number(price),
        description: description,
        day: Number(days),
        expire_days: Number(days),
        times: Number(uses),
        use_count: Number(uses),
        activity: Number(type) === CardType.recharge ? RECHARGES : [],
        is_recommend: Number(Number(type) === CardType.timed),
      })),
    ),
)

export const venueCard = (id: number | string): VenueCard =>
  venueCards.get(id) ?? refuse('该会员卡已下架')
