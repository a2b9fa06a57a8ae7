import type { AddressInfo } from 'node:net'
import type { Server } from 'node:http'
import { afterAll, beforeAll, beforeEach } from 'vitest'
import { startSandbox } from './server.ts'

/** Runs a sandbox for the tests of a file, fresh for each; gives the way to ask it as a member. */
export function testSandbox() {
  let server: Server
  let address: string

  beforeAll(async () => {
    server = await startSandbox(0, () => {})
    address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`
  })
  afterAll(() => server.close())
  beforeEach(() => send(0, '/sandbox/reset', {}))

  /** Member 0 is a visitor; with a body it is a POST. */
  async function send(member: number, path: string, body?: object, headers?: object) {
    const response = await fetch(address + path, {
      method: body ? 'POST' : 'GET',
      headers: {
        'content-type': 'application/json',
        ...(member && { 'XX-Token': `sandbox-member-${member}` }),
        ...headers,
      },
      body: body && JSON.stringify(body),
    })
    return response.json()
  }

  /** Asks the back office of the organisation that a member manages. */
  async function manage(member: number, path: string, body?: object) {
    const login = { token: `sandbox-member-${member}` }
    const { data } = await send(0, '/gov/api/v1/permission/auth/loginByMemberToken', login)
    return send(0, `/gov/api/v1${path}`, body, { token: data.token })
  }

  return {
    send,
    manage,
    main: (member: number, path: string, body?: object) => send(member, `/main/api${path}`, body),
  }
}
