import { Collection } from '../collection.ts'
import type { Member } from '../members/members.ts'
import { table } from '../table.ts'

export const ApplicationStatus = { review: 0, approved: 1 } as const

/** A company, an office or a school whose staff do sport together; a member has applied to run it. */
export interface Organisation {
  id: number
  name: string
  /** 1 a company, 2 a public office, 3 a school. */
  type: number
  logo: string
  manager_id: number
  status: number
  /** Where its staff train. */
  venue_ids: number[]
}

/** name|type|manager|status|venues */
const ORGANISATIONS = `
澄屿港务集团|1|1|1|1,4
望潮区文化馆|2|8|1|8
衢屿船舶修造厂|1|9|0|`

export const organisations = new Collection<Organisation>(() =>
  table(ORGANISATIONS).map(([name, type, manager, status, venues]) => ({
    name,
    type: Number(type),
    logo: '',
    manager_id: Number(manager),
    status: Number(status),
    venue_ids: venues.split(',').filter(Boolean).map(Number),
  })),
)

export const applicationOf = (member?: Member) =>
  organisations.find(({ manager_id }) => manager_id === member?.id)

/** The organisation that the member runs. */
export function managedBy(member?: Member): Organisation | undefined {
  const application = applicationOf(member)
  return application?.status === ApplicationStatus.approved ? application : undefined
}
