import { listOf } from '@/common/answers'
import { SimpleRequest } from '@/common/SimpleRequest'
import type { FundRecord } from '@/domains/organisations/records'
import { cityNow } from '@/values/cityTime'

const { simpleConfig, ask } = SimpleRequest

/** A year of the member's sports fund. */
export interface StaffFundYear {
  year: number
  /** Orders that were paid with it. */
  count: number
  /** Spent and received, in yuan. */
  out: number | string
  income: number | string
  list: FundRecord[]
}

const yearOf = ({ create_time }: FundRecord) => Number(create_time?.slice(0, 4))

/** The years with the changes of each. */
export async function readFundYears(): Promise<StaffFundYear[]> {
  const [years, records] = await Promise.all([
    ask({ url: simpleConfig.govUserRecordYearList, data: { page: 1, size: 100 } }),
    readRecords(),
  ])
  return listOf<StaffFundYear>(years).map((row) => ({
    ...row,
    list: records.filter((record) => yearOf(record) === Number(row.year)),
  }))
}

const ALL = 999_999

async function readRecords(): Promise<FundRecord[]> {
  const data = { page: 1, size: ALL }
  return listOf(await ask({ url: simpleConfig.govUserRecordList, data }))
}

/** What the fund received in the current year. */
export const incomeOfThisYear = (years: StaffFundYear[]) =>
  Number(years.find(({ year }) => Number(year) === cityNow().getFullYear())?.income ?? 0)
