/*
 * Keeps a ledger of the changes to members' sports funds. The seed merges yearly gifts, purchases
 * and prizes into one sequence by date for a member and carries a running balance through it.
 * Later changes go through moveFund, which writes a record with the balance before it and then
 * updates the member. Sums and yearly figures are added up from the ledger, where the way of a
 * change, not the sign of its money, decides between income and spending.
 */
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import type { FundRecord as AppFundRecord } from '../../../src/domains/organisations/records.ts'
import { formatPattern } from '../../../src/values/dates.ts'
import { Collection, type NewRow } from '../collection.ts'
import { type Member, members } from '../members/members.ts'
import { cents } from '../money.ts'
import { moment, newestFirst } from '../seeded.ts'
import { table } from '../table.ts'

/** Why a fund changes, by the number that the app reads. */
const ways = {
  管理员: 1,
  活动: 2,
  基金分配: 3,
  订单: 4,
  会员卡: 5,
  订场: 6,
  单次票: 7,
  商品: 8,
  场馆私教课: 9,
  场馆团课: 10,
  场馆班课: 11,
} as const
export type Way = keyof typeof ways

/** The kinds of orders with a way of their own. */
const ORDERS: Partial<Record<Way, number>> = {
  会员卡: ORDER_TYPE.VENUE_CARD.value,
  订场: ORDER_TYPE.VENUE_SITE.value,
  单次票: ORDER_TYPE.VENUE_TICKET.value,
  商品: ORDER_TYPE.VENUE_VENDING_GOODS.value,
  场馆私教课: ORDER_TYPE.VENUE_PERSONAL.value,
  场馆团课: ORDER_TYPE.VENUE_TEAM.value,
  场馆班课: ORDER_TYPE.VENUE_GRADE.value,
}

/**
 * Ways without an entry in ORDERS, such as 订单, count as mall orders.
 */
export const orderTypeOf = (way: Way) => ORDERS[way] ?? ORDER_TYPE.MALL.value

/** A change of somebody's sports fund. */
export interface FundRecord extends Pick<
  AppFundRecord,
  'id' | 'memo' | 'create_time' | 'order_id'
> {
  member_id: number
  way: Way
  /** In yuan; below 0 for an expense. */
  money: number
  /**
   * The balance just before this change; the one after it is not stored, as fundRow adds it up.
   */
  before: number
}

/** member|date last year, or day of this month|way|yuan|memo */
const PURCHASES = `
1|03-16 19:20|订场|86.4|临城体育中心羽毛球场
1|06-02 18:05|单次票|25.6|海滨游泳馆单次票
1|11-21 20:10|订场|128|临城体育中心网球场
7|11-11 19:00|单次票|30|海滨游泳馆单次票
7|01 08:10|订场|45|临城体育中心羽毛球场
10|10-20 18:00|订场|60|临城体育中心篮球场
10|02 12:35|单次票|30|海滨游泳馆单次票
10|09 18:20|场馆团课|39.9|澜翎健身中心动感单车
12|03 19:05|订场|80|临城体育中心网球场
12|17 20:15|商品|6.5|运动饮料
14|09-15 19:30|订场|45|临城体育中心羽毛球场
14|04 07:50|会员卡|120|海滨游泳馆次卡
16|04-08 09:30|订单|59|自营商城运动毛巾
16|05 17:45|场馆私教课|160|澜翎健身中心私教课
17|06 12:10|单次票|25.6|海滨游泳馆单次票
17|13 18:40|场馆团课|39.9|澜翎健身中心瑜伽
20|08 20:00|订场|60|临城体育中心篮球场
22|07-02 10:00|会员卡|120|海滨游泳馆次卡
22|10 09:15|场馆班课|99|少儿羽毛球班课
24|12 13:25|订单|89|自营商城跑步腰包`

/** What everybody who has a fund was given last year and this year. */
const GIVEN: [years: number, date: string, money: number][] = [
  [-1, '01-08 09:00', 300],
  [0, '01-01 00:05', 200],
]

/** Last autumn's prizes, by member. */
const PRIZES: Record<number, number> = { 14: 300, 16: 200, 22: 100 }

const yearFromNow = (years: number) => new Date().getFullYear() + years

/** Nothing has happened in days to come. */
function timeOf(when: string): string {
  // The length tells the two forms apart: '05 17:45' has 8 characters and is a day of this month,
  // '03-16 19:20' has 11 and is a date of last year.
  const isThisMonth = when.length === 'dd hh:mm'.length
  const period = isThisMonth ? formatPattern(new Date(), 'yyyy-MM') : yearFromNow(-1)
  // Takes the earlier of the entry's time and now; both have the same format, so sorting them as
  // text sorts them by time. On the 5th, an entry for the 17th gets the present moment.
  return [`${period}-${when}:00`, moment()].sort()[0]!
}

type Change = Pick<FundRecord, 'way' | 'money' | 'memo' | 'create_time'>

function changesOf(member_id: number): Change[] {
  const gifts = GIVEN.map(([years, date, money]) => ({
    way: '基金分配' as const,
    money,
    memo: '年度运动基金',
    create_time: `${yearFromNow(years)}-${date}:00`,
  }))
  const purchases = table(PURCHASES)
    .filter(([member]) => Number(member) === member_id)
    .map(([, when, way, yuan, memo]) => ({
      way: way as Way,
      money: -Number(yuan),
      memo: memo!,
      create_time: timeOf(when!),
    }))
  const money = PRIZES[member_id]
  const prizes = money
    ? [{ way: '活动' as const, money, memo: '秋季夜跑月奖金', create_time: timeOf('10-08 09:30') }]
    : []
  // Must be oldest first, because seedFund carries the balance along in this order.
  return [...gifts, ...purchases, ...prizes].sort((one, other) =>
    one.create_time.localeCompare(other.create_time),
  )
}

/**
 * Turns a member's changes into rows that each start where the one before ended. For member 14,
 * the first gift takes 0 to 300, the 45 spent in September leaves 255, and the October prize of
 * 300 makes it 555.
 */
function seedFund(member_id: number): NewRow<FundRecord>[] {
  let balance = 0
  return changesOf(member_id).map((change) => {
    const before = balance
    balance = cents(balance + change.money)
    return { ...change, member_id, before, order_id: 0 }
  })
}

/**
 * A member can have several purchases, so the Set keeps a fund from being seeded twice. Who has no
 * purchase in the table gets no records here, not even the yearly gifts.
 */
export const fundRecords = new Collection<FundRecord>(() =>
  [...new Set(table(PURCHASES).map(([member]) => Number(member)))].flatMap(seedFund),
)

/**
 * Rests on the numbers in `ways`: 1 to 3 are money given, 4 and above are orders, so a new way
 * needs a number on the right side of 订单. A refund stays on the spending side too.
 */
export const isSpent = ({ way }: FundRecord) => ways[way] >= ways.订单

/** Pays into a member's fund or out of it. */
export function moveFund(
  member: Member,
  money: number,
  memo: string,
  order_id = 0,
  way: Way = '订单',
): void {
  // The old balance is read first, so that the record and the new balance start from the same
  // figure: 86 with a money of -25.6 is recorded as before 86 and leaves 60.4.
  const { id: member_id, fund: before } = member
  fundRecords.add({ member_id, way, money, before, memo, create_time: moment(), order_id })
  member.fund = cents(before + money)
}

/** As `moveFund`, for an order that is paid or paid back. */
export function payOrderFromFund(
  member: Member,
  money: number,
  order: { id: number; type: number },
) {
  // An order type that is not in ORDERS gives undefined, and then the default way of moveFund, 订单,
  // applies.
  const way = (Object.keys(ORDERS) as Way[]).find((name) => ORDERS[name] === order.type)
  moveFund(member, money, money < 0 ? '订单支付' : '订单退款', order.id, way)
}

const recordsOf = (member_id: number) =>
  fundRecords.filter((record) => record.member_id === member_id)

const sum = (records: { money: number }[]) =>
  cents(records.reduce((total, { money }) => total + money, 0))

/** All that somebody was ever given. */
export const fundReceivedBy = (member_id: number) =>
  sum(recordsOf(member_id).filter((record) => !isSpent(record)))

/** A change as the app reads it. */
export const fundRow = ({ way, money, before, ...record }: Omit<FundRecord, 'member_id'>) => ({
  ...record,
  ways: ways[way],
  ways_name: way,
  money: money.toFixed(2),
  before: before.toFixed(2),
  after: (before + money).toFixed(2),
})

/** A member's changes, the latest first. */
export const fundRecordsOf = ({ id }: Member) =>
  newestFirst(recordsOf(id)).map(({ member_id, ...record }) => ({
    ...fundRow(record),
    username: members.get(member_id)!.user_nickname,
  }))

const yearsOf = (records: { create_time: string }[]) =>
  [...new Set(records.map(({ create_time }) => create_time.slice(0, 4)))].sort().reverse()

/** A member's years, the latest first. */
export function fundYearsOf({ id }: Member) {
  const own = recordsOf(id)
  return yearsOf(own).map((year) => {
    const records = own.filter(({ create_time }) => create_time.startsWith(year))
    const spent = records.filter(isSpent)
    // A refund lowers `out` but is not counted: payments of 30 and 60 with a refund of 30 give a
    // count of 2 and an `out` of 60.
    return {
      year: Number(year),
      count: spent.filter(({ money }) => money < 0).length,
      out: cents(-sum(spent)),
      income: sum(records.filter((record) => !isSpent(record))),
    }
  })
}
