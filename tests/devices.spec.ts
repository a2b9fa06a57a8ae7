import type { Page } from '@playwright/test'
import { requireChromium } from '../scripts/chromium.ts'
import { expect, openPage, test } from './appTest.ts'
import { scanCode } from './scanCode.ts'

test.use({
  loggedIn: true,
  launchOptions: {
    executablePath: requireChromium(),
    args: ['--use-fake-device-for-media-stream', '--use-fake-ui-for-media-stream'],
  },
})

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

/** Takes the picture; the page leaves when it has been accepted. */
async function register(page: Page, button: string) {
  for (const name of [button, '拍照', '使用照片']) await press(page, name)
  await expect(page.getByText('录入成功')).toBeVisible()
  await expect(page.locator('[data-page="packageE/ai/addFace"]')).toHaveCount(0)
}

/** Pays at the checkout, which makes way for the order. */
async function payFor(page: Page, goods: string) {
  for (const button of ['提交订单', '确认支付', '成功']) await press(page, button)
  await expect(page.getByText('支付成功', { exact: true })).toBeVisible()
  await expect(page.locator('[data-page="packageE/order/detail"]')).toContainText(goods)
}

async function start(page: Page) {
  await page.goto('/packageE/help/help')
  await page.waitForFunction(() => window.lanling?.currentPage()?.instance)
}

test.describe('With a camera', () => {
  test.use({ permissions: ['geolocation', 'camera'] })

  test('a member registers a face, replaces and deletes it', async ({ page }) => {
    await start(page)
    for (const button of ['开始录入', '更新人脸']) {
      await openPage(page, '/packageE/ai/addFace')
      await register(page, button)
    }
    await openPage(page, '/packageE/ai/addFace')
    await press(page, '删除人脸')
    await press(page, '确定')
    await expect(page.getByRole('heading', { name: '开始刷脸入场' })).toBeVisible()
  })

  test("a parent registers a student's face, not their own", async ({ page }) => {
    await page.goto('/teenagers/binding-children-manager')
    const student = page.locator('article', { hasText: '林一舟' })
    await expect(student).toContainText('未录入人脸')
    await student.getByRole('button', { name: '详情' }).click()
    await student.getByRole('button', { name: /人脸信息/ }).click()
    await register(page, '开始录入')
    await expect(student).toContainText('已录入人脸')
    await openPage(page, '/packageE/ai/addFace')
    await expect(page.getByRole('heading', { name: '开始刷脸入场' })).toBeVisible()
  })
})

test('A refused camera is asked for again', async ({ page }) => {
  await page.addInitScript(() => {
    navigator.mediaDevices.getUserMedia = () =>
      Promise.reject(new DOMException('Permission denied', 'NotAllowedError'))
  })
  await start(page)
  await openPage(page, '/packageE/ai/addFace')
  await press(page, '开始录入')
  await expect(page.getByText('请授予使用相机的权限以进行拍照录入人脸')).toBeVisible()
  await press(page, '取消')
  await expect(page.getByRole('button', { name: '开始录入', exact: true })).toBeEnabled()
})

test('A drink is bought by the code of its machine, and is sold out then', async ({ page }) => {
  await start(page)
  const drink = page.locator('[data-page]:not([inert]) .list-row', { hasText: '电解质饮料' })
  await scanCode(page, 'vendingMachine:1')
  await drink.getByRole('button', { name: '选购' }).click()
  await payFor(page, '电解质饮料')
  await openPage(page, '/packageE/ai/vendingMachineBuy?id=1')
  await drink.getByRole('button', { name: '售罄' }).click()
  await expect(page.getByText('该商品已售罄')).toBeVisible()
})

test('A shower is paid by the code on it', async ({ page }) => {
  await start(page)
  await scanCode(page, 'waterMachine:1')
  await press(page, '立即支付')
  await payFor(page, '1 号淋浴间 10分钟')
})

test('Each report opens, and the back key leads to the list before it leaves', async ({ page }) => {
  await start(page)
  const reports = {
    Composition: '测量时间',
    Girth: '沙漏型身材',
    Posture: '高低肩',
    Balance: '152分',
  }
  for (const [name, content] of Object.entries(reports)) {
    await openPage(page, `/packageE/ai/report${name}`)
    const shown = page.locator(`[data-page="packageE/ai/report${name}"]`)
    await shown.locator('.report-card').first().click()
    await expect(shown).toContainText(content)
    await page.goBack()
    await expect(shown.locator('.report-card')).toHaveCount(2)
    await page.goBack()
    await expect(shown).toHaveCount(0)
  }
})
