import type { Page } from '@playwright/test'
import { expect, test } from './appTest.ts'
import { thisEvening } from './evening.ts'

test.use({ loggedIn: true })

const shown = (page: Page, path: string) => page.locator(`[data-page="${path}"]`)
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

const payAtOnce = async (page: Page) => {
  await press(page, '提交订单')
  await press(page, '确认支付')
  await press(page, '成功')
  await expect(shown(page, 'packageE/order/detail')).toContainText('已支付')
}

test('A member finds a venue, books two hours and sees them sold on return', async ({ page }) => {
  await page.goto('/packageA/gym/list')
  const venues = page.locator('.venue-row')
  await page.getByPlaceholder('搜索场馆').fill('翎动')
  await press(page, '搜索')
  await press(page, '羽毛球')
  await expect(venues).toHaveText([/翎动羽毛球馆/])
  await venues.click()
  await expect(shown(page, 'packageA/gym/detail')).toContainText('场地预定')
  await expect(page.getByText('开放时间')).toBeHidden()
  await page.locator('.site-day').nth(1).click()
  const slots = page.locator('.slot-grid .slot-state--free')
  await expect(slots.nth(1)).toBeVisible()
  const hours = (await slots.locator('b').allInnerTexts()).slice(0, 2)
  const slot = (hour: string) => page.locator('.slot-grid button', { hasText: hour })
  for (const hour of hours) await slot(hour).click()
  await expect(page.locator('.chosen-slots li')).toHaveCount(2)
  await press(page, '立即预定')
  await expect(shown(page, 'packageB/pay/pay')).toContainText(`1 号场|${hours[1]}`)
  await payAtOnce(page)
  await page.goBack()
  for (const hour of hours) await expect(slot(hour)).toBeDisabled()
})

test('Older engines, too, fetch a picture before it comes onto the screen', async ({ page }) => {
  // They look beyond the edge of the screen, but not beyond that of what scrolls within it.
  await page.addInitScript(() => {
    Reflect.deleteProperty(IntersectionObserver.prototype, 'scrollMargin')
    window.IntersectionObserver = class extends IntersectionObserver {
      constructor(look: IntersectionObserverCallback, options?: IntersectionObserverInit) {
        super(look, { ...options, scrollMargin: '0px' })
      }
    }
  })
  await page.goto('/packageA/gym/list')
  const below = page.locator('.venue-row img').nth(4)
  await expect(below).toHaveAttribute('src', /^http/)
  await expect(below).not.toBeInViewport()
})

test('Nothing of the former day is booked when another day does not load', async ({
  page,
  faults,
}) => {
  await page.goto('/packageA/gym/component/siteDetail/siteDetail?id=3&at=7&index=1')
  await page.locator('.slot-grid .slot-state--free').first().click()
  await expect(page.getByRole('button', { name: '立即预定' })).toBeEnabled()
  await page.route('**/venue/site/list*', (route) => route.abort(), { times: 1 })
  await page.locator('.day-strip__day').nth(2).click()
  await expect(page.getByRole('button', { name: '立即预定' })).toBeDisabled()
  await expect(page.getByRole('button', { name: '重试' })).toBeVisible()
  faults.length = 0
  await press(page, '重试')
  await expect(page.locator('.slot-grid .slot-state--free').first()).toBeVisible()
  await expect(page.locator('.chosen-slots li')).toHaveCount(0)
})

test('Whoever has the sites open over midnight books for the day that they chose', async ({
  page,
}) => {
  await page.clock.install()
  await page.goto('/packageA/gym/component/siteDetail/siteDetail?id=3&at=7&index=1')
  const days = page.locator('.day-strip__day')
  const tomorrow = (await days.nth(1).innerText()).match(/\d+/)![0]
  await page.locator('.slot-grid .slot-state--free').first().click()
  await expect(page.locator('.chosen-slots li')).toHaveCount(1)
  await page.clock.fastForward('24:00:00')
  await expect(days.first()).toHaveText(new RegExp(`今天\\s*${tomorrow}$`))
  await expect(days.first()).toHaveAttribute('aria-pressed', 'true')
  await expect(page.locator('.chosen-slots li')).toHaveCount(1)
  await page.clock.fastForward('24:00:00')
  await expect(page.locator('.chosen-slots li')).toHaveCount(0)
})

test('In the evening the hours before are closed, and free tomorrow', async ({ page }) => {
  await page.clock.setFixedTime(thisEvening())
  const times = [{ id: 1, start_time: '20:00', end_time: '21:00', price: 50, order: 0 }]
  const data = [{ site: { id: 1, name: '1 号场' }, times }]
  await page.route('**/venue/site/list*', (route) => route.fulfill({ json: { code: 1, data } }))
  await page.goto('/packageA/gym/component/siteDetail/siteDetail?id=3&at=7')
  const hour = page.locator('.slot-grid button')
  await expect(hour).toBeDisabled()
  await page.locator('.day-strip__day').nth(1).click()
  await expect(hour).toBeEnabled()
})

test('A ticket is bought for a period, which then has one place less', async ({ page }) => {
  await page.goto('/packageA/gym/ticket/reservation?id=1&venue_id=1')
  await page.locator('.day-strip__day').nth(1).click()
  const period = page.locator('.periods__period:enabled').last()
  const stock = async () => Number(/库存(\d+)张/.exec(await period.innerText())![1])
  await expect(period).toBeVisible()
  const before = await stock()
  await press(page, '预定该场')
  await expect(page.getByText('请选择要预定的场地')).toBeVisible()
  await period.click()
  await page.locator('.day-strip__day').nth(2).click()
  await page.locator('.day-strip__day').nth(1).click()
  await expect(period).toBeVisible()
  await expect(page.getByRole('radio', { checked: true })).toHaveCount(0)
  await period.click()
  await press(page, '预定该场')
  await expect(shown(page, 'packageB/pay/pay')).toContainText('入场券')
  await press(page, '提交订单')
  await expect(shown(page, 'packageE/order/detail')).toContainText('已支付')
  await page.goBack()
  await page.locator('.day-strip__day').nth(2).click()
  await page.locator('.day-strip__day').nth(1).click()
  await expect.poll(stock).toBe(before - 1)
})

test('A venue with a disclaimer sells no ticket without consent to it', async ({ page }) => {
  await page.goto('/packageA/gym/ticket/reservation?id=1&venue_id=389')
  await press(page, '预定该场')
  await expect(page.getByText('请先阅读并同意免责声明')).toBeVisible()
  await page.getByText('我已阅读并同意').click()
  await press(page, '预定该场')
  await expect(page.getByText('请选择要预定的场地')).toBeVisible()
})

test('A card is topped up from its own page', async ({ page }) => {
  await page.goto('/packageA/gym/card?id=1')
  await press(page, '购买会员卡')
  await page.getByRole('radio', { name: /充500元/ }).click()
  await press(page, '确定')
  const checkout = shown(page, 'packageB/pay/pay')
  await expect(checkout).toContainText('澄屿市体育中心')
  await expect(checkout).not.toContainText('基金折扣')
  await expect(page.locator('.price-foot__price')).toHaveText('¥500.00')
  // The card itself costs less, which is no former price.
  await expect(checkout.locator('del')).toHaveCount(0)
  await payAtOnce(page)
})

test.describe('Without a position', () => {
  test.use({ permissions: [] })

  test('distances are those from the middle of the city', async ({ page }) => {
    await page.goto('/packageA/gym/map')
    await expect(page.getByText(/^\d{1,2}\.\d\dkm\|/).first()).toBeVisible()
    await expect(page.getByText(/\d{3}\.\d\dkm/)).toHaveCount(0)
  })
})

test.describe('On a phone that lives in another time zone', () => {
  test.use({ timezoneId: 'Pacific/Kiritimati' })

  test('today is the day that it is in the city', async ({ page }) => {
    await page.clock.setFixedTime('2027-01-01T20:30:00+08:00')
    await page.goto('/packageA/gym/component/siteDetail/siteDetail?id=3&at=7')
    await expect(page.locator('.day-strip__day').first()).toHaveText(/今天\s*1$/)
  })

  test('a page that is there before the rest of the app knows that day, too', async ({ page }) => {
    await page.clock.setFixedTime('2027-01-12T20:30:00+08:00')
    const pageCode = page.waitForResponse(/\/ActivityList-[^/]*\.js/)
    await page.route(/\/app-[^/]*\.js/, async (route) => {
      await (await pageCode).finished()
      await route.continue()
    })
    await page.goto('/packageB/ActivityList/ActivityList')
    await expect(page.locator('[aria-pressed="true"]')).toHaveText('12')
  })
})
