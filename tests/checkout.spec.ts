import type { Page, Request, Route } from '@playwright/test'
import type { CheckoutGoods, OrderRequest } from '../src/domains/paying/checkout.ts'
import { pageAddress } from '../src/runtime/address.ts'
import { expect, openPage, shownPage, test } from './appTest.ts'
import { delayRequest, holdAnswer, loseAnswer } from './badNetwork.ts'
import { scanCode } from './scanCode.ts'

test.use({ loggedIn: true })

const SELLING_PAGE = '/packageE/help/help'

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

interface HandOff {
  goodsInfo: CheckoutGoods
  orderInfo: OrderRequest
}

/** Hands a purchase to the checkout, as a selling page does. */
async function openCheckout(page: Page, handOff: HandOff) {
  await page.goto(SELLING_PAGE)
  await page.waitForFunction(() => window.lanling?.currentPage()?.instance)
  await buy(page, handOff)
}

const buy = (page: Page, handOff: HandOff) =>
  page.evaluate(({ goodsInfo, orderInfo }) => {
    const { checkoutAddress, openPage } = window.lanling!
    void openPage(checkoutAddress(goodsInfo, orderInfo))
  }, handOff)

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

/** What the page sends to have orders submitted, from now on. */
function submissions(page: Page): Record<string, unknown>[] {
  const bodies: Record<string, unknown>[] = []
  page.on('request', (request: Request) => {
    if (request.url().endsWith('/order/submit')) bodies.push(request.postDataJSON())
  })
  return bodies
}

const price = (page: Page) => page.locator('.price-foot__price')
const orderPage = (page: Page) => page.locator('[data-page="packageE/order/detail"]')

const fundOf = async (page: Page) => {
  const answer = await page.evaluate(() =>
    window.lanling!.api.get(window.lanling!.config.memberInfo),
  )
  return (answer as { fund: number }).fund
}

test('The sports fund pays a ticket, with the discount that the venue gives', async ({ page }) => {
  const sent = submissions(page)
  await openCheckout(page, ticket)
  await expect(page.getByText('-¥22.50')).toBeVisible()
  await expect(price(page)).toHaveText('¥0.00')
  await press(page, '提交订单')
  await expect(page.getByText('支付成功', { exact: true })).toBeVisible()
  await expect(orderPage(page)).toBeVisible()
  expect(sent).toEqual([expect.objectContaining({ ticket_id: 1, number: 1, use_fund: 1 })])
})

test('Nobody orders before the price is known', async ({ page }) => {
  const fund = await holdAnswer(page, '**/order/getFundDiscount*')
  await openCheckout(page, ticket)
  const submit = page.getByRole('button', { name: '提交订单' })
  await fund.given
  await expect(submit).toBeDisabled()
  fund.release()
  await expect(submit).toBeEnabled()
  await expect(price(page)).toHaveText('¥0.00')
})

test('An order whose answer is lost is placed and paid once', async ({ page, faults }) => {
  const sent = submissions(page)
  await openCheckout(page, ticket)
  await expect(price(page)).toHaveText('¥0.00')
  await loseAnswer(page, '**/order/submit')
  await press(page, '提交订单')
  await expect(page.getByText('没有收到下单结果')).toBeVisible()
  faults.length = 0

  await page.goBack()
  await buy(page, ticket)
  await expect(page.getByText('再次提交时会先查找那一笔')).toBeVisible()
  await expect(price(page)).toHaveText('¥0.00')
  await page.getByLabel('订单备注').fill('靠窗')
  await press(page, '提交订单')
  await expect(page.getByRole('dialog')).toContainText('您提交过同样的订单')
  await press(page, '查看订单')
  await expect(page.getByText('您已提交过该订单，之后修改的内容没有计入')).toBeVisible()
  await expect(orderPage(page)).toContainText('已支付')
  expect(sent).toHaveLength(1)
  expect(await fundOf(page)).toBe(237.5)
})

test('Another tap leads to an order whose answer was lost, and another tab asks about it', async ({
  page,
  context,
  faults,
}) => {
  const tab = await context.newPage()
  await openCheckout(tab, ticket)
  await openCheckout(page, ticket)
  const sent = [submissions(page), submissions(tab)]
  await expect(price(page)).toHaveText('¥0.00')
  await loseAnswer(page, '**/order/submit')
  await press(page, '提交订单')
  await expect(page.getByText('没有收到下单结果')).toBeVisible()
  faults.length = 0

  await press(tab, '提交订单')
  await expect(tab.getByRole('dialog')).toContainText(
    /下单时间：\d{4}-\d\d-\d\d \d\d:\d\d\s+订单状态：已支付/,
  )
  await press(page, '提交订单')
  await expect(page.getByText('您已提交过该订单', { exact: true })).toBeVisible()
  await expect(orderPage(page)).toContainText('已支付')
  expect(sent.flat()).toHaveLength(1)
  await press(tab, '再下一单')
  await expect(orderPage(tab)).toContainText('已支付')
  expect(sent.flat()).toHaveLength(2)
})

test('An order that takes too long is looked for, and not placed again', async ({
  page,
  faults,
}) => {
  const sent = submissions(page)
  await page.clock.install()
  await openCheckout(page, ticket)
  await expect(price(page)).toHaveText('¥0.00')
  let goOn = () => {}
  const waiting = new Promise<void>((resolve) => (goOn = resolve))
  const placed = new Promise<void>((resolve) => {
    void page.route(
      '**/order/submit',
      async (route) => {
        await waiting
        await route.fetch()
        resolve()
      },
      { times: 1 },
    )
  })
  await press(page, '提交订单')
  await expect.poll(() => sent.length).toBe(1)
  await page.clock.fastForward(60_000)
  await expect(page.getByText('没有收到下单结果')).toBeVisible()
  faults.length = 0
  await press(page, '提交订单')
  await expect(page.getByText('订单可能还在处理中')).toBeVisible()
  goOn()
  await placed
  await page.clock.fastForward(1000)
  await press(page, '提交订单')
  await expect(orderPage(page)).toContainText('已支付')
  expect(sent).toHaveLength(1)
})

test('An order that never arrived is placed with the next try', async ({ page, faults }) => {
  const sent = submissions(page)
  await page.clock.install()
  await openCheckout(page, ticket)
  await expect(price(page)).toHaveText('¥0.00')
  await page.route('**/order/submit', (route) => route.abort(), { times: 1 })
  await press(page, '提交订单')
  await expect(page.getByText('没有收到下单结果')).toBeVisible()
  faults.length = 0
  await page.clock.fastForward(10_000)
  await press(page, '提交订单')
  await expect(page.getByText('支付成功', { exact: true })).toBeVisible()
  expect(sent).toHaveLength(2)
  expect(await fundOf(page)).toBe(237.5)
})

test('An order outlives the checkout that submitted it', async ({ page }) => {
  const sent = submissions(page)
  await openCheckout(page, ticket)
  await expect(price(page)).toHaveText('¥0.00')
  let answer = () => {}
  await page.route('**/order/submit', async (route) => {
    await new Promise<void>((resolve) => (answer = resolve))
    await route.continue()
  })
  await press(page, '提交订单')
  await expect.poll(() => sent.length).toBe(1)
  await page.goBack()
  await buy(page, ticket)
  await expect(price(page)).toHaveText('¥0.00')
  await press(page, '提交订单')
  answer()
  await expect(orderPage(page)).toContainText('已支付')
  expect(sent).toHaveLength(1)
})

for (const [what, fail] of [
  ['is refused an answer', (route: Route) => route.abort()],
  ['waits in vain', () => {}],
] as const) {
  test(`Who ${what} whether an order is paid does not pay it again`, async ({ page, faults }) => {
    await page.route('**/order/checkPaid', fail)
    await openCheckout(page, ticket)
    await expect(price(page)).toHaveText('¥0.00')
    await press(page, '提交订单')
    await expect(orderPage(page)).toContainText('已支付')
    await expect(page.getByText('澜翎收银台')).toBeHidden()
    faults.length = 0
  })
}

test.describe(() => {
  test.use({ loggedIn: false })

  test('Who logs in at the checkout pays with a card, where nothing else can', async ({ page }) => {
    const byCard = { ...ticket.goodsInfo, payWay: { 5: true } }
    await openCheckout(page, { ...ticket, goodsInfo: byCard })
    await press(page, '密码登录')
    await page.getByText('我已阅读并同意').click()
    await page.getByPlaceholder('请输入手机号码').fill('13800000001')
    await page.getByPlaceholder('请输入登录密码').fill('lanling123')
    await press(page, '立即登录')
    await press(page, '提交订单')
    await press(page, '确认支付')
    await expect(page.getByText('必须选择一张会员卡')).toBeVisible()
    await page.getByRole('radio', { name: '会员卡' }).click()
    await expect(page.getByText('会员储值卡')).toBeVisible()
  })
})

test('What only a card can pay is not ordered without one that still pays', async ({
  page,
  faults,
}) => {
  const sent = submissions(page)
  const boxing = { name: '燃脂搏击', price: 59, payWay: { 5: true } }
  const ended = { id: 1, name: '会员月卡', type: 2, expiration: '2026-01-31', status: -2 }
  const handOff = { goodsInfo: { ...boxing, cardList: [ended] }, orderInfo: ticket.orderInfo }
  await openCheckout(page, handOff)
  await press(page, '提交订单')
  await expect(page.getByText('请先购买会员卡')).toBeVisible()

  await page.goBack()
  await page.route('**/user/Index/cardList*', (route) => route.abort(), { times: 1 })
  await buy(page, { ...handOff, goodsInfo: boxing })
  await press(page, '提交订单')
  await expect(page.getByText('会员卡加载失败，请重试')).toBeVisible()
  expect(sent).toEqual([])
  faults.length = 0
  await press(page, '提交订单')
  await expect(page.locator('.paycenter')).toBeVisible()
  expect(sent).toHaveLength(1)
})

/** Submits an order and chooses a card that is to pay it. */
async function openCardSheet(page: Page) {
  const cardList = [{ id: 1, name: '会员储值卡', type: 1, balance: 550 }]
  const byCard = { ...ticket.goodsInfo, payWay: { 5: true }, cardList }
  await openCheckout(page, { ...ticket, goodsInfo: byCard })
  await press(page, '提交订单')
  await page.getByRole('radio', { name: '会员卡' }).click()
  await page.getByText('会员储值卡').click()
}

for (const [what, lose] of [
  ['whose answer is lost', loseAnswer],
  ['that arrives late', delayRequest],
] as const) {
  test(`A payment by card ${what} counts as paid`, async ({ page, faults }) => {
    await openCardSheet(page)
    await lose(page, '**/order/pay', '**/order/checkPaid')
    await press(page, '确认支付')
    await expect(page.getByText('支付成功', { exact: true })).toBeVisible()
    await expect(orderPage(page)).toContainText('已支付')
    faults.length = 0
  })
}

/** The first step back closes the pay sheet. */
async function leavePaying(page: Page) {
  await page.goBack()
  await expect(page.locator('.paycenter:visible')).toBeHidden()
  await page.goBack()
}

test('Who buys again while a card may still pay for the first order is asked', async ({ page }) => {
  const sent = submissions(page)
  await openCardSheet(page)
  await page.route('**/order/pay', () => {})
  const paying = page.waitForRequest('**/order/pay')
  await press(page, '确认支付')
  await paying
  await leavePaying(page)
  await expect(page.locator('[data-page="packageB/pay/pay"]')).toBeHidden()
  await buy(page, ticket)
  await press(page, '提交订单')
  await expect(page.getByRole('dialog')).toContainText('您提交过同样的订单')
  await press(page, '查看订单')
  await expect(orderPage(page)).toBeVisible()
  expect(sent).toHaveLength(1)
})

test('A card that pays after its page was left is awaited, and all pages show it', async ({
  page,
}) => {
  await openCardSheet(page)
  let arrive = () => {}
  const arrival = new Promise<void>((resolve) => (arrive = resolve))
  await page.route('**/order/pay', (route) => arrival.then(() => route.continue()))
  const paying = page.waitForRequest('**/order/pay')
  await press(page, '确认支付')
  await paying
  await leavePaying(page)
  await openPage(page, '/packageE/order/list')
  const order = shownPage(page).getByRole('article').first()
  await order.getByRole('button', { name: '立即支付' }).click()
  await expect(page.locator('.paycenter__busy')).toBeVisible()
  await leavePaying(page)
  await expect(order).toContainText('立即支付')
  arrive()
  await expect(page.getByText('支付成功', { exact: true })).toBeVisible()
  await expect(order).toContainText('已支付')
})

test('Two pay sheets of an order charge one card', async ({ page }) => {
  await openCardSheet(page)
  await openPage(page, '/packageE/order/list')
  await shownPage(page).getByRole('button', { name: '立即支付' }).first().click()
  await page.getByRole('radio', { name: '会员卡' }).click()
  await page.getByText('会员储值卡').last().click()
  const payment = await holdAnswer(page, '**/order/pay')
  await press(page, '确认支付')
  await payment.given
  await leavePaying(page)
  await page.goBack()
  const charges: Request[] = []
  page.on('request', (request) => request.url().endsWith('/order/pay') && charges.push(request))
  await press(page, '确认支付')
  await expect(page.locator('.paycenter__busy')).toBeVisible()
  payment.release()
  await expect(orderPage(page)).toContainText('已支付')
  expect(charges).toEqual([])
})

test('The checkout says what it could not load, and loads it with the next try', async ({
  page,
  faults,
}) => {
  await page.route('**/order/getFundDiscount*', (route) => route.abort(), { times: 1 })
  await page.route('**/availableLists*', (route) => route.abort(), { times: 1 })
  await openCheckout(page, ticket)
  await expect(page.getByText('优惠券、运动基金加载失败')).toBeVisible()
  await expect(price(page)).toHaveText('¥25.00')
  faults.length = 0
  await press(page, '重试')
  await expect(price(page)).toHaveText('¥0.00')
  await expect(page.getByText('加载失败')).toBeHidden()
})

test('A link from outside buys nothing', async ({ page }) => {
  const cheap = { ...ticket, goodsInfo: { ...ticket.goodsInfo, price: 0 } }
  await page.goto(pageAddress('/packageB/pay/pay', { paydata: cheap }))
  await expect(page.getByText('支付类型错误')).toBeVisible()
  await expect(page.getByRole('button', { name: '提交订单' })).toBeDisabled()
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

  await page.getByRole('button', { name: '关闭' }).click()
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
  const count = page.getByRole('spinbutton')
  await count.fill('')
  await count.pressSequentially('2')
  await expect(price(page)).toHaveText('¥178.00')
  await count.pressSequentially('0')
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

/** Scans a code that names one of the app's pages. */
async function scanAddress(page: Page, address: string) {
  const path = encodeURIComponent(encodeURIComponent(address))
  await scanCode(page, `https://sports.invalid/?type=2&path=${path}`)
  await page.getByText('请稍候').waitFor()
  await page.getByText('请稍候').waitFor({ state: 'hidden' })
}

test('A scanned code opens pages, but not the checkout', async ({ page, quiet }) => {
  const address = () => page.evaluate(() => window.lanling!.currentPage()!.address)
  await page.goto(SELLING_PAGE)
  await quiet()
  const cheap = { goodsInfo: { name: '入场券', price: 0 }, orderInfo: ticket.orderInfo }
  await scanAddress(page, pageAddress('/packageB/pay/pay', { paydata: JSON.stringify(cheap) }))
  expect(await address()).toBe(SELLING_PAGE)
  await scanAddress(page, '/packageE/order/list')
  await expect.poll(address).toBe('/packageE/order/list')
})
