import { afterEach, expect, test, vi } from 'vitest'
import { sendRequest } from './http'

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

const never = new Promise<never>(() => {})

test.each([
  ['no answer comes', () => never],
  ['an answer stops half way', async () => ({ status: 200, text: () => never })],
])('a submission ends although %s and nobody hears its abort', async (_case, fetch) => {
  vi.useFakeTimers()
  vi.stubGlobal('fetch', fetch)
  const sending = sendRequest({ url: 'https://city.example/order', method: 'POST' })
  const failure = expect(sending).rejects.toEqual({ errMsg: '请求超时' })
  await vi.advanceTimersByTimeAsync(60_000)
  await failure
})

test('rows that hold nothing are left out, other empty places stay', async () => {
  const body = { list: [null, { id: 1, labels: [null] }], extra: [5, null, '海边'] }
  vi.stubGlobal('fetch', async () => new Response(JSON.stringify(body)))
  const { data } = await sendRequest({ url: 'https://city.example/lists' })
  expect(data).toEqual({ list: [{ id: 1, labels: [] }], extra: [5, null, '海边'] })
})
