import { simpleConfig } from '@/common/endpoints/simpleConfig'
import { readOffice } from '@/domains/organisations/backOffice'

const PAGE_SIZE = 10

/** A page of the changes of an organisation's sports fund, the latest first. */
export const readFundChanges = (page: number) =>
  readOffice(simpleConfig.managerRecordTenantList, (tenant_id) => ({
    tenant_id,
    page,
    size: PAGE_SIZE,
  }))
