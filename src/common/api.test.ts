// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest'
import settings from '@settings'
import { sendRequest } from '@/runtime/http'
import { prompts } from '@/runtime/prompts'
import { storage } from '@/runtime/storage'
import { needsLogin } from './answers'
import { api } from './api'
import { config } from './config'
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

test('a refusal rejects with its message and shows nothing', async () => {
  answer({ code: 10002, msg: '不行' })
  await expect(api.post(api.cert.apply)).rejects.toBe('不行')
  expect(prompts.toast).toBeUndefined()
})

test('a refused login ends, unless its token was only due to be renewed', async () => {
  const renewal = { code: 1, msg: '', data: { token: 'new' } }
  const over = { code: 10001, msg: '请先登录', data: null }
  vi.mocked(sendRequest).mockImplementation(async ({ url, header }) => {
    const isNew = header?.['xx-token'] === 'new'
    const data = url === config.resetToken ? renewal : isNew ? { ...renewal, data: 7 } : over
    return { statusCode: 200, data, header: {} }
  })
  expect(await api.get(api.cert.detail)).toBe(7)
  expect(storage.get('token')).toBe('new')

  answer(over)
  await expect(api.get(api.cert.detail)).rejects.toSatisfy(needsLogin)
  expect(storage.has('user_info')).toBe(false)
})
