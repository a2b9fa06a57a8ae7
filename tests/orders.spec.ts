import type { Page } from '@playwright/test'
import { expect, test } from './appTest.ts'
import { loseAnswer } from './badNetwork.ts'

test.use({ loggedIn: true })

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()
const card = (page: Page, name: string) => page.locator('.order-card:visible', { hasText: name })
const detail = (page: Page) => page.locator('[data-page="packageE/order/detail"]')

/** Has the member order a ticket, and leave it unpaid. */
async function orderTicket(page: Page) {
  await page.goto('/packageE/help/help')
  await page.waitForFunction(() => window.lanling?.currentPage()?.instance)
  await page.evaluate(async () => {
    const { api, config, openPage } = window.lanling!
    await api.post(config.orderSubmit, { type: 36, ticket_id: 1, number: 1 })
    void openPage('/packageE/order/list?status=1')
  })
}

test('An order is paid late, from the list', async ({ page }) => {
  await orderTicket(page)
  await expect(card(page, '羽毛球散场入场券')).toContainText(/请在 04分钟\d\d秒 内完成支付/)
  await press(page, '立即支付')
  await expect(page.locator('.paycenter')).toContainText('¥25.00')
  await press(page, '确认支付')
  await press(page, '成功')
  await expect(page.getByText('支付成功', { exact: true })).toBeVisible()
  await expect(detail(page)).toContainText('出示二维码核销')
  await page.goBack()
  await expect(card(page, '羽毛球散场入场券')).toContainText('已支付')
})

test('A payment whose outcome is lost counts', async ({ page, faults }) => {
  await orderTicket(page)
  await press(page, '立即支付')
  await loseAnswer(page, '**/sandbox/pay')
  await press(page, '确认支付')
  await press(page, '成功')
  await expect(page.getByText('支付成功', { exact: true })).toBeVisible()
  await expect(detail(page)).toContainText('出示二维码核销')
  faults.length = 0
})

test('An order that nobody pays runs out', async ({ page }) => {
  await orderTicket(page)
  await expect(card(page, '羽毛球散场入场券')).toBeVisible()
  await page.clock.setFixedTime(Date.now() + 301_000)
  await expect(card(page, '羽毛球散场入场券')).toBeHidden()
})

test('An order can be paid in time although the phone’s clock is fast', async ({ page, quiet }) => {
  await page.clock.install({ time: Date.now() + 3_600_000 })
  await orderTicket(page)
  await expect(card(page, '羽毛球散场入场券')).toContainText(/请在 0[45]分钟\d\d秒 内完成支付/)
  await page.getByRole('tab', { name: '全部' }).click()
  await expect(card(page, '羽毛球散场入场券').first()).toContainText('立即支付')
  // An answer that came after the leap would tell of a clock that is faster still.
  await quiet()
  await page.clock.fastForward(301_000)
  await expect(card(page, '羽毛球散场入场券').first()).toContainText('超时自动取消')
  await expect(card(page, '超时自动取消')).toHaveCount(1)
  await expect(card(page, '已支付')).not.toHaveCount(0)
})

test('An order that was paid meanwhile is not paid again', async ({ page, quiet }) => {
  await orderTicket(page)
  const pay = page.getByRole('button', { name: '立即支付', exact: true })
  await expect(pay).toBeVisible()
  await page.evaluate(async () => {
    const { api, config } = window.lanling!
    const { items } = (await api.get(config.orderList, { page: 1, size: 1 })) as {
      items: { id: number }[]
    }
    await api.post(config.orderPay, { order_id: items[0]!.id, pay_way: 'card', member_card_id: 1 })
  })
  await pay.click()
  await expect(detail(page)).toContainText('已支付')
  await quiet()
  await expect(page.getByText('澜翎收银台')).toBeHidden()
})

test('An order is cancelled although the answer is lost, and deleted after that', async ({
  page,
  faults,
}) => {
  await orderTicket(page)
  await card(page, '羽毛球散场入场券').click()
  await press(page, '取消支付')
  await press(page, '取消')
  await loseAnswer(page, '**/order/cancel')
  await press(page, '取消支付')
  await press(page, '确定')
  await expect(page.getByText('订单已取消')).toBeVisible()
  await expect(page.getByRole('button', { name: '立即支付' })).toBeHidden()
  await page.goBack()
  await press(page, '删除订单')
  await press(page, '取消')
  await press(page, '删除订单')
  await press(page, '确定')
  await expect(card(page, '羽毛球散场入场券')).toBeHidden()
  faults.length = 0
})

test('Of two kinds of orders with the same id only the deleted one goes', async ({ page }) => {
  const order = { id: 7, status: 5, statusName: '已取消', title: '体育中心', price: 25 }
  const data = [
    { ...order, type: 36, goodsInfo: { name: '散场入场券' } },
    { ...order, type: 44, goodsInfo: { name: '保温水壶' } },
  ]
  await page.route('**/order/list?*', (route) => route.fulfill({ json: { code: 1, data } }))
  await page.route('**/order/delete', (route) => route.fulfill({ json: { code: 1 } }))
  await page.goto('/packageE/order/list')
  await card(page, '散场入场券').getByRole('button', { name: '删除订单' }).click()
  await press(page, '确定')
  await expect(card(page, '散场入场券')).toBeHidden()
  await expect(card(page, '保温水壶')).toBeVisible()
})

test('A link cannot tell what a refund is for', async ({ page }) => {
  const order = JSON.stringify({ id: 1, type: 49, price: '999.00', goodsInfo: { name: '现金奖' } })
  await page.goto(`/packageE/order/refund?order=${encodeURIComponent(order)}`)
  await expect(page.getByText('没有找到该订单')).toBeVisible()
  await expect(page.getByText('提交申请')).toBeHidden()
})

test('A refund that was refused is asked for again, with the same words', async ({ page }) => {
  const remarks: unknown[] = []
  page.on('request', (request) => {
    if (request.url().endsWith('/order/refund')) remarks.push(request.postDataJSON().remark)
  })
  await page.goto('/packageE/order/list')
  await card(page, '翎动羽毛球馆').first().click()
  await press(page, '申请退款')
  await page.getByPlaceholder('请输入申请退款说明').fill('临时有事')
  await page.route(
    '**/order/refund',
    (route) => route.fulfill({ json: { code: 0, msg: '系统繁忙，请稍后再试', data: null } }),
    { times: 1 },
  )
  await press(page, '提交申请')
  await expect(page.getByText('系统繁忙，请稍后再试')).toBeVisible()
  await press(page, '提交申请')
  await expect(detail(page)).toContainText('仅退款已完成')
  expect(remarks).toEqual(['临时有事', '临时有事'])
  await page.goBack()
  await expect(card(page, '翎动羽毛球馆').first()).toContainText('已取消')
})

test('The coach of a lesson is evaluated, although its order did not load at first', async ({
  page,
  faults,
}) => {
  await page.route('**/v1/order/detail?*', (route) => route.abort(), { times: 1 })
  await page.goto('/packageA/gym/venue-order-evaluate?order_id=8&type=45')
  await expect(page.getByText('场馆', { exact: true })).toBeVisible()
  const sent = page.waitForRequest('**/v1/order/evaluate')
  await page.getByRole('button', { name: '提交' }).click()
  expect((await sent).postDataJSON()).toMatchObject({ instructor_id: expect.any(Number) })
  await expect(page.getByText('非常感谢您对本次服务进行评价')).toBeVisible()
  faults.length = 0
})
