import type { Page, Route } from '@playwright/test'
import { requireChromium } from '../scripts/chromium.ts'
import { sandboxOf } from '../scripts/ports.ts'
import { expect, openPage, test } from './appTest.ts'

test.use({
  loggedIn: true,
  permissions: ['geolocation', 'camera'],
  launchOptions: {
    executablePath: requireChromium(),
    args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
  },
})

interface Place {
  latitude: number
  longitude: number
}

const RUN = '/packageC/constitution/run?activityType=1&id=0'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const stored = <Value>(page: Page, key: string) =>
  page.evaluate((name) => window.lanling!.storage.get(name), key) as Promise<Value>

/** Leads the phone along a way. */
const lead = (page: Page, way: Place[]) =>
  page.evaluate((places) => {
    for (const { latitude, longitude } of places) {
      window.lanling!.simulation.moveTo(Number(latitude), Number(longitude))
      window.lanling!.simulation.walk(12)
    }
  }, way)

/** Opens the school run for a member with a known face, at this hour of yesterday; gives the moment. */
async function openRun(page: Page, app: string, hour: number) {
  const form = new FormData()
  form.append('image', new Blob([crypto.getRandomValues(new Uint8Array(5000))]), 'face.jpg')
  const headers = { 'XX-Token': 'sandbox-member-1' }
  const path = `${sandboxOf(app)}/main/api/user/profile/addFace`
  await fetch(path, { method: 'POST', body: form, headers })
  const moment = await startApp(page, hour)
  await openPage(page, RUN)
  return moment
}

/** Starts the app at this hour of yesterday, on the school's ground; gives the moment. */
async function startApp(page: Page, hour: number) {
  await page.goto('/packageE/help/help')
  await page.waitForFunction(() => window.lanling?.currentPage()?.instance)
  return page.evaluate((hours) => {
    const { simulation } = window.lanling!
    const yesterday = new Date(Date.now() - 86_400_000).setHours(0, hours * 60, 0, 0)
    simulation.setClock(yesterday)
    simulation.moveTo(30.0165, 122.0925)
    return yesterday
  }, hour)
}

/** Holds the stop button until the page asks something. */
async function stop(page: Page, question: string | RegExp) {
  await button(page, '长按结束').hover()
  await page.mouse.down()
  await expect(page.getByText(question)).toBeVisible()
  await page.mouse.up()
}

async function storedRun(page: Page, app: string) {
  await page.locator('[data-page="packageC/constitution/run-detail"]').waitFor()
  const { id } = await page.evaluate(() => window.lanling!.currentPage()!.query)
  const response = await fetch(`${sandboxOf(app)}/main/api/v1/run/record/detail?id=${id}`)
  return (await response.json()).data
}

test('a run along the points in their order, with the own face, counts, also after a restart', async ({
  page,
  app,
}) => {
  await openRun(page, app, 12)
  await button(page, '确定').tap()
  await button(page, '路线打卡点').tap()
  await expect(page.getByText(/4\..+\(距离\d+米\)/)).toBeVisible()
  await button(page, '关闭').tap()
  const questions: Route[] = []
  await page.route('**/canJoinAI*', (route) => void questions.push(route))
  await button(page, '开始').tap()
  await button(page, '开始').tap()
  await expect.poll(() => questions.length).toBe(2)
  await questions[0]!.continue()
  await button(page, '长按结束').waitFor()
  await questions[1]!.continue()

  const [, second] = await stored<Place[]>(page, 'run_markers')
  const route = await stored<Place[]>(page, 'run_routerline')
  await lead(page, [second!])
  expect((await stored<{ points: number }>(page, 'run_base')).points).toBe(0)
  await lead(page, route)

  const question = page.getByText(/^请在\d+秒内完成人脸认证/)
  const show = async (seen: 'own' | 'other') => {
    await fetch(`${sandboxOf(app)}/sandbox/face?seen=${seen}`, { method: 'POST' })
    await button(page, '确定').tap()
    const answer = page.waitForResponse(/checkFace/)
    await button(page, '拍照识别').tap()
    await answer
  }
  await show('other')
  await expect(question).toBeVisible()

  await page.evaluate(() => window.lanling!.storage.written())
  const later = await startApp(page, 12 + 1 / 60)
  await openPage(page, RUN.replace('activityType=1', 'activityType=2'))
  await show('own')
  await expect(button(page, '拍照识别')).toBeHidden()
  await expect(question).toBeHidden()
  await button(page, '继续').tap()

  const { latitude, longitude } = route.at(-1)!
  const further = Array.from({ length: 60 }, (_, step) => step * 0.0002)
  await lead(
    page,
    further.map((north) => ({ latitude: Number(latitude) + north, longitude })),
  )
  const { miles } = await stored<{ miles: number }>(page, 'run_base')
  await page.evaluate((end) => window.lanling!.simulation.setClock(end), later + miles * 360_000)
  await expect(page.getByText(/^0[56]'\d\d"$/).first()).toBeVisible()
  // Whoever stands still and does not end the run after all has no button to go on with.
  const isRunning = () => window.lanling!.currentPage()!.instance!.recorder.isRunning
  await page.evaluate(() => {
    for (let sample = 0; sample < 18; sample++) window.lanling!.simulation.accelerate(0)
  })
  expect(await page.evaluate(isRunning)).toBe(false)
  await stop(page, '是否确定结束运动？')
  await button(page, '取消').tap()
  await page.waitForFunction(isRunning)
  await stop(page, '是否确定结束运动？')
  await button(page, '确定').tap()
  const record = await storedRun(page, app)
  expect(record).toMatchObject({ type: 3, point: 4, is_valid: 1, fail_types: [] })
})

test('a run outside the hours stays a school run that does not count', async ({
  page,
  app,
  faults,
}) => {
  let asked = 0
  await page.route('**/school/profile/rule*', (route) =>
    asked++ ? route.fallback() : route.abort(),
  )
  await openRun(page, app, 23)
  await expect(page.getByText('当前不在跑步规则时间内,跑步将不计入成绩')).toBeVisible()
  expect(asked).toBeGreaterThan(1)
  await button(page, '确定').tap()
  await button(page, '开始').tap()
  await button(page, '长按结束').waitFor()
  await lead(
    page,
    [0, 1, 2, 3].map((step) => ({ latitude: 30.01 + step / 5000, longitude: 122 })),
  )
  await expect(page.getByText(/^00:00:0[1-9]$/).first()).toBeVisible()
  await stop(page, /^您未达到女生所需的最小里程2.00km/)
  await button(page, '上传成绩').tap()
  const { type, is_valid, fail_types } = await storedRun(page, app)
  expect({ type, is_valid }).toEqual({ type: 3, is_valid: 0 })
  expect(fail_types).toContain(3)
  faults.length = 0
})
