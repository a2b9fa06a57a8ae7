import type { Page } from '@playwright/test'
import { sandboxOf } from '../scripts/ports.ts'
import { expect, test } from './appTest.ts'

test.use({ loggedIn: true })

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()
const orderPage = (page: Page) => page.locator('[data-page="packageE/order/detail"]')

const coursePage = (page: Page) => page.locator('[data-page="packageB/club/club-course"]')

async function pay(page: Page) {
  await press(page, '确认支付')
  await press(page, '成功')
  await expect(orderPage(page)).toContainText('已支付')
}

test('Who joins a club can enter its group once they are accepted', async ({ page, app }) => {
  await page.goto('/packageB/club/detail?id=7')
  await press(page, '加入')
  await page.getByLabel('加入理由').fill('想学反手')
  await press(page, '确定加入')
  await expect(page.getByRole('button', { name: '审核中' })).toBeDisabled()
  await expect(page.getByLabel('加入理由')).toBeHidden()
  await expect(page.getByRole('button', { name: '群聊' })).toHaveCount(0)

  const headers = { 'XX-Token': 'sandbox-member-1' }
  await fetch(`${sandboxOf(app)}/sandbox/admit`, { method: 'POST', headers })
  await page.reload()
  await expect(page.getByRole('button', { name: '已加入' })).toBeDisabled()
  await press(page, '群聊')
  await expect
    .poll(() => page.evaluate(() => window.lanling!.currentPage()!.query))
    .toMatchObject({ conversationId: '9007', isGroup: 'true' })
})

test('A club’s fee is paid late, and then the club decides', async ({ page, quiet }) => {
  const membership = page.locator('.club-head .van-button')
  await page.goto('/packageB/club/detail?id=2&joinclubshow=1')
  await quiet()
  await page.getByLabel('加入理由').fill('每周都来')
  await press(page, '确定加入')
  const submitted = page.waitForRequest('**/order/submit')
  await press(page, '提交订单')
  expect((await submitted).postDataJSON()).toMatchObject({
    type: 27,
    club_id: 2,
    remark: '每周都来',
  })
  await press(page, '关闭')
  await expect(orderPage(page)).toBeVisible()
  await page.goBack()

  await expect(membership).toHaveText('去支付')
  await membership.click()
  await pay(page)
  await page.goBack()
  await expect(membership).toHaveText('审核中')
})

test('Who thinks better of a club’s fee is not led to its payment', async ({ page }) => {
  await page.goto('/packageB/club/detail?id=4&joinclubshow=1')
  let release = () => {}
  const held = new Promise<void>((resolve) => (release = resolve))
  await page.route('**/clubjoin/join', async (route) => {
    await held
    await route.continue()
  })
  const asked = page.waitForRequest('**/clubjoin/join')
  await press(page, '确定加入')
  await asked
  await page.goBack()
  await expect(page.getByLabel('加入理由')).toBeHidden()
  release()
  await expect(page.getByText('需要支付入会会费')).toBeVisible()
  await expect(page.locator('[data-page="packageB/pay/pay"]')).toHaveCount(0)
})

test('A club sells a package of lessons', async ({ page }) => {
  await page.goto('/packageB/club/detail?id=2')
  await page.getByRole('tab', { name: '课程区' }).click()
  await page.getByText('羽毛球零基础 8 课时').click()
  await press(page, '立即购买')
  const submitted = page.waitForRequest('**/order/submit')
  await press(page, '提交订单')
  expect((await submitted).postDataJSON()).toMatchObject({ type: 29, package_id: 1 })
  await pay(page)
  await page.goBack()
  await expect(coursePage(page)).toContainText('已售：5/20')
})

test('A ranking that comes late does not stand under another name', async ({ page }) => {
  await page.goto('/packageB/club/detail?id=1')
  let release = () => {}
  const held = new Promise<void>((resolve) => (release = resolve))
  await page.route(/club_statistic\/rank.*type=1(&|$)/, async (route) => {
    await held
    await route.continue()
  })
  await page.getByRole('tab', { name: '周榜' }).click()
  const late = page.waitForRequest(/club_statistic\/rank.*type=1(&|$)/)
  await press(page, '步数榜')
  await late
  await press(page, '跑步榜')
  await expect(page.locator('.rank-row').first()).toContainText('km')
  const answered = page.waitForResponse(/club_statistic\/rank.*type=1(&|$)/)
  release()
  await answered
  await expect(page.locator('.rank-row').first()).toContainText('km')

  const heart = page.getByRole('button', { name: '点赞' }).first()
  await heart.click()
  await expect(heart).toHaveText('1')
  await heart.click()
  await expect(heart).toHaveText('0')
})
