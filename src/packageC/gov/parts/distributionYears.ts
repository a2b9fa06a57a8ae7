import { listOf } from '@/common/answers'
import { simpleConfig } from '@/common/endpoints/simpleConfig'
import { readOffice } from '@/domains/organisations/backOffice'
import type { FundDistributionYear } from '@/domains/organisations/records'

/** What an organisation gave its staff, year by year or in one year. */
export async function readDistribution(year?: string): Promise<FundDistributionYear[]> {
  const valuesFor = (tenant_id: number) => ({ tenant_id, ...(year && { year }) })
  return listOf(await readOffice(simpleConfig.managerRecordFundList, valuesFor))
}
