import { orderInformation } from '../sandbox/records/orders/payments.ts'
import { expect, test } from './appTest.ts'

test.beforeEach(async ({ page }) => {
  await page.goto('/packageE/login/login')
  await page.waitForFunction(() => window.lanling)
})

test('a place is found by its name and chosen', async ({ page }) => {
  const chosen = page.evaluate(() => window.lanling!.choosePlace())
  await expect(page.getByRole('button', { name: /望海楼广场/ })).toBeVisible()
  await page.getByPlaceholder('搜索地点').fill('湿地公园')
  await page.getByPlaceholder('搜索地点').press('Enter')
  await page.getByRole('button', { name: /湿地公园/ }).tap()
  await page.getByRole('button', { name: '确定' }).tap()
  const place = await chosen
  expect(place.name).toContain('湿地公园')
  expect(place.address).toMatch(/^浙江省澄屿市.+区/)
  expect(place.latitude).toBeCloseTo(30, 0)
  expect(place.longitude).toBeCloseTo(122, 0)
})

test('leaving the chooser is a failure', async ({ page }) => {
  const outcome = page.evaluate(() => window.lanling!.choosePlace().catch(() => 'cancelled'))
  await page.getByRole('button', { name: '取消' }).tap()
  expect(await outcome).toBe('cancelled')
})

test('a place is shown in the middle of the map, and the back key leaves it', async ({ page }) => {
  const name = '澄屿市体育中心'
  const point = { latitude: 30.0052, longitude: 122.1968 }
  const closed = page.evaluate((place) => window.lanling!.openPlace(place), { ...point, name })
  await expect(page.getByRole('heading', { name })).toBeVisible()
  const middle = async () => {
    const { x, width } = (await page.getByRole('img', { name }).boundingBox())!
    return Math.round(x + width / 2)
  }
  await expect.poll(middle).toBe(195)
  await page.goBack()
  await closed
  await expect(page.getByRole('heading', { name })).toBeHidden()
})

test('an order is paid only when the provider says so', async ({ page }) => {
  let paid = 0
  const orderInfo = orderInformation('wxpay', 25, () => paid++)
  const pay = () =>
    page.evaluate(
      (information) =>
        window.lanling!.requestPayment({ provider: 'wxpay', orderInfo: information }).then(
          () => 'paid',
          (error: Error) => error.message,
        ),
      orderInfo,
    )
  const refused = pay()
  await page.getByRole('button', { name: '拒绝' }).tap()
  expect(await refused).toContain('拒绝')
  expect(paid).toBe(0)

  const accepted = pay()
  await page.getByRole('button', { name: '成功' }).tap()
  expect(await accepted).toBe('paid')
  expect(paid).toBe(1)
})
