import type { Page } from '@playwright/test'
import { expect, openPage, test } from './appTest.ts'

test.use({ loggedIn: true })

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()
const shown = (page: Page, path: string) => page.locator(`[data-page="${path}"]`)

test('A member joins a paid group of a meet-up and enters its chat', async ({ page }) => {
  await page.goto('/packageA/activity/trendy-detail?id=2&signup=true')
  await page.getByRole('radio', { name: '进阶组' }).click()
  await press(page, '确定')
  await expect(page.locator('.price-foot__price')).toContainText('98')
  await press(page, '提交订单')
  await press(page, '确认支付')
  await press(page, '成功')
  await expect(shown(page, 'packageE/order/detail')).toContainText('已支付')
  await page.goBack()
  await expect(page.getByRole('button', { name: '已报名' })).toBeDisabled()
  await press(page, '群聊')
  await expect(shown(page, 'packageD/onetoonetalk/onetoonetalk')).toContainText('落日帆船体验')
})

test('A host cancels a meet-up, which then can be edited and published again', async ({ page }) => {
  await page.goto('/packageA/activity/trendy-detail?id=5')
  await press(page, '活动管理')
  await page.getByText('取消活动', { exact: true }).click()
  await page.getByText('确定', { exact: true }).click()
  await expect(page.getByRole('button', { name: '已下架' })).toBeDisabled()
  await press(page, '活动管理')
  await page.getByText('编辑活动', { exact: true }).click()
  await expect(page.getByLabel('标题')).toHaveValue('匹克球双打体验')
  await page.goBack()
  await press(page, '活动管理')
  await page.getByText('重新发布', { exact: true }).click()
  await expect(page.getByRole('button', { name: '报名', exact: true })).toBeEnabled()
})

test('A member signs up for a free activity, and at its desk signs in once', async ({ page }) => {
  await page.goto('/packageA/activity/activity-detail?id=9')
  await press(page, '去报名')
  await page.getByRole('textbox', { name: '姓名' }).fill('林晓翎')
  await press(page, '提交报名')
  await expect(shown(page, 'packageE/entrancearea/activity/activity')).toBeVisible()
  await page.goBack()
  await expect(page.getByRole('button', { name: '已报名' })).toBeDisabled()

  const scan = () =>
    page.evaluate(() => void window.lanling!.routeScannedText('zqActivitySign:activity-17'))
  await scan()
  await press(page, '完成')
  await scan()
  await expect(page.getByText('您已签到，请勿重复签到').first()).toBeVisible()
  await openPage(page, '/packageE/order/complaint?id=9&type=9')
  await page.getByRole('textbox', { name: '投诉内容' }).fill('集合地点临时换了')
  await press(page, '提交')
  await expect(page.getByText('投诉已提交')).toBeVisible()
})
