import {
  test as base,
  expect,
  type Browser,
  type BrowserContextOptions,
  type Page,
} from '@playwright/test'
import { serveBuild } from '../scripts/builtApp.ts'
import { logIn } from '../scripts/demoLogin.ts'
import { watchFaults } from '../scripts/faults.ts'
import { shownPage, tapPatiently } from '../scripts/patientTaps.ts'
import { phoneScreen } from '../scripts/phone.ts'
import { sandboxOf } from '../scripts/ports.ts'
import { watchQuiet } from '../scripts/quiet.ts'
import { codeHasCome } from './pageQuestions.ts'
import { keepToasts } from './toasts.ts'

interface TestFixtures {
  /** Whether the demo member is logged in: `test.use({ loggedIn: true })`. */
  loggedIn: boolean
  /** What went wrong on the page. A test that provokes faults empties it, else it fails. */
  faults: string[]
  /** Waits until the page has loaded what it asks for. */
  quiet: () => Promise<void>
}

interface WorkerFixtures {
  /** The address of the built app; each worker has its own, and a sandbox with it. */
  app: string
}

/** A test on a phone's screen, with the sandbox's records as they are at its start. */
export const test = base.extend<TestFixtures, WorkerFixtures>({
  app: [
    // oxlint-disable-next-line no-empty-pattern -- fixtures must take their first value apart
    async ({}, use) => {
      const built = await serveBuild(process.env.BUILD_FOLDER ?? 'dist')
      await use(built.address)
      await built.stop()
    },
    { scope: 'worker' },
  ],
  loggedIn: [false, { option: true }],
  baseURL: async ({ app }, use) => use(app),
  context: async ({ context, app, loggedIn }, use) => {
    await fetch(`${sandboxOf(app)}/sandbox/reset`, { method: 'POST' })
    if (loggedIn) await logIn(context, app)
    tapPatiently(context)
    await use(context)
  },
  page: async ({ page }, use) => {
    await keepToasts(page)
    await use(page)
    // Answers may still be on their way when a test has seen what it wants.
    if (!page.isClosed()) await page.unrouteAll({ behavior: 'ignoreErrors' })
  },
  faults: [
    async ({ page }, use) => {
      const faults = watchFaults(page)
      await use(faults)
      expect(faults, 'the page works without faults').toEqual([])
    },
    { auto: true },
  ],
  quiet: async ({ page }, use) => use(watchQuiet(page)),
})

export { expect, shownPage }

/** Opens a page above the others, as a tap does, and waits for its code. */
export async function openPage(page: Page, address: string): Promise<void> {
  await page.waitForFunction(() => window.lanling)
  await page.evaluate((to) => void window.lanling!.openPage(to), address)
  await codeIsThere(page)
}

/** Closes all pages and starts again with this one. */
export async function relaunch(page: Page, address: string): Promise<void> {
  await page.evaluate((to) => void window.lanling!.relaunch(to), address)
  await codeIsThere(page)
}

/** A phone of its own for another member: 2 or 3. */
export async function phoneOf(
  member: number,
  browser: Browser,
  app: string,
  options?: BrowserContextOptions,
): Promise<Page> {
  const context = await browser.newContext({ ...phoneScreen, ...options, baseURL: app })
  await logIn(context, app, member)
  tapPatiently(context)
  return context.newPage()
}

/** Goes on as another member of the sandbox; what is opened next belongs to them. */
export async function become(page: Page, id: number): Promise<void> {
  await page.goto('/')
  await page.waitForFunction(() => window.lanling)
  await page.evaluate(async (member) => {
    const { storage } = window.lanling!
    for (const key of ['gov_user_info', 'gov_manager_info', 'gov_manager_token'])
      storage.remove(key)
    storage.set('user_info', { ...storage.get<object>('user_info'), id: member })
    storage.set('token', `sandbox-member-${member}`)
    await storage.written()
  }, id)
}

/** Waits for the chat's line: what is sent before it is open is lost. */
export async function isConnected(page: Page): Promise<void> {
  await page.waitForFunction(() => window.lanling?.im.state.socketStatus === 1)
}

/** The browser may lose a promise that it is to wait for, so this asks again and again. */
export async function codeIsThere(page: Page): Promise<void> {
  await page.waitForFunction(codeHasCome)
}
