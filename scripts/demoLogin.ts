import type { BrowserContextOptions } from '@playwright/test'
import { sandboxOf } from './ports.ts'

/** Browser data in which the sandbox's demo member is logged in, or member 2 or 3. */
export async function demoLogin(
  app: string,
  member = 1,
): Promise<BrowserContextOptions['storageState']> {
  const values = {
    user_info: await memberRecord(sandboxOf(app), member),
    token: `sandbox-member-${member}`,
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

async function memberRecord(sandbox: string, member: number): Promise<Record<string, unknown>> {
  const response = await fetch(`${sandbox}/new/api/v1/auth/accountLogin`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ account: `1380000000${member}`, password: 'lanling123' }),
  })
  const { code, msg, data } = await response.json()
  if (code !== 1) throw new Error(`The sandbox refuses member ${member}: ${msg}`)
  return data.user_info ?? data
}
