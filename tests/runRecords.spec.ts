import { become, expect, test } from './appTest.ts'
import { refuseNext } from './badNetwork.ts'

test.use({ loggedIn: true })

test('an appeal that is refused can be shortened and sent', async ({ page }) => {
  await page.goto('/packageC/constitution/run-detail-chart?id=2')
  await page.getByRole('button', { name: /无效/ }).tap()
  await page.getByRole('button', { name: '我有异议' }).tap()
  await expect(page.getByText('您发起申诉1条,还有2条申诉机会')).toBeVisible()
  await page.getByRole('button', { name: '申诉', exact: true }).tap()
  const text = page.getByRole('textbox', { name: '申诉内容' })
  await text.fill('南门'.repeat(126))
  await page.getByRole('button', { name: '确认' }).tap()
  await expect(page.getByText('申诉内容长度不超过250个字符').last()).toBeVisible()
  await expect(text).toHaveValue('南门'.repeat(126))
  await text.fill('南门的打卡点没有信号')
  await page.getByRole('button', { name: '确认' }).tap()
  await expect(text).toBeHidden()
  await page.getByRole('button', { name: '我有异议' }).tap()
  await expect(page.getByText('申诉内容：南门的打卡点没有信号')).toBeVisible()
})

test('a run is shared as a post that leads back to it', async ({ page }) => {
  await page.goto('/packageC/constitution/run-detail?id=1')
  await page.getByRole('button', { name: '分享' }).tap()
  await page.getByRole('button', { name: '运动圈' }).tap()
  await expect(page.getByText('分享成功')).toBeVisible()
  await page.goto('/packageE/timeline?id=1')
  await expect(page.getByText('我的5.02公里运动记录')).toBeVisible()
  await page.getByText('户外跑步 5.02公里').first().tap()
  await page.locator('[data-page="packageC/constitution/run-detail"]').waitFor()
})

test('only a member without runs has run 0.00KM', async ({ page }) => {
  await page.route('**/run/statistic/health*', (route) => route.fulfill({ json: { code: 1 } }))
  await refuseNext(page, '**/run/statistic/health*')
  await page.goto('/packageE/info/sportfiles')
  const distance = page.getByText('0.00KM', { exact: true })
  const retry = page.getByRole('button', { name: '重试' })
  await expect(retry).toBeVisible()
  await expect(distance).toBeHidden()
  await retry.tap()
  await expect(distance).toBeVisible()
})

test('nobody shares the run of another member', async ({ page }) => {
  await become(page, 2)
  await page.goto('/packageC/constitution/run-detail?showShare=1&id=1')
  await expect(page.getByText('5.02', { exact: true })).toBeVisible()
  await expect(page.getByRole('button', { name: /分享/ })).toHaveCount(0)
})

test('runs are read by year, and a year that cannot be read shows nothing of another', async ({
  page,
  faults,
}) => {
  const year = new Date().getFullYear()
  await page.goto('/packageC/constitution/run-record')
  await expect(page.getByText(`${year}年运动记录`)).toBeVisible()
  await expect(page.getByRole('button', { name: '下一期' })).toBeDisabled()
  await page.route('**/v1/run/record/lists*', (route) => route.abort())
  await page.getByRole('button', { name: '上一期' }).tap()
  await expect(page.getByText(`${year - 1}年运动记录`)).toBeVisible()
  await expect(page.getByText('累计里程(公里)')).toBeHidden()
  await page.unroute('**/v1/run/record/lists*')
  await page.getByRole('button', { name: '重试' }).tap()
  await page.getByRole('button', { name: `${year - 1}年12月` }).tap()
  await page
    .getByRole('button', { name: /户外跑步/ })
    .first()
    .tap()
  await page.locator('[data-page="packageC/constitution/run-detail"]').waitFor()
  faults.length = 0
})

test('a month whose figures are not known counts none', async ({ page }) => {
  await page.route('**/v1/run/record/lists*', async (route) => {
    const response = await route.fetch()
    const answer = await response.json()
    for (const month of answer.data) Object.assign(month, { times: null, cal: null })
    await route.fulfill({ response, json: answer })
  })
  await page.goto('/packageC/constitution/run-record')
  await page.getByRole('button', { name: '上一期' }).tap()
  await expect(page.getByText('分钟 0次 0千卡').first()).toBeVisible()
})

test('the running home is for members', async ({ page }) => {
  await page.goto('/packageC/constitution/constitution')
  await expect(page.getByRole('button', { name: '去跑步' })).toBeVisible()
  await page.evaluate(() => {
    window.lanling!.storage.clear()
    return window.lanling!.storage.written()
  })
  // The hint goes again by itself, so this doesn't wait for the pictures first.
  await page.goto('/packageC/constitution/constitution', { waitUntil: 'commit' })
  await expect(page.getByText('请登录后再进行跑步')).toBeVisible()
  await page.locator('[data-page="packageE/login/login"]').waitFor()
  const wanted = await page.evaluate(() => window.lanling!.storage.get('loginThenJumpUrl'))
  expect(wanted).toBe('/packageC/constitution/constitution')
})
