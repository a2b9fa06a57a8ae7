import type { Page } from '@playwright/test'
import { expect, test } from './appTest.ts'
import { loseNetwork } from './badNetwork.ts'

test.use({ loggedIn: true })

const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).last().click()
const price = (page: Page) => page.locator('.price-foot__price:visible')
const orderPage = (page: Page) => page.locator('[data-page="packageE/order/detail"]')

/** The sports fund would pay at once. */
async function leaveFund(page: Page) {
  await page.getByText('运动基金 (剩余').click()
  await page.getByText('不使用基金支付').click()
  await press(page, '确定')
}

test('A team class is booked on the venue’s page, which shows it on return', async ({ page }) => {
  await page.goto('/packageA/gym/detail?id=1')
  const classes = page.locator('.detail-section', { hasText: '团课课程' })
  await classes.locator('.day-strip__day').nth(1).click()
  const training = classes.locator('.team-class', { hasText: '体能循环训练' })
  await training.getByRole('button', { name: '预约' }).click()
  await expect(price(page)).toHaveText('¥0.00')
  await press(page, '提交订单')
  await expect(orderPage(page)).toContainText('体能循环训练')
  await page.goBack()
  await expect(training).toContainText('已预约')
})

test('Tickets of one venue are listed, and bought with its card', async ({ page }) => {
  await page.goto('/packageA/gym/ticket/ticket-list')
  await expect(page.getByText('成人游泳单次票')).toBeVisible()
  await press(page, '全部场馆')
  await page.locator('.venue-sheet__venue', { hasText: '澄屿市体育中心' }).click()
  await expect(page.getByText('选择场馆')).toBeHidden()
  await expect(page.getByText('成人游泳单次票')).toBeHidden()
  await press(page, '立即购买')
  await expect(price(page)).toHaveText('¥0.00')
  await leaveFund(page)
  await expect(price(page)).toHaveText('¥25.00')
  await press(page, '提交订单')
  await page.getByRole('radio', { name: '会员卡' }).click()
  await page.getByText('会员储值卡').click()
  await press(page, '确认支付')
  await expect(orderPage(page)).toContainText('使用会员储值卡')
})

test('A class course is signed up for, left unpaid, cancelled, and signed up for again', async ({
  page,
}) => {
  const COURSE = '/packageA/gym/course/group?id=1&venue_id=1'
  await page.goto(COURSE)
  await press(page, '立即报名')
  await expect(price(page)).toHaveText(/¥/)
  await leaveFund(page)
  await press(page, '提交订单')
  await expect(page.locator('.paycenter')).toContainText('¥680.00')
  await page.getByRole('button', { name: '关闭' }).click()
  await expect(orderPage(page)).toContainText('待付款')
  await page.goBack()

  await press(page, '去支付')
  await expect(page.getByText('你有一个680元的订单')).toBeVisible()
  await press(page, '查看订单')
  await press(page, '取消支付')
  await press(page, '确定')
  await expect(page.getByText('订单已取消')).toBeVisible()

  await page.evaluate((address) => window.lanling!.openPage(address), COURSE)
  await press(page, '立即报名')
  await expect(page.getByRole('button', { name: '提交订单' })).toBeEnabled()
})

test('A class course that cards alone can pay is signed up for with one that never ends', async ({
  page,
}) => {
  const card_list = [{ id: 1, name: '十次卡', type: 3, expiration_date: '', times: 3 }]
  await page.route('**/venue_course/getcards*', (route) =>
    route.fulfill({ json: { code: 1, msg: '', data: { card_list } } }),
  )
  await page.goto('/packageA/gym/course/group?id=3&venue_id=4')
  await press(page, '立即报名')
  await press(page, '提交订单')
  await expect(page.locator('.paycenter')).toContainText('十二周塑形小班')
})

test('A private lesson is booked at a chosen time, and paid with a card that never ends', async ({
  page,
}) => {
  await page.goto('/packageA/gym/course/details?id=1&venue_id=1&type=1')
  await press(page, '预约')
  await press(page, '立即预约')
  await expect(page.getByRole('alert')).toHaveText('请选择预约时间')
  await page.getByRole('button', { name: '预约时间' }).click()
  await press(page, '下一步')
  await press(page, '确认')
  await press(page, '立即预约')
  await expect(page.getByText(/\d{4}-\d\d-\d\d \d\d:00\|60分钟/)).toBeVisible()
  await leaveFund(page)
  const submitted = page.waitForRequest('**/order/submit')
  await press(page, '提交订单')
  expect((await submitted).postDataJSON()).toMatchObject({ type: 45, course_id: 1, coach_id: 2 })
  await page.getByRole('radio', { name: '会员卡' }).click()
  await page.getByText('十次团课卡|').click()
  await press(page, '确认支付')
  await expect(orderPage(page)).toContainText('使用十次团课卡')
  await expect(orderPage(page)).toContainText('上课时间')
})

test('A sign-up whose answer was lost leads to its order, also after a new start', async ({
  page,
  faults,
}) => {
  await page.goto('/packageA/gym/course/details?id=1&venue_id=1&type=2')
  const bringBack = await loseNetwork(page, '**/order_venue_grade/submit')
  await press(page, '立即报名')
  await expect(page.getByText('没有收到报名结果')).toBeVisible()
  await bringBack()
  await page.reload()
  await press(page, '立即报名')
  await expect(orderPage(page)).toContainText('待付款')
  faults.length = 0
})
