/*
 * Changes a member's coins and writes a record of each change, so that the balance and its history
 * move together. Spending and returning coins for an order both go through moveCoins, which takes
 * the direction from the sign.
 */
import { Collection } from '../collection.ts'
import { moment, newestFirst } from '../seeded.ts'
import { type Member } from './members.ts'

const CoinType = { income: 1, expense: 2 } as const

/** Coins that came or went. */
interface CoinRecord {
  id: number
  member_id: number
  /** A value of `CoinType`. */
  type: number
  /**
   * Stored without a sign; the type tells the direction.
   */
  coin: number
  memo: string
  create_time: string
  order_id?: number
  order_type?: number
}

/**
 * Member 1 starts with an income every second day, from 60 to 14 days ago.
 */
const records = new Collection<CoinRecord>(() =>
  Array.from({ length: 24 }, (_, index) => ({
    member_id: 1,
    type: CoinType.income,
    coin: index % 3 ? 10 : 50,
    memo: index % 3 ? '每日签到' : '完成任务',
    create_time: moment(-60 + index * 2, '08:12'),
  })),
)

interface CoinOrder {
  id: number
  type: number
  title: string
}

/** Gives a member coins, or takes them where the number is negative. */
export function moveCoins(member: Member, coin: number, memo: string, order?: CoinOrder): void {
  // A move of 0 leaves no record.
  if (!coin) return
  member.coin += coin
  records.add({
    member_id: member.id,
    type: coin > 0 ? CoinType.income : CoinType.expense,
    coin: Math.abs(coin),
    memo,
    create_time: moment(),
    ...(order && { order_id: order.id, order_type: order.type }),
  })
}

/**
 * Takes a positive number: 200 lowers the balance by 200 and is recorded as an expense of 200.
 */
export const spendCoins = (member: Member, coin: number, order: CoinOrder) =>
  moveCoins(member, -coin, `${order.title}订单抵扣`, order)

export const returnCoins = (member: Member, coin: number, order: CoinOrder) =>
  moveCoins(member, coin, `${order.title}订单退回`, order)

export const coinRecordsOf = (member: Member) =>
  newestFirst(
    records
      .filter(({ member_id }) => member_id === member.id)
      .map(({ id: _id, member_id: _member, ...record }) => record),
  )
