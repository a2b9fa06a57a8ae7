// @vitest-environment node
import type { AddressInfo } from 'node:net'
import type { Server } from 'node:http'
import { afterAll, beforeAll, beforeEach, describe, expect, it } from 'vitest'
import { startSandbox } from './server.ts'

let server: Server
let address: string

beforeAll(async () => {
  // Port 0 takes a free port, so the address can only be built once the server listens. The empty
  // function silences the log.
  server = await startSandbox(0, () => {})
  address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`
})
afterAll(() => server.close())

const read = async (path: string, init?: RequestInit) => {
  const response = await fetch(address + path, init)
  return { status: response.status, body: await response.json() }
}
/**
 * Headers given by the caller come last and may replace the content type.
 */
const post = (path: string, values: object, headers = {}) =>
  read(path, {
    method: 'POST',
    headers: { 'content-type': 'application/json', ...headers },
    body: JSON.stringify(values),
  })

it('loads every file of answers', async () => {
  // startSandbox records a file that fails to load in this same list, so an empty list means that
  // all loaded. The test stays outside the describe below, whose reset could wipe such a fault
  // first.
  expect((await read('/sandbox/unknown')).body).toEqual([])
})

describe('the sandbox', () => {
  // Returning the promise makes each test wait until the reset is done.
  beforeEach(() => post('/sandbox/reset', {}))

  it('tells apart the bases and remembers unknown paths', async () => {
    const { status, body } = await post('/main/api/v1/auth/accountLogin', {})
    expect(status).toBe(404)
    expect(body.msg).toContain('/main/api/v1/auth/accountLogin')
    // Exactly one entry: the request for the list itself must not be counted.
    expect((await read('/sandbox/unknown')).body).toHaveLength(1)
  })

  it('logs in by SMS code once, and ends the token at logout', async () => {
    const phone = '13800000002'
    await post('/main/api/v1/user/account/sendSmsCode', { type: 1, phone })
    // Takes the first message as the one just sent; setPassword below relies on the same when it
    // asks twice.
    const [{ code: captcha }] = (await read('/sandbox/sms')).body
    const login = { account: phone, mobile: phone, captcha }
    const { body } = await post('/new/api/v1/auth/mobileLogin', login)
    expect(body).toMatchObject({ code: 1, data: { user_info: { id: 2, mobile: phone } } })
    // The stored password must not travel with the user's data.
    expect(body.data.user_info).not.toHaveProperty('password')
    // The same captcha a second time is refused, as the first login used it up.
    expect((await post('/new/api/v1/auth/mobileLogin', login)).body.code).toBe(0)

    const headers = { 'XX-Token': body.data.token }
    expect((await post('/main/api/user/Public/logout', {}, headers)).body.code).toBe(1)
    // The first logout ended the token, so the second one counts as not logged in.
    expect((await post('/main/api/user/Public/logout', {}, headers)).body).toMatchObject({
      code: 10001,
      msg: '请先登录',
    })
  })

  it('refuses a token that was renewed, and after a new password all but the one that set it', async () => {
    // Gives 1 while a token is valid and 10001 once it is not.
    const codeOf = async (token: string) =>
      (await read('/new/api/v1/member/info', { headers: { 'XX-Token': token } })).body.code
    const first = 'sandbox-member-1'
    const renewal = { refresh_token: first }
    const { body } = await post('/main/api/user/public/resetToken', renewal, { 'XX-Token': first })
    // The old token is refused from the moment the new one exists.
    expect([await codeOf(first), await codeOf(body.data.token)]).toEqual([10001, 1])

    const phone = '13800000001'
    // Each change needs a fresh code. The headers decide whether the change is made with a token,
    // which is what the two calls below compare.
    const setPassword = async (password: string, headers = {}) => {
      await post('/main/api/v1/user/account/sendSmsCode', { type: 1, phone })
      const [{ code: captcha }] = (await read('/sandbox/sms')).body
      await post('/main/api/user/Public/passwordReset', { phone, captcha, password }, headers)
    }
    await setPassword('another1', { 'XX-Token': body.data.token })
    expect(await codeOf(body.data.token)).toBe(1)
    // Sent without a token, so no login is spared and the renewed one ends too.
    await setPassword('another2')
    expect(await codeOf(body.data.token)).toBe(10001)
  })

  it('stores an upload only with an upload token, and gives it back', async () => {
    // Goes through read, not post: with FormData, fetch must write the content type itself,
    // because it holds the boundary between the parts.
    const upload = (token: string) => {
      const body = new FormData()
      body.append('token', token)
      body.append('file', new File(['a picture'], 'me.png', { type: 'image/png' }))
      return read('/upload', { method: 'POST', body })
    }
    expect((await upload('guessed')).status).toBe(401)

    const headers = { 'XX-Token': 'sandbox-member-1' }
    const permit = await read('/main/api/user/Other/uploadToken', { headers })
    const { key } = (await upload(permit.body.data)).body
    // The query asks for a scaled picture; the file still comes back unchanged.
    const file = await fetch(`${address}/files/${key}?imageView2/0/w/450/interlace/1`)
    expect(file.headers.get('content-type')).toBe('image/png')
    expect(await file.text()).toBe('a picture')

    const partOf = async (range: string) => {
      const part = await fetch(`${address}/files/${key}`, { headers: { range } })
      return [part.status, part.headers.get('content-range'), await part.text()]
    }
    // The file has 9 bytes, 0 to 8, and both ends of a range count: 2-5 is "pict".
    expect(await partOf('bytes=2-5')).toEqual([206, 'bytes 2-5/9', 'pict'])
    // A range without a start counts from the end, so -3 means bytes 6 to 8.
    expect(await partOf('bytes=-3')).toEqual([206, 'bytes 6-8/9', 'ure'])
    // Byte 9 lies just past the last one, so no part can be given.
    expect(await partOf('bytes=9-')).toEqual([416, 'bytes */9', ''])
  })
})
