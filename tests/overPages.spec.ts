import type { Page } from '@playwright/test'
import { expect, openPage as open, test } from './appTest.ts'
import { touchScreen } from './finger.ts'

test.use({ loggedIn: true })

const SETTINGS = '/packageE/setting/setting'
const PROFILE = '/packageE/info/info'

const paths = (page: Page) =>
  page.evaluate(() => window.lanling!.openPages().map(({ path }) => path))

const openSheets = (page: Page) => page.getByRole('dialog').filter({ visible: true })

/** Opens the profile above the home tab, and on it the choice of the sex. */
async function openSheet(page: Page) {
  await page.goto('/')
  await expect(page.locator('[data-page]')).toBeVisible()
  await open(page, PROFILE)
  await page.getByText('性别').tap()
  await expect(openSheets(page)).toHaveCount(1)
}

test('A sheet belongs to its page, and goes first with the back key', async ({ page }) => {
  await openSheet(page)
  await open(page, '/packageE/help/help')
  await expect(openSheets(page)).toHaveCount(0)
  await page.goBack()
  await expect(openSheets(page)).toHaveCount(1)
  await page.goBack()
  await expect(openSheets(page)).toHaveCount(0)
  await expect.poll(() => paths(page)).toEqual(['pages/index/index', PROFILE.slice(1)])
})

test('The back key answers a question with no', async ({ page }) => {
  await page.goto(SETTINGS)
  await page.getByRole('button', { name: '退出登录' }).tap()
  const question = page.getByText('请确认是否退出登录')
  await expect(question).toBeVisible()
  await page.goBack()
  await expect(question).toBeHidden()
  await expect.poll(() => paths(page)).toEqual([SETTINGS.slice(1)])
  expect(await page.evaluate(() => window.lanling!.storage.has('user_info'))).toBe(true)
})

test('A question whose code a weak line has lost is asked once it is better', async ({
  page,
  faults,
}) => {
  await page.route('**/assets/PromptDialog-*', (route) => route.abort())
  await page.goto(SETTINGS)
  const lost = page.waitForEvent('requestfailed')
  await page.getByRole('button', { name: '退出登录' }).tap()
  await lost
  await page.unroute('**/assets/PromptDialog-*')
  await expect(page.getByText('请确认是否退出登录')).toBeVisible()
  faults.length = 0
})

test('Further taps on a confirmation hit nothing below it', async ({ page }) => {
  await page.goto(SETTINGS)
  await page.getByRole('button', { name: '退出登录' }).tap()
  const confirm = page.getByRole('button', { name: '确定' })
  // Waits until it is in its place.
  await confirm.hover()
  const { x, y, width, height } = (await confirm.boundingBox())!
  const hits = await page.evaluate(
    async ([left, top]) => {
      const hit: (string | null)[] = []
      for (let tap = 0; tap < 4; tap++) {
        const target = document.elementFromPoint(left, top) as HTMLElement
        target.click()
        hit.push(target.closest('[data-page]') && target.innerText)
        await Promise.resolve().then(() => {})
      }
      return hit
    },
    [x + width / 2, y + height / 2],
  )
  expect(hits).toEqual([null, null, null, null])
  await expect.poll(() => paths(page)).toEqual(['pages/user/index'])
})

test('A second tap on a question does not answer the one behind it', async ({ page }) => {
  await page.clock.install()
  await page.goto(SETTINGS)
  await page.waitForFunction(() => window.lanling?.currentPage()?.instance)
  await page.evaluate(() => {
    const { $tool } = window.lanling!.currentPage()!.instance!
    for (const title of ['清除缓存', '重新登录']) void $tool.confirm({ title, msg: '' })
  })
  const cancel = page.getByRole('button', { name: '取消' })
  await cancel.hover()
  const { x, y } = (await cancel.boundingBox())!
  await page.clock.pauseAt(Date.now() + 60_000)
  await page.touchscreen.tap(x + 9, y + 9)
  await expect(page.getByRole('dialog', { name: '重新登录' })).toBeVisible()
  await page.touchscreen.tap(x + 9, y + 9)
  await page.clock.runFor(1000)
  await expect(page.getByRole('dialog', { name: '重新登录' })).toBeVisible()
})

test('Quick taps on a new page hit nothing, those on the way back lead on back', async ({
  page,
}) => {
  // What is still moving could be missed.
  await page.emulateMedia({ reducedMotion: 'reduce' })
  await page.clock.install()
  await page.goto('/')
  for (const address of [SETTINGS, PROFILE, SETTINGS]) await open(page, address)
  await page.clock.pauseAt(Date.now() + 60_000)
  const touch = await touchScreen(page)
  /** Taps on the arrow in the title bar, so long after the tap before; the finger may rest there. */
  const tapArrow = async (pause: number, rest = 0) => {
    await page.clock.runFor(pause)
    const hit = page.evaluate(
      () =>
        new Promise((resolve) => {
          const tell = ({ target }: Event) =>
            resolve((target as Element).closest('button')?.ariaLabel)
          addEventListener('click', tell, { capture: true, once: true })
        }),
    )
    await touch('touchStart', { x: 24, y: 24 })
    await page.clock.runFor(rest)
    await touch('touchEnd')
    return hit
  }
  const openPages = (count: number) =>
    expect.poll(async () => (await paths(page)).length).toBe(count)
  await page.evaluate((to) => void window.lanling!.openPage(to), PROFILE)
  await openPages(5)
  for (const rest of [0, 600, 0]) expect(await tapArrow(350, rest)).toBeUndefined()
  for (const [pause, left] of [
    [450, 4],
    [350, 3],
    [350, 2],
  ] as const) {
    expect(await tapArrow(pause)).toBe('返回')
    await openPages(left)
  }
  await expect.poll(() => paths(page)).toEqual(['pages/index/index', SETTINGS.slice(1)])
})

for (const [what, address, next] of [
  ['a walk', '/packageA/run/enroll-step?id=1', '开始运动'],
  ['a campaign', '/packageA/activity-enroll?id=4', '开始挑战'],
  ["an organisation's activity", '/packageC/gov/activity-detail?id=6', '开始运动'],
] as const) {
  test(`A second tap on the sign-up for ${what} does not start a run`, async ({ page }) => {
    await page.goto(address)
    const signUp = page.getByRole('button', { name: '马上报名' })
    // A page that has only just come takes no tap.
    await signUp.tap({ trial: true })
    const label = await signUp.evaluate(async (button, runs) => {
      const { left, top, width, height } = button.getBoundingClientRect()
      const tap = () => {
        const target = document.elementFromPoint(left + width / 2, top + height / 2) as HTMLElement
        target.click()
        return target.innerText
      }
      tap()
      await new Promise<void>((resolve) => {
        new MutationObserver(
          () => button.textContent.includes(runs) && setTimeout(resolve),
        ).observe(document.body, { subtree: true, childList: true, characterData: true })
      })
      return tap()
    }, next)
    expect(label).toBe('')
    await page.getByRole('button', { name: next }).tap()
    await expect(page.locator('[data-page="packageC/constitution/run"]')).toBeVisible()
  })
}

test.describe('In the frame that a desktop shows', () => {
  test.use({ viewport: { width: 1280, height: 900 }, isMobile: false, hasTouch: false })

  test('a swipe back closes the sheet first, then the page', async ({ page }) => {
    await page.goto('/')
    const phone = page.frameLocator('iframe')
    await expect(phone.locator('[data-page]')).toBeVisible()
    const frame = page.frames()[1]
    const swipe = async () => {
      const { x, y } = (await page.locator('iframe').boundingBox())!
      const border = 10
      await page.mouse.move(x + border + 8, y + 200)
      await page.mouse.down()
      await page.mouse.move(x + 250, y + 200, { steps: 4 })
      await page.mouse.up()
    }
    const openPaths = () =>
      frame.evaluate(() => window.lanling!.openPages().map(({ path }) => path))
    await frame.evaluate((to) => window.lanling!.openPage(to), PROFILE)
    await phone.getByText('性别').click()
    await expect(phone.getByRole('dialog')).toBeVisible()

    await swipe()
    await expect(phone.getByRole('dialog')).toBeHidden()
    expect(await openPaths()).toEqual(['pages/index/index', PROFILE.slice(1)])
    await swipe()
    await expect.poll(openPaths).toEqual(['pages/index/index'])
    await swipe()
    expect(await openPaths()).toEqual(['pages/index/index'])
  })
})
