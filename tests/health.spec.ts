import { expect, test } from './appTest.ts'
import { loseAnswer } from './badNetwork.ts'

test.use({ loggedIn: true })

test('a scanned measurement is bound to the chosen student, once', async ({ page, quiet }) => {
  await page.goto('/packageE/health-data?scan_id=105&device_id=7')
  await quiet()
  await page.getByRole('button', { name: '林小满' }).dblclick()
  await expect(page.getByText('林小满 已绑定本次体测信息')).toBeVisible()
  await page.getByText('确定').tap()
  await page.reload()
  await page.getByRole('button', { name: '自己' }).tap()
  await expect(page.getByText('该次体测已被绑定')).toBeVisible()
})

test('a scan whose binding was not answered says at the second scan that it is bound', async ({
  page,
  faults,
}) => {
  const bind = () => page.getByRole('button', { name: '自己' }).tap()
  await page.goto('/packageE/health-data?scan_id=105&device_id=7')
  await loseAnswer(page, '**/memberBindRecord')
  await bind()
  await expect(page.getByText('网络错误')).toBeVisible()
  await page.reload()
  await bind()
  await expect(page.getByText('您 已绑定本次体测信息')).toBeVisible()
  faults.length = 0
})

test('who has yet to fill in a profile is asked for it after the scan', async ({ page, quiet }) => {
  await page.route('**/getUserHealthyData', (route) =>
    route.fulfill({ json: { code: 1, msg: '', data: {} } }),
  )
  await page.goto('/packageE/health-data?scan_id=105&device_id=7')
  await quiet()
  await expect(page.getByText('完善健康资料')).toBeHidden()
  await page.getByRole('button', { name: '自己' }).tap()
  await expect(page.getByText('完善健康资料')).toBeVisible()
})

test("another member's health data can only be looked at", async ({ page, quiet }) => {
  const user = encodeURIComponent(JSON.stringify({ id: 2, user_nickname: '老船长阿海' }))
  await page.goto(`/packageE/health-data?user=${user}`)
  await quiet()
  await expect(page.getByRole('heading', { name: '老船长阿海' })).toBeVisible()
  await expect(page.getByText('偏胖').first()).toBeVisible()
  await expect(page.getByText('--', { exact: true }).first()).toBeVisible()
  await expect(page.getByText('完善档案')).toHaveCount(0)
  await expect(page.getByText('专家问诊')).toHaveCount(0)
})

test('a refused health profile stays to be corrected', async ({ page, quiet }) => {
  await page.goto('/packageE/health-data')
  await quiet()
  await page.getByText('完善档案').tap()
  await page.getByText('身高', { exact: true }).last().tap()
  await page.getByText('确认').last().tap()
  const finish = async () => {
    await page.getByRole('button', { name: '下一步(1/3)' }).tap()
    await page.getByRole('button', { name: '下一步(2/3)' }).tap()
    await page.getByRole('button', { name: '提交资料' }).tap()
  }
  await page.route('**/setUserHealthyData', (route) =>
    route.fulfill({ json: { code: 0, msg: '身高异常', data: null } }),
  )
  await finish()
  await expect(page.getByText('身高异常')).toBeVisible()
  await expect(page.locator('input').nth(1)).toHaveValue('175cm')
  await page.unroute('**/setUserHealthyData')
  await finish()
  await expect(page.getByText('175 CM')).toBeVisible()
})

test('a back end in trouble does not count as an empty health profile', async ({ page, quiet }) => {
  await page.route('**/getUserHealthyData', (route) =>
    route.fulfill({ json: { code: 0, msg: '服务器繁忙', data: null } }),
  )
  await page.goto('/packageE/info/healthy')
  await quiet()
  await expect(page.getByText('加载失败')).toBeVisible()
  await page.unroute('**/getUserHealthyData')
  await page.getByRole('button', { name: '重试' }).tap()
  await expect(page.getByText('165CM')).toBeVisible()
})
