import type { Page } from '@playwright/test'
import { expect, test } from './appTest.ts'
import { loseAnswer } from './badNetwork.ts'

test.use({ loggedIn: true })

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

test('Training bases are found by district, sport and distance', async ({ page }) => {
  await page.goto('/teenagers/introduction')
  const bases = page.getByRole('article')
  await expect(bases).toHaveCount(8)
  await press(page, '体育项目')
  await press(page, '游泳')
  await expect(bases).toHaveCount(2)
  const asked = page.waitForRequest(/base\/lists.*distance=100/)
  await press(page, '距离')
  await press(page, '20公里以外')
  expect((await asked).url()).toMatch(/latitude=\d+/)
  await expect(page.getByText('暂无相关数据')).toBeVisible()
  await press(page, '游泳')
  await press(page, '不限')
  await expect(bases).toHaveCount(1)
  await bases.click()
  await expect(page.getByRole('heading', { name: '详情介绍' })).toBeVisible()
})

test('A member applies as a referee, mends what was refused, and is asked before it is sent again', async ({
  page,
  faults,
}) => {
  await page.goto('/teenagers/center')
  await page.getByText('裁判员').click()
  const send = page.locator('.page-foot').getByRole('button', { name: '确认' })
  const accept = page.locator('.van-picker').getByRole('button', { name: '确认' })
  await send.click()
  await expect(page.getByText('请选择所在地区')).toBeVisible()
  await page.getByRole('textbox', { name: '所在区域' }).click()
  await accept.click()
  for (const [field, choice] of Object.entries({ 等级: '二级裁判员', 认证项目: '篮球' })) {
    await page.getByRole('textbox', { name: field }).click()
    await page.getByRole('button', { name: choice, exact: true }).click()
    await accept.click()
  }
  const mobile = page.getByRole('textbox', { name: '联系电话' })
  await mobile.fill('12800000001')
  await send.click()
  await expect(page.getByText('请填写正确的手机')).toBeVisible()
  await mobile.fill('13800000001')
  await loseAnswer(page, '**/teens/referee/settleIn')
  await send.click()
  await expect(page.getByText('申请可能已经提交')).toBeVisible()
  await send.click()
  await expect(page.getByText('仍要再次提交吗？')).toBeVisible()
  await press(page, '取消')
  await send.click()
  const sent = page.waitForRequest('**/teens/referee/settleIn')
  await press(page, '确定')
  const application = { level: '2', district_code: '330902', mobile: '13800000001' }
  expect((await sent).postDataJSON()).toMatchObject(application)
  await expect(page.getByText('提交审核中,请等待。')).toBeVisible()
  await expect(page.locator('[data-page="teenagers/referee-in"]')).toHaveCount(0)
  faults.length = 0
})

test.describe('A visitor', () => {
  test.use({ loggedIn: false })

  for (const form of ['coach-in', 'binding-children-add']) {
    test(`logs in before filling in ${form}`, async ({ page }) => {
      await page.goto(`/teenagers/${form}`)
      await expect(page.getByPlaceholder('请输入手机号码')).toBeVisible()
      await expect(page.locator(`[data-page="teenagers/${form}"]`)).toHaveCount(0)
    })
  }
})
