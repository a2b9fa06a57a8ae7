import type { Page, Request } from '@playwright/test'
import { pageAddress } from '../src/runtime/address.ts'
import { expect, test } from './appTest.ts'

test.use({ loggedIn: true })

const ticket = {
  goodsInfo: {
    name: '羽毛球散场入场券',
    price: 25,
    payWay: { 1: true, 2: true, 4: true, 5: true },
  },
  orderInfo: { type: 36, ticket_id: 1, venue_id: 1 },
}
const bottle = {
  goodsInfo: { id: 1, name: '澜翎保温运动水壶', price: 89, limit_num: 0, stock: 3 },
  orderInfo: { type: 44, goods_type: 1, goods_id: 1 },
}

const openCheckout = (page: Page, paydata: object) =>
  page.goto(pageAddress('/packageB/pay/pay', { paydata }))

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

/** What the page sends to have orders submitted, from now on. */
function submissions(page: Page): Record<string, unknown>[] {
  const bodies: Record<string, unknown>[] = []
  page.on('request', (request: Request) => {
    if (request.url().endsWith('/order/submit')) bodies.push(request.postDataJSON())
  })
  return bodies
}

const price = (page: Page) => page.locator('.checkout__price')
const orderPage = (page: Page) => page.locator('[data-page="packageE/order/detail"]')

test('The sports fund pays a ticket, with the discount that the venue gives', async ({ page }) => {
  const sent = submissions(page)
  await openCheckout(page, ticket)
  await expect(page.getByText('-¥22.50')).toBeVisible()
  await expect(price(page)).toHaveText('¥0.00')
  await press(page, '提交订单')
  await expect(page.getByText('支付成功')).toBeVisible()
  await expect(orderPage(page)).toBeVisible()
  expect(sent).toEqual([expect.objectContaining({ ticket_id: 1, number: 1, use_fund: 1 })])
})

test('A refused order keeps its coupon; the next one is sent once and paid later', async ({
  page,
}) => {
  const sent = submissions(page)
  await openCheckout(page, ticket)
  await page.getByText('运动基金 (剩余').click()
  await page.getByText('不使用基金支付').click()
  await press(page, '确定')
  await page.getByText('去使用').click()
  await page.getByText('新人立减券').click()
  await expect(price(page)).toHaveText('¥20.00')

  await page.route(
    '**/order/submit',
    (route) => route.fulfill({ json: { code: 0, msg: '今日已售完', data: null } }),
    { times: 1 },
  )
  await press(page, '提交订单')
  await expect(page.getByText('今日已售完')).toBeVisible()
  await page.getByRole('button', { name: '提交订单' }).dblclick()

  const sheet = page.locator('.paycenter')
  await expect(sheet).toContainText('¥20.00')
  await expect(sheet.getByRole('radio', { name: '会员卡' })).toBeHidden()
  expect(sent).toHaveLength(2)
  expect(sent[1]).toEqual(sent[0])
  expect(sent[1]).toMatchObject({ use_fund: 0, member_coupon_id: 1 })

  await page.locator('.van-action-sheet__close:visible').click()
  await expect(page.getByText('支付未完成')).toBeVisible()
  await expect(orderPage(page)).toBeVisible()
})

test('Goods go to an address that is added on the way', async ({ page }) => {
  const sent = submissions(page)
  await openCheckout(page, bottle)
  await page.getByText('滨海路 88 号').click()
  await press(page, '新建收货地址')
  await page.getByPlaceholder('收货人姓名').fill('周小舟')
  await page.getByPlaceholder('手机号码').fill('13912345678')
  await page.getByPlaceholder('请输入详细地址如门牌号等').fill('海滨公园东门 18 号')
  await press(page, '确认新增')
  await expect(page.getByText('请选择地区')).toBeVisible()
  await page.getByPlaceholder('点击选择省市区').click()
  await press(page, '确认')
  await press(page, '确认新增')
  await page.getByRole('button', { name: /周小舟/ }).click()

  await expect(page.locator('.delivery-address')).toContainText('海滨公园东门 18 号')
  await page.locator('.van-stepper__plus').click({ clickCount: 4 })
  await expect(price(page)).toHaveText('¥267.00')
  await press(page, '提交订单')
  await expect(page.locator('.paycenter')).toContainText('¥267.00')
  expect(sent).toEqual([expect.objectContaining({ goods_id: 1, number: 3, address_id: 3 })])
})

test('An address that is the order’s own changes and goes with it', async ({ page }) => {
  await openCheckout(page, bottle)
  await page.getByText('滨海路 88 号').click()
  await page.getByRole('button', { name: '修改' }).first().click()
  await page.getByPlaceholder('请输入详细地址如门牌号等').fill('滨海路 90 号 1 幢')
  await press(page, '确认修改')
  await expect(page.getByText('修改成功')).toBeVisible()
  await page.goBack()
  await expect(page.locator('.delivery-address')).toContainText('滨海路 90 号 1 幢')

  await page.locator('.delivery-address').click()
  await page.getByRole('button', { name: '修改' }).first().click()
  await press(page, '删除地址')
  await press(page, '确定')
  await expect(page.getByText('删除成功')).toBeVisible()
  await page.goBack()
  await press(page, '提交订单')
  await expect(page.getByRole('alert')).toHaveText('请选择收货地址')
})
