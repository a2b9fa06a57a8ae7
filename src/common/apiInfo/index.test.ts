import { expect, it } from 'vitest'
import { ApiInfo } from '.'
import type { ApiEntry, ApiGroup } from './types'

const members = Object.values<ApiGroup>(ApiInfo).flatMap((group) => Object.values(group))
const isEntry = (member: ApiGroup[string]): member is ApiEntry => typeof member.url === 'string'
const entries = members.flatMap((member) => (isEntry(member) ? [member] : Object.values(member)))

it('holds the endpoints of all groups', () => {
  expect(members).toHaveLength(467)
  expect(entries).toHaveLength(507)
})

it('gives every endpoint a path behind the main API or a full address', () => {
  for (const { url } of entries) expect(url).toMatch(/^(\/|https?:\/\/)[\w.]+/)
})

it.each([
  ['a free competition', ApiInfo.Competition.Register.data.expenses],
  ['a free activity', ApiInfo.Activity.Register.data.expenses],
  ['taking back a role in a club', ApiInfo.Club.UserRoleModify.data.is_vice],
  ['switching fast punch-in off', ApiInfo.SocialInstructor.punch.editSetting.data.is_fast],
])('takes the number 0 for %s, but no empty value', (_, { rules }) => {
  const passes = (value: unknown) => rules?.every((rule) => rule.reg(value))
  expect([0, '0', '', undefined].map(passes)).toEqual([true, true, false, false])
})
