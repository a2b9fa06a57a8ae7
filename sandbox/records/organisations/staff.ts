import { refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { Collection } from '../collection.ts'
import { type Member, members } from '../members/members.ts'
import { table } from '../table.ts'
import { fundReceivedBy } from './fundRecords.ts'
import { managedBy, type Organisation, organisations } from './organisations.ts'

export const StaffStatus = { invited: 0, active: 1 } as const

/** A member in an organisation, or invited to it. */
export interface Staff {
  id: number
  tenant_id: number
  member_id: number
  /** The name in the organisation. */
  username: string
  /** The staff number. */
  number: string
  dept_name: string
  status: number
}

/** organisation|member|name|number|department|status */
const STAFF = `
1|1|林澜|GW0012|客运部|1
1|3|沈追浪|GW0187|调度中心|0
1|7|桃小雨|GW0033|客运部|1
1|10|周骏|GW0041|工程部|1
1|12|叶海川|GW0008|引航站|1
1|14|石磊|GW0102|工程部|1
1|16|王国强|GW0003|办公室|1
1|17|姜小满|GW0150|客运部|1
1|20|许骁|GW0077|调度中心|1
1|22|高远|GW0091|引航站|1
1|24|刘正|GW0019|安全部|1
1|26|陆飞|GW0166|工程部|1
1|30|何乐|GW0121|安全部|1
2|18|冯筝|WH0006|文艺部|1`

export const staff = new Collection<Staff>(() =>
  table(STAFF).map(([tenant, member, username, number, dept_name, status]) => ({
    tenant_id: Number(tenant),
    member_id: Number(member),
    username,
    number,
    dept_name,
    status: Number(status),
  })),
)

const recordOf = (member: Member | undefined, wanted: number) =>
  staff.find(({ member_id, status }) => member_id === member?.id && status === wanted)

export const staffOf = (member?: Member) => recordOf(member, StaffStatus.active)
export const invitationOf = (member?: Member) => recordOf(member, StaffStatus.invited)

/** Where the member works, or else what the member runs. */
export function organisationOf(member?: Member): Organisation | undefined {
  const own = staffOf(member)
  return own ? organisations.get(own.tenant_id) : managedBy(member)
}

/** The caller's organisation: what else a call names does not count. */
export const ownOrganisation = ({ member }: Call) =>
  organisationOf(member) ?? refuse('您还不是单位成员')

export const colleaguesIn = ({ id }: Organisation) =>
  staff.filter(({ tenant_id, status }) => tenant_id === id && status === StaffStatus.active)

/** A staff record as the member reads it. */
export function staffRecord(record: Staff) {
  const { name: tenant_name, type, logo } = organisations.get(record.tenant_id)!
  const { fund } = members.get(record.member_id)!
  const total_balance = fundReceivedBy(record.member_id)
  return { ...record, tenant_name, type, logo, balance: fund, total_balance }
}
