import { chromium, type BrowserContextOptions, type Page } from '@playwright/test'
import { requireChromium } from './chromium.ts'
import { logIn } from './demoLogin.ts'
import { watchFaults } from './faults.ts'
import { tapPatiently } from './patientTaps.ts'
import { watchQuiet } from './quiet.ts'
import { findRunningApp } from './runningApp.ts'
import './sandboxOnly.ts'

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

/** Functions handed to the page call this helper of the program that compiles our scripts. */
export const nameHelper = 'window.__name = (named) => named'

export interface Phone {
  page: Page
  /** What the console said so far, and which requests went wrong. */
  messages: string[]
  /** Waits until the page has loaded what it asks for. */
  quiet(): Promise<void>
  close(): Promise<void>
}

/**
 * Opens a page of the app on a phone's screen, for trying things by hand:
 * `const { page } = await openPhone('/pages/user/index', { login: true })`, or `login: 2` for another member.
 */
export async function openPhone(
  address = '/',
  options: { login?: boolean | 2 | 3 } = {},
): Promise<Phone> {
  const app = (await findRunningApp()) ?? (await startOwnServers())
  const browser = await chromium.launch({ executablePath: requireChromium() })
  const context = await browser.newContext({ ...phoneScreen, baseURL: app })
  await context.addInitScript(nameHelper)
  if (options.login) await logIn(context, app, Number(options.login))
  tapPatiently(context)
  const page = await context.newPage()
  const messages = watchFaults(page)
  page.on('console', (message) => {
    if (message.type() === 'error' || message.text().startsWith('[vite]')) return
    messages.push(`console.${message.type()}: ${message.text()}`)
  })
  const quiet = watchQuiet(page)
  await ignoreChangedFiles(page)
  await page.goto(address)
  await page.locator('[data-page]').first().waitFor()
  await quiet()
  return { page, messages, quiet, close: () => browser.close() }
}

/** Somebody who writes a file meanwhile must not reload the page: the server's news go unheard. */
function ignoreChangedFiles(page: Page): Promise<void> {
  return page.routeWebSocket(/^ws:\/\/[^/]+\/\?token=/, () => {})
}

async function startOwnServers(): Promise<string> {
  const { startServers } = await import('./servers.ts')
  return startServers({ quiet: true })
}
