import { chromium, type BrowserContextOptions, type Page, type Request } from '@playwright/test'
import { requireChromium } from './chromium.ts'
import { demoLogin } from './demoLogin.ts'
import { findRunningApp } from './runningApp.ts'

export const phoneScreen: BrowserContextOptions = {
  viewport: { width: 390, height: 844 },
  deviceScaleFactor: 2,
  isMobile: true,
  hasTouch: true,
  locale: 'zh-CN',
  timezoneId: 'Asia/Shanghai',
  geolocation: { latitude: 30.01602, longitude: 122.10687 },
  permissions: ['geolocation'],
}

export interface Phone {
  page: Page
  /** What went wrong so far: console messages, script errors, and requests that failed. */
  troubles: string[]
  close(): Promise<void>
}

/** Opens a page of the app on a phone-sized screen: `await openPhone('/pages/user/index', { login: true })`. */
export async function openPhone(address = '/', options: { login?: boolean } = {}): Promise<Phone> {
  const app = (await findRunningApp()) ?? (await startOwnServers())
  const browser = await chromium.launch({ executablePath: requireChromium() })
  const storageState = options.login ? await demoLogin(app) : undefined
  const context = await browser.newContext({ ...phoneScreen, storageState, baseURL: app })
  const page = await context.newPage()
  const troubles = watchTroubles(page)
  const quiet = watchQuiet(page)
  await page.goto(address)
  await page.locator('[data-page]').first().waitFor()
  await quiet()
  return { page, troubles, close: () => browser.close() }
}

async function startOwnServers(): Promise<string> {
  const { startServers } = await import('./servers.ts')
  return startServers({ quiet: true })
}

/** Waits until the page has asked for nothing for a moment. */
function watchQuiet(page: Page): () => Promise<void> {
  const open = new Set<Request>()
  let lastChange = 0
  const note = (change: (request: Request) => unknown) => (request: Request) => {
    change(request)
    lastChange = Date.now()
  }
  page.on(
    'request',
    note((request) => open.add(request)),
  )
  page.on(
    'requestfinished',
    note((request) => open.delete(request)),
  )
  page.on(
    'requestfailed',
    note((request) => open.delete(request)),
  )
  return async () => {
    const end = Date.now() + 10_000
    while (Date.now() < end && (open.size || Date.now() - lastChange < 150)) {
      await page.waitForTimeout(30)
    }
  }
}

export function watchTroubles(page: Page): string[] {
  const troubles: string[] = []
  page.on('console', (message) => {
    const text = message.text()
    if (text.startsWith('[vite]') || text.startsWith('Failed to load resource')) return
    const { url, lineNumber } = message.location()
    troubles.push(`console.${message.type()}: ${text} (${url}:${lineNumber})`)
  })
  page.on('pageerror', (error) => troubles.push(`script error: ${error.stack ?? error.message}`))
  page.on('response', (response) => {
    if (response.status() >= 400) {
      troubles.push(`HTTP ${response.status()}: ${response.request().method()} ${response.url()}`)
    }
  })
  page.on('requestfailed', (request) => {
    const reason = request.failure()?.errorText
    if (reason !== 'net::ERR_ABORTED')
      troubles.push(`${reason}: ${request.method()} ${request.url()}`)
  })
  return troubles
}
