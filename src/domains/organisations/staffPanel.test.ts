// @vitest-environment happy-dom
import { expect, it, vi } from 'vitest'
import { simpleConfig } from '@/common/endpoints/simpleConfig'
import { storeLogin } from '@/common/login'
import { sendRequest } from '@/runtime/http'
import { storage } from '@/runtime/storage'
import { staffPanel } from './staffPanel'

// Replaces the sending alone; the panel, its requests and the storage work together as usual.
vi.mock('@/runtime/http', async (original) => ({
  ...(await original<object>()),
  sendRequest: vi.fn(),
}))

const { govActivateInfo, govInfo, govAuthInfo, managerLoginByUserToken } = simpleConfig

/** Answers by address; what is not named answers nothing. */
const answerWith = (answers: Record<string, unknown>) =>
  vi.mocked(sendRequest).mockImplementation(async ({ url }) => ({
    statusCode: 200,
    header: {},
    data: { code: 1, msg: '', data: answers[url] ?? null },
  }))

/**
 * Calls are never reset here, so the counts run on: the first `init` makes it 1, the second 2.
 */
const asked = (address: string) =>
  vi.mocked(sendRequest).mock.calls.filter(([{ url }]) => url === address).length

it('shows and stores nothing of an organisation that the member has left or may not manage', async () => {
  storeLogin({ id: 1 }, 'member')
  const panel = staffPanel()
  // The exchange would succeed, but status 0 is not approved. That shows whether the panel asks
  // for a manager's token too early.
  answerWith({
    [govInfo]: { id: 5, tenant_id: 3, tenant_name: '港务集团', logo: '/logo.png', balance: 260 },
    [govAuthInfo]: { status: 0, name: '文旅局', logo: '' },
    [managerLoginByUserToken]: { token: 'manager', tenant_id: 8 },
  })
  panel.init()
  await vi.waitFor(() => expect(panel.employee).toBe(true))
  await vi.waitFor(() => expect(asked(govAuthInfo)).toBe(1))
  expect(storage.get('gov_user_info')).toMatchObject({ tenant_id: 3 })

  // `govInfo` is no longer named and so answers null, which is how the panel learns that the
  // member has left.
  answerWith({ [govAuthInfo]: { status: 0, name: '文旅局', logo: '' } })
  panel.init()
  await vi.waitFor(() => expect(panel.employee).toBe(false))
  await vi.waitFor(() => expect(asked(govAuthInfo)).toBe(2))
  expect(panel.govUserInfo).toEqual({})
  expect(storage.has('gov_user_info')).toBe(false)
  // The exchange was never asked for, as the status is checked before the token.
  expect([panel.admin, asked(managerLoginByUserToken)]).toEqual([false, 0])
})

it('asks nobody again who has just answered an invitation', async () => {
  storeLogin({ id: 2 }, 'member')
  const invitation = { tenant_name: '港务集团', number: '7', username: '阿海' }
  const panel = staffPanel()
  answerWith({ [govActivateInfo]: invitation })
  panel.init()
  await vi.waitFor(() => expect(panel.showActiveInfo).toBe(true))

  // These reads start before the invitation is answered. `join` ends their round, so an answer
  // that still carries the invitation can't set `showActiveInfo` again.
  panel.init()
  panel.join(1)
  answerWith({})
  await vi.waitFor(() => expect(panel.answering.busy).toBe(false))
  // Lets the promises still pending run out first; otherwise the check could pass just before a
  // late answer reopens the question.
  await new Promise((resolve) => setTimeout(resolve))
  expect(panel.showActiveInfo).toBe(false)
})
