import { Collection } from '../collection.ts'
import { type Order, ordersOf, OrderStatus } from '../orders/orders.ts'
import { moment, newestFirst } from '../seeded.ts'
import { type Member } from './members.ts'

export const CoinType = { income: 1, expense: 2 } as const

/** Coins that a member was given. */
interface CoinIncome {
  id: number
  member_id: number
  coin: number
  memo: string
  create_time: string
}

const incomes = new Collection<CoinIncome>(() =>
  Array.from({ length: 24 }, (_, index) => ({
    member_id: 1,
    coin: index % 3 ? 10 : 50,
    memo: index % 3 ? '每日签到' : '完成任务',
    create_time: moment(-60 + index * 2, '08:12'),
  })),
)

export function giveCoins(member: Member, coin: number, memo: string): void {
  member.coin += coin
  incomes.add({ member_id: member.id, coin, memo, create_time: moment() })
}

const spent = ({ id, type, time, coinNum = 0, title }: Order) => ({
  type: CoinType.expense,
  memo: `${title}订单抵扣`,
  coin: coinNum,
  create_time: moment((time * 1000 - Date.now()) / 86_400_000),
  order_id: id,
  order_type: type,
})

/** All that came in and what orders have used, newest first. */
export const coinRecordsOf = (member: Member) =>
  newestFirst([
    ...incomes
      .filter(({ member_id }) => member_id === member.id)
      .map(({ coin, memo, create_time }) => ({ type: CoinType.income, coin, memo, create_time })),
    ...ordersOf(member, ({ coinNum, status }) => coinNum && status !== OrderStatus.cancelled).map(
      spent,
    ),
  ])
