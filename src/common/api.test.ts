import { beforeEach, expect, test, vi } from 'vitest'
import settings from '@settings'
import { sendRequest } from '@/runtime/http'
import { prompts } from '@/runtime/prompts'
import { storage } from '@/runtime/storage'
import { api } from './api'
import { storeLogin } from './login'

vi.mock('@/runtime/http', async (original) => ({
  ...(await original<object>()),
  sendRequest: vi.fn(),
}))

function answer(body: unknown) {
  vi.mocked(sendRequest).mockResolvedValue({ statusCode: 200, data: body, header: {} })
}

beforeEach(() => {
  vi.mocked(sendRequest).mockReset()
  storeLogin({ id: 1 }, 'token')
  // Old enough for the main client to renew it.
  storage.set('resetToken_time', 0)
})

test('sends the login as it is, and the city unless the caller names one', async () => {
  answer({ code: 1, msg: '', data: 0 })
  expect(await api.get(api.tidePlay.info + 5, { id: 5 })).toBe(0)
  await api.get(api.common.sport, {}, { header: { 'xx-city-code': '110000' } })
  const login = { 'x-api-key': 'token', 'xx-token': 'token', 'Xx-Device-Type': 'web' }
  expect(vi.mocked(sendRequest).mock.calls.map(([{ url, header }]) => [url, header])).toEqual([
    [`${api.host}/v1/tide-play/info/5`, { ...login, 'XX-City-Code': settings.defaultCityCode }],
    [`${api.host}/v1/common/sport/list`, { ...login, 'XX-City-Code': '110000' }],
  ])
})

test.each([
  [10002, true],
  [10001, false],
])('code %i rejects with the message and shows nothing', async (code, staysLoggedIn) => {
  answer({ code, msg: '不行' })
  await expect(api.post(api.cert.apply)).rejects.toBe('不行')
  expect(prompts.toast).toBeUndefined()
  expect(storage.has('user_info')).toBe(staysLoggedIn)
})
