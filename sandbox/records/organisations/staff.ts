import type { GovMemberRecord } from '../../../src/domains/organisations/records.ts'
import { refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { Collection, type Kept } from '../collection.ts'
import { type Member, members } from '../members/members.ts'
import { table } from '../table.ts'
import { departments } from './departments.ts'
import { fundReceivedBy } from './fundRecords.ts'
import { managedBy, type Organisation, organisations } from './organisations.ts'

export const StaffStatus = { invited: 0, active: 1, resigned: 2 } as const

/** Somebody in an organisation, or invited to it. */
export interface Staff extends Kept<GovMemberRecord, 'avatar'> {
  /** 0 until whoever has the mobile number accepts the invitation. */
  member_id: number
}

/** organisation|member|name|number|department|title|status */
const STAFF = `
1|1|林澜|GW0012|客运部|客运主管|1
1|3|沈追浪|GW0187|调度中心|调度员|0
1|7|桃小雨|GW0033|客运部|票务员|1
1|10|周骏|GW0041|工程部|机修工程师|1
1|12|叶海川|GW0008|引航站|高级引航员|1
1|14|石磊|GW0102|工程部|电气技师|1
1|16|王国强|GW0003|办公室|办公室主任|1
1|17|姜小满|GW0150|客运部|乘务员|1
1|20|许骁|GW0077|调度中心|值班长|1
1|22|高远|GW0091|引航站|引航员|1
1|24|刘正|GW0019|安全部|安全主管|1
1|26|陆飞|GW0166|工程部|起重工|1
1|30|何乐|GW0121|安全部|巡检员|1
2|18|冯筝|WH0006|文艺部|馆员|1
1|19|罗糯|GW0188|客运部|乘务员|0
1|28|徐守正|GW0189|安全部||0`

export const staff = new Collection<Staff>(() =>
  table(STAFF).map(([tenant, member, username, number, department, poster, status]) => {
    const [tenant_id, member_id] = [Number(tenant), Number(member)]
    const { mobile, sex } = members.get(member_id)!
    const isIn = (one: { tenant_id: number; name: string }) =>
      one.tenant_id === tenant_id && one.name === department
    return {
      tenant_id,
      dept_id: departments.find(isIn)!.id,
      member_id: Number(status) ? member_id : 0,
      username: username!,
      poster: poster!,
      number: number!,
      mobile,
      sex,
      status: Number(status),
    }
  }),
)

export const staffOf = (member?: Member) =>
  staff.find(({ member_id, status }) => member_id === member?.id && status === StaffStatus.active)

/** An organisation invites by the mobile number. */
export const invitationOf = ({ mobile }: Member) =>
  staff.find((one) => one.status === StaffStatus.invited && one.mobile === mobile)

export const departmentOf = (record?: Staff): string =>
  departments.get(record?.dept_id ?? 0)?.name ?? ''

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

/** Everybody whom a manager lists: also who has not confirmed yet, but nobody who has resigned. */
export const listedStaff = (test: (record: Staff) => boolean) =>
  staff.filter((record) => record.status !== StaffStatus.resigned && test(record))

/** A staff record as the member reads it. */
export function staffRecord(record: Staff) {
  const { name: tenant_name, type, logo } = organisations.get(record.tenant_id)!
  const { fund } = members.get(record.member_id)!
  const total_balance = fundReceivedBy(record.member_id)
  const dept_name = departmentOf(record)
  return { ...record, dept_name, tenant_name, type, logo, balance: fund, total_balance }
}
