/*
 * Shows a manager the money of an organisation: the fund's account and its movements, what was
 * distributed by year, and what the staff spent. Every request starts from managedOrganisation,
 * which decides whose records are read. The two views of spending share staffFundRecords, isSpent
 * and spentIn, so they agree on what counts as spent; one goes by a period of days, the other by
 * year and kind.
 */
import { readSeconds } from '../../../src/values/dates.ts'
import { answers, refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { cents } from '../../records/money.ts'
import {
  type FundRecord,
  fundRow,
  isSpent,
  orderTypeOf,
} from '../../records/organisations/fundRecords.ts'
import { managedOrganisation } from '../../records/organisations/managerTokens.ts'
import {
  distributionYears,
  fundAccountOf,
  staffFundRecords,
  tenantFundRows,
} from '../../records/organisations/tenantFunds.ts'
import { newestFirst } from '../../records/seeded.ts'

/** The only kind of the staff's records that is listed. */
const SPENDING = 2

/**
 * Spending is kept as negative money, so the sign is turned: -12.5 and -7.5 give 20.
 */
const spentIn = (records: FundRecord[]) =>
  cents(-records.reduce((sum, { money }) => sum + money, 0))

/** A day may come without leading zeros. */
const dayIn = (call: Call, name: string, missing: string) => {
  // A day that can't be read gets the same prompt as a missing one.
  const day = readSeconds(call.text(name, missing))
  return Number.isNaN(day) ? refuse(missing) : day
}

/** What the staff have spent from the first day up to, but without, the last. */
function spending(call: Call) {
  if (call.number('type') !== SPENDING) refuse('请选择记录类型')
  const [from, to] = [
    dayIn(call, 'begin_time', '请选择开始日期'),
    dayIn(call, 'end_time', '请选择结束日期'),
  ]
  const [username, way] = [call.text('username'), call.number('way')]
  const found = staffFundRecords(managedOrganisation(call)).filter((record) => {
    const time = readSeconds(record.create_time)
    // Without a name or a way in the form, that condition lets each record through.
    return (
      isSpent(record) &&
      from <= time &&
      time < to &&
      record.username.includes(username) &&
      (!way || orderTypeOf(record.way) === way)
    )
  })
  // Only data is cut to the page. The total_money below is summed over everything found, so it
  // stays the same from page to page.
  const { data, total, last_page } = call.dataPage(newestFirst(found))
  return {
    total,
    total_money: spentIn(found).toFixed(2),
    count_page: last_page,
    data: data.map(({ member_id: _member, ...record }) => fundRow(record)),
  }
}

/** A year's spending by kind, the most first. */
function statistics(call: Call) {
  const year = call.text('year', '请选择年份')
  // The year is matched as the beginning of the time's text, so "2025" takes "2025-03-16
  // 09:00:00".
  const found = staffFundRecords(managedOrganisation(call)).filter(
    (record) => isSpent(record) && record.create_time.startsWith(year),
  )
  // Rows are grouped by the name of the way, not by its number from orderTypeOf, so two names with
  // the same number would stay two rows.
  const data = [...new Set(found.map(({ way }) => way))]
    .map((name) => ({
      way: orderTypeOf(name),
      name,
      total: spentIn(found.filter(({ way }) => way === name)),
    }))
    .sort((one, other) => other.total - one.total)
  return { data, total: spentIn(found), count: found.length }
}

function distribution(call: Call) {
  const year = call.number('year')
  // Without a year, or with 0, all years are given.
  return distributionYears(managedOrganisation(call)).filter((row) => !year || row.year === year)
}

export default answers({
  gov: {
    '/api/v1/fund/fund/info': (call) => fundAccountOf(managedOrganisation(call)),
    '/api/v1/record/tenant/lists': (call) =>
      call.dataPage(tenantFundRows(managedOrganisation(call))),
    '/api/v1/record/fund/lists': distribution,
    '/api/v1/record/staff/lists': spending,
    '/api/v1/record/staff/statistics': statistics,
  },
})
