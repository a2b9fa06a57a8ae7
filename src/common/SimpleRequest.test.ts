// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest'
import { managerToken } from './request/managerToken'
import { sendRequest } from '@/runtime/http'
import { storage } from '@/runtime/storage'
import { endLogin, storeLogin } from './login'
import { SimpleRequest } from './SimpleRequest'

vi.mock('@/runtime/http', async (original) => ({
  ...(await original<object>()),
  sendRequest: vi.fn(),
}))

const { simpleConfig, request, parseResponse } = SimpleRequest
const exchangeAddress = simpleConfig.managerLoginByUserToken
const manager = { token: 'manager', tenant_id: 3 }

/** Answers the exchange of tokens; all else succeeds. */
function answerExchange(data: unknown, statusCode = 200) {
  vi.mocked(sendRequest).mockImplementation(async ({ url }) =>
    url === exchangeAddress
      ? { statusCode, data, header: {} }
      : { statusCode: 200, data: { code: 1, msg: '', data: 'fine' }, header: {} },
  )
}

const sent = () => vi.mocked(sendRequest).mock.calls.map(([{ url, header }]) => [url, header])

beforeEach(() => {
  vi.mocked(sendRequest).mockReset()
  storage.clear()
  storeLogin({ id: 1 }, 'member')
  answerExchange({ code: 1, msg: '', data: manager })
})

test('back-office calls exchange the login once and carry nothing but the manager token', async () => {
  const url = simpleConfig.managerFundInfo
  const ask = () =>
    new Promise((resolve, fail) => void request({ url, manage: true, success: resolve, fail }))
  expect(await parseResponse((await ask()) as never)).toBe('fine')
  await ask()
  expect(sent()).toEqual([
    [exchangeAddress, undefined],
    [url, { token: 'manager' }],
    [url, { token: 'manager' }],
  ])
  expect(vi.mocked(sendRequest).mock.calls[0][0].data).toEqual({
    token: 'member',
    area_code: '',
    platform_id: 11,
  })
})

test('a back-office call to another server carries no token', async () => {
  const url = 'https://office.example/fund'
  await request({ url, manage: true })
  expect(sent().at(-1)).toEqual([url, {}])
})

test.each([
  ['a refusal', { code: 0, msg: '不是管理员' }, 200, '不是管理员'],
  ['an answer without a token', { code: 1, msg: '', data: {} }, 200, expect.any(String)],
  ['a broken back office', '', 502, expect.objectContaining({ msg: '网络异常 502' })],
])('%s gives no manager token and the call is not sent', async (_case, body, status, reason) => {
  answerExchange(body, status)
  await expect(request({ url: simpleConfig.managerFundInfo, manage: true })).rejects.toEqual(reason)
  expect(sent()).toHaveLength(1)
  expect(storage.has('gov_manager_token')).toBe(false)
})

test('without a login there is no manager token, not even a stored one', async () => {
  endLogin()
  storage.set('gov_manager_token', 'left over')
  await expect(managerToken()).rejects.toBeTruthy()
  expect(storage.has('gov_manager_token')).toBe(false)
  expect(sendRequest).not.toHaveBeenCalled()
})

test('a manager token that comes after another login is dropped', async () => {
  const asking = managerToken()
  storeLogin({ id: 2 }, 'other')
  await expect(asking).rejects.toBeTruthy()
  expect(storage.has('gov_manager_token')).toBe(false)
})
