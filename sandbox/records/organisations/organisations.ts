import type { TenantRecord } from '../../../src/domains/organisations/records.ts'
import type { Values } from '../../call.ts'
import { Collection } from '../collection.ts'
import type { Member } from '../members/members.ts'
import { cityOfDistrict } from '../regions.ts'
import { moment } from '../seeded.ts'
import { table } from '../table.ts'

export const ApplicationStatus = { rejected: -1, review: 0, approved: 1 } as const

/** A company, an office or a school whose staff do sport together; a member has applied to run it. */
export interface Organisation extends Pick<TenantRecord, 'id' | 'name' | 'type' | 'logo'> {
  manager_id: number
  status: number
  /** Why the application was rejected. */
  fail_reason: string
  /** Where its staff train. */
  venue_ids: number[]
  /** What else the application says. */
  details: Values
  create_time: string
}

/** name|type|manager|status|venues|district|address */
const ORGANISATIONS = `
澄屿港务集团|1|1|1|1,4|330902|港务大道 1号
望潮区文化馆|2|8|1|8|330903|听潮路 26号
衢屿船舶修造厂|1|9|0||330921|船厂路 8号
望潮区实验学校|4|5|-1||330903|学府路 12号`

export const organisations = new Collection<Organisation>(() =>
  table(ORGANISATIONS).map(([name, type, manager, status, venues, district_code, address]) => ({
    name: name!,
    type: Number(type),
    logo: '',
    manager_id: Number(manager),
    status: Number(status),
    fail_reason: Number(status) < 0 ? '单位名称与证照不一致' : '',
    details: {
      province_code: `${district_code!.slice(0, 2)}0000`,
      city_code: cityOfDistrict(district_code!),
      district_code,
      address,
    },
    create_time: moment(-30, '10:00'),
    venue_ids: venues!.split(',').filter(Boolean).map(Number),
  })),
)

/** The member's application for an organisation of a kind; of any, an approved one comes first. */
export function applicationOf(member?: Member, type = 0): Organisation | undefined {
  const own = organisations.filter(
    (one) => one.manager_id === member?.id && (!type || one.type === type),
  )
  return own.find(({ status }) => status === ApplicationStatus.approved) ?? own.at(-1)
}

/** The organisation that the member runs. */
export function managedBy(member?: Member): Organisation | undefined {
  const application = applicationOf(member)
  return application?.status === ApplicationStatus.approved ? application : undefined
}
