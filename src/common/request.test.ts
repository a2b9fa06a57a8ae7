// @vitest-environment happy-dom
import settings from '@settings'
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { sendRequest, uploadFile, type HttpRequest } from '@/runtime/http'
import { openPage } from '@/runtime/pages'
import { prompts } from '@/runtime/prompts'
import { storage } from '@/runtime/storage'
import { config } from './config'
import { api } from './api'
import { isUnanswered, messageOf, needsLogin } from './answers'
import { im } from './im'
import { storeLogin } from './login'
import { request } from './request'
import { showFailure } from './showFailure'

// Only the two functions that reach the network are replaced; the module's other exports stay
// real, so the request code runs as usual.
vi.mock('@/runtime/http', async (original) => ({
  ...(await original<object>()),
  sendRequest: vi.fn(),
  uploadFile: vi.fn(),
}))
vi.mock('@/runtime/pages', async (original) => ({
  ...(await original<object>()),
  openPage: vi.fn(async () => {}),
}))

const HOUR = 60 * 60 * 1000
const url = `${config.host}/some/path`

/** Answers requests by address; all others succeed without data. */
function answer(bodies: Record<string, unknown> = {}, statusCode = 200) {
  // Bodies are matched by the exact address, query included, while the status code applies to all
  // addresses alike.
  vi.mocked(sendRequest).mockImplementation(async ({ url: asked }) => {
    // The answer comes a microtask after the request was sent, so requests started together
    // overlap and a test can log somebody in while one is pending.
    await Promise.resolve()
    return { statusCode, data: bodies[asked] ?? { code: 1, msg: '', data: null }, header: {} }
  })
}

/** What was sent to an address. */
const sentTo = (address: string): HttpRequest[] =>
  vi
    .mocked(sendRequest)
    .mock.calls.map(([sent]) => sent)
    .filter((sent) => sent.url === address)

/**
 * Joins the texts of all reports posted to the webhook; an empty string means that none was sent.
 */
const reports = () =>
  sentTo(settings.errorWebhook)
    .map(({ data }) => data!.content as { text: string })
    .map(({ text }) => text)
    .join()

beforeEach(() => {
  storage.clear()
  // Resetting also drops the implementation, so the default answers have to be set again
  // afterwards.
  vi.mocked(sendRequest).mockReset()
  vi.mocked(openPage).mockClear()
  Object.assign(prompts, { toast: undefined, dialogs: [] })
  answer()
})

describe('headers and common values', () => {
  test('a caller may set every header but the app id, in any case', async () => {
    storage.set('token', 'stored')
    // storeLogin writes the token and its time together; a test that stores the token by hand has
    // to add the time itself, since renewal goes by it.
    storage.set('resetToken_time', Date.now())
    storage.set('curCityCode', { value: '330900' })
    await request.request({ url, header: { 'xx-token': 'own', appid: 'other', extra: '1' } })
    const [{ header, data }] = sentTo(url)
    // The caller's "xx-token" replaces the stored token under the usual spelling instead of
    // standing beside it, while the caller's "appid" loses to the configured one.
    expect(header).toEqual({
      'XX-Token': 'own',
      'XX-Device-Type': 'web',
      appid: config.m_appid,
      extra: '1',
    })
    // The area code is taken from the stored city's value; 11 is what PLATFORM_ID gives for any
    // host but the development one.
    expect(data).toEqual({ area_code: '330900', platform_id: 11 })
  })

  // The last two addresses begin with the home host's text yet lead to other hosts: one continues
  // the host name, the other has the text before an "@". Comparing by prefix would send them the
  // token.
  test.each([
    'https://weather.example/now',
    `${config.host}.example/now`,
    `${config.host}@evil.example`,
  ])('the login stays at home: %s', async (outside) => {
    storeLogin({ id: 1 }, 'secret')
    // The code 10001 ends the login when the home back end sends it; from an outside address it
    // must leave the token stored.
    answer({ [outside]: { code: 10001, msg: 'no' } })
    await request.request({ url: outside })
    expect(sentTo(outside)[0].header).toBeUndefined()
    expect(storage.get('token')).toBe('secret')
  })
})

test.each([
  ['main', () => request.read(url)],
  ['newer', () => api.get(url)],
])('a question to the %s API leaves before the page that asks it is drawn', (_case, ask) => {
  storeLogin({ id: 1 }, 'fresh')
  void ask()
  // Nothing is awaited between the call and this check, so an await placed before the sending
  // would make it fail.
  expect(sentTo(url)).toHaveLength(1)
})

describe('token renewal', () => {
  beforeEach(() => {
    storeLogin({ id: 1 }, 'old')
    // Has to follow storeLogin, which stamps the token with the present time; 41 hours back makes
    // a renewal due.
    storage.set('resetToken_time', Date.now() - 41 * HOUR)
  })

  test('requests at once share one renewal and carry the new token', async () => {
    answer({ [config.resetToken]: { code: 1, msg: '', data: { token: 'new' } } })
    const commit = vi.spyOn(im, 'commit')
    await Promise.all([request.get(url), request.get(url), request.get(url)])
    expect(sentTo(config.resetToken)).toHaveLength(1)
    expect(sentTo(url).map(({ header }) => header?.['XX-Token'])).toEqual(['new', 'new', 'new'])
    // However many requests wait for it, one renewal tells the chat once that the token has
    // changed.
    expect(commit.mock.calls).toEqual([['updateToken']])
  })

  test('a login from a time when the clock went ahead is renewed', async () => {
    // The token's age comes out as minus 41 hours, which a plain "older than" check would take for
    // fresh until the clock caught up.
    storage.set('resetToken_time', Date.now() + 41 * HOUR)
    await request.get(url)
    expect(sentTo(config.resetToken)).toHaveLength(1)
  })

  test.each([
    ['refused', { code: 0, msg: 'no' }],
    ['without a token', { code: 1, msg: '', data: { token: '' } }],
  ])('a renewal %s leaves the old token', async (_case, body) => {
    answer({ [config.resetToken]: body })
    await request.get(url)
    expect(sentTo(url)[0].header?.['XX-Token']).toBe('old')
  })

  // Member 1 is the same person logging in anew, member 2 somebody else. Comparing ids alone would
  // not catch the first case, where the late "new" would overwrite "second".
  test.each([1, 2])(
    'a renewal that comes after a new login of member %i is dropped',
    async (id) => {
      answer({ [config.resetToken]: { code: 1, msg: '', data: { token: 'new' } } })
      // Deliberately not awaited: the second login is stored while the renewal is still under way.
      const asking = request.get(url)
      storeLogin({ id }, 'second')
      await asking
      expect(storage.get('token')).toBe('second')
    },
  )
})

describe('answer codes', () => {
  const over = { code: 10001, msg: '请先登录' }

  test('a refused login ends with all that belongs to it', async () => {
    storeLogin({ id: 1 }, 'token')
    // Set after storeLogin, which clears the keys of the login before; endLogin has to remove this
    // one along with the token.
    storage.set('gov_manager_token', 'manager')
    answer({ [url]: over })
    const error = vi.fn()
    await request.request({ url, error })
    expect(error).toHaveBeenCalledWith('请先登录')
    expect(['user_info', 'token', 'gov_manager_token'].filter(storage.has)).toEqual([])
  })

  test('a token of the caller’s own that is refused leaves the login alone', async () => {
    storeLogin({ id: 1 }, 'token')
    answer({ [url]: over })
    await request.request({ url, header: { 'XX-Token': 'own' } })
    expect(storage.get('token')).toBe('token')
  })

  test.each([
    ['a refusal', over],
    ['data', { code: 1, msg: '', data: { id: 1 } }],
  ])('%s for a former member leaves the next one alone', async (_case, late) => {
    storeLogin({ id: 1 }, 'first')
    vi.mocked(sendRequest).mockImplementation(async () => {
      // Member 2 logs in between the sending and the answer, so the answer belongs to member 1,
      // who is gone.
      storeLogin({ id: 2 }, 'second')
      return { statusCode: 200, data: late, header: {} }
    })
    const success = vi.fn()
    // Whatever the request rejects with goes through showFailure, and the toast must stay empty:
    // the new member hears nothing of the former one's request.
    await request.request({ url, success }).catch(showFailure)
    expect(success).not.toHaveBeenCalled()
    expect(storage.get('token')).toBe('second')
    expect(prompts.toast).toBeUndefined()
  })

  test('the real-name page opens once for several answers, and not for its own request', async () => {
    // The page opens after a delay, so the clock must be faked before the first request starts its
    // timer.
    vi.useFakeTimers()
    const needed = { code: 10002, msg: '' }
    answer({ [url]: needed, [config.GetRealName]: needed })
    await request.request({ url: config.GetRealName })
    expect(prompts.toast).toBeUndefined()
    // Both requests reject, and allSettled waits for the two of them where Promise.all would stop
    // at the first.
    const asked = await Promise.allSettled([request.get(url), request.get(url)])
    expect(asked.map(({ status }) => status)).toEqual(['rejected', 'rejected'])
    await vi.advanceTimersByTimeAsync(2000)
    expect(vi.mocked(openPage).mock.calls).toEqual([['/packageE/setting/realName']])
    vi.useRealTimers()
  })
})

describe('unwrapping', () => {
  // Most of these values are falsy, so unwrapping must not test the data for truth or put a
  // default in its place.
  test.each([0, false, '', null, { id: 1 }])('data %j arrives as it is', async (data) => {
    answer({ [url]: { code: 1, msg: '', data } })
    expect(await request.getData('/some/path')).toEqual(data)
  })

  // Each row gives the code, the options, the expected toast and the number of dialogs. With
  // autoLogin the toast is dropped even for code 0, where no login is offered.
  test.each([
    ['shows the message', 0, {}, '不行', 0],
    ['offers the login when asked to', 10001, { autoLogin: true, jumpUrl: '/p' }, undefined, 1],
    ['is silent with the login offer', 0, { autoLogin: true, jumpUrl: '/p' }, undefined, 0],
    ['is silent when asked to', 0, { autoAlert: false }, undefined, 0],
  ])('a refusal %s', async (_case, code, options, toast, dialogs) => {
    answer({ [url]: { code, msg: '不行' } })
    const reason = await request.getData(url, options).catch((refusal) => refusal)
    // The rejected reason carries the message and the need for a login in all rows, also where
    // nothing is shown.
    expect([messageOf(reason), needsLogin(reason)]).toEqual(['不行', code === 10001])
    expect(prompts.toast?.text).toBe(toast)
    expect(prompts.dialogs).toHaveLength(dialogs)
    // Declines the offer so that no dialog is left waiting; only the row with code 10001 has one.
    prompts.dialogs[0]?.answer(false)
  })

  test.each([
    ['read', 'get'],
    ['send', 'post'],
  ] as const)('%s shows nothing and leaves the values alone', async (call, method) => {
    const values = { id: 7 }
    answer({ [url]: { code: 1, msg: '', data: [1] } })
    expect(await request[call]('/some/path', values)).toEqual([1])
    expect(sentTo(url)[0]).toMatchObject({ method, data: { id: 7, platform_id: 11 } })
    // The common values, such as platform_id, must go into a copy, because the caller may use its
    // object again.
    expect(values).toEqual({ id: 7 })

    answer({ [url]: { code: 10001, msg: '请先登录' } })
    expect(needsLogin(await request[call](url).catch((refusal) => refusal))).toBe(true)
    expect([prompts.toast, prompts.dialogs]).toEqual([undefined, []])
  })

  // "True" means that the request may or may not have been carried out. A 5xx status leaves that
  // open even with a readable refusal such as code 0, but 10001 is a clear no at any status, as is
  // a code that comes with 200 or 400.
  test.each([
    [504, { code: 504, msg: 'Gateway Timeout' }, true],
    [500, { code: 0, msg: '系统繁忙' }, true],
    [502, '<html>', true],
    [500, { code: 10001, msg: '请先登录' }, false],
    [200, { code: 0, msg: '已满' }, false],
    [400, { code: 0, msg: '已满' }, false],
  ])('status %i with %j leaves open what became of the request: %s', async (status, body, open) => {
    answer({ [url]: body }, status)
    const calls = [request.read, request.send, request.getData, request.postData, api.get, api.post]
    const reasons = await Promise.all(calls.map((call) => call(url).catch((reason) => reason)))
    expect(reasons.map(isUnanswered)).toEqual(calls.map(() => open))
    // A body that is no JSON has no message of its own, so the general network error stands in;
    // otherwise the back end's text is kept.
    const said = typeof body === 'string' ? '网络错误' : body.msg
    expect(reasons.map((reason) => messageOf(reason))).toEqual(calls.map(() => said))
  })

  test('what a failing server accepted is accepted', async () => {
    // Success code 1 outweighs the status 500, so the data is handed on instead of an error.
    answer({ [url]: { code: 1, msg: '', data: 7 } }, 500)
    expect(await request.send(url)).toBe(7)
  })

  test('rows of the newer API are found under both names', async () => {
    // The back end names the rows "items"; the result repeats them as "data" and keeps the other
    // fields, here the total.
    answer({ [`${config.newHost}/v1/list`]: { code: 1, msg: '', data: { items: [1], total: 1 } } })
    expect(await request.getDataV4('/v1/list')).toEqual({ items: [1], data: [1], total: 1 })
  })
})

test('uploads that fail are left out, in the order of the rest', async () => {
  answer({ [config.qiniuUploadTokenURL]: { code: 1, msg: '', data: 'permit' } })
  vi.mocked(uploadFile).mockImplementation(async ({ filePath, header }) => {
    // The upload goes to the storage service, which gets the permit but no login header.
    expect(header).toBeUndefined()
    if (filePath === 'b') throw { errMsg: 'lost', unanswered: 'cut off' }
    return {
      statusCode: 200,
      data: filePath === 'c' ? 'oops' : `{"key":"${filePath}"}`,
      header: {},
    }
  })
  expect(await request.batchUploadImage(['a', 'b', 'c', 'd'])).toEqual([
    `${config.qiniuImgHost}/a`,
    `${config.qiniuImgHost}/d`,
  ])
})

test.each([
  [`${config.host}/face`, 'secret'],
  [`${config.host}.example/face`, undefined],
])('a face photo goes to %s with the login “%s”', async (address, token) => {
  storeLogin({ id: 1 }, 'secret')
  // The common beforeEach resets sendRequest but not uploadFile, whose earlier calls would
  // otherwise come first in the list read below.
  vi.mocked(uploadFile).mockReset().mockResolvedValue({ statusCode: 200, data: '{}', header: {} })
  await request.uploadFace({ url: address, filePath: 'face', name: 'image' })
  expect(vi.mocked(uploadFile).mock.calls[0][0].header?.['XX-Token']).toBe(token)
})

test('a face photo that comes with an old login is sent again with the new one', async () => {
  storeLogin({ id: 1 }, 'old')
  storage.set('resetToken_time', 0)
  answer({ [config.resetToken]: { code: 1, msg: '', data: { token: 'new' } } })
  vi.mocked(uploadFile)
    .mockReset()
    .mockImplementation(async ({ header }) => {
      // Accepts the new token alone, so a body with code 1 proves that the photo went out again
      // after the renewal.
      const code = header?.['XX-Token'] === 'new' ? 1 : 10001
      return { statusCode: 200, data: `{"code":${code}}`, header: {} }
    })
  const sent = { url: `${config.host}/face`, filePath: 'face', name: 'image' }
  expect((await request.uploadFace(sent)).data).toBe('{"code":1}')
})

test('an error report names the failure, and nothing that somebody typed or is known of them', async () => {
  const asked = `${url}?id=7&mobile=13800000001`
  const typed = {
    type: 2,
    order_id: '41',
    address: { detail: '海韵路8号', name: '林海' },
    birthday: '1990-01-01',
    content: '晚上见',
    js_code: 'ticket',
    idcard: '330903199001011234',
  }
  const known = { nickname: '阿海' }
  // Code 4 is a refusal, which sets off a report. Its message repeats a typed name and holds a
  // phone number, so masking the fields alone would not be enough.
  answer({ [asked]: { code: 4, msg: '林海已报名，请拨打 05801234567', data: known } })
  await request.post(asked, typed)
  const report = reports()
  // What helps to find the failure stays: ids, types, codes, the rest of the message, and the name
  // of a field such as birthday without its value.
  for (const told of ['id=7', '"type": 2', '"order_id": "41"', '"code": 4', '已报名', 'birthday']) {
    expect(report).toContain(told)
  }
  // Fragments also catch values that were masked only in part; the single character "海" covers the
  // street, the typed name and the nickname at once.
  for (const secret of ['138', '海', '1990', '晚上', 'ticket', '3309', '0580']) {
    expect(report).not.toContain(secret)
  }
})
