/*
 * Merges two sources into one ledger per organisation: its own changes, seeded here and extended
 * by payFromTenantFund, and the allocations found in its staff's fund records. changesOf turns the
 * sign of those allocations, keeps a running balance from the oldest change on, and returns the
 * list newest first. The rows, the balance, the account and the yearly figures are worked out from
 * it at each call, so no total is stored that could go stale.
 */
import { Collection } from '../collection.ts'
import { cents } from '../money.ts'
import { moment, newestFirst } from '../seeded.ts'
import { table } from '../table.ts'
import { type FundRecord, fundRecords, fundRow, isSpent, type Way } from './fundRecords.ts'
import type { Organisation } from './organisations.ts'
import { staff } from './staff.ts'

/** What an organisation pays into its fund, and the prizes from it. */
interface TenantChange {
  id: number
  tenant_id: number
  way: Way
  money: number
  memo: string
  username: string
  create_time: string
}

/** organisation|years from now|date|way|yuan|memo */
const CHANGES = `
1|-1|01-05 10:00|管理员|5000|年度预算
1|-1|10-08 09:30|活动|-600|秋季夜跑月奖金
1|0|01-01 00:01|管理员|4000|年度预算
2|0|01-01 00:01|管理员|800|年度预算`

/**
 * Years count from the current one: in 2025, "-1" with "10-08 09:30" becomes "2024-10-08
 * 09:30:00".
 */
const tenantChanges = new Collection<TenantChange>(() =>
  table(CHANGES).map(([tenant, years, date, way, yuan, memo]) => ({
    tenant_id: Number(tenant),
    way: way as Way,
    money: Number(yuan),
    memo: memo!,
    username: '',
    create_time: `${new Date().getFullYear() + Number(years)}-${date}:00`,
  })),
)

/** Prizes leave an organisation's fund. */
export const payFromTenantFund = (tenant_id: number, yuan: number, memo: string) =>
  tenantChanges.add({
    tenant_id,
    way: '活动',
    money: -yuan,
    memo,
    username: '',
    create_time: moment(),
  })

/** Changes of the staff's own funds, with the name that the organisation knows. */
export function staffFundRecords({ id }: Organisation) {
  // Fund records know only the member, so staff without a member_id can't be matched and are left
  // out.
  const names = new Map(
    staff
      .filter(({ tenant_id, member_id }) => tenant_id === id && member_id)
      .map(({ member_id, username }) => [member_id, username]),
  )
  // This filter must come before the lookup, which asserts that a name exists.
  return fundRecords
    .filter(({ member_id }) => names.has(member_id))
    .map((record) => ({ ...record, username: names.get(record.member_id)! }))
}

const isGiven = ({ way }: Pick<FundRecord, 'way'>) => way === '基金分配'

const sum = (records: { money: number }[]) =>
  cents(records.reduce((total, { money }) => total + money, 0))

/** All changes of an organisation's fund, the latest first: what its staff are given leaves it. */
function changesOf(organisation: Organisation) {
  // Money that staff receive leaves the organisation: record 7 of 200 yuan becomes id 100007 with
  // -200. The offset keeps these ids apart from those of the organisation's own changes while the
  // latter stay below 100,000.
  const given = staffFundRecords(organisation)
    .filter(isGiven)
    .map((record) => ({ ...record, id: 100_000 + record.id, money: -record.money }))
  const own = tenantChanges.filter(({ tenant_id }) => tenant_id === organisation.id)
  let balance = 0
  // The running balance needs the oldest change first. With 800 paid in and 200 then given out,
  // "before" is 0 and then 800, and 600 remains.
  const oldestFirst = newestFirst([...own, ...given]).reverse()
  return oldestFirst
    .map(({ id, way, money, memo, username, create_time }) => {
      const before = balance
      balance = cents(balance + money)
      return { id, way, money, before, memo, username, create_time, order_id: 0 }
    })
    .reverse()
}

export const tenantFundRows = (organisation: Organisation) => changesOf(organisation).map(fundRow)

export const fundBalanceOf = (organisation: Organisation) => sum(changesOf(organisation))

/** The account as its manager reads it. */
export function fundAccountOf(organisation: Organisation) {
  const changes = changesOf(organisation)
  return {
    balance: sum(changes),
    total_balance: sum(changes.filter(({ way }) => way === '管理员')),
    total_distribute: -sum(changes.filter(isGiven)),
    total_use: -sum(staffFundRecords(organisation).filter(isSpent)),
  }
}

/** What was given out year by year, and how much of it is left. */
export function distributionYears(organisation: Organisation) {
  const records = staffFundRecords(organisation)
  // Only years with an allocation appear, so total_staff is at least 1 and the averages never
  // divide by zero.
  const years = new Set(records.filter(isGiven).map(({ create_time }) => create_time.slice(0, 4)))
  return [...years]
    .sort()
    .reverse()
    .map((year) => {
      const ofYear = records.filter(({ create_time }) => create_time.startsWith(year))
      const given = ofYear.filter(isGiven)
      const total_staff = new Set(given.map(({ member_id }) => member_id)).size
      const [distributed, used] = [sum(given), -sum(ofYear.filter(isSpent))]
      // Compared as text, "2024-12-31 23:59:59" lies before "2025" and "2025-01-01 00:00:00" after
      // it, so the closing balance takes in all changes up to the year's end, earlier years
      // included.
      const next = String(Number(year) + 1)
      const changes = changesOf(organisation).filter(({ create_time }) => create_time < next)
      // With 300 given to two members and 120 spent, total is 180.00, avg_distribute 150.00 and
      // avg_use 60.00. The current year has no closing balance yet.
      return {
        year: Number(year),
        total_staff,
        total_distribute: distributed.toFixed(2),
        balance: year === moment().slice(0, 4) ? '' : sum(changes).toFixed(2),
        total: cents(distributed - used).toFixed(2),
        avg_distribute: (distributed / total_staff).toFixed(2),
        total_use: used.toFixed(2),
        avg_use: (used / total_staff).toFixed(2),
      }
    })
}
