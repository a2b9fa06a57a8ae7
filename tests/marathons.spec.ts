import type { Page } from '@playwright/test'
import { sandboxOf } from '../scripts/ports.ts'
import { expect, openPage, test } from './appTest.ts'

test.use({ loggedIn: true })

const MINUTE = 60_000
const MARATHON = '/packageA/run/enroll?id=3'

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).tap()

/** Runs along the first points of the marathon's way, some 22 m at a time. */
const runAlong = (page: Page, steps: number) =>
  page.evaluate((last) => {
    for (let step = 0; step <= last; step++) {
      const angle = (2 * Math.PI * step) / (23 * 8)
      const north = 30.01 + 0.006 * Math.sin(angle)
      window.lanling!.simulation.moveTo(north, 122.11 + 0.008 * (1 - Math.cos(angle)))
    }
  }, steps)

test('A member enrols in a marathon, pays, runs and finds the run in place, progress and route', async ({
  page,
  app,
  quiet,
}) => {
  // The run lasts four minutes that nobody has to wait for.
  await page.clock.install({ time: Date.now() - 10 * MINUTE })
  await page.goto(MARATHON)
  await press(page, '马上报名')
  await page.getByRole('radio', { name: /奖牌套餐/ }).tap()
  await page.getByRole('button', { name: /滨海路 88 号 3 幢 602 室/ }).tap()
  await page.getByRole('button', { name: /市府路 9 号市民中心/ }).tap()
  await expect(page.getByText('免责声明')).toBeVisible()
  await quiet()
  await press(page, '立即报名')
  await expect(page.getByText('请阅读并同意免责声明')).toBeVisible()
  await page.getByRole('checkbox').tap()
  await press(page, '立即报名')
  const order = page.waitForRequest('**/order/submit')
  for (const button of ['提交订单', '确认支付', '成功']) await press(page, button)
  expect((await order).postDataJSON()).toMatchObject({ address_id: 2 })
  await expect(page.getByText('支付成功', { exact: true })).toBeVisible()
  await page.locator('[data-page="packageE/order/detail"]').waitFor()
  await page.goBack()
  await expect(page.getByRole('button', { name: '已报名，等待开赛' })).toBeVisible()

  // The phone's clock was behind at the login, which has been renewed since.
  const token = await page.evaluate(() => window.lanling!.storage.get<string>('token')!)
  const headers = { 'XX-Token': token }
  await fetch(`${sandboxOf(app)}/sandbox/races`, { method: 'POST', headers })
  await page.goto(MARATHON)
  await expect(page.getByText('目标10公里')).toBeVisible()
  await press(page, '开始运动')
  await expect(page.getByText('赛事场次')).toBeVisible()
  await runAlong(page, 0)
  await press(page, '开始')
  await page.getByRole('button', { name: '暂停', exact: true }).waitFor()
  await page.clock.fastForward(4 * MINUTE)
  await runAlong(page, 17)
  await press(page, '暂停')
  await page.getByRole('button', { name: '长按结束' }).hover()
  await page.mouse.down()
  await page.locator('[data-page="packageC/constitution/run-detail"]').waitFor()
  await page.mouse.up()

  await page.goto(MARATHON)
  await expect(page.getByText(/^0\.3\d公里$/).first()).toBeVisible()
  await expect(page.getByText(/^第\d名$/).first()).toBeAttached()
  await page.locator('.run-days__day').tap()
  await expect(page.getByText(/^\d\d:\d\d.有效$/)).toBeVisible()
  await press(page, '运动轨迹')
  await expect(page.locator('.map-view path[stroke="#6388E1"]').first()).toBeAttached()
})

test('A member joins a team challenge with a new team', async ({ page }) => {
  await page.goto('/packageA/activity-enroll?id=2')
  await press(page, '马上报名')
  await expect(page.getByText('你还没有创建队伍')).toBeVisible()
  await press(page, '新建队伍')
  const form = page.getByRole('dialog', { name: '创建队伍' })
  await form.getByRole('button', { name: '确定' }).tap()
  await expect(page.getByText('请填写队伍名称')).toBeVisible()
  await form.getByLabel('队伍名称').fill('海风跳绳队')
  await form.getByText('选择地区').tap()
  await page.getByText('望潮区').tap()
  await press(page, '确认')
  await form.getByRole('button', { name: '确定' }).tap()
  const choice = page.getByRole('dialog', { name: '请选择参赛队伍' })
  await choice.getByRole('radio', { name: /海风跳绳队/ }).tap()
  await choice.getByRole('button', { name: '确定' }).tap()
  await expect(page.getByText('报名成功')).toBeVisible()
  await expect(page.getByRole('button', { name: '开始挑战' })).toBeVisible()
})

test('Whoever waits for a sign-up sees it open', async ({ page }) => {
  const opening = Math.floor(Date.now() / 1000) + 4
  const [join_end_time, start_time, end_time] = [1, 2, 3].map((hours) => opening + hours * 3600)
  const times = { join_end_time, start_time, end_time }
  await page.route('**/campaign/campaign/detail*', async (route) => {
    const response = await route.fetch()
    const answer = await response.json()
    Object.assign(answer.data, { is_join: 0, join_start_time: opening, ...times })
    await route.fulfill({ response, json: answer })
  })
  await page.goto('/packageA/activity-enroll?id=2')
  await expect(page.getByText('报名时间')).toBeVisible()
  await expect(page.getByRole('button', { name: '马上报名' })).toBeVisible()
})

test('A phone whose clock is wrong can join what is open', async ({ page }) => {
  await page.clock.setFixedTime(Date.now() + 100 * 86_400_000)
  await page.goto('/packageA/activity-enroll?id=6')
  await press(page, '马上报名')
  await expect(page.getByText('报名成功')).toBeVisible()
})

test('Whoever waits for a marathon’s sign-up sees it open, also where the phone is fast', async ({
  page,
}) => {
  await page.clock.install({ time: Date.now() + MINUTE / 2 })
  const opening = Math.floor(Date.now() / 1000) + 4
  const times = { join_end_time: opening + 300, start_time: opening + 400, end_time: opening + 500 }
  await page.route('**/marathon/index/detail*', async (route) => {
    const response = await route.fetch()
    const answer = await response.json()
    const status = Date.now() < opening * 1000 ? 1 : 2
    Object.assign(answer.data, { status, order: null, join_start_time: opening, ...times })
    await route.fulfill({ response, json: answer })
  })
  await page.goto(MARATHON)
  await expect(page.getByRole('button', { name: '马上报名' })).toBeVisible()
})

test('The prize goes where the member last said, and there is one record of it', async ({
  page,
}) => {
  const sent: string[] = []
  page.on('request', (request) => {
    const way = /campaign\/address\/(add|edit)$/.exec(request.url())?.[1]
    if (way) sent.push(way)
  })
  await page.goto('/packageA/activity-enroll?id=3')
  const sheet = page.getByRole('dialog', { name: '领奖信息确认' })
  const save = async (remark: string, address?: string) => {
    await press(page, '领奖 认证')
    await sheet.getByRole('textbox').fill(remark)
    if (address) {
      await sheet.getByRole('button', { name: /收货地址|室/ }).tap()
      await page.getByRole('button', { name: new RegExp(address) }).tap()
      await expect(sheet.getByText(address)).toBeVisible()
      await expect(sheet.getByRole('textbox')).toHaveValue(remark)
    }
    await sheet.getByRole('button', { name: '确定' }).tap()
    await expect(sheet).toBeHidden()
  }
  await save('165，37码', '滨海路 88 号')
  // As a checkout does that lies above the campaign.
  await openPage(page, '/packageE/mall/address/address?type=2')
  await page.getByRole('button', { name: /市府路 9 号/ }).tap()
  await save('165，38码')
  expect(sent).toEqual(['add', 'edit'])
  await press(page, '领奖 认证')
  await expect(sheet.getByText('滨海路 88 号')).toBeVisible()
})

for (const [place, address, button, question] of [
  ['a marathon', 'run/enroll-detail?id=4', '立即报名', '请进行实名认证后再进行报名'],
  ['a prize', 'activity-enroll?id=3', '领奖 认证', '请实名认证后再进行填写'],
  [
    'a team',
    'activity/leader-join?match_id=1&leader_id=1&unit_id=1&team_name=海风队',
    '实名认证',
    '请先完成实名认证',
  ],
] as const) {
  test(`Only who has proved the real name gets ${place}`, async ({ page }) => {
    const json = { code: 1, msg: '', data: false }
    await page.route('**/profile/checkRealName**', (route) => route.fulfill({ json }))
    await page.goto(`/packageA/${address}`)
    await press(page, button)
    await expect(page.getByText(question)).toBeVisible()
  })
}

test('A member joins a walk and finds everybody who walks along', async ({ page }) => {
  await page.goto('/packageA/run/enroll-step?id=1')
  await press(page, '马上报名')
  await expect(page.getByRole('button', { name: '开始运动' })).toBeVisible()
  await page.getByRole('tab', { name: '运动时长' }).tap()
  const rows = page.locator('.rank-row')
  await expect(async () => {
    await rows.last().scrollIntoViewIfNeeded()
    await expect(rows).toHaveCount(46, { timeout: 500 })
  }).toPass()
  await expect(rows.last()).toContainText('00:00:00')
})

test('A day and a month show only what is held then', async ({ page }) => {
  await page.goto('/packageB/ActivityList/ActivityList')
  await expect(page.getByText('今天活动')).toBeVisible()
  await page.getByRole('button', { name: /三十秒颠球挑战/ }).waitFor()
  let release = () => {}
  const held = new Promise<void>((resolve) => (release = resolve))
  await page.route('**/activity/schedule/lists*', async (route) => {
    await held
    await route.continue()
  })
  await page.locator('.month-grid > button').last().tap()
  await expect(page.getByText(/^\d{4}-\d\d-\d\d活动$/)).toBeVisible()
  await expect(page.getByRole('button', { name: /三十秒颠球挑战/ })).toBeHidden()
  release()
  await openPage(page, '/packageB/ActivityList/calendar')
  await page
    .getByRole('button', { name: /新春七日晨跑达标赛|三十天晨跑达标赛/ })
    .first()
    .tap()
  await expect(page.locator('[data-page="packageA/activity-enroll"]')).toBeVisible()
})
