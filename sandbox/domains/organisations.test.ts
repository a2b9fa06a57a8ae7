// @vitest-environment node
import { expect, it } from 'vitest'
import { testSandbox } from '../testSandbox.ts'

const { main, send } = testSandbox()
const [OUTSIDER, INVITED, MANAGER_ONLY, APPLICANT, OTHER_STAFF] = [2, 3, 8, 9, 18]

it('answers members about their own organisation, whatever they ask for', async () => {
  const team = (member: number) => main(member, '/gov/statistic/team?tenant_id=1')
  expect((await team(1)).data.count).toBeGreaterThan(5)
  expect((await team(OTHER_STAFF)).data.count).toBe(1)
  expect((await team(MANAGER_ONLY)).data.count).toBe(1)
  expect((await team(OUTSIDER)).code).toBe(0)
  const votes = await send(OTHER_STAFF, '/new/api/v1/gov/vote/page?tenant_id=1')
  expect(votes.data.items).toEqual([])
  const ranks = await main(OTHER_STAFF, '/gov/statistic/rank?type=1')
  expect(ranks.data.data.map(({ id }: { id: number }) => id)).toEqual([OTHER_STAFF])
})

it('makes an invited member one of the staff, once', async () => {
  expect((await main(INVITED, '/gov/staff/info')).data).toBeNull()
  expect((await main(INVITED, '/gov/staff/doActivate', { status: 1 })).code).toBe(1)
  expect((await main(INVITED, '/gov/staff/info')).data).toMatchObject({ tenant_id: 1 })
  expect((await main(INVITED, '/gov/staff/doActivate', { status: 1 })).code).toBe(0)
  expect((await main(INVITED, '/gov/staff/getActivate')).code).toBe(0)
})

it.each([
  [1, 1],
  [MANAGER_ONLY, 1],
  [APPLICANT, 0],
  [OTHER_STAFF, 0],
])('lets member %i into the back office: %i', async (member, code) => {
  const body = { token: `sandbox-member-${member}` }
  const answer = await send(0, '/gov/api/v1/permission/auth/loginByMemberToken', body)
  expect(answer.code).toBe(code)
})
