import { randomBytes } from 'node:crypto'
import { refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { onReset } from '../collection.ts'
import type { Member } from '../members/members.ts'
import { managedBy, type Organisation, organisations } from './organisations.ts'

const organisationByToken = new Map<string, number>()
onReset(() => organisationByToken.clear())

/** Gives the manager of an organisation the token of its back office. */
export function grantManagerToken(member: Member) {
  const { id, name } = managedBy(member) ?? refuse('您还不是单位管理员')
  const token = randomBytes(24).toString('hex')
  organisationByToken.set(token, id)
  return { token, tenant_id: id, tenant_name: name }
}

/** The organisation whose manager calls the back office. */
export const managedOrganisation = (call: Call): Organisation =>
  organisations.get(organisationByToken.get(call.header('token')) ?? 0) ??
  refuse('管理员登录已过期，请重新进入')
