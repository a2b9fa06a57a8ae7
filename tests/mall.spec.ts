import type { Page } from '@playwright/test'
import { sandboxOf } from '../scripts/ports.ts'
import { expect, test } from './appTest.ts'
import { delayRequest, loseAnswer } from './badNetwork.ts'

test.use({ loggedIn: true })

const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).click()
const shown = (page: Page, name: string) => page.locator(`[data-page="packageE/${name}"]`)
const orderPage = (page: Page) => shown(page, 'orderdetail/orderdetail')

/** Has the merchant or the carrier act. */
const play = (app: string, act: string) =>
  fetch(`${sandboxOf(app)}/sandbox/merchant?act=${act}`, { method: 'POST' })

test('Goods are asked about, bought, followed and evaluated', async ({ page, app }) => {
  await page.goto('/packageE/mall/classificationlist/classificationlist?id=1&title=运动装备')
  await page.getByText('澜翎保温运动水壶').click()
  const goods = shown(page, 'mall/detail')
  await expect(goods).toContainText('查看更多 16 条评价')

  await press(page, '客服')
  const chat = page.locator('[data-page="packageD/onetoonetalk/onetoonetalk"]')
  await expect(chat).toContainText('官方客服')
  await chat.getByText('澜翎保温运动水壶').first().click()
  await page.goBack()

  await press(page, '立即购买')
  await expect(page.getByText('滨海路 88 号')).toBeVisible()
  await press(page, '提交订单')
  await press(page, '确认支付')
  await press(page, '成功')
  await expect(shown(page, 'order/detail')).toContainText('订单编号')
  await play(app, 'ship')
  await play(app, 'deliver')

  await page.goto('/packageE/orderlist/orderlist?status=3')
  await page.locator('.order-card:visible', { hasText: '澜翎保温运动水壶' }).click()
  await orderPage(page).getByText('顺丰速运').click()
  await expect(shown(page, 'mall/logisticstrack/logisticstrack')).toContainText('快件已签收')
  await page.goBack()
  await press(page, '确认收货')
  await press(page, '确定')
  await press(page, '立即评价')

  const form = shown(page, 'mall/evaluate/evaluate')
  await expect(form).toContainText('澜翎保温运动水壶')
  await form.getByRole('radio').nth(3).click()
  await press(page, '提交评价')
  await expect(page.getByText('请输入评价内容')).toBeVisible()
  await page.getByPlaceholder('详细描述商品或服务').fill('冰块一天都没有化')
  // Older web views never tell that nothing was picked: the next tap asks again.
  for (let tap = 0; tap < 2; tap++) {
    const album = page.waitForEvent('filechooser')
    await form.getByText('添加视频').click()
    await album
    await page.evaluate(() => dispatchEvent(new Event('focus')))
  }
  await page.getByText('匿名评价').click()
  await press(page, '提交评价')
  await expect(orderPage(page)).toContainText('冰块一天都没有化')
  await page.goto('/packageE/mall/detail?id=1')
  const evaluation = goods.getByRole('listitem').filter({ hasText: '冰块一天都没有化' })
  await expect(evaluation).toContainText('匿名用户')
})

test('Goods go back after a refusal, and the money returns', async ({ page, app }) => {
  const applyForReturn = async () => {
    await press(page, '申请退货')
    await page.getByText('请选择退款原因').click()
    await press(page, '确认')
    await press(page, '提交申请')
  }
  await page.goto('/packageE/orderlist/orderlist?status=3')
  await page.locator('.order-card:visible', { hasText: '羽毛球 12 只装' }).click()
  await applyForReturn()
  const record = shown(page, 'mall/refunddetail/refunddetail')
  await expect(record).toContainText('正在等待商家审核中')
  await play(app, 'refuse')
  await page.goBack()
  await press(page, '售后详情')
  await expect(record).toContainText('商家拒绝退货退款原因：商品已使用，影响二次销售')

  await page.goBack()
  await applyForReturn()
  await expect(record).toContainText('正在等待商家审核中')
  await play(app, 'agree')
  await page.goBack()
  await press(page, '售后详情')
  await expect(record).toContainText(/请在 02天23小时59分钟\d\d秒 内填写退货单号/)
  await press(page, '填写退货单号')
  await press(page, '确定提交')
  await expect(page.getByText('请选择快递公司', { exact: true })).toBeVisible()
  await page.getByText('点击选择快递公司').click()
  await press(page, '确认')
  await page.getByPlaceholder('请输入快递单号').fill('SF20261224')
  await press(page, '确定提交')
  await expect(record).toContainText('快递单号：SF20261224')
  await play(app, 'agree')
  await page.goto('/packageE/mall/refundlist/refundlist')
  await expect(page.locator('.order-card').first()).toContainText('商家收到退货，退款已完成')
})

test('An older order is paid from its list, with the price of all its pieces', async ({ page }) => {
  const sent: unknown[] = []
  page.on('request', (request) => {
    if (request.url().endsWith('/order/ContinuePay')) sent.push(request.postDataJSON().total_price)
  })
  await page.goto('/packageE/orderlist/orderlist?status=1')
  await expect(page.locator('.order-card:visible')).toContainText(/请在 4\d分钟\d\d秒 内完成支付/)
  await press(page, '立即支付')
  await page.getByText('运动基金').click()
  await expect(page.getByText('支付成功', { exact: true })).toBeVisible()
  await expect(orderPage(page)).toContainText('支付方式:运动基金')
  expect(sent).toEqual([70])

  // What is paid is not offered for payment again.
  await page.goto('/packageE/orderdetail/orderdetail?id=9&payshows=true')
  await press(page, '申请退款')
  await expect(shown(page, 'mall/refundaply/refundaply')).toContainText('澜翎保温运动水壶')
})

test('An order that was paid in another app shows again', async ({ page }) => {
  await page.goto('/packageE/orderlist/orderlist?status=1')
  await press(page, '立即支付')
  await page.getByText('支付宝').click()
  await expect(page.getByRole('button', { name: '成功' })).toBeVisible()
  const answers: (() => Promise<void>)[] = []
  await page.route('**/order/new_orderdetail', (route) => {
    answers.push(() => route.continue())
  })
  // The app comes to the front, and then hears of the payment.
  await page.evaluate(() => {
    const { currentPage, hide, show } = window.lanling!
    hide(currentPage()!)
    show(currentPage()!)
  })
  await expect.poll(() => answers.length).toBe(1)
  await press(page, '成功')
  await expect.poll(() => answers.length).toBe(2)
  const earlier = page.waitForResponse('**/order/new_orderdetail')
  await answers[0]!()
  await earlier
  await answers[1]!()
  await expect(orderPage(page)).toContainText('支付方式:支付宝')
  await press(page, '申请退款')
  await expect(shown(page, 'mall/refundaply/refundaply')).toContainText('仅退款')
})

test('A payment without an answer ends, and one that counted says so', async ({ page, faults }) => {
  await page.goto('/packageE/orderlist/orderlist?status=1')
  await press(page, '立即支付')
  await page.route('**/order/ContinuePay', (route) => route.abort(), { times: 1 })
  await page.getByText('微信支付').click()
  await expect(page.getByText('支付失败，请重试')).toBeVisible()
  await expect(page.getByText('正在支付中')).toBeHidden()
  await press(page, '立即支付')
  await loseAnswer(page, '**/order/ContinuePay')
  await page.getByText('运动基金').click()
  await expect(page.getByText('支付成功', { exact: true })).toBeVisible()
  faults.length = 0
})

test('Until it is known whether the fund was charged, nobody pays again', async ({
  page,
  faults,
}) => {
  await page.goto('/packageE/orderlist/orderlist?status=1')
  await press(page, '立即支付')
  await delayRequest(page, '**/order/ContinuePay', '**/order/new_orderdetail')
  await page.getByText('运动基金').click()
  await expect(page.getByText('支付成功', { exact: true })).toBeVisible()
  await expect(orderPage(page)).toContainText('支付方式:运动基金')
  faults.length = 0
})

test('A new address that was begun outlives a tap beside its sheet', async ({ page }) => {
  await page.goto('/packageE/mall/address/address')
  const sheet = page.getByRole('dialog', { name: '新建收货地址' })
  const name = sheet.getByRole('textbox', { name: '收货姓名' })
  const create = () => page.getByRole('button', { name: '新建收货地址' }).click()
  const tapBeside = () =>
    page.locator('.van-overlay:visible').click({ position: { x: 200, y: 60 } })
  await create()
  await tapBeside()
  await expect(sheet).toBeHidden()
  await create()
  await name.fill('林晓翎')
  await tapBeside()
  await expect(name).toHaveValue('林晓翎')
  await sheet.getByRole('button', { name: '关闭' }).click()
  await expect(sheet).toBeHidden()
  await create()
  await expect(name).toHaveValue('')
})
