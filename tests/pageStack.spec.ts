import type { Page } from '@playwright/test'
import { expect, openPage as open, test } from './appTest.ts'

const FORM = '/packageE/setting/feedback'

const paths = (page: Page) =>
  page.evaluate(() => window.lanling!.openPages().map(({ path }) => path))

test('Pages lie on each other and come back as they were', async ({ page, quiet }) => {
  await page.goto('/')
  await quiet()
  await open(page, `${FORM}?id=1`)
  const scroller = page.locator(`[data-page="${FORM.slice(1)}"] .page-frame__scroller`)
  await scroller.evaluate((element) => {
    window.lanling!.currentPage()!.instance!.$el.style.height = '3000px'
    element.scrollTop = 700
    // Before the browser can tell of the scroll.
    return window.lanling!.openPage('/packageE/help/help')
  })
  await expect(page.getByRole('heading', { name: '帮助中心', level: 1 })).toBeVisible()
  await expect(scroller).toBeHidden()

  await page.getByRole('button', { name: '返回' }).first().click()
  await expect.poll(() => paths(page)).toEqual(['pages/index/index', FORM.slice(1)])
  await expect.poll(() => scroller.evaluate(({ scrollTop }) => scrollTop)).toBe(700)
})

test('The back key closes pages one by one', async ({ page, quiet }) => {
  await page.goto('/')
  await quiet()
  await open(page, `${FORM}?id=1`)
  await open(page, '/packageE/help/help')
  await page.goBack()
  await expect.poll(() => paths(page)).toEqual(['pages/index/index', FORM.slice(1)])
  await page.goBack()
  await expect.poll(() => paths(page)).toEqual(['pages/index/index'])
})

for (const address of ['/teenagers/club/club-member?id=1', '/packageB/club/detail?id=1']) {
  test(`The arrow of a page that a link has opened leads home: ${address}`, async ({ page }) => {
    await page.goto(address)
    await page.getByRole('button', { name: '返回' }).tap()
    await expect(page.locator('[data-page="pages/index/index"]')).toBeVisible()
  })
}

test('A tab closes the pages above it, and unknown pages open nothing', async ({ page, quiet }) => {
  await page.goto('/')
  await quiet()
  await page.getByRole('button', { name: '我的', exact: true }).click()
  await open(page, '/packageE/help/help')
  await page.evaluate(() => window.lanling!.switchTab('/pages/sport/index'))
  expect(await paths(page)).toEqual(['pages/sport/index'])
  const refusal = (address: string) =>
    page.evaluate((to) => window.lanling!.openPage(to).then(() => '', String), address)
  expect(await refusal('/packageE/nowhere')).toContain('packageE/nowhere')
  expect(await refusal('/pages/user/index')).toContain('tab page')
  expect(await paths(page)).toEqual(['pages/sport/index'])
})

test('A page tells its opener what was chosen', async ({ page, quiet }) => {
  await page.goto('/')
  await quiet()
  const chosen = await page.evaluate(async () => {
    const { currentPage, openPage } = window.lanling!
    return new Promise<string>((resolve) => {
      void openPage('/packageE/help/help', { events: { chosen: resolve } }).then(() =>
        currentPage()!.tellOpener('chosen', '篮球'),
      )
    })
  })
  expect(chosen).toBe('篮球')
})

test('What was stored is there after a restart', async ({ page, quiet }) => {
  await page.goto('/')
  await quiet()
  await page.evaluate(() => window.lanling!.storage.set('record', { steps: [1, 2], done: false }))
  await page.evaluate(() => window.lanling!.storage.written())
  await page.reload()
  await quiet()
  const stored = await page.evaluate(() => window.lanling!.storage.get('record'))
  expect(stored).toEqual({ steps: [1, 2], done: false })
})

test('A page that is opened, closed and opened again in one go stays', async ({ page, quiet }) => {
  await page.goto('/')
  await quiet()
  await page.evaluate(async () => {
    const { openPage, goBack } = window.lanling!
    void openPage('/packageE/help/help')
    void goBack()
    void openPage('/packageE/help/help')
    await goBack(0)
  })
  expect(await paths(page)).toEqual(['pages/index/index', 'packageE/help/help'])
})

test('A page whose code does not come says so, and comes with the next try', async ({
  page,
  quiet,
  faults,
}) => {
  await page.goto('/')
  await quiet()
  await page.route('**/assets/setting-*.js*', (route) => route.abort())
  await page.evaluate(() => void window.lanling!.openPage('/packageE/setting/setting'))
  await expect(page.getByText('页面加载失败')).toBeVisible()
  faults.splice(0)
  await page.unroute('**/assets/setting-*.js*')
  await page.getByRole('button', { name: '重试' }).tap()
  await expect(page.getByText('用户协议')).toBeVisible()
})

test('A page that only a newer build has comes with that', async ({ page, quiet, faults }) => {
  await page.goto('/')
  await quiet()
  await page.route('**/assets/setting-*.js*', (route) => route.fulfill({ status: 404 }))
  await page.evaluate(() => void window.lanling!.openPage('/packageE/setting/setting'))
  await expect(page.getByText('页面加载失败')).toBeVisible()
  await page.route('/', (route) =>
    route.fulfill({ contentType: 'text/html', body: '<script src="/assets/newer.js"></script>' }),
  )
  await page.route('**/packageE/setting/setting', async (route) => {
    await page.unroute('**/assets/setting-*.js*')
    await route.continue()
  })
  await page.getByRole('button', { name: '重试' }).tap()
  await expect(page.getByText('用户协议')).toBeVisible()
  faults.length = 0
})

test('Two quick taps open one page, and the last tab that was tapped stays', async ({
  page,
  quiet,
}) => {
  await page.goto('/')
  await quiet()
  await page.evaluate(() => {
    const { openPage, switchTab } = window.lanling!
    void switchTab('/pages/user/index')
    void switchTab('/pages/sport/index')
    void openPage('/packageE/help/help')
    return openPage('/packageE/help/help')
  })
  expect(await paths(page)).toEqual(['pages/sport/index', 'packageE/help/help'])
})

for (const [when, query] of [
  ['that breaks down', ''],
  ['whose content breaks it', '?late=1'],
]) {
  test(`A page ${when} offers another try`, async ({ page, faults }) => {
    await page.goto('/')
    await page.waitForFunction(() => window.lanling)
    await open(page, `/development/trials/breakdown${query}`)
    await expect(page.getByText('加载失败')).toBeVisible()
    expect(faults.splice(0)).toEqual([expect.stringContaining('breaks down once')])
    await page.getByRole('button', { name: '重试' }).tap()
    await expect(page.getByText('修好了')).toBeVisible()
  })
}
