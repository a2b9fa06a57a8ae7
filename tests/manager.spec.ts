import type { Page } from '@playwright/test'
import { become, expect, openPage, test } from './appTest.ts'

test.use({ loggedIn: true })

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).filter({ visible: true }).last().tap()

const row = (page: Page, name: string) => page.getByRole('listitem').filter({ hasText: name })

test('New staff accept their invitation, move to another department and resign', async ({
  page,
}) => {
  const GUEST = 2
  await page.goto('/packageC/gov/edit-group-info')
  await press(page, '新增部门')
  await page.getByPlaceholder('请输入新部门的名称').fill('宣传部')
  await press(page, '添加')
  await press(page, /^宣传部/)
  await expect(page.getByText('没有部门员工')).toBeVisible()

  await press(page, '新增人员')
  await press(page, '添加 员工')
  await expect(page.getByText('请输入手机号', { exact: true })).toBeVisible()
  await page.getByPlaceholder('请输入员工名称').fill('阿海')
  await page.getByPlaceholder('请输入工号').fill('GW0300')
  await page.getByPlaceholder('请输入手机号').fill('13800000002')
  await press(page, '添加 员工')
  await expect(page.getByText('宣传部(1人)')).toBeVisible()

  await become(page, GUEST)
  await page.goto('/pages/sport/index')
  await expect(page.getByText('工号 GW0300，姓名 阿海')).toBeVisible()
  await press(page, '加入')
  await expect(page.getByText('您已加入单位')).toBeVisible()

  await become(page, 1)
  await page.goto('/packageC/gov/edit-group-info')
  await row(page, '宣传部').getByRole('button', { name: '删除' }).tap()
  await press(page, '确认')
  await expect(page.getByText('该部门还有员工，不能删除')).toBeVisible()
  await press(page, /^宣传部/)
  await press(page, '操作')
  await press(page, '调部门')
  await press(page, '安全部')
  await expect(page.getByText('没有部门员工')).toBeVisible()

  await openPage(page, '/packageC/gov/edit-member-info?id=6&tenant_id=1')
  await row(page, '阿海').getByRole('button', { name: '操作' }).tap()
  await press(page, '离职')
  await press(page, '确认')
  await expect(row(page, '阿海')).toHaveCount(0)
})

test('A refused change leaves the staff as they are, and what was typed', async ({ page }) => {
  await page.goto('/packageC/gov/edit-member-info?id=2&tenant_id=1')
  await row(page, '沈追浪').getByRole('button', { name: '操作' }).tap()
  await press(page, '编辑')
  await page.getByPlaceholder('请输入员工名称').fill('沈浪')
  await page.getByPlaceholder('请输入手机号').fill('13800000001')
  await press(page, '编辑 员工')
  await expect(page.getByText('该手机号的员工已存在')).toBeVisible()
  await expect(page.getByPlaceholder('请输入员工名称')).toHaveValue('沈浪')
  await press(page, '关闭')
  await expect(row(page, '沈追浪')).toBeVisible()
})

test('A department whose answer was lost is added once', async ({ page, faults }) => {
  await page.goto('/packageC/gov/edit-group-info')
  await press(page, '新增部门')
  await page.getByPlaceholder('请输入新部门的名称').fill('信息部')
  await page.route('**/dept/add', async (route) => {
    await route.fetch()
    await route.abort()
  })
  await press(page, '添加')
  await expect(row(page, '信息部')).toHaveCount(1)
  await expect(page.getByPlaceholder('请输入新部门的名称')).toBeHidden()
  faults.length = 0
})

test("An organisation's profile is edited with the back office's regions", async ({ page }) => {
  await page.goto('/packageC/gov/edit-gov-info')
  await expect(page.getByLabel('所在地区')).toHaveValue('浙江省澄屿市临港区')
  await page.getByPlaceholder('请输入企业名称').fill('')
  await press(page, '确定')
  await expect(page.getByText('请输入名称', { exact: true })).toBeVisible()
  await page.getByPlaceholder('请输入企业名称').fill('澄屿港务')
  await page.getByLabel('所在地区').tap()
  await press(page, '确认')
  await expect(page.getByLabel('所在地区')).toHaveValue('浙江省/澄屿市/临港区')
  const saved = page.waitForRequest('**/tenant/edit')
  await press(page, '确定')
  expect((await saved).postDataJSON()).toMatchObject({
    name: '澄屿港务',
    province_code: 330000,
    district_code: 330902,
  })
  await expect(page.getByText('编辑成功')).toBeVisible()
})
