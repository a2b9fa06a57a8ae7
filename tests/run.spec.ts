import type { Page } from '@playwright/test'
import { sandboxOf } from '../scripts/ports.ts'
import { expect, openPage, test } from './appTest.ts'
import { endLogin, findLoginOver, logInByPassword } from './newLogin.ts'

test.use({ loggedIn: true })

const RUN_PAGE = '/packageC/constitution/run'
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

/** Leads the phone north, some 22 m and 30 steps at a time. */
const walk = (page: Page, first: number, last: number) =>
  page.evaluate(
    ([from, to]) => {
      for (let step = from!; step <= to!; step++) {
        window.lanling!.simulation.moveTo(30.01 + step * 0.0002, 122.11)
        window.lanling!.simulation.walk(30)
      }
    },
    [first, last],
  )

async function openIdle(page: Page) {
  await page.goto(RUN_PAGE)
  await page.waitForFunction(() => window.lanling)
  await button(page, '开始').waitFor()
  await walk(page, 0, 0)
}

async function startRun(page: Page) {
  await openIdle(page)
  await button(page, '开始').tap()
  await button(page, '暂停').waitFor()
}

async function endRun(page: Page) {
  await page.getByRole('button', { name: '长按结束' }).hover()
  await page.mouse.down()
}

const restart = async (page: Page) => {
  await page.evaluate(() => window.lanling!.storage.written())
  await page.goto(RUN_PAGE)
  await page.waitForFunction(() => window.lanling)
}

const clockOf = (page: Page) => page.getByText(/^\d\d:\d\d:\d\d$/).first()

test('a run is paused, resumed, ended and uploaded', async ({ page, app }) => {
  await startRun(page)
  await walk(page, 1, 20)
  await expect(clockOf(page)).not.toHaveText('00:00:00')
  await button(page, '暂停').tap()
  await walk(page, 21, 60)
  await button(page, '继续').tap()
  await walk(page, 61, 80)
  await expect(page.getByText('0.85').first()).toBeVisible()
  await button(page, '暂停').tap()
  await endRun(page)
  await page.locator('[data-page="packageC/constitution/run-detail"]').waitFor()
  await expect(page.getByText('0.85', { exact: true })).toBeVisible()
  await page.getByRole('button', { name: '上滑查看图表' }).tap()
  await expect(page.getByRole('heading', { name: '步频' })).toBeVisible()
  await button(page, '返回地图').tap()
  await expect(page.getByRole('button', { name: '上滑查看图表' })).toBeVisible()
  const { id } = await page.evaluate(() => window.lanling!.currentPage()!.query)
  const response = await fetch(`${sandboxOf(app)}/main/api/v1/run/record/detail?id=${id}`)
  const { data: record } = await response.json()
  expect(record).toMatchObject({ member_id: 1, type: 1, distance: 0.85, campaign_id: 0 })
  expect(record.step).toBeGreaterThan(1000)
  await page.goto(RUN_PAGE)
  await expect(button(page, '开始')).toBeVisible()
  await expect(page.getByText('你有未完成的运动记录')).toBeHidden()
})

test('a run outlives the app and waits for its own runner', async ({ page }) => {
  await startRun(page)
  await walk(page, 1, 20)
  await expect(clockOf(page)).not.toHaveText('00:00:00')
  await restart(page)
  await expect(page.getByText('你有未完成的运动记录,是否继续运动？')).toBeVisible()
  // Ground that is covered before the runner answers does not count either.
  await walk(page, 60, 80)
  await expect(page.getByText('0.42').first()).toBeVisible()

  const logIn = (id: number) =>
    page.evaluate((member) => {
      const { storage } = window.lanling!
      storage.set('user_info', { ...storage.get<object>('user_info'), id: member })
      storage.set('token', `sandbox-member-${member}`)
    }, id)
  await logIn(2)
  await restart(page)
  await expect(button(page, '开始')).toBeVisible()
  await expect(page.getByText('你有未完成的运动记录')).toBeHidden()

  await logIn(1)
  await restart(page)
  await page.getByRole('dialog').getByRole('button', { name: '继续' }).tap()
  await walk(page, 100, 110)
  await expect(page.getByText('0.65').first()).toBeVisible()
})

test('no new run takes the place of one that the phone is still reading after a login', async ({
  page,
}) => {
  await startRun(page)
  await walk(page, 1, 20)
  await expect(clockOf(page)).not.toHaveText('00:00:00')
  await page.evaluate(() => window.lanling!.storage.remove('user_info'))
  await restart(page)
  await button(page, '开始').waitFor()
  await walk(page, 0, 0)
  await button(page, '开始').tap()
  await page.getByText('请登录后再进行跑步').waitFor()
  await page.evaluate((path) => {
    // The database does not answer, and the runner taps as soon as the page is back.
    IDBObjectStore.prototype.getAll = () => ({}) as IDBRequest
    const tapStart = () => {
      if (!window.lanling!.currentPage()!.address.startsWith(path)) requestAnimationFrame(tapStart)
      else document.querySelector<HTMLElement>('.idle-panel__start')?.click()
    }
    tapStart()
  }, RUN_PAGE)
  await logInByPassword(page)
  await page.getByText('你有未完成的运动记录').waitFor()
  const countdown = page.getByRole('timer', { includeHidden: true })
  expect(await countdown.count(), 'nothing is counted down').toBe(0)
  await page.getByRole('dialog').getByRole('button', { name: '继续' }).tap()
  await expect(page.getByText('0.42').first()).toBeVisible()
})

test('a run goes on although its login runs out under another page', async ({ page, app }) => {
  const paths = () => page.evaluate(() => window.lanling!.openPages().map(({ path }) => path))
  const logOut = () =>
    fetch(`${sandboxOf(app)}/main/api/user/Public/logout`, {
      method: 'POST',
      headers: { 'XX-Token': 'sandbox-member-1' },
    })
  await startRun(page)
  await walk(page, 1, 20)
  await openPage(page, '/packageE/mall/address/address')
  await openPage(page, '/packageE/info/info')
  await page.getByPlaceholder('请输入个性签名').fill('边跑边写')
  await logOut()
  await findLoginOver(page)
  await expect(page.getByText('登录已过期，请重新登录')).toBeVisible()
  await button(page, '取消').tap()
  await walk(page, 21, 40)
  await page.goBack()
  await expect.poll(async () => (await paths()).at(-1)).toBe('packageC/constitution/run')
  await expect(page.getByText('0.87').first()).toBeVisible()
  await expect(button(page, '暂停')).toBeVisible()

  // Somebody else who logs in finds nothing of it.
  await openPage(page, '/packageE/login/login')
  await page.getByRole('button', { name: '密码登录' }).tap()
  await page.getByText('我已阅读并同意').tap()
  await page.getByPlaceholder('请输入手机号码').fill('13800000002')
  await page.getByPlaceholder('请输入登录密码').fill('lanling123')
  await page.getByRole('button', { name: '立即登录' }).tap()
  await expect.poll(paths).not.toContain('packageC/constitution/run')
  await openPage(page, RUN_PAGE)
  await expect(button(page, '开始')).toBeVisible()
  await expect(page.getByText('你有未完成的运动记录')).toBeHidden()
})

test('a run stays on top when something leads to a tab, which comes after it', async ({ page }) => {
  const pages = () =>
    page.evaluate(() => window.lanling!.openPages().map(({ path, shown }) => [path, shown]))
  const run = [RUN_PAGE.slice(1), true]
  await startRun(page)
  await walk(page, 1, 20)
  await page.evaluate(() =>
    window.lanling!.simulation.notice('receive', { pathType: 1, url: '/pages/user/index' }),
  )
  await expect.poll(pages).toEqual([['pages/user/index', false], run])
  await openPage(page, '/packageE/entrancearea/signin/coin-task')
  await page.evaluate(() => window.lanling!.switchTab('/pages/sport/index'))
  await expect.poll(pages).toEqual([['pages/sport/index', false], run])
  await walk(page, 21, 40)
  await expect(page.getByText('0.87').first()).toBeVisible()
  await button(page, '暂停').tap()
  await endRun(page)
  await page.locator('[data-page="packageC/constitution/run-detail"]').waitFor()
  await page.goBack()
  await expect.poll(pages).toEqual([['pages/sport/index', true]])
})

test('a run that is counted down begins over a tab that something leads to', async ({ page }) => {
  await openIdle(page)
  await button(page, '开始').tap()
  await page.getByRole('timer').waitFor()
  await page.evaluate(() => window.lanling!.switchTab('/pages/community/new'))
  await button(page, '暂停').waitFor()
  await page.locator('[data-page="pages/community/new"] .van-swipe-item').first().waitFor({
    state: 'attached',
  })
  await page.evaluate(() => window.lanling!.endWork())
  // What was built unseen shows the pane that its bar names.
  await expect(page.getByText('社团推荐')).toBeInViewport()
})

test('a run goes on when its runner logs in again by messenger, and ends when they log out', async ({
  page,
  app,
}) => {
  const paths = () => page.evaluate(() => window.lanling!.openPages().map(({ path }) => path))
  const runOverTab = ['pages/user/index', RUN_PAGE.slice(1)]
  await startRun(page)
  await walk(page, 1, 20)
  await endLogin(page, app)
  await findLoginOver(page)
  await button(page, '确定').tap()
  await page.getByText('我已阅读并同意').tap()
  await button(page, '微信一键登录').tap()
  await button(page, '成功').tap()
  await page.getByPlaceholder('点击输入手机号').fill('13800000001')
  await button(page, '获取验证码').tap()
  await expect(page.getByPlaceholder('点击输入验证码')).toBeVisible()
  const [{ code }] = await (await fetch(`${sandboxOf(app)}/sandbox/sms`)).json()
  await page.getByPlaceholder('点击输入验证码').fill(code)
  await button(page, '立即绑定').tap()
  await expect.poll(paths).toEqual(runOverTab)
  await walk(page, 21, 40)
  await expect(page.getByText('0.87').first()).toBeVisible()

  await openPage(page, '/packageE/setting/setting')
  await button(page, '退出登录').tap()
  await button(page, '确定').tap()
  await expect.poll(paths).toEqual(['pages/user/index'])
})

test('a run belongs to whoever has started it, also where the login ends during the countdown', async ({
  page,
  app,
}) => {
  await openIdle(page)
  await button(page, '开始').tap()
  await expect(page.getByRole('timer')).toBeVisible()
  await endLogin(page, app)
  await findLoginOver(page)
  await expect(page.getByLabel('暂停')).toBeVisible()
  await walk(page, 1, 20)
  await button(page, '确定').tap()
  await logInByPassword(page)
  await expect(button(page, '暂停')).toBeVisible()
  await expect(page.getByText('0.42').first()).toBeVisible()
  await restart(page)
  await expect(page.getByText('你有未完成的运动记录')).toBeVisible()
})

test('a run that pauses by itself goes on with its runner', async ({ page }) => {
  await page.goto('/packageC/constitution/run-settings')
  await page.getByRole('switch', { name: /自动暂停/ }).tap()
  await expect(page.getByRole('switch', { name: /自动暂停/ })).toBeChecked()
  await page.evaluate(() => window.lanling!.storage.written())
  await startRun(page)
  const shake = (strength: number) =>
    page.evaluate((force) => {
      const { simulation } = window.lanling!
      for (let sample = 0; sample < 18; sample++) simulation.accelerate(sample % 2 ? force : 0)
    }, strength)
  await shake(0)
  await expect(button(page, '继续')).toBeVisible()
  await shake(9)
  await expect(button(page, '暂停')).toBeVisible()
})

test('a run still pauses by itself after the clock was set back', async ({ page }) => {
  await page.goto('/packageC/constitution/run-settings')
  await page.getByRole('switch', { name: /自动暂停/ }).tap()
  await page.evaluate(() => window.lanling!.storage.written())
  await startRun(page)
  await page.evaluate(() => {
    const lie = () =>
      dispatchEvent(
        new DeviceMotionEvent('devicemotion', {
          accelerationIncludingGravity: { x: 0, y: 0, z: 9.8 },
        }),
      )
    lie()
    window.lanling!.simulation.setClock(Date.now() - 3_600_000)
    setInterval(lie, 20)
  })
  await expect(button(page, '继续')).toBeVisible()
})

test('a runner hears that the phone is full, and keeps the run once there is space', async ({
  page,
}) => {
  await startRun(page)
  await page.evaluate(() => {
    const { transaction } = IDBDatabase.prototype
    IDBDatabase.prototype.transaction = function (...wanted) {
      const begun = transaction.apply(this, wanted)
      if (begun.mode === 'readwrite') queueMicrotask(() => begun.abort())
      return begun
    }
    addEventListener('space', () => (IDBDatabase.prototype.transaction = transaction))
  })
  const warning = page.getByText(/手机存储空间不足/)
  await expect(warning).toBeVisible()
  await button(page, '确定').tap()
  await walk(page, 1, 20)
  await expect(clockOf(page)).not.toHaveText('00:00:00')
  await expect(warning).toBeHidden()
  await page.evaluate(() => dispatchEvent(new Event('space')))
  await restart(page)
  await expect(page.getByText('你有未完成的运动记录')).toBeVisible()
  await expect(page.getByText('0.42').first()).toBeVisible()
})

test('a second run page takes the run over', async ({ page }) => {
  await startRun(page)
  await walk(page, 1, 20)
  await expect(page.getByText('0.42').first()).toBeVisible()
  await openPage(page, RUN_PAGE)
  const [first, second] = await page.locator('[data-page="packageC/constitution/run"]').all()
  await button(page, '暂停').waitFor()
  await walk(page, 21, 40)
  await expect(second!.getByText('0.87').first()).toBeVisible()
  await expect(first!.getByText('0.87')).toHaveCount(0)
})

test('a run whose upload failed is offered until it is stored', async ({ page, faults }) => {
  await page.route('**/v1/run/upload/run', (route) => route.fulfill({ status: 502 }))
  await startRun(page)
  await walk(page, 1, 20)
  await expect(clockOf(page)).not.toHaveText('00:00:00')
  await button(page, '暂停').tap()
  await endRun(page)
  await expect(page.getByText('数据上传失败,是否重试？(502)')).toBeVisible()
  await page.unroute('**/v1/run/upload/run')
  await restart(page)
  await expect(page.getByText(/数据上传失败,是否重试/)).toBeVisible()
  await button(page, '确定').tap()
  await page.locator('[data-page="packageC/constitution/run-detail"]').waitFor()
  faults.length = 0
})

test('a run that another tab has uploaded is not offered again', async ({ page, context }) => {
  await startRun(page)
  await walk(page, 1, 20)
  await expect(clockOf(page)).not.toHaveText('00:00:00')
  await button(page, '暂停').tap()
  await page.evaluate(() => window.lanling!.storage.written())
  const tab = await context.newPage()
  await tab.goto('/')
  await tab.waitForFunction(() => window.lanling?.storage.has('run_base'))
  await endRun(page)
  await page.locator('[data-page="packageC/constitution/run-detail"]').waitFor()
  await page.evaluate(() => window.lanling!.storage.written())
  await openPage(tab, RUN_PAGE)
  await walk(tab, 0, 0)
  await button(tab, '开始').tap()
  await button(tab, '暂停').waitFor()
})

test('a countdown ends with its page', async ({ page }) => {
  await page.goto(RUN_PAGE)
  await page.waitForFunction(() => window.lanling)
  await button(page, '开始').waitFor()
  await walk(page, 0, 0)
  await button(page, '开始').tap()
  await expect(page.getByRole('timer')).toBeVisible()
  await page.goBack()
  await expect(page.getByRole('timer')).toBeHidden()
  await expect(button(page, '开始')).toBeVisible()
})
