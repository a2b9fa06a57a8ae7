/*
 * Keeps super memberships as rows in a collection and tells which one runs today. An extension
 * never changes an earlier row: it reads the running one, adds a new row that ends a year later
 * and marks the member as supervip. The goods and the offer describe the same yearly card for an
 * order.
 */
import { DAY } from '../../../src/values/elapsed.ts'
import { refuse } from '../../answers.ts'
import { Collection } from '../collection.ts'
import type { Offer } from '../orders/orders.ts'
import { photo } from '../pictures.ts'
import { day, moment } from '../seeded.ts'
import { DEMO_MEMBER, members } from './members.ts'

/** The mall sells the membership as goods of this kind. */
export const MEMBERSHIP_GOODS = 3
/** How a membership came about. */
export const MembershipSource = { order: 1, giftCard: 2 } as const

const YEAR_OF_DAYS = 365

/** A year, or several, of a member's super membership. */
interface Membership {
  id: number
  member_id: number
  source: number
  /** 0 when no order bought it. */
  order_id: number
  createtime: string
  endtime: string
}

const memberships = new Collection<Membership>(() => [
  {
    member_id: DEMO_MEMBER,
    source: MembershipSource.giftCard,
    order_id: 0,
    createtime: moment(-520, '10:20'),
    endtime: day(-155),
  },
  {
    member_id: DEMO_MEMBER,
    source: MembershipSource.giftCard,
    order_id: 0,
    createtime: moment(-150, '09:00'),
    endtime: day(215),
  },
])

/**
 * Reversed, so the row added last comes first.
 */
export const membershipsOf = (member_id: number) =>
  memberships.filter((one) => one.member_id === member_id).toReversed()

/**
 * Both dates are compared as text, and a membership still counts on its last day. After an
 * extension two rows may run at once; the newer one is found first, and it ends later.
 */
export const currentMembership = (member_id: number) =>
  membershipsOf(member_id).find(({ endtime }) => endtime >= day())

/** One more year, after the one that runs. */
export function extendMembership(member_id: number, source: number, order_id = 0): void {
  const running = currentMembership(member_id)
  // Days left are carried over: with 215 left, the new row ends 580 days from today. Without a
  // running membership it ends after 365.
  const left = running ? Math.round((Date.parse(running.endtime) - Date.parse(day())) / DAY) : 0
  const [createtime, endtime] = [moment(), day(left + YEAR_OF_DAYS)]
  memberships.add({ member_id, source, order_id, createtime, endtime })
  // The member must exist, as the lookup is not checked.
  members.get(member_id)!.supervip = true
}

export const membershipGoods = () => ({
  id: 900,
  name: '澜翎运动超级会员年卡',
  price: 169,
  originalPrice: 299,
  images: [photo('sea', 910)],
})

export function membershipOffer(goods_id: number): Omit<Offer, 'addressInfo'> {
  const { id, name, price, images } = membershipGoods()
  // The only goods on offer here have the id 900.
  if (goods_id !== id) refuse('该商品已下架')
  const goodsInfo = { id, name, image: images[0], num: 1, goods_type: MEMBERSHIP_GOODS }
  return { title: '澜翎运动旗舰店', image: images[0]!, price, goodsInfo }
}
