/*
 * Holds the offers that get cheaper when members buy as a team, with the lookups and app records
 * made from them. An offer lists its roles, each a team size with its price, and a team points at
 * one of them by id. Orders are tied to an offer by the groupbuy_id in their goodsInfo, whatever
 * their type, and the record and the buyers are worked out from these orders.
 */
import type { GroupBuyRole } from '../../../src/domains/marketing/offer.ts'
import { refuse } from '../../answers.ts'
import { Collection } from '../collection.ts'
import { liveOrders } from '../orders/orders.ts'
import { photo } from '../pictures.ts'
import { seconds } from '../seeded.ts'
import { card, course, ticket } from './goods.ts'
import { buyersOf, type Promotion, promotionRecord } from './promotions.ts'

/** How many members a team needs, and what each of them pays then. */
export interface GroupRole extends GroupBuyRole {
  price: number
}

/** A venue's offer that becomes cheap when enough members buy it together. */
export interface GroupBuy extends Promotion {
  roles: GroupRole[]
}

const period = () => ({ start_time: seconds(-2, '09:00'), end_time: seconds(6, '22:00') })

/**
 * Role ids run on across the offers instead of starting again at 1. The first teams in
 * groupTeams.ts name an offer and a role by number, so team(4, 5, [10]) needs role 5 in the
 * badminton course's offer.
 */
export const groupBuys = new Collection<GroupBuy>(() => [
  {
    venue_id: 2,
    name: '结伴游泳·畅游月卡',
    thumbnail: photo('pool', 311),
    ...card(2, 'month'),
    roles: [
      { id: 1, number: 2, price: 228 },
      { id: 2, number: 4, price: 188 },
    ],
    description: '开卡后三十天内不限次数入场，请自备泳帽。\n人满成团，未成团全额退款。',
    is_exclusive: 0,
    total: 200,
    sold_before: 86,
    ...period(),
  },
  {
    venue_id: 1,
    name: '三人团·羽毛球畅打',
    thumbnail: photo('badminton', 312),
    ...ticket(1),
    roles: [{ id: 3, number: 3, price: 15 }],
    description: '三个人刚好开打，第四个人负责加油。',
    is_exclusive: 0,
    total: 120,
    sold_before: 45,
    ...period(),
  },
  {
    venue_id: 11,
    name: '双人团·晨泳十次卡',
    thumbnail: photo('pool', 313),
    ...card(11, 'lessons'),
    roles: [{ id: 4, number: 2, price: 298 }],
    description: '早上六点半到九点，泳池最安静的时候。',
    is_exclusive: 0,
    total: 60,
    sold_before: 12,
    ...period(),
  },
  {
    venue_id: 1,
    name: '同伴一起学·羽毛球入门班',
    thumbnail: photo('badminton', 314),
    ...course(1),
    roles: [{ id: 5, number: 2, price: 480 }],
    description: '八节课学会高远球、吊球与基础步法。',
    is_exclusive: 0,
    total: 12,
    sold_before: 2,
    ...period(),
  },
])

export const groupBuyOf = (id: number): GroupBuy =>
  groupBuys.get(id) ?? refuse('没有找到该拼团活动')

/** Everybody's live orders of a group buy. */
export const groupOrders = ({ id }: GroupBuy) =>
  liveOrders(({ goodsInfo }) => goodsInfo.groupbuy_id === id)

/**
 * Copies each role before turning its price into text, 228 into 228.00, since the order of a seat
 * takes its price as a number from the stored role.
 */
export const groupBuyRecord = (offer: GroupBuy) => ({
  ...promotionRecord(offer, groupOrders(offer)),
  roles: offer.roles.map((role) => ({ ...role, price: role.price.toFixed(2) })),
})

export const groupBuyers = (offer: GroupBuy) => buyersOf(offer, groupOrders(offer))
