import type { Page } from '@playwright/test'
import { sandboxOf } from '../scripts/ports.ts'
import { expect, test } from './appTest.ts'

test.use({ loggedIn: true })

const RUN_PAGE = '/packageC/constitution/run'
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

async function open(page: Page, address = RUN_PAGE) {
  await page.goto(address)
  await page.waitForFunction(() => window.lanling)
  await button(page, '开始').waitFor()
  await moveTo(page, 30.01)
}

const moveTo = (page: Page, latitude: number) =>
  page.evaluate((north) => window.lanling!.simulation.moveTo(north, 122.11), latitude)

/** Runs a few metres and holds the stop button. */
async function run(page: Page) {
  await button(page, '开始').tap()
  await button(page, '暂停').waitFor()
  for (const latitude of [30.01, 30.0103, 30.0106]) await moveTo(page, latitude)
  await endRun(page)
}

async function endRun(page: Page) {
  await expect(page.getByText(/^\d\d:\d\d:\d[1-9]$/).first()).toBeVisible()
  await button(page, '暂停').tap()
  await page.getByRole('button', { name: '长按结束' }).hover()
  await page.mouse.down()
}

/** Holds the answers of an address back until the returned function is called. */
async function holdBack(page: Page, address: string) {
  let release = () => {}
  const released = new Promise<void>((resolve) => (release = resolve))
  await page.route(address, async (route) => {
    await released
    await route.fallback()
  })
  return release
}

/** Gives the record that the uploaded run has become. */
async function storedRun(page: Page, app: string) {
  await page.locator('[data-page="packageC/constitution/run-detail"]').waitFor()
  await page.mouse.up()
  const { id } = await page.evaluate(() => window.lanling!.currentPage()!.query)
  const response = await fetch(`${sandboxOf(app)}/main/api/v1/run/record/detail?id=${id}`)
  return (await response.json()).data
}

test('a marathon stays one although its list does not come at first', async ({
  page,
  app,
  faults,
}) => {
  let refused = 0
  await page.route('**/marathon/order/lists*', (route) =>
    refused++ ? route.fallback() : route.abort(),
  )
  await open(page, `${RUN_PAGE}?activityType=2&id=1`)
  await expect(page.getByText('赛事场次')).toBeVisible()
  await expect.poll(() => refused).toBeGreaterThan(1)
  await run(page)
  const record = await storedRun(page, app)
  expect(record).toMatchObject({ type: 2, marathon_id: 1, campaign_id: 0 })

  await open(page)
  await expect(page.getByRole('radio', { name: '线上赛事' })).toBeChecked()
  await page.getByRole('radio', { name: '健步' }).tap()
  await run(page)
  const walk = await storedRun(page, app)
  expect(walk).toMatchObject({ type: 4, marathon_id: 0, campaign_id: 0, homework_id: 0 })
  faults.length = 0
})

test('a marathon that is over gives way to one that is under way', async ({ page, app }) => {
  await open(page)
  await page.evaluate(async () => {
    const { storage } = window.lanling!
    storage.set('lastActivityType', 2)
    storage.set('lastActivityId', '4')
    await storage.written()
  })
  const answer = await holdBack(page, '**/marathon/order/lists*')
  await open(page)
  await button(page, '开始').tap()
  await expect(page.getByText('赛事尚未加载，请稍候开始')).toBeVisible()
  answer()
  await expect(page.getByRole('radio', { name: '线上赛事' })).toBeChecked()
  await run(page)
  expect(await storedRun(page, app)).toMatchObject({ type: 2, marathon_id: 1 })
})

test('a marathon that the page was opened for is never changed for another', async ({ page }) => {
  const answer = await holdBack(page, '**/marathon/order/lists*')
  await open(page, `${RUN_PAGE}?activityType=2&id=2`)
  await button(page, '开始').tap()
  await expect(page.getByRole('timer')).toBeVisible()
  const told = page.waitForRequest('**/marathon/record/run')
  answer()
  expect((await told).postDataJSON()).toMatchObject({ marathon_id: '2' })
})

test('a course that comes after the start joins its run', async ({ page, app }) => {
  const answer = await holdBack(page, '**/marathon/point/lists*')
  await open(page, `${RUN_PAGE}?activityType=2&id=1`)
  await button(page, '开始').tap()
  await button(page, '暂停').waitFor()
  await moveTo(page, 30.01)
  answer()
  await page.waitForFunction(
    () => window.lanling!.currentPage()!.instance!.recorder.session.markerPoints.length,
  )
  await page.evaluate(() => window.lanling!.simulation.moveTo(30.015986, 122.118546))
  await endRun(page)
  const { point, pointlist, distance } = await storedRun(page, app)
  expect(distance).toBeGreaterThan(1)
  expect(point).toBe(1)
  expect(pointlist).toMatchObject([{ name: '海岛咖啡补给站', pass: true }, { pass: false }])
})

test('an ended marathon waits for its upload, also when its page is opened anew', async ({
  page,
  app,
  faults,
  quiet,
}) => {
  await page.route('**/v1/run/upload/run', (route) => route.fulfill({ status: 502 }))
  await open(page, `${RUN_PAGE}?activityType=2&id=1`)
  await run(page)
  await expect(page.getByText('数据上传失败,是否重试？(502)')).toBeVisible()
  await page.mouse.up()
  await page.unroute('**/v1/run/upload/run')
  await page.evaluate(() => window.lanling!.storage.written())
  await page.goto(`${RUN_PAGE}?activityType=2&id=1`)
  await expect(page.getByText(/数据上传失败,是否重试/)).toBeVisible()
  await quiet()
  await button(page, '确定').tap()
  const { type, marathon_id, tracklist } = await storedRun(page, app)
  expect({ type, marathon_id }).toEqual({ type: 2, marathon_id: 1 })
  expect(tracklist.length).toBeGreaterThan(2)
  faults.length = 0
})

test('a goal that is cancelled is none', async ({ page }) => {
  await open(page)
  await button(page, '目标').tap()
  await page.getByText('5km').tap()
  await button(page, '确定').tap()
  await expect(page.getByText('当前目标:5公里')).toBeVisible()
  await button(page, '目标').tap()
  await page.getByText('3km').tap()
  await button(page, '取消').tap()
  await expect(page.getByText('当前目标:未设置')).toBeVisible()
})

test('locked controls do nothing until they are unlocked', async ({ page }) => {
  await open(page)
  await button(page, '开始').tap()
  await button(page, '锁定').tap()
  await expect(button(page, '暂停')).toBeHidden()
  const knob = page.getByRole('button', { name: '向右滑动解锁' })
  const { x, y } = (await knob.boundingBox())!
  const push = async (way: number) => {
    // A knob that was let go early first slides back.
    await expect.poll(async () => (await knob.boundingBox())!.x).toBe(x)
    await page.mouse.move(x + 20, y + 20)
    await page.mouse.down()
    await page.mouse.move(x + 20 + way, y + 20, { steps: 4 })
    await page.mouse.up()
  }
  await push(80)
  await expect(button(page, '暂停')).toBeHidden()
  await push(390)
  await expect(button(page, '暂停')).toBeVisible()
})

test('a runner hears of the countdown, and sets how often progress is spoken', async ({ page }) => {
  const spoken: string[] = []
  page.on('request', (request) => {
    const text = /text2audio\?tex=([^&]*)/.exec(request.url())?.[1]
    if (text) spoken.push(decodeURIComponent(decodeURIComponent(text)))
  })
  await open(page)
  await button(page, '开始').tap()
  await button(page, '暂停').waitFor()
  await expect.poll(() => spoken).toEqual(expect.arrayContaining(['3', '2', '1', '开始运动!']))
  await button(page, '设置').tap()
  await page.getByRole('button', { name: /播报频率/ }).tap()
  await page.getByText('每一公里').tap()
  await page.getByRole('switch', { name: '语音播报' }).tap()
  await expect(page.getByRole('button', { name: /播报频率/ })).toContainText('每一公里')
  await page.goBack()
  const known = spoken.length
  await button(page, '暂停').tap()
  await expect(button(page, '继续')).toBeVisible()
  expect(spoken).toHaveLength(known)
})

test('a runner without permission is led to grant it', async ({ page, context }) => {
  await context.clearPermissions()
  await page.addInitScript(() => {
    // Browsers under test cannot deny a permission; the page takes this register's word.
    const { permissions } = navigator
    const query = permissions.query.bind(permissions)
    permissions.query = async (wanted) => {
      const status = await query(wanted)
      const isDenied = wanted.name === 'geolocation' && status.state !== 'granted'
      return isDenied ? ({ state: 'denied' } as PermissionStatus) : status
    }
  })
  await page.goto('/packageC/constitution/constitution')
  await page.getByRole('button', { name: '去跑步' }).tap()
  await expect(page.getByRole('button', { name: /定位/ })).toContainText('授予权限')
  await context.grantPermissions(['geolocation'])
  await expect(page.getByRole('dialog')).toBeHidden()
  await expect(page.getByRole('button', { name: '去跑步' })).toBeVisible()
})

test('a school refuses a number that it does not know, and admits another', async ({ page }) => {
  await page.goto('/packageC/constitution/school-authentication?type=1')
  await expect(page.getByText('认证成功')).toBeVisible()
  await page.goto('/packageC/constitution/school-authentication?type=2')
  const row = (name: string) => page.getByRole('button', { name: new RegExp(`^${name}`) })
  await row('院系').tap()
  await expect(page.getByText('请先选择学校')).toBeVisible()
  await row('学校').tap()
  await page.getByPlaceholder('请输入关键字以搜索').fill('职业')
  await page.getByText('澄屿职业技术学院').tap()
  await row('院系').tap()
  await page.getByText('体育部').tap()
  await row('学校').tap()
  await page.getByPlaceholder('请输入关键字以搜索').fill('海洋')
  await page.getByText('澄屿海洋大学').tap()
  await expect(row('院系')).toContainText('请选择')
  await row('院系').tap()
  await page.getByText('图书馆').tap()
  await page.getByLabel('姓名').fill('林澜')
  await page.getByLabel('工号').fill('12')
  await row('性别').tap()
  await page.getByText('女', { exact: true }).tap()
  await page.getByRole('button', { name: '提交审核' }).tap()
  await expect(page.getByText('学校没有该工号')).toBeVisible()
  await page.getByLabel('工号').fill('T1024')
  await page.getByRole('button', { name: '提交审核' }).tap()
  await expect(page.getByText('认证成功')).toBeVisible()
  await page.goto('/packageC/constitution/school-authentication?type=2')
  await expect(page.getByText('澄屿海洋大学')).toBeVisible()
})
