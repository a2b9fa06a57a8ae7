import type { Browser, Page } from '@playwright/test'
import { expect, phoneOf, test } from './appTest.ts'
import { loseAnswer, refuseNext } from './badNetwork.ts'

test.use({ loggedIn: true })

const MARKET = '/packageA/market-activity'

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last().click()

/** Another member, on a phone of their own. */
async function openAs(browser: Browser, app: string, member: number, address: string) {
  const page = await phoneOf(member, browser, app)
  await page.goto(address)
  return page
}

const currentAddress = (page: Page) => page.evaluate(() => window.lanling!.currentPage()!.address)

/** Pays in the sheet that is open. */
async function pay(page: Page) {
  await press(page, '确认支付')
  await press(page, '成功')
}

/** Goes back from a page once nothing lies on it. */
async function leave(page: Page, path: string) {
  await expect(page.locator('.paycenter')).toBeHidden()
  await page.goBack()
  await expect(page.locator(`[data-page="${path}"]`)).toBeHidden()
}

test('A team whose order stands although its answer was lost can be paid', async ({
  page,
  faults,
}) => {
  await page.goto(`${MARKET}/group_buy?groupbuy_id=1`)
  await loseAnswer(page, '**/user/order_groupbuy/open')
  await press(page, /一键开团/)
  await page.getByRole('radio', { name: /2人团/ }).click()
  await press(page, '确定')
  const payment = page.getByRole('button', { name: '支付开团' })
  await expect(payment).toBeVisible()

  await refuseNext(page, '**/business/groupbuy/detail*')
  await page.reload()
  await press(page, '重试')
  await expect(payment).toBeVisible()
  faults.length = 0
})

test('Two members buy in a group: one opens the team, the other takes a seat and pays it later', async ({
  page,
  browser,
  app,
}) => {
  await page.goto(`${MARKET}/group_buy?groupbuy_id=1`)
  await press(page, /一键开团/)
  await press(page, '确定')
  await expect(page.getByText('请选择拼团人数').last()).toBeVisible()
  await page.getByRole('radio', { name: /2人团/ }).click()
  await press(page, '确定')
  await expect(page.locator('.paycenter')).toContainText('¥228.00')
  await pay(page)
  await expect(page.locator('[data-page="packageE/order/detail"]')).toContainText('已支付')

  await leave(page, 'packageE/order/detail')
  await press(page, '查看拼团')
  await expect(page.getByText('还差1人成团')).toBeVisible()
  const team = await currentAddress(page)

  const friend = await openAs(browser, app, 2, team)
  await expect(friend.getByText(/^拼团价/).locator('..')).toContainText('228')
  await press(friend, '一键参团')
  await expect(friend.locator('.price-foot__price')).toHaveText('¥228.00')
  await press(friend, '提交订单')
  await press(friend, '关闭')
  await leave(friend, 'packageE/order/detail')
  await press(friend, '支付以参团')
  const order = friend.locator('[data-page="packageE/order/detail"]')
  await expect(order).toContainText('待付款')
  await pay(friend)
  await expect(order).toContainText('已支付')
  await friend.context().close()

  await page.goto(team)
  await expect(page.getByRole('button', { name: '拼团成功' })).toBeVisible()
})

test('An unpaid team is paid or cancelled before another one', async ({ page }) => {
  await page.goto(`${MARKET}/group_buy?groupbuy_id=2`)
  await press(page, /一键开团/)
  await expect(page.locator('.paycenter')).toContainText('¥15.00')
  await press(page, '关闭')
  await leave(page, 'packageE/order/detail')
  await press(page, '支付开团')
  await expect(page.getByText('你有一个3人团的订单')).toBeVisible()
  await press(page, '取消订单')
  await expect(page.getByText('订单已取消')).toBeVisible()
  await expect(page.getByRole('button', { name: /一键开团/ })).toBeVisible()
})

for (const { sale, outcome, button } of [
  { sale: 1, outcome: '恭喜你，秒杀成功', button: '查看订单' },
  { sale: 3, outcome: '很遗憾，秒杀失败', button: '我知道了' },
]) {
  test(`A flash sale ends with “${outcome}”`, async ({ page, faults }) => {
    await page.goto(`${MARKET}/flash_sale?flash_sale_id=${sale}`)
    await press(page, '立即抢购')
    await press(page, '提交订单')
    await expect(page.locator('[data-page="packageB/pay/pay"]')).toBeHidden()
    // A lost answer does not end the watch.
    await page.route('**/checkOrder*', (route) => route.abort(), { times: 1 })
    await expect(page.getByText(outcome)).toBeVisible({ timeout: 30_000 })
    await page.unroute('**/checkOrder*')
    faults.length = 0
    await press(page, button)
    if (sale === 1) {
      const order = page.locator('[data-page="packageE/order/detail"]')
      await expect(order).toContainText('待付款')
      // The race is forgotten, the order is not.
      await page.route('**/checkOrder*', (route) =>
        route.fulfill({ json: { code: 3, msg: '', data: null } }),
      )
      await page.goBack()
      await press(page, '立即抢购')
      await expect(order).toContainText('待付款')
    } else await expect(page.getByText(outcome)).toBeHidden()
  })
}

test('A card that is sold to groups can be bought alone, once', async ({ page }) => {
  await page.goto(`${MARKET}/group_buy?groupbuy_id=3`)
  const buyAlone = () => press(page, /直接购买/)
  await buyAlone()
  await press(page, '提交订单')
  await pay(page)
  await leave(page, 'packageE/order/detail')
  await buyAlone()
  await expect(page.getByText('您已拥有此卡，无法重复购买')).toBeVisible()
})

test('An invited purchase rewards the inviter', async ({ page }) => {
  await page.goto(`${MARKET}/rebate?rebate_id=1&venue_id=1&invite_id=3`)
  await expect(page.getByText('45元')).toBeVisible()
  await press(page, '立即抢购')
  await expect(page.locator('.price-foot__price')).toHaveText('¥18.00')
  const submitted = page.waitForRequest('**/order/submit')
  await press(page, '提交订单')
  expect((await submitted).postDataJSON()).toMatchObject({ type: 40, invite_id: '3' })
  await pay(page)
  await expect(page.locator('[data-page="packageE/order/detail"]')).toContainText('已支付')
  await leave(page, 'packageE/order/detail')
  await expect(page.getByText('48元')).toBeVisible()
})

test('A venue is paid on the spot, after a look at the coupons', async ({ page }) => {
  await page.goto(`${MARKET}/mini_shop_pay?q=https%3A%2F%2Fx.invalid%2F%3Fname%3Dshop%26id%3D1`)
  await expect(page.getByText('澄屿市体育中心')).toBeVisible()
  const amount = page.getByLabel('付款金额')
  await amount.fill('-5')
  await press(page, '立即支付')
  await expect(page.getByText('请输入正确的金额')).toBeVisible()
  await amount.fill('50')
  await press(page, '使用澄屿市体育中心专享券')
  await expect(page.getByText('需要支付金额：40.00元')).toBeVisible()
  const coupon = page.locator('.valid-coupons__card', { hasText: '新人立减券' })
  await coupon.locator('[aria-expanded]').click()
  await expect(coupon).toContainText('全部场馆通用')
  await amount.fill('50.5')
  await expect(page.getByText('需要支付金额：50.50元')).toBeVisible()
  await press(page, '立即支付')
  const submitted = page.waitForRequest('**/order/submit')
  await press(page, '提交订单')
  expect((await submitted).postDataJSON()).toMatchObject({ type: 38, amount: '50.5' })
  await expect(page.locator('[data-page="packageE/order/detail"]')).toContainText('已支付')
})

test('A venue that did not load can be paid after another try', async ({ page, faults }) => {
  const venue = '**/home/Venue/detail**'
  await page.route(venue, (route) => route.abort(), { times: 1 })
  await page.goto(`${MARKET}/mini_shop_pay?id=1`)
  await page.getByLabel('付款金额').fill('12.34')
  await expect(page.getByRole('button', { name: '立即支付' })).toBeDisabled()
  await press(page, '重试')
  await press(page, '立即支付')
  await expect(page.locator('.checkout-goods')).toContainText('澄屿市体育中心')
  faults.length = 0
})

test.describe('A visitor', () => {
  test.use({ loggedIn: false })

  test('keeps the typed amount over the login, and has coupons then', async ({ page }) => {
    await page.goto(`${MARKET}/mini_shop_pay?id=1`)
    await page.getByLabel('付款金额').fill('50')
    await press(page, '立即支付')
    await press(page, '密码登录')
    await page.getByPlaceholder('请输入手机号码').fill('13800000001')
    await page.getByPlaceholder('请输入登录密码').fill('lanling123')
    await page.getByRole('checkbox').check()
    await press(page, '立即登录')
    await press(page, '使用澄屿市体育中心专享券')
    await expect(page.getByText('需要支付金额：40.00元')).toBeVisible()
  })
})
