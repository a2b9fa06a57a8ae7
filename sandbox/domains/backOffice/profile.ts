/*
 * Lets a manager read and edit the organisation they manage, and serves the region tree. The three
 * routes first go through managedOrganisation, so the organisation comes from the call itself and
 * not from an id in the form. An edit is written straight into the shared record, which
 * tenantRecord reads on the next detail call. Region codes are stored as strings and answered as
 * numbers.
 */
import { answers, refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { managedOrganisation } from '../../records/organisations/managerTokens.ts'
import type { Organisation } from '../../records/organisations/organisations.ts'
import { listedStaff } from '../../records/organisations/staff.ts'
import { fundBalanceOf } from '../../records/organisations/tenantFunds.ts'
import { type Region, regionTree } from '../../records/regions.ts'

const LONGEST_NAME = 20

interface NumberedRegion {
  label: string
  value: number
  children?: NumberedRegion[]
}

/** The back office numbers its regions. */
const numbered = ({ label, value, children }: Region): NumberedRegion => ({
  label,
  value: Number(value),
  ...(children && { children: children.map(numbered) }),
})

/**
 * The whole tree hangs under a single root node, so the answer is an array with one entry.
 */
const regions = () => [{ label: '中国', value: 100000, children: regionTree.map(numbered) }]

function tenantRecord(organisation: Organisation) {
  const { id, logo, name, type, details } = organisation
  return {
    id,
    logo,
    name,
    type,
    province_code: Number(details.province_code ?? 0),
    city_code: Number(details.city_code ?? 0),
    district_code: Number(details.district_code ?? 0),
    address: details.address ?? '',
    count: listedStaff(({ tenant_id }) => tenant_id === id).length,
    balance: fundBalanceOf(organisation),
  }
}

/** Staff, balance and kind are not the manager's to change. */
function editTenant(call: Call) {
  const organisation = managedOrganisation(call)
  const name = call.text('name', '请输入名称')
  // A name of exactly 20 is accepted and one of 21 is refused.
  if (name.length > LONGEST_NAME) refuse(`名称不能超过${LONGEST_NAME}个字`)
  // A province code of 0 is refused, while a city or district code of 0 is stored as '0'.
  const region = {
    province_code: String(call.number('province_code') || refuse('请选择所在地区')),
    city_code: String(call.number('city_code')),
    district_code: String(call.number('district_code')),
  }
  const address = call.text('address', '请选择详细地址')
  const logo = call.text('logo', '请上传LOGO')
  // Spreading the old details first keeps the fields that this form does not carry.
  const details = { ...organisation.details, ...region, address }
  // The record is written last, so a refused field leaves it untouched.
  Object.assign(organisation, { name, logo, details })
}

export default answers({
  gov: {
    '/api/v1/common/region/lists': (call) => managedOrganisation(call) && regions(),
    '/api/v1/permission/tenant/detail': (call) => tenantRecord(managedOrganisation(call)),
    '/api/v1/permission/tenant/edit': editTenant,
  },
})
