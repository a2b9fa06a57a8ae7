import { afterEach, expect, test, vi } from 'vitest'
import { sendRequest, uploadFile } from './http'

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

const never = new Promise<never>(() => {})
const url = 'https://city.example/store'

test.each([
  ['no answer comes', () => never],
  ['an answer stops half way', async () => ({ status: 200, text: () => never })],
])('a submission ends although %s and nobody hears its abort', async (_case, fetch) => {
  vi.useFakeTimers()
  vi.stubGlobal('fetch', fetch)
  const sending = sendRequest({ url: 'https://city.example/order', method: 'POST' })
  const failure = expect(sending).rejects.toEqual({ errMsg: '请求超时', unanswered: 'timed out' })
  await vi.advanceTimersByTimeAsync(60_000)
  await failure
})

test.each([
  [
    'members of records',
    { data: { name: null, coach: { id: 1, sex: null } } },
    { data: { coach: { id: 1 } } },
  ],
  ['rows of lists', { data: [null, { id: 1, labels: [null] }] }, { data: [{ id: 1, labels: [] }] }],
])('what is null counts as left out: %s', async (_case, body, read) => {
  expect(await answerTo(body)).toStrictEqual(read)
})

test.each([
  ['the data of an answer that has nothing', { code: 1, data: null }],
  ['gaps between plain values', { data: { paces: [5, null, 6] } }],
])('null stays where it says something: %s', async (_case, body) => {
  expect(await answerTo(body)).toStrictEqual(body)
})

async function answerTo(body: object): Promise<unknown> {
  vi.stubGlobal('fetch', async () => new Response(JSON.stringify(body)))
  return (await sendRequest({ url: 'https://city.example/lists' })).data
}

test('an address leaves the app in the letters that every iPhone takes', async () => {
  const ask = vi.fn<typeof fetch>(async () => new Response('{}'))
  vi.stubGlobal('fetch', ask)
  await sendRequest({ url: 'https://city.example/场馆?type=1|2', data: { name: '一号' } })
  expect(ask.mock.lastCall![0]).toBe(
    'https://city.example/%E5%9C%BA%E9%A6%86?type=1%7C2&name=%E4%B8%80%E5%8F%B7',
  )
})

test('a large file goes by the web view itself, under a name in plain letters', async () => {
  const file = new File(['…'], '海上日出.MP4', { type: 'video/mp4' })
  const ownFetch = vi.fn<typeof fetch>(async () => new Response(file))
  const webFetch = vi.fn<typeof fetch>(async () => new Response('{"key":"1"}'))
  vi.stubGlobal('fetch', ownFetch)
  vi.stubGlobal('window', { CapacitorWebFetch: webFetch })
  const upload = { url: 'https://store.example', filePath: '/海上日出.MP4', name: 'file' }
  await uploadFile({ ...upload, isLarge: true })
  const form = webFetch.mock.calls[0]![1]!.body as FormData
  expect((form.get('file') as File).name).toBe('file.MP4')
  await uploadFile(upload)
  expect(webFetch).toHaveBeenCalledOnce()
})

test.each([
  ['a film', 80, () => uploadFile({ url, filePath: '/a.mp4', name: 'file', isLarge: true })],
  [
    'the record of a long run',
    120,
    () => sendRequest({ url, method: 'POST', data: { tracklist: ' '.repeat(6_000_000) } }),
  ],
])('%s gets the time that a weak network needs', async (_what, seconds, send) => {
  const film = new File([new Uint8Array(20_000_000)], 'a.mp4')
  vi.stubGlobal('fetch', (asked: string) => (asked === url ? never : new Response(film)))
  vi.stubGlobal('window', { CapacitorWebFetch: () => never })
  vi.useFakeTimers()
  const ended = vi.fn()
  send().catch(ended)
  await vi.waitFor(() => expect(vi.getTimerCount()).toBe(1))
  await vi.advanceTimersByTimeAsync((seconds - 1) * 1000)
  expect(ended).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(2000)
  expect(ended).toHaveBeenCalledWith({ errMsg: '请求超时', unanswered: 'timed out' })
})
