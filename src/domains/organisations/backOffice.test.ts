// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { needsLogin } from '@/common/answers'
import { simpleConfig } from '@/common/endpoints/simpleConfig'
import { endLogin, storeLogin } from '@/common/login'
import { FORMER_MEMBER } from '@/common/userInfo'
import { sendRequest } from '@/runtime/http'
import { storage } from '@/runtime/storage'
import { askOffice, readOffice } from './backOffice'

// Only the sending is replaced, so the token exchange, the checks of the member and the reading of
// answers run as they are.
vi.mock('@/runtime/http', async (original) => ({
  ...(await original<object>()),
  sendRequest: vi.fn(),
}))

const url = simpleConfig.managerFundInfo
const answer = { code: 1, msg: '好', data: { balance: 5 } }
const isExchange = (address: string) => address === simpleConfig.managerLoginByUserToken

/**
 * Tells the exchange of the member's token from all other requests by its address, so a test can
 * let one fail without the other.
 */
function answerWith(
  data: unknown,
  exchange: unknown = { code: 1, data: { token: 't', tenant_id: 3 } },
) {
  vi.mocked(sendRequest).mockImplementation(async (request) => ({
    statusCode: 200,
    header: {},
    data: isExchange(request.url) ? exchange : data,
  }))
}

const asked = () => vi.mocked(sendRequest).mock.calls.map(([request]) => request)

// The reset also forgets the recorded calls, which the tests below look up by position.
beforeEach(() => {
  vi.mocked(sendRequest).mockReset()
  storeLogin({ id: 1 }, 'member')
  answerWith(answer)
})

it('reads for the organisation that the token is for', async () => {
  expect(await readOffice(url, (id) => ({ id }))).toEqual(answer.data)
  // Call 0 is the exchange, call 1 the reading. The 3 is the `tenant_id` from the exchange, passed
  // through the callback.
  expect(asked()[1]).toMatchObject({ url, data: { id: 3 }, header: { token: 't' } })
})

it('reads nothing for who manages no organisation, and says why nothing is saved', async () => {
  // The exchange is refused, not lost: `readOffice` turns that into undefined, while `askOffice`
  // passes the message on.
  answerWith(answer, { code: 0, msg: '您还不是单位管理员' })
  expect(await readOffice(url, () => ({}))).toBeUndefined()
  await expect(askOffice(url, {}, 'POST')).rejects.toBe('您还不是单位管理员')
  expect(asked().every((request) => isExchange(request.url))).toBe(true)
  endLogin()
  // `askOffice` cuts a login reason down to its message only when the back office's own answer
  // gives it. A member who isn't logged in must still get a reason that `needsLogin` knows.
  expect(needsLogin(await askOffice(url).catch((reason: unknown) => reason))).toBe(true)
})

it('does not take a lost answer for no organisation', async () => {
  const lost = { errMsg: '网络已断开', unanswered: 'cut off' }
  vi.mocked(sendRequest).mockRejectedValue(lost)
  // The very same object must come out, so that callers can still recognise it with
  // `isUnanswered`.
  await expect(readOffice(url, () => ({}))).rejects.toBe(lost)
})

it('leaves the login alone when the back office refuses its token', async () => {
  answerWith({ code: 10001, msg: '管理员登录已过期' })
  await expect(askOffice(url)).rejects.toBe('管理员登录已过期')
})

it('drops an answer that comes for a former member', async () => {
  // The member changes while the request is under way, so the answer is good but belongs to
  // somebody else.
  vi.mocked(sendRequest).mockImplementationOnce(async () => {
    storeLogin({ id: 2 }, 'other')
    return { statusCode: 200, header: {}, data: answer }
  })
  storage.set('gov_manager_token', 't')
  await expect(askOffice(url)).rejects.toBe(FORMER_MEMBER)
})
