import settings from '@settings'
import { listOf } from '@/common/answers'
import { simpleConfig } from '@/common/endpoints/simpleConfig'
import { askOffice, managedTenant } from '@/domains/organisations/backOffice'
import type { TenantRecord } from '@/domains/organisations/records'
import type { Region } from '@/pageKit/RegionPicker.vue'

/** What a manager edits of an organisation. */
export interface TenantProfile extends TenantRecord {
  /** The region in words. */
  region: string
}

export interface EditedTenant {
  profile: TenantProfile
  regions: Region[]
}

/** The back office numbers its regions. */
interface NumberedRegion {
  label: string
  value: number | string
  children?: NumberedRegion[]
}

/** The regions that the back office knows; they lie within the country. */
export async function officeRegions(): Promise<Region[]> {
  const { data: country } = await askOffice(simpleConfig.managerRegionList)
  return (listOf<NumberedRegion>(country)[0]?.children ?? []).map(regionOf)
}

const regionOf = ({ label, value, children }: NumberedRegion): Region => ({
  label,
  value: String(value),
  children: children?.map(regionOf),
})

const COMPANY = 1

export const defaultLogo = (type: number) =>
  `${settings.website}/gov/gov_t${Number(type) === COMPANY ? 1 : 2}.png`

/** The names from the province down, as far as the codes are known. */
export function namesOf(regions: Region[], codes: (number | string)[]): string {
  const [code, ...within] = codes
  const region = regions.find(({ value }) => value === String(code))
  return region ? region.label + namesOf(region.children ?? [], within) : ''
}

/** The organisation that the member manages, with the regions to choose from. */
export async function readTenant(): Promise<EditedTenant | undefined> {
  const id = await managedTenant()
  const [regions, { data: tenant }] = await Promise.all([
    officeRegions(),
    askOffice<TenantRecord | undefined>(simpleConfig.managerTenantDetail, { id }),
  ])
  if (!tenant) return undefined
  const { province_code, city_code, district_code, logo } = tenant
  const region = namesOf(regions, [province_code, city_code, district_code])
  return { regions, profile: { ...tenant, region, logo: logo || defaultLogo(tenant.type) } }
}
