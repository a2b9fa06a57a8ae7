import type { BrowserContext } from '@playwright/test'
import { sandboxOf } from './ports.ts'

/**
 * Logs the sandbox's demo member in, or member 2 or 3, before the app opens. It waits until the browser's
 * database has taken the login; a `storageState` does not, and on a busy machine may be lost.
 */
export async function logIn(context: BrowserContext, app: string, member = 1): Promise<void> {
  const records = await loginRecords(app, member)
  const page = await context.newPage()
  await page.route(app, (route) => route.fulfill({ contentType: 'text/html', body: '' }))
  await page.goto(app)
  await page.evaluate(writeRecords, records)
  await page.close()
}

/** What the app's storage holds of a member who is logged in. */
export async function loginRecords(app: string, member = 1): Promise<[string, string][]> {
  const values = {
    user_info: await memberRecord(sandboxOf(app), member),
    token: `sandbox-member-${member}`,
    resetToken_time: Date.now(),
  }
  return Object.entries(values).map(([key, value]) => [key, JSON.stringify(value)])
}

/** Runs within a page of the app's address that is not the app. */
export function writeRecords(records: [string, string][]): Promise<void> {
  return new Promise((resolve, reject) => {
    const opening = indexedDB.open('lanling-storage', 1)
    opening.onupgradeneeded = () => opening.result.createObjectStore('values')
    opening.onerror = () => reject(opening.error)
    opening.onsuccess = () => {
      const transaction = opening.result.transaction('values', 'readwrite')
      for (const [key, text] of records) transaction.objectStore('values').put(text, key)
      transaction.oncomplete = () => {
        opening.result.close()
        resolve()
      }
      transaction.onabort = () => reject(transaction.error)
    }
  })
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
