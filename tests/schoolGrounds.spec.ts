import type { Page } from '@playwright/test'
import { expect, phoneOf, test } from './appTest.ts'
import { holdAnswer } from './badNetwork.ts'
import { thisEvening } from './evening.ts'

test.use({ loggedIn: true })

const shown = (page: Page, path: string) => page.locator(`[data-page="${path}"]`)
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

/** Schools keep their grounds to themselves on Mondays. */
const openDay = (page: Page) =>
  page
    .locator('.day-strip__day')
    .filter({ hasNotText: /今天|周一/ })
    .first()

const HOUR = 3_600_000

/** The scanner also takes a typed code. */
async function scan(page: Page, text: string) {
  await page.getByText('点击扫码核销').click()
  await press(page, '输入')
  await page.getByLabel('二维码内容').fill(text)
  await page.keyboard.press('Enter')
}

test('A member names a friend, books for two, and cancels', async ({ page }) => {
  await page.goto('/packageA/school/site?id=2&vid=5&start=18:00&end=21:00')
  await openDay(page).click()
  await page.locator('.site-periods button:enabled').first().click()
  const people = page.locator('.site-person')
  await people.click()
  await page.getByRole('button', { name: /林晓翎.*证件/ }).click()
  await expect(people).toContainText('林晓翎')
  const count = page.getByRole('spinbutton')
  await count.fill('')
  await count.fill('2')
  await expect(people).toHaveCount(2)

  await people.nth(1).click()
  await press(page, '添加常用联系人')
  await page.getByPlaceholder('请填写手机号').fill('13800000002')
  await press(page, '搜索')
  await page.getByLabel('姓名首字').fill('李')
  const confirm = page.locator('.centre-popup').getByRole('button', { name: '确定' })
  await confirm.click()
  await expect(page.getByText('姓名首字不正确')).toBeVisible()
  await page.getByLabel('姓名首字').fill('王')
  await confirm.click()
  await page.getByRole('button', { name: /王海生.*证件/ }).click()
  await expect(people).toContainText(['林晓翎', '王海生'])
  await count.fill('1')
  await expect(people).toHaveCount(1)
  await count.fill('2')
  await expect(people).toContainText(['林晓翎', '王海生'])

  await press(page, '去预约')
  await press(page, '同意')
  await expect(shown(page, 'packageB/pay/pay')).toContainText('澄屿中学运动场')
  expect(page.url()).not.toContain('3309')
  await press(page, '提交订单')
  await press(page, '确认支付')
  await press(page, '成功')
  await expect(shown(page, 'packageE/order/detail')).toBeVisible()

  await page.goto('/packageA/school/record?id=5')
  const bookings = page.locator('.entry:visible')
  await expect(bookings.first()).toContainText('预约人数：2')
  await bookings.first().locator('.entry__main').click()
  await expect(shown(page, 'packageA/school/info')).toContainText('王海生')
  await press(page, '取消预约')
  await press(page, '确定')
  await expect(page.getByText('取消成功')).toBeVisible()
  await page.goBack()
  await expect(bookings.first()).toContainText('已取消')
})

test('A booking that was cancelled on another phone is no longer offered at the gate', async ({
  page,
  browser,
  app,
}) => {
  const pass = '/packageA/school/info?id=5&type=58'
  await page.goto(pass)
  const other = await phoneOf(1, browser, app)
  await other.goto(pass)
  for (const phone of [other, page]) {
    await phone.getByRole('button', { name: '取消预约' }).click()
    await phone.getByRole('button', { name: '确定', exact: true }).click()
    await expect(phone.getByRole('button', { name: '已取消' })).toBeDisabled()
    await expect(phone.getByRole('button', { name: '取消预约' })).toBeHidden()
  }
})

test('A friend who is added late does not take the place of the next one', async ({ page }) => {
  await page.goto('/packageA/school/contacts')
  await press(page, '添加常用联系人')
  const popup = page.locator('.centre-popup')
  const find = async (mobile: string, name: string) => {
    await page.getByPlaceholder('请填写手机号').fill(mobile)
    await press(page, '搜索')
    await page.getByLabel('姓名首字').fill(name)
  }
  await find('13800000002', '王')
  const answer = await holdAnswer(page, '**/contact/create')
  await popup.getByRole('button', { name: '确定' }).click()
  await answer.given
  await popup.getByRole('button', { name: '取消' }).click()
  await expect(popup).toBeHidden()
  await find('13800000006', '郑')
  const contacts = page.waitForResponse('**/contact/page*')
  answer.release()
  await (await contacts).finished()
  await expect(page.getByLabel('姓名首字')).toHaveValue('郑')
  await popup.getByRole('button', { name: '确定' }).click()
  await expect(page.getByRole('button', { name: /郑一鸣.*证件/ })).toBeVisible()
  await expect(page.getByRole('button', { name: /王海生.*证件/ })).toBeVisible()
})

test('The days of a school’s page begin anew at midnight', async ({ page }) => {
  await page.clock.install()
  await page.goto('/packageA/gym/detail?id=5')
  await expect(page.locator('.site-day').first()).toContainText('今日')
  const read = page.waitForRequest('**/v1/venue/detail*')
  await page.clock.fastForward('24:00:00')
  await read
})

test('In the evening the periods before are closed, and free tomorrow', async ({ page }) => {
  await page.clock.setFixedTime(thisEvening())
  const period = { id: 1, start_time: '18:00', end_time: '20:00', count_num: 40, count_order: 0 }
  const json = { code: 1, data: [{ ...period, price: 0, nums: [] }] }
  await page.route('**/smrx/site/times*', (route) => route.fulfill({ json }))
  await page.goto('/packageA/school/site?id=2&vid=5&start=18:00&end=21:00')
  const hours = page.locator('.site-periods button')
  await expect(hours).toContainText('不可约')
  await expect(hours).toBeDisabled()
  await page.locator('.day-strip__day').nth(1).click()
  await expect(hours).toBeEnabled()
})

test('A booking opens its own school’s gate, in its time, for the way in and out', async ({
  page,
}) => {
  await page.goto('/packageA/school/record?id=5')
  const booking = page.locator('.entry:visible', { hasText: '预约人数：2' })
  await booking.locator('.entry__main').click()
  const pass = shown(page, 'packageA/school/info')
  await scan(page, 'VenueAdmissionTicket:6')
  await expect(page.getByText('您预约的不是此学校！')).toBeVisible()
  await scan(page, 'VenueAdmissionTicket:5')
  await expect(page.getByText('核销成功')).toBeVisible()
  await press(page, '确定')
  await expect(pass).toContainText('已扫码核销')
  await page.getByText('意见反馈').click()
  await expect(pass).toBeHidden()
  await page.goBack()
  await expect(pass).toContainText('出校核销')
  await page.goBack()
  await expect(booking).toContainText('出校核销')

  await page.goto('/packageA/school/record?id=5&scan=true')
  await page.getByRole('radio', { name: /跑道.*出校核销/ }).click()
  await press(page, '确定')
  await expect(page.getByText('核销成功，请进入')).toBeVisible()
  await press(page, '确定')
  await booking.getByRole('button', { name: '评价' }).click()
  await press(page, '提交')
  await expect(page.getByText('非常感谢您对本次服务进行评价')).toBeVisible()
  await expect(booking).toContainText('已完成')
})

test('Who comes too early sees how long the gate stays closed', async ({ page, quiet }) => {
  await page.route('**/venue-school/scanList*', async (route) => {
    const response = await route.fetch()
    const answer = await response.json()
    const start = Math.floor(Date.now() / 1000) + 600
    for (const booking of answer.data) booking.start_timestamp = start
    await route.fulfill({ response, json: answer })
  })
  await page.goto('/packageA/school/record?id=5&scan=true')
  const popup = page.locator('.centre-popup:visible')
  await popup.getByRole('button', { name: '确定' }).click()
  await expect(page.getByText('请选择一张入场券核销')).toBeVisible()
  await page.getByRole('radio', { name: /跑道/ }).click()
  await popup.getByRole('button', { name: '确定' }).click()
  await expect(page.getByText(/还剩\s*0[45]分钟\d\d秒\s*入场/)).toBeVisible()

  const scans: string[] = []
  page.on('request', (request) => void scans.push(request.url()))
  await page.route('**/venue-school/detail*', async (route) => {
    const response = await route.fetch()
    const answer = await response.json()
    const start = new Date(Date.now() + 9 * HOUR).toISOString()
    const [day, start_time] = [start.slice(0, 10), start.slice(11, 16)]
    Object.assign(answer.data, { day, start_time, scan_time: '' })
    await route.fulfill({ response, json: answer })
  })
  await page.goto('/packageA/school/record?id=5')
  await page.locator('.entry:visible', { hasText: '预约人数：2' }).locator('.entry__main').click()
  await scan(page, 'VenueAdmissionTicket:5')
  await expect(page.getByText(/还剩.*入场/)).toBeVisible()
  await quiet()
  expect(scans.filter((url) => url.endsWith('/venue-school/scan'))).toEqual([])
})

test('A phone whose clock is slow opens the gate in time', async ({ page }) => {
  await page.clock.setFixedTime(Date.now() - 48 * HOUR)
  await page.goto('/packageA/school/info?id=5&type=58')
  await scan(page, 'VenueAdmissionTicket:5')
  await expect(page.getByText('核销成功')).toBeVisible()
})

test('An unproved member is led to the proof, and books on return', async ({ page }) => {
  const certificate = '**/cert/member-tinfo/detail*'
  await page.route(certificate, (route) =>
    route.fulfill({ json: { code: 1, msg: '', data: { status: 0 } } }),
  )
  await page.goto('/packageA/school/detail?id=5')
  await page.locator('.school-entry .van-button').click()
  await expect(page.getByText('您还未实名认证，请先前往实名认证')).toBeVisible()
  await press(page, '确定')
  await expect(shown(page, 'packageE/setting/realName')).toBeVisible()
  await page.unroute(certificate)
  await page.goBack()
  await page.locator('.school-entry .van-button').click()
  await expect(shown(page, 'packageA/gym/ticket/reservation')).toBeVisible()
})

test('Nobody books a school without its pledge, nor without a proved name', async ({ page }) => {
  await page.route('**/cert/member-tinfo/detail*', (route) =>
    route.fulfill({ json: { code: 1, msg: '', data: { status: 0 } } }),
  )
  const pledge = page.getByText('请先阅读并同意市民入校健身公约')
  await page.goto('/packageA/gym/component/siteDetail/siteDetail?id=5&venue_type=5&at=7')
  await openDay(page).click()
  await page.locator('.slot-grid .slot-state--free').first().click()
  await press(page, '立即预定')
  await expect(pledge).toBeVisible()

  await page.goto('/packageA/gym/ticket/reservation?id=5&venue_id=5&type=5')
  await openDay(page).click()
  await page.locator('.periods__period:enabled').first().click()
  await press(page, '预定该场')
  await expect(pledge).toBeVisible()
  await page.getByText('我已阅读并同意').click()
  await press(page, '预定该场')
  await expect(page.getByText('您还未实名认证，请先前往实名认证')).toBeVisible()

  await page.goto('/packageA/school/detail?id=5')
  await page.locator('.site-card').first().click()
  await expect(page.getByText('请先完成实名认证，才可进行预约')).toBeVisible()
  await press(page, '取消')
  await expect(shown(page, 'packageA/school/detail')).toBeVisible()
})

test('Who is named in a booking sees it, and leaves it to its buyer to cancel', async ({
  browser,
  app,
}) => {
  const page = await phoneOf(3, browser, app)
  await page.goto('/packageA/school/record?id=5')
  await page.locator('.entry:visible', { hasText: '预约人数：2' }).locator('.entry__main').click()
  await expect(page.getByText('点击扫码核销')).toBeVisible()
  await expect(page.getByRole('button', { name: '取消预约' })).toHaveCount(0)
  await page.context().close()
})

test('Who books before the proof of the name has been read is not asked for it', async ({
  page,
}) => {
  const proof = await holdAnswer(page, '**/cert/member-tinfo/detail*')
  await page.goto('/packageA/school/site?id=2&vid=5')
  await proof.given
  await press(page, '去预约')
  await expect(page.getByText('市民入校公约')).toBeVisible()
  await expect(page.getByText('请先完成实名认证')).toHaveCount(0)
  proof.release()
})

test('A site that did not load can be booked after another try', async ({ page, faults }) => {
  await page.route('**/smrx/site/info*', (route) => route.abort(), { times: 1 })
  await page.goto('/packageA/school/site?id=2&vid=5')
  await press(page, '重试')
  await openDay(page).click()
  await expect(page.locator('.site-periods button:enabled').first()).toBeVisible()
  faults.length = 0
})

test("A school's ticket is sold by the period from its own page, too", async ({ page }) => {
  await page.goto('/packageA/gym/ticket/detail?id=1&venue_id=5')
  await press(page, '立即购买')
  const periods = shown(page, 'packageA/gym/ticket/reservation')
  await expect(periods.getByText('市民入校锻炼文明公约')).toBeVisible()
})

test('An entry counts once, although the answer of the gate was lost', async ({ page, faults }) => {
  let scans = 0
  await page.route('**/venue-school/scan', async (route) => {
    scans += 1
    await route.fetch()
    await route.abort()
  })
  await page.goto('/packageA/school/record?id=5&scan=true')
  await page.getByRole('radio', { name: /跑道.*入校核销/ }).click()
  await press(page, '确定')
  await expect(page.getByText('核销成功，请进入')).toBeVisible()
  expect(scans).toBe(1)
  faults.length = 0
})

test('Of a booking and a ticket with the same id, the gate takes the chosen one', async ({
  page,
}) => {
  const TICKET = 36
  await page.route('**/venue-school/scanList*', async (route) => {
    const response = await route.fetch()
    const { data, ...answer } = await response.json()
    const ticket = { ...data[0], type: TICKET, goodsname: '入场券' }
    await route.fulfill({ response, json: { ...answer, data: [...data, ticket] } })
  })
  await page.goto('/packageA/school/record?id=5&scan=true')
  await page.getByRole('radio', { name: /入场券/ }).click()
  await expect(page.getByRole('radio', { checked: true })).toHaveCount(1)
  const sent = page.waitForRequest('**/venue-school/scan')
  await press(page, '确定')
  expect((await sent).postDataJSON()).toMatchObject({ type: TICKET })
})

test('Who is deleted from the contacts is no longer named in the booking', async ({ page }) => {
  await page.goto('/packageA/school/site?id=2&vid=5&start=18:00&end=21:00')
  const person = page.locator('.site-person')
  await person.click()
  await page.getByRole('button', { name: /林晓翎.*证件/ }).click()
  await expect(person).toContainText('林晓翎')
  await person.click()
  await page.getByRole('button', { name: '删除林晓翎' }).click()
  await press(page, '确定')
  await expect(page.getByRole('button', { name: /林晓翎.*证件/ })).toHaveCount(0)
  await page.goBack()
  await expect(person).not.toContainText('林晓翎')
})
