/*
 * Sells a venue's offers that pay whoever invited the buyer, and ranks the inviters by what they
 * have earned. sellAtVenue gets two callbacks: the first checks the offer and describes the
 * purchase, the second hands over the goods and pays the inviter. What links them is the order's
 * goodsInfo, which carries the rebate's id and the invite_id from one to the other. Opening times,
 * stock and buyers come from the shared promotion functions, which are given this rebate's orders.
 */
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { refuse } from '../../answers.ts'
import { Collection } from '../collection.ts'
import { bills } from '../members/bills.ts'
import { members } from '../members/members.ts'
import { cents } from '../money.ts'
import { isPaid, type Order, ordersFor } from '../orders/orders.ts'
import { photo } from '../pictures.ts'
import { moment, seconds } from '../seeded.ts'
import { atVenue, sellAtVenue } from '../venues/venueSelling.ts'
import { venueOf } from '../venues/venues.ts'
import { card, handOver, ticket } from './goods.ts'
import { buyersOf, checkPromotion, type Promotion, promotionRecord } from './promotions.ts'

/** A venue's offer that rewards whoever has invited the buyer. */
interface Rebate extends Promotion {
  price: number
  /** What an inviter gets for each buyer, in yuan. */
  reward: number
  /** Plays while the offer is looked at. */
  music: string
}

const { REBATE } = ORDER_TYPE

export const rebates = new Collection<Rebate>(() => [
  {
    venue_id: 1,
    name: '邀请好友打球，人人有奖',
    thumbnail: photo('badminton', 321),
    ...ticket(1),
    price: 18,
    reward: 3,
    music: '/files/seed/music.wav',
    description: '好友通过你的分享购买，你就能得到 3 元奖励，直接存入钱包。',
    is_exclusive: 0,
    total: 300,
    sold_before: 128,
    start_time: seconds(-3, '09:00'),
    end_time: seconds(4, '22:00'),
  },
  {
    venue_id: 1,
    name: '会员专享·畅练月卡返利',
    thumbnail: photo('gym', 322),
    ...card(1, 'month'),
    price: 228,
    reward: 20,
    music: '',
    description: '每邀请一位好友购买，返现 20 元。',
    is_exclusive: 1,
    total: 50,
    sold_before: 9,
    start_time: seconds(-3, '09:00'),
    end_time: seconds(4, '22:00'),
  },
])

interface Reward {
  id: number
  rebate_id: number
  member_id: number
  money: number
}

/**
 * The sums are multiples of a reward of 3 yuan: 45 stands for 15 buyers. All belong to rebate 1,
 * so another rebate's ranking starts empty.
 */
const rewards = new Collection<Reward>(() =>
  [
    [3, 45],
    [7, 33],
    [9, 27],
    [12, 12],
    [15, 6],
  ].map(([member_id, money]) => ({ rebate_id: 1, member_id: member_id!, money: money! })),
)

export const rebateOf = (id: number): Rebate => rebates.get(id) ?? refuse('没有找到该返利活动')

const liveOrders = ({ id }: Rebate) => ordersFor(REBATE, id)

/**
 * Takes out the reward, so that the record does not carry it. The price has to come after the
 * spread, which would otherwise leave it a number: 18 becomes '18.00'.
 */
export const rebateRecord = ({ reward: _reward, ...rebate }: Rebate) => ({
  ...promotionRecord(rebate, ordersFor(REBATE, rebate.id)),
  price: rebate.price.toFixed(2),
})

export const rebateBuyers = (rebate: Rebate) => buyersOf(rebate, liveOrders(rebate))

/** Who has earned most by inviting others. */
export function rebateRanking({ id }: Rebate) {
  const totals = new Map<number, number>()
  for (const { member_id, money } of rewards.filter(({ rebate_id }) => rebate_id === id))
    totals.set(member_id, cents((totals.get(member_id) ?? 0) + money))
  // Highest total first; the sort is stable, so equal totals keep the order in which they entered
  // the map.
  return [...totals]
    .sort(([, one], [, other]) => other - one)
    .map(([member_id, total_amount]) => {
      const { avatar: user_avatar, user_nickname: user_name } = members.get(member_id)!
      return { user_avatar, user_name, total_amount }
    })
}

/** Nobody is rewarded for an invitation of their own. */
function rewardInviter({ member_id, goodsInfo }: Order, rebate: Rebate) {
  // An order whose invite_id names no member ends here without a reward.
  const inviter = members.get(Number(goodsInfo.invite_id))
  if (!inviter || inviter.id === member_id) return
  // Balance, bill and reward row belong together: the bill explains the change in the wallet,
  // while the ranking reads only the rewards.
  inviter.balance = cents(inviter.balance + rebate.reward)
  const { reward: money, name } = rebate
  bills.add({ member_id: inviter.id, title: `返利奖励-${name}`, money, create_time: moment() })
  rewards.add({ rebate_id: rebate.id, member_id: inviter.id, money })
}

sellAtVenue(REBATE, {
  offer(call, member) {
    const rebate = rebateOf(call.number('rebate_id', '请选择返利活动'))
    const live = liveOrders(rebate)
    // A paid order does not stop a member from buying again; an unpaid one for this same rebate
    // does.
    if (live.some((order) => order.member_id === member.id && !isPaid(order)))
      refuse('您有未支付的返利订单，请先完成支付')
    checkPromotion(rebate, live, member)
    const { goods } = promotionRecord(rebate, live)
    const invite_id = call.number('invite_id')
    return atVenue(venueOf(rebate.venue_id), {
      price: rebate.price,
      goodsInfo: { id: rebate.id, name: goods.name, image: rebate.thumbnail, invite_id },
    })
  },
  paid(order) {
    const rebate = rebateOf(Number(order.goodsInfo.id))
    handOver(rebate, order)
    rewardInviter(order, rebate)
  },
})
