import type { Page } from '@playwright/test'
import { expect, test } from './appTest.ts'
import { holdAnswer } from './badNetwork.ts'

test.use({ loggedIn: true })

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()
const currentPath = (page: Page) => page.evaluate(() => window.lanling!.currentPage()!.path)

test('A stored-value card is bought with an own amount', async ({ page }) => {
  await page.goto('/packageA/gym/detail?id=1')
  await page.getByText('储值卡', { exact: true }).click()
  await page.locator('.venue-cards').getByRole('button', { name: '立即购买' }).first().click()
  const amount = page.getByPlaceholder('自定义金额(元)')
  for (const [typed, refusal] of [
    ['12元', '自定义金额必须为数字'],
    ['0', '充值金额需大于0'],
  ]) {
    await amount.fill(typed!)
    await press(page, '确定')
    await expect(page.getByText(refusal!)).toBeVisible()
  }
  await amount.fill('120.5')
  await press(page, '确定')
  await expect(page.locator('.price-foot__price')).toHaveText('¥120.50')

  const submitted = page.waitForRequest('**/order/submit')
  await press(page, '提交订单')
  expect((await submitted).postDataJSON()).toMatchObject({ type: 53, amount: 120.5, use_fund: 0 })
  await expect(page.locator('.paycenter')).toContainText('¥120.50')
})

test('A gift is received after consent, also when the list came anew meanwhile', async ({
  page,
  quiet,
}) => {
  await page.goto('/packageA/gym/detail?id=1')
  const gift = page.locator('.welfare-goods', { hasText: '运动饮料' })
  await gift.getByRole('button', { name: '立即领取' }).click()
  await press(page, '确认')
  await expect(page.getByText('请阅读并同意免责声明')).toBeVisible()
  await page.getByRole('button', { name: '《免责声明》' }).click()
  await expect.poll(() => currentPath(page)).not.toBe('packageA/gym/detail')
  await page.goBack()
  await quiet()
  await page.getByText('我已阅读并同意').click()
  await press(page, '确认')
  await expect(page.getByText('恭喜你, 领取成功')).toBeVisible()
  await press(page, '我知道了')
  await expect(gift).toContainText('已领取')
  await expect(gift).toContainText('剩余35张')

  await page.locator('.welfare-goods', { hasText: '淋浴券' }).getByRole('button').click()
  await press(page, '确认')
  await expect(page.getByText('请阅读并同意免责声明')).toBeVisible()
})

test('A school’s ground is for members who have proved their name', async ({ page }) => {
  await page.route('**/cert/member-tinfo/detail*', (route) =>
    route.fulfill({ json: { code: 1, msg: '', data: { status: 0 } } }),
  )
  await page.goto('/packageA/gym/detail?id=5')
  const day = page.locator('.site-day').first()
  await day.click()
  await expect(page.getByText('您还未实名认证')).toBeVisible()
  await press(page, '确定')
  await expect.poll(() => currentPath(page)).toBe('packageE/setting/realName')

  await page.unroute('**/cert/member-tinfo/detail*')
  await page.goBack()
  const known = await holdAnswer(page, '**/cert/member-tinfo/detail*')
  await day.click()
  await known.given
  await expect(page.getByText('您还未实名认证')).toBeHidden()
  known.release()
  await expect.poll(() => currentPath(page)).toBe('packageA/gym/component/siteDetail/siteDetail')
})
