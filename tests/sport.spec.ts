import type { Page } from '@playwright/test'
import { sandboxOf } from '../scripts/ports.ts'
import { become, expect, openPage, shownPage, test } from './appTest.ts'
import { holdAnswer } from './badNetwork.ts'

test.use({ loggedIn: true })

const SPORT = '/pages/sport/index'

async function openSportAs(page: Page, member: number) {
  await become(page, member)
  await page.goto(SPORT)
}

const bar = (page: Page) => page.getByRole('navigation').first().getByRole('button')
const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last().tap()

for (const [sort, member, tabs] of [
  ['a student', 4, ['运动', '校园']],
  ['a teacher', 5, ['运动', '校园']],
  ['somebody of the staff', 7, ['运动', '政企']],
  ['a manager', 8, ['运动', '政企']],
  ['a student who works', 1, ['运动', '校园', '政企']],
] as const) {
  test(`The tab has what concerns ${sort}`, async ({ page }) => {
    await openSportAs(page, member)
    await expect(bar(page)).toHaveText([...tabs])
    await press(page, tabs.at(-1)!)
    const own = tabs.at(-1) === '政企' ? '运动基金' : '场馆预约'
    await expect(page.getByText(own).first()).toBeVisible()
  })
}

test('Students reach all notices and the ranking of their runs, teachers the notices', async ({
  page,
}) => {
  await openSportAs(page, 4)
  await press(page, '校园')
  await press(page, '更多')
  await expect(shownPage(page).getByText('体测补测安排')).toBeVisible()
  await page.goBack()
  await press(page, '跑步成绩榜')
  await expect(shownPage(page).getByText('有效次数').first()).toBeVisible()

  await openSportAs(page, 5)
  await press(page, '校园')
  await expect(page.getByText('跑步成绩榜')).toHaveCount(0)
  await press(page, '更多')
  await expect(shownPage(page).getByText('打卡点巡检提醒')).toBeVisible()
})

test('The staff reach the whole ranking of their organisation', async ({ page }) => {
  await openSportAs(page, 7)
  await press(page, '政企')
  await press(page, '更多榜单排行')
  await expect(shownPage(page).getByRole('tab', { name: '年' })).toBeVisible()
  await expect(shownPage(page).getByLabel('我的排名')).toBeVisible()
})

test('Who opens the organisation before it is known to be theirs stays there', async ({ page }) => {
  const organisation = await holdAnswer(page, '**/gov/staff/getActivate*')
  const school = await holdAnswer(page, '**/school/profile/authList*')
  await page.goto(SPORT)
  await bar(page).last().tap()
  await expect(page.getByRole('button', { name: '邀请单位入驻' })).toBeInViewport()
  school.release()
  await expect(bar(page)).toHaveText(['运动', '校园'])
  organisation.release()
  await expect(bar(page)).toHaveText(['运动', '校园', '政企'])
  await expect(bar(page).last()).toHaveAttribute('aria-current', 'page')
  await expect(page.getByText('客运部').first()).toBeInViewport()
})

test('The organisation stays when nobody can be asked for it', async ({ page, quiet, faults }) => {
  await page.goto(SPORT)
  await press(page, '政企')
  await expect(page.getByText('客运部').first()).toBeInViewport()
  const menu = page.getByRole('button', { name: '活动管理' })
  await expect(menu).toBeInViewport()
  await page.route('**/gov/**', (route) => route.abort())
  await openPage(page, '/packageE/help/help')
  await page.goBack()
  await expect(page.getByText('网络错误').first()).toBeVisible()
  await quiet()
  await expect(bar(page)).toHaveText(['运动', '校园', '政企'])
  await expect(page.getByText('客运部').first()).toBeInViewport()
  await expect(menu).toBeInViewport()
  faults.length = 0
})

test('Who belongs nowhere can close the invitations for good', async ({ page }) => {
  await openSportAs(page, 2)
  await expect(bar(page)).toHaveText(['运动', '校园', '政企'])
  for (const left of [['运动', '政企'], ['运动']]) {
    await bar(page).nth(1).tap()
    await page.getByRole('button', { name: '关闭' }).first().tap()
    await press(page, '确定')
    await expect(bar(page)).toHaveText(left)
  }
  await page.evaluate(() => window.lanling!.storage.written())
  await page.reload()
  await expect(bar(page)).toHaveText(['运动'])
})

test('An invitation that is accepted opens the organisation', async ({ page }) => {
  await openSportAs(page, 3)
  await expect(page.getByText('请确认是否加入澄屿港务集团')).toBeVisible()
  await press(page, '加入')
  await bar(page).last().tap()
  await expect(page.getByText('沈追浪').first()).toBeVisible()
  await expect(page.getByText('调度中心').first()).toBeVisible()
})

test('Who refuses an invitation is not in the organisation', async ({ page, quiet }) => {
  await openSportAs(page, 3)
  await expect(page.getByText('请确认是否加入澄屿港务集团')).toBeVisible()
  await press(page, '拒绝')
  await expect(page.getByText('您已拒绝加入')).toBeVisible()
  await bar(page).last().tap()
  await quiet()
  await expect(page.getByText('基金商城').first()).toBeVisible()
  await expect(page.getByText('调度中心')).toHaveCount(0)
})

test('A login that ends takes the organisation with it', async ({ page, app, quiet }) => {
  await page.goto(SPORT)
  await expect(bar(page)).toHaveText(['运动', '校园', '政企'])
  await bar(page).last().tap()
  await expect(page.getByText('客运部').first()).toBeVisible()
  await quiet()
  await fetch(`${sandboxOf(app)}/main/api/user/Public/logout`, {
    method: 'POST',
    headers: { 'XX-Token': 'sandbox-member-1' },
  })
  await bar(page).first().dispatchEvent('click')
  await expect(page.getByText('登录已过期，请重新登录')).toBeVisible()
  await press(page, '取消')
  await expect(page.getByText('客运部')).toHaveCount(0)
  expect(await page.evaluate(() => window.lanling!.storage.has('gov_user_info'))).toBe(false)
})

test('The bookings of one day do not stand under another whose answer is lost', async ({
  page,
  faults,
}) => {
  await page.goto('/packageE/today-sports/index?id=1')
  await press(page, '跑步机')
  const booking = page.getByText('3 号跑步机')
  await expect(booking).toBeInViewport()
  await page.route('**/treadmill/reserveList*', (route) => route.abort())
  await page.getByRole('button', { name: /^今天/ }).tap()
  await expect(page.getByText('网络错误').filter({ visible: true })).toBeInViewport()
  await expect(booking).toHaveCount(0)
  faults.length = 0
})

test('A treadmill booking is cancelled', async ({ page }) => {
  await page.goto('/packageE/today-sports/index?id=1')
  await press(page, '跑步机')
  const booking = page.getByRole('listitem').filter({ hasText: '3 号跑步机' })
  await booking.getByRole('button', { name: '取消预约' }).tap()
  await press(page, '确定')
  await expect(booking.getByText('已取消')).toBeVisible()
  await expect(booking.getByRole('button', { name: '取消预约' })).toHaveCount(0)
})
