import { expect, openPage, test } from './appTest.ts'

test('Elements are measured in the page, hidden ones are not', async ({ page, quiet }) => {
  await page.goto('/')
  await page.locator('[data-page]').waitFor()
  await openPage(page, '/packageE/setting/feedback')
  await quiet()
  const boxes = await page.evaluate(async () => {
    const { currentPage } = window.lanling!
    const device = await window.lanling!.device()
    const scope = currentPage()!.instance!
    scope.$el.style = 'display: block; padding: 0'
    scope.$el.innerHTML = `
      <p class="start" style="height:500px;margin:0"></p>
      <p class="mark" style="height:2000px;margin:0"></p>
      <p class="hidden" style="display:none"></p>`
    const mark = await device.CalcDistince(scope, '.mark')
    device.ScrollTo(200)
    return [
      mark && mark.top,
      await device.CalcTopDistince(scope, '.start'),
      await device.CalcDistince(scope, '.hidden'),
      await device.CalcDistince(scope, '.missing'),
    ]
  })
  expect(boxes).toEqual([500, -200, 0, 0])
})

test('A list reads on when its page’s end comes near, and only while it can be seen', async ({
  page,
  quiet,
}) => {
  await page.route('**/v1/news/page**', async (route) => {
    const from = 15 * Number(new URL(route.request().url()).searchParams.get('page'))
    const items = Array.from({ length: 15 }, (_, index) => ({ id: from + index, title: '新闻' }))
    await route.fulfill({ json: { code: 1, msg: '', data: { items } } })
  })
  await page.goto('/packageB/news/list?type=1')
  const rows = page.locator('.zir-page').getByText('新闻')
  const toEnd = () => page.evaluate(() => window.lanling!.device().then((it) => it.ScrollTo(1e5)))
  await expect(rows).toHaveCount(15)
  await toEnd()
  await expect(rows).toHaveCount(30)

  await toEnd()
  await expect(rows).toHaveCount(45)
  await page.locator('.zir-page').evaluate((list) => (list.style.display = 'none'))
  await toEnd()
  await quiet()
  await expect(rows).toHaveCount(45)
})

test('A bar over a picture shows its title once the page is scrolled, also after a page above it', async ({
  page,
}) => {
  await page.goto('/packageA/activity/trendy-detail?id=1')
  const title = page.locator('.page-bar h1')
  const scrollTo = (top: number) =>
    page.evaluate((top) => window.lanling!.device().then((it) => it.ScrollTo(top)), top)
  await expect(title).toHaveText('海边飞盘局')
  await expect(title).toBeHidden()
  await scrollTo(200)
  await expect(title).toBeVisible()
  await openPage(page, '/packageE/setting/feedback')
  await page.getByRole('button', { name: '返回' }).click()
  await expect(title).toBeVisible()
  await scrollTo(0)
  await expect(title).toBeHidden()
})
