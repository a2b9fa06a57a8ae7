import type { BrowserContextOptions } from '@playwright/test'
import { sandboxOf } from './ports.ts'

/** Browser data in which the sandbox's demo member is logged in. */
export async function demoLogin(app: string): Promise<BrowserContextOptions['storageState']> {
  const values = {
    user_info: await demoMember(sandboxOf(app)),
    token: 'sandbox-member-1',
    resetToken_time: Date.now(),
  }
  const records = Object.entries(values).map(([key, value]) => ({
    key,
    value: JSON.stringify(value),
  }))
  const table = { name: 'values', autoIncrement: false, indexes: [], records }
  const database = { name: 'lanling-storage', version: 1, stores: [table] }
  const origin = { origin: app, localStorage: [], indexedDB: [database] }
  return { cookies: [], origins: [origin] }
}

async function demoMember(sandbox: string): Promise<Record<string, unknown>> {
  const response = await fetch(`${sandbox}/new/api/v1/auth/accountLogin`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ account: '13800000001', password: 'lanling123' }),
  })
  const { code, msg, data } = await response.json()
  if (code !== 1) throw new Error(`The sandbox refuses the demo member: ${msg}`)
  return data.user_info ?? data
}
