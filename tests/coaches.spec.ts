import type { Page } from '@playwright/test'
import { expect, openPage, phoneOf, test } from './appTest.ts'
import { holdAnswer, loseAnswer } from './badNetwork.ts'
import { thisEvening } from './evening.ts'
import { scanCode } from './scanCode.ts'

test.use({ loggedIn: true })

const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).last().click()
const hour = (page: Page, start: string) =>
  page.getByRole('dialog').getByRole('button', { name: start, exact: true })
const orderPage = (page: Page) => page.locator('[data-page="packageE/order/detail"]')

/** Opens the hours of the coach's tomorrow. */
async function openTomorrow(page: Page) {
  await page.getByText('预约时间', { exact: true }).click()
  const tomorrow = page.getByRole('dialog').locator('.day-strip__day').nth(1)
  await tomorrow.click()
  await expect(tomorrow).toHaveAttribute('aria-pressed', 'true')
  await expect(hour(page, '6:00')).toBeEnabled()
}

async function payOrder(page: Page) {
  await press(page, '提交订单')
  await press(page, '确认支付')
  await press(page, '成功')
}

test('Two hours with a coach are found by the sport, paid, and taken then', async ({ page }) => {
  await page.goto('/packageA/coach/list')
  await press(page, '运动类型')
  await press(page, '太极拳')
  await press(page, '确 认')
  await expect(page.locator('.picture-card')).toHaveCount(1)
  await press(page, '预约')

  await openTomorrow(page)
  await hour(page, '9:00').click()
  await hour(page, '15:15').click()
  await press(page, '确定')
  await expect(page.getByText('270.00元')).toBeVisible()
  await press(page, '立即预约')
  await expect(page.locator('.checkout-goods')).toContainText('15:15-16:15')
  await payOrder(page)
  await expect(orderPage(page)).toContainText('约教练已支付')

  await openPage(page, '/packageA/coach/order?id=101')
  await expect(page.locator('.coach-order__coach')).toContainText('徐守拙')
  await openTomorrow(page)
  for (const start of ['9:00', '9:45', '15:15', '16:00']) {
    await expect(hour(page, start)).toBeDisabled()
  }
  await expect(hour(page, '10:00')).toBeEnabled()
})

test('A coach is not booked for a place of the member’s own while their venues are unknown', async ({
  page,
  faults,
}) => {
  await page.route('**/Instructor/workVenues**', (route) => route.abort(), { times: 1 })
  await page.goto('/packageA/coach/order?id=101')
  await page.getByRole('button', { name: '加载失败，点击重试' }).click()
  await expect(page.getByRole('button', { name: '澄屿市体育中心' })).toBeVisible()
  faults.length = 0
})

test('A day that is chosen while another one is awaited is read at once', async ({ page }) => {
  // Late at night the sheet begins with tomorrow.
  await page.clock.setFixedTime(thisEvening())
  const today = await holdAnswer(page, '**/getWorkTime**')
  await page.goto('/packageA/coach/order?id=101&name=徐守拙')
  await openTomorrow(page)
  const late = page.waitForResponse('**/getWorkTime**')
  today.release()
  await late
  await hour(page, '6:00').click()
  await press(page, '确定')
  await expect(page.getByRole('button', { name: /^预约时间/ })).toContainText('6:00-7:00')
})

test('A day that does not come leaves the former one with its hours', async ({ page, faults }) => {
  await page.goto('/packageA/coach/order?id=101&name=徐守拙')
  await openTomorrow(page)
  await hour(page, '9:00').click()
  const close = () => page.getByRole('dialog').locator('.van-popup__close-icon').click()
  await close()
  const times = page.getByRole('button', { name: /^预约时间/ })
  await expect(times).toContainText('9:00-10:00')
  const booked = await times.innerText()

  let lose = () => {}
  const isLost = new Promise<void>((resolve) => (lose = resolve))
  await page.route('**/getWorkTime**', (route) => isLost.then(() => route.abort()))
  await times.click()
  const days = page.getByRole('dialog').locator('.day-strip__day')
  await days.nth(2).click()
  await expect(days.nth(2)).toHaveAttribute('aria-pressed', 'true')
  await close()
  await expect(days.first()).toBeHidden()
  lose()
  await expect(page.getByText('网络错误!')).toBeVisible()
  expect(await times.innerText()).toBe(booked)
  await expect(page.getByRole('button', { name: '立即预约' })).toBeEnabled()
  await times.click()
  await expect(days.nth(1)).toHaveAttribute('aria-pressed', 'true')
  faults.length = 0
})

test('A class of a venue’s coach is booked, which the page shows on return', async ({ page }) => {
  await page.goto('/packageA/coach/detail?instructor_id=1')
  await page.locator('.day-strip__day').nth(1).click()
  const training = page.locator('.team-class', { hasText: '体能循环训练' })
  await training.getByRole('button', { name: '预约' }).click()
  await expect(page.locator('.price-foot__price:visible')).toHaveText('¥0.00')
  await press(page, '提交订单')
  await expect(orderPage(page)).toContainText('体能循环训练')
  await page.goBack()
  await expect(training.getByRole('button', { name: '已预约' })).toBeDisabled()
})

test('A lesson of a shared course is booked with the coach who gives it', async ({ page }) => {
  await page.goto('/packageA/coach/course?id=4')
  await press(page, '立即报名')
  await page.getByRole('button', { name: '预约时间' }).click()
  await press(page, '下一步')
  await press(page, '确认')
  await press(page, '立即预约')
  const submitted = page.waitForRequest('**/order/submit')
  await press(page, '提交订单')
  const lesson = { type: 56, course_id: 4, instructor_id: 101 }
  expect((await submitted).postDataJSON()).toMatchObject(lesson)
})

test('An hour that another phone has just taken is no longer offered', async ({
  page,
  browser,
  app,
}) => {
  const other = await phoneOf(1, browser, app)
  const hours = (phone: Page) => phone.locator('.appointment__hours')
  for (const phone of [page, other]) {
    await phone.goto('/packageB/appointment/appointment?orderid=28&instructorid=102')
    // Today's hours may be over.
    await phone.locator('.day-strip__day--marked').last().click()
  }
  const free = await hours(page).locator('button:enabled').last().textContent()
  const time = new RegExp(`^${free!.trim().split(':')[0]}:`)
  const book = async (phone: Page) => {
    await hours(phone).getByRole('button', { name: time }).click()
    await press(phone, '锁定时间段')
  }
  await book(other)
  await expect(other.locator('[data-page="packageB/course/course"]')).toBeVisible()
  await book(page)
  await expect(hours(page).getByRole('button', { name: time })).toBeDisabled()
  await expect(page.getByRole('button', { name: '锁定时间段' })).toBeDisabled()
})

test('A coach’s card is bought and lies in the wallet', async ({ page }) => {
  await page.goto('/packageA/coach/detail?instructor_id=101')
  await page.getByRole('tab', { name: '次卡' }).click()
  await press(page, '立即购买')
  await expect(page.getByText('商品总价')).toBeVisible()
  await expect(page.getByText('翎币')).toBeHidden()
  await payOrder(page)
  await expect(orderPage(page)).toContainText('太极私教十次卡')
  await page.goBack()
  await press(page, '我的教练卡')
  await expect(page.getByText('剩余次数: 10')).toBeVisible()
})

test('A member checks in with the coach’s code', async ({ page, quiet }) => {
  await page.goto('/')
  await quiet()
  await scanCode(page, 'CoachId:101')
  const lesson = page.getByRole('button', { name: '16:00 - 17:00' })
  await expect(lesson).toContainText('未签到')
  await lesson.click()
  await expect(lesson).toContainText('已签到')
  await lesson.click()
  await expect(page.getByText('该课程已签到')).toBeVisible()
})

test('A check-in whose answer was lost shows', async ({ page, faults }) => {
  await page.goto('/packageA/coach/user-signin?cid=101')
  const lesson = page.getByRole('button', { name: '16:00 - 17:00' })
  await expect(lesson).toContainText('未签到')
  await loseAnswer(page, '**/course/sign')
  await lesson.click()
  await expect(lesson).toContainText('已签到')
  faults.length = 0
})
