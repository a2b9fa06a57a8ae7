import { Collection } from '../collection.ts'
import { DEMO_MEMBER, type Member, members } from '../members/members.ts'
import { cents } from '../money.ts'
import { moment, newestFirst } from '../seeded.ts'

const ways = { 管理员: 1, 活动: 2, 基金分配: 3, 订单: 4, 订场: 6, 单次票: 7 } as const
type Way = keyof typeof ways

/** A change of somebody's sports fund. */
export interface FundRecord {
  id: number
  member_id: number
  way: Way
  /** In yuan; below 0 for an expense. */
  money: number
  before: number
  memo: string
  create_time: string
  /** What was paid with it or given back; 0: nothing. */
  order_id: number
}

/** What the demo member's fund is made of; the years count from this one. */
const SEEDS: [year: number, date: string, way: Way, money: number, memo: string][] = [
  [-1, '01-08 09:00:00', '基金分配', 300, '年度运动基金'],
  [-1, '03-16 19:20:00', '订场', -86.4, '临城体育中心羽毛球场'],
  [-1, '06-02 18:05:00', '单次票', -25.6, '海滨游泳馆单次票'],
  [-1, '11-21 20:10:00', '订场', -128, '临城体育中心网球场'],
  [0, '01-01 00:05:00', '基金分配', 200, '年度运动基金'],
]

export const fundRecords = new Collection<FundRecord>(() => {
  let balance = 0
  return SEEDS.map(([year, date, way, money, memo]) => {
    const before = balance
    balance = cents(balance + money)
    const create_time = `${new Date().getFullYear() + year}-${date}`
    return { member_id: DEMO_MEMBER, way, money, before, memo, create_time, order_id: 0 }
  })
})

const isSpent = ({ way }: FundRecord) => ways[way] >= ways.订单

/** Pays into a member's fund or out of it. */
export function moveFund(
  member: Member,
  money: number,
  memo: string,
  order_id = 0,
  way: Way = '订单',
): void {
  const { id: member_id, fund: before } = member
  fundRecords.add({ member_id, way, money, before, memo, create_time: moment(), order_id })
  member.fund = cents(before + money)
}

const recordsOf = (member_id: number) =>
  fundRecords.filter((record) => record.member_id === member_id)

const sum = (records: FundRecord[]) => cents(records.reduce((total, { money }) => total + money, 0))

/** All that somebody was ever given. */
export const fundReceivedBy = (member_id: number) =>
  sum(recordsOf(member_id).filter((record) => !isSpent(record)))

/** A member's changes, the latest first, as the app reads them. */
export const fundRecordsOf = ({ id }: Member) =>
  newestFirst(recordsOf(id)).map(({ member_id, way, money, before, ...record }) => ({
    ...record,
    username: members.get(member_id)!.user_nickname,
    ways: ways[way],
    ways_name: way,
    money: money.toFixed(2),
    before: before.toFixed(2),
    after: (before + money).toFixed(2),
  }))

/** A member's years, the latest first. */
export function fundYearsOf({ id }: Member) {
  const own = recordsOf(id)
  const years = [...new Set(own.map(({ create_time }) => create_time.slice(0, 4)))]
  return years
    .sort()
    .reverse()
    .map((year) => {
      const records = own.filter(({ create_time }) => create_time.startsWith(year))
      const spent = records.filter(isSpent)
      return {
        year: Number(year),
        count: spent.filter(({ money }) => money < 0).length,
        out: cents(-sum(spent)),
        income: sum(records.filter((record) => !isSpent(record))),
      }
    })
}
