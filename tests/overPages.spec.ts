import type { Page, Request } from '@playwright/test'
import { tapAtOnce } from '../scripts/patientTaps.ts'
import { expect, openPage as open, shownPage, test } from './appTest.ts'
import { swipeUp, touchScreen } from './finger.ts'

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
      const hit: boolean[] = []
      for (let tap = 0; tap < 4; tap++) {
        const target = document.elementFromPoint(left, top)!
        const touch = { detail: 1, bubbles: true, cancelable: true }
        target.dispatchEvent(new PointerEvent('pointerdown', touch))
        hit.push(target.dispatchEvent(new PointerEvent('click', touch)))
        await Promise.resolve().then(() => {})
      }
      return hit
    },
    [x + width / 2, y + height / 2],
  )
  expect(hits).toEqual([true, false, false, false])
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
  await tapAtOnce(page)
  await page.clock.pauseAt(Date.now() + 60_000)
  await page.touchscreen.tap(x + 9, y + 9)
  await expect(page.getByRole('dialog', { name: '重新登录' })).toBeVisible()
  await page.touchscreen.tap(x + 9, y + 9)
  await page.clock.runFor(1000)
  await expect(page.getByRole('dialog', { name: '重新登录' })).toBeVisible()
})

test('A second tap on a view over a page hits nothing below it', async ({ page }) => {
  await page.clock.install()
  await page.goto('/')
  await open(page, PROFILE)
  // On a page that has come back, taps on the arrow count at once.
  await open(page, SETTINGS)
  await page.goBack()
  await expect.poll(() => paths(page)).toEqual(['pages/index/index', PROFILE.slice(1)])
  await page.evaluate(() => void window.lanling!.choosePlace().catch(() => {}))
  // It lies over the arrow that leads back.
  const cancel = page.getByRole('button', { name: '取消' })
  await cancel.hover()
  const { x, y } = (await cancel.boundingBox())!
  await tapAtOnce(page)
  await page.clock.pauseAt(Date.now() + 60_000)
  await page.touchscreen.tap(x + 9, y + 9)
  await expect(cancel).toBeHidden()
  await page.clock.runFor(400)
  await page.touchscreen.tap(x + 9, y + 9)
  await page.clock.runFor(1000)
  expect(await paths(page)).toEqual(['pages/index/index', PROFILE.slice(1)])
})

test('Quick taps on a new page hit nothing, those on the way back lead on back', async ({
  page,
}) => {
  // What is still moving could be missed.
  await page.emulateMedia({ reducedMotion: 'reduce' })
  await page.clock.install()
  await page.goto('/')
  for (const address of [SETTINGS, PROFILE, SETTINGS, PROFILE]) await open(page, address)
  await tapAtOnce(page)
  await page.clock.pauseAt(Date.now() + 60_000)
  const touch = await touchScreen(page)
  /** Taps on the arrow in the title bar, so long after the tap before; the finger may rest there. */
  const tapArrow = async (pause: number, rest = 0) => {
    await page.clock.runFor(pause)
    const tapped = page.evaluate(
      () =>
        new Promise<void>((resolve) => {
          addEventListener('mouseup', () => resolve(), { capture: true, once: true })
        }),
    )
    await touch('touchStart', { x: 24, y: 24 })
    await page.clock.runFor(rest)
    await touch('touchEnd')
    await tapped
  }
  const openPages = (count: number) =>
    expect.poll(async () => (await paths(page)).length).toBe(count)
  await page.evaluate((to) => void window.lanling!.openPage(to), SETTINGS)
  await openPages(6)
  for (const [pause, rest] of [
    [100, 0],
    [500, 800],
    [500, 0],
  ] as const) {
    await tapArrow(pause, rest)
    await openPages(6)
  }
  for (const [pause, left] of [
    [650, 5],
    [350, 4],
    // The second one of a double tap.
    [250, 4],
    [250, 3],
    [350, 2],
  ] as const) {
    await tapArrow(pause)
    await openPages(left)
  }
  await expect.poll(() => paths(page)).toEqual(['pages/index/index', SETTINGS.slice(1)])
})

/** Where a finger taps that hits the button, and orders that the page has sent since. */
async function watchOrders(page: Page, button: string) {
  const orders: Request[] = []
  page.on('request', (request) => {
    if (request.url().endsWith('/order/submit')) orders.push(request)
  })
  const buy = page.getByRole('button', { name: button, exact: true })
  await buy.tap({ trial: true })
  const { x, y, width, height } = (await buy.boundingBox())!
  return { orders, place: { x: x + width / 2, y: y + height / 2 } }
}

const submit = (page: Page) => page.getByRole('button', { name: '提交订单', exact: true })

test('Whoever taps on while the checkout is busy orders nothing', async ({ page }) => {
  await page.goto('/packageA/gym/component/siteDetail/siteDetail?id=3&at=7&index=1')
  await page.locator('.slot-grid .slot-state--free').first().tap()
  const { orders, place } = await watchOrders(page, '立即预定')
  const touch = await touchScreen(page)
  let isOver = false
  const busy = page
    .waitForFunction(() => {
      const buttons = document.querySelectorAll<HTMLElement>('[data-page]:not([inert]) :enabled')
      if (![...buttons].some(({ innerText }) => innerText === '提交订单')) return false
      const end = performance.now() + 800
      while (performance.now() < end);
      return true
    })
    .then(() => (isOver = true))
  while (!isOver) {
    void touch('touchStart', place)
    void touch('touchEnd')
    await page.waitForTimeout(200)
  }
  await busy
  await submit(page).tap()
  await expect(page.getByRole('button', { name: '确认支付' })).toBeVisible()
  expect(orders).toHaveLength(1)
})

test('A busy phone tells of all fingers before the first click, and nothing is ordered', async ({
  page,
}) => {
  await page.goto('/packageA/gym/ticket/detail?id=1&venue_id=1')
  const { orders, place } = await watchOrders(page, '立即购买')
  const tapped = page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        addEventListener('pointerup', ({ timeStamp }) => resolve(timeStamp), { once: true })
      }),
  )
  await page.touchscreen.tap(place.x, place.y)
  await expect(submit(page)).toBeEnabled()
  await page.waitForFunction(() => !window.lanling!.holdsTaps())
  await page.evaluate(
    ({ x, y, start }) => {
      const tell = (type: string, clientY: number, timeStamp = performance.now()) => {
        const touch = { bubbles: true, cancelable: true, clientX: x, clientY, detail: 1 }
        const event = new PointerEvent(type, touch)
        Object.defineProperty(event, 'timeStamp', { value: timeStamp })
        document.elementFromPoint(x, clientY)!.dispatchEvent(event)
      }
      // The last one hits something else.
      for (const [time, above] of [
        [200, 0],
        [400, 0],
        [600, 300],
      ] as const) {
        tell('pointerdown', y - above, start + time)
        tell('pointerup', y - above, start + time + 50)
      }
      for (let tap = 0; tap < 2; tap++) tell('click', y)
    },
    { ...place, start: await tapped },
  )
  await submit(page).tap()
  await expect(page.locator('[data-page="packageE/order/detail"]')).toBeVisible()
  expect(orders).toHaveLength(1)
})

test('A finger that was down before the checkout came orders nothing', async ({ page }) => {
  await page.goto('/packageA/gym/ticket/detail?id=1&venue_id=1')
  const { orders, place } = await watchOrders(page, '立即购买')
  const touch = await touchScreen(page)
  void touch('touchStart', place)
  void touch('touchEnd')
  void touch('touchStart', place)
  await expect(submit(page)).toBeEnabled()
  await page.waitForTimeout(1000)
  await touch('touchEnd')
  await submit(page).tap()
  await expect(page.locator('[data-page="packageE/order/detail"]')).toBeVisible()
  expect(orders).toHaveLength(1)
})

test('Whoever chooses quickly in a sheet is heard', async ({ page }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' })
  await page.clock.install()
  await page.goto('/packageC/constitution/school-choose-class?schoolId=1')
  const filter = page.locator('.course-head__filter')
  const choice = (name: string) => page.getByRole('dialog').getByRole('button', { name })
  await filter.tap({ trial: true })
  await tapAtOnce(page)
  await page.clock.pauseAt(Date.now() + 60_000)
  // The page's clock stands still while the browser draws the sheet.
  for (const one of [filter, choice('星期三'), choice('报名中')]) {
    await one.tap()
    await page.clock.runFor(300)
  }
  for (const name of ['星期三', '报名中'])
    await expect(choice(name)).toHaveAttribute('aria-pressed', 'true')
})

test('A page scrolls as soon as it is there', async ({ page }) => {
  await page.setViewportSize({ width: 390, height: 380 })
  await page.clock.install()
  await page.goto('/')
  for (const address of [SETTINGS, PROFILE]) await open(page, address)
  await tapAtOnce(page)
  await page.clock.pauseAt(Date.now() + 60_000)
  await open(page, SETTINGS)
  expect(await page.evaluate(() => window.lanling!.holdsTaps())).toBe(true)
  await swipeUp(page)
  const scroller = shownPage(page).locator('.page-frame__scroller')
  await expect.poll(() => scroller.evaluate(({ scrollTop }) => scrollTop)).toBeGreaterThan(50)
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
    const hits = await signUp.evaluate(async (button, runs) => {
      const { left, top, width, height } = button.getBoundingClientRect()
      const tap = () => {
        const target = document.elementFromPoint(left + width / 2, top + height / 2)!
        const touch = { detail: 1, bubbles: true, cancelable: true }
        target.dispatchEvent(new PointerEvent('pointerdown', touch))
        return target.dispatchEvent(new PointerEvent('click', touch))
      }
      const first = tap()
      await new Promise<void>((resolve) => {
        new MutationObserver(
          () => button.textContent.includes(runs) && setTimeout(resolve),
        ).observe(document.body, { subtree: true, childList: true, characterData: true })
      })
      return [first, tap()]
    }, next)
    expect(hits).toEqual([true, false])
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
