import type { Offer } from '../../../src/domains/marketing/offer.ts'
import { refuse } from '../../answers.ts'
import type { KeptOnly, Row } from '../collection.ts'
import { madeUpMembers, type Member, members } from '../members/members.ts'
import { cardsOf } from '../orders/heldCards.ts'
import { isPaid, type Order } from '../orders/orders.ts'
import { Seeded } from '../seeded.ts'
import { venueOf } from '../venues/venues.ts'
import { type Goods, goodsRecord } from './goods.ts'

/** What flash sales, group buys and rebates have in common. */
export interface Promotion
  extends
    Goods,
    Row,
    KeptOnly<
      Offer,
      'name' | 'thumbnail' | 'description' | 'is_exclusive' | 'start_time' | 'end_time'
    > {
  venue_id: number
  /** How many can be sold in all. */
  total: number
  /** How many were sold before the sandbox began to count. */
  sold_before: number
}

const PromotionStatus = { coming: 0, running: 1, ended: 2 } as const

const STATUS_NAMES = ['未开始', '进行中', '已结束']

export const now = () => Math.floor(Date.now() / 1000)

function promotionStatus({ start_time, end_time }: Promotion): number {
  if (now() < start_time) return PromotionStatus.coming
  return now() > end_time ? PromotionStatus.ended : PromotionStatus.running
}

/** How many are left; unpaid orders keep theirs. */
export const stockOf = ({ total, sold_before }: Promotion, live: Order[]) =>
  Math.max(0, total - sold_before - live.length)

/** The offer as the app reads it, with its live orders counted. */
export function promotionRecord(promotion: Promotion, live: Order[]) {
  const { total: _total, sold_before, ...record } = promotion
  const status = promotionStatus(promotion)
  const { name, price: original_price } = goodsRecord(promotion)
  const { imgs } = venueOf(promotion.venue_id)
  return {
    ...record,
    venue_ids: [promotion.venue_id],
    min_thumbnail: venueOf(promotion.venue_id).thumbnail,
    goods: { name },
    original_price: original_price.toFixed(2),
    status,
    status_name: STATUS_NAMES[status],
    stock: stockOf(promotion, live),
    sold: sold_before + live.filter(isPaid).length,
    order_count: sold_before + live.length,
    imgs: imgs.slice(1),
  }
}

/** Refuses who cannot buy here, and what cannot be bought now. */
export function checkPromotion(promotion: Promotion, live: Order[], member: Member) {
  const status = promotionStatus(promotion)
  if (status === PromotionStatus.coming) refuse('活动未开始')
  if (status === PromotionStatus.ended) refuse('活动已结束')
  if (promotion.is_exclusive && !cardsOf(member, promotion.venue_id).length)
    refuse('该活动仅限本馆会员参加')
  if (!stockOf(promotion, live)) refuse('已售罄，下次早点来')
}

/** The latest buyers, those of the sandbox first. */
export function buyersOf({ name, sold_before }: Promotion, live: Order[]) {
  const buyer = ({ avatar, user_nickname }: Member, create_time: number) => ({
    user_avatar: avatar,
    user_name: user_nickname,
    create_time,
  })
  const seeded = new Seeded(`buyers of ${name}`)
  const earlier = seeded.some(madeUpMembers(), sold_before)
  return [
    ...live.toReversed().map(({ member_id, time }) => buyer(members.get(member_id)!, time)),
    ...earlier.map((member, index) => buyer(member, now() - (index + 1) * 1900)),
  ]
}
