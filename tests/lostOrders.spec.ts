import type { Page } from '@playwright/test'
import { expect, test } from './appTest.ts'
import { loseAnswer } from './badNetwork.ts'
import { keepToasts } from './toasts.ts'

test.use({ loggedIn: true })

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

/** Pages that sell the same at several times: how one of them is chosen, up to the checkout. */
const sales: { what: string; choose(page: Page, which: 0 | 1): Promise<void> }[] = [
  {
    what: 'hours of a court',
    async choose(page, which) {
      await page.goto('/packageA/gym/component/siteDetail/siteDetail?id=3&at=7&index=1')
      await page.locator('.slot-grid .slot-state--free').nth(which).click()
      await press(page, '立即预定')
    },
  },
  {
    what: 'days of a ticket',
    async choose(page, which) {
      await page.goto('/packageA/gym/ticket/reservation?id=1&venue_id=1')
      await page.locator('.periods__period').first().waitFor()
      await page
        .locator('.day-strip__day')
        .nth(1 + which)
        .click()
      await page.locator('.periods__period:enabled').last().click()
      await press(page, '预定该场')
    },
  },
  {
    what: 'days of a school’s ground',
    async choose(page, which) {
      await page.goto('/packageA/school/site?id=2&vid=5&start=18:00&end=21:00')
      // The school keeps its grounds to itself on Mondays.
      const days = page.locator('.day-strip__day').filter({ hasNotText: /今天|周一/ })
      await days.nth(which).click()
      await page.locator('.site-periods button:enabled').first().click()
      await page.locator('.site-person').click()
      await page.getByRole('button', { name: /林晓翎.*证件/ }).click()
      await press(page, '去预约')
      await press(page, '同意')
    },
  },
]

for (const { what, choose } of sales) {
  test(`Two ${what} whose answers were lost are told apart, and ordered once each`, async ({
    page,
    context,
    faults,
  }) => {
    await context.clock.install()
    const tab = await context.newPage()
    await keepToasts(tab)
    const sent: unknown[] = []
    for (const one of [page, tab]) {
      one.on('request', (request) => {
        if (request.url().endsWith('/order/submit')) sent.push(request.postDataJSON())
      })
    }
    await choose(page, 0)
    await choose(tab, 1)
    await page.route('**/order/submit', (route) => route.abort(), { times: 1 })
    await loseAnswer(tab, '**/order/submit')
    for (const one of [page, tab]) {
      await press(one, '提交订单')
      await expect(one.getByText('没有收到下单结果')).toBeVisible()
    }

    // Before that, the order might still be on its way.
    await context.clock.fastForward(10_000)
    await press(page, '提交订单')
    await expect.poll(() => sent.length).toBe(3)
    expect(sent[2]).toEqual(sent[0])
    await press(tab, '提交订单')
    await expect(tab.locator('[data-page="packageE/order/detail"]')).toBeVisible()
    expect(sent).toHaveLength(3)
    faults.length = 0
  })
}
