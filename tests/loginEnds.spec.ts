import type { Page } from '@playwright/test'
import { sandboxOf } from '../scripts/ports.ts'
import { expect, openPage as open, test } from './appTest.ts'

const LOGIN = '/packageE/login/login'
const PROFILE = '/packageE/info/info'
const NEWCOMER = '13912345678'

const paths = (page: Page) =>
  page.evaluate(() => window.lanling!.openPages().map(({ path }) => path))
const member = (page: Page) => page.evaluate(() => window.lanling!.storage.get('user_info')?.id)
const press = (page: Page, name: string) => page.getByRole('button', { name }).tap()
const agree = (page: Page) => page.getByText('我已阅读并同意').tap()

async function logInByPassword(page: Page, mobile = '13800000001') {
  await press(page, '密码登录')
  await agree(page)
  await page.getByPlaceholder('请输入手机号码').fill(mobile)
  await page.getByPlaceholder('请输入登录密码').fill('lanling123')
  await press(page, '立即登录')
}

test('A login that is answered late counts and closes nothing', async ({ page, quiet }) => {
  await page.goto('/')
  await quiet()
  await open(page, LOGIN)
  let answer = () => {}
  const held = new Promise<void>((resolve) => (answer = resolve))
  await page.route('**/accountLogin', async (route) => {
    await held
    await route.continue()
  })
  const asked = page.waitForRequest('**/accountLogin')
  await logInByPassword(page)
  await asked
  await page.goBack()
  await open(page, '/packageE/help/help')
  answer()
  await expect.poll(() => member(page)).toBe(1)
  await quiet()
  expect(await paths(page)).toEqual(['pages/index/index', 'packageE/help/help'])
})

test.describe('When a login runs out', () => {
  test.use({ loggedIn: true })

  test.beforeEach(async ({ page, app, quiet }) => {
    await page.goto('/pages/user/index')
    await quiet()
    await open(page, '/packageE/mall/address/address')
    await expect(page.getByText('滨海路')).toBeVisible()
    await open(page, PROFILE)
    await page.getByPlaceholder('请输入个性签名').fill('每天都去海边')
    await quiet()
    await fetch(`${sandboxOf(app)}/main/api/user/Public/logout`, {
      method: 'POST',
      headers: { 'XX-Token': 'sandbox-member-1' },
    })
    // Another request may find it out first, and its question then lies over the button.
    await page.getByRole('button', { name: '保存修改' }).dispatchEvent('click')
    await expect(page.getByText('登录已过期，请重新登录')).toBeVisible()
    await press(page, '确定')
  })

  test('the member goes on with what was typed', async ({ page }) => {
    await logInByPassword(page)
    await expect(page.getByPlaceholder('请输入个性签名')).toHaveValue('每天都去海边')
    await press(page, '保存修改')
    await expect(page.getByText('更新成功')).toBeVisible()
  })

  test('another member does not come to see what was typed', async ({ page }) => {
    await logInByPassword(page, '13800000002')
    await expect.poll(() => member(page)).toBe(2)
    await expect.poll(() => paths(page)).toEqual(['pages/user/index'])
  })

  test('nobody else sees what was open', async ({ page, app, quiet }) => {
    await page.evaluate(() => window.lanling!.storage.set('lastActivityId', 7))
    await page.goBack()
    await quiet()
    expect(await paths(page)).toEqual(['pages/user/index'])
    await expect(page.getByText('澜小翎')).toHaveCount(0)

    await open(page, LOGIN)
    await agree(page)
    await page.getByPlaceholder('请输入手机号码').fill(NEWCOMER)
    await press(page, '获取验证码')
    await expect(page.getByText('s后重新获取')).toBeVisible()
    const [{ code }] = await (await fetch(`${sandboxOf(app)}/sandbox/sms`)).json()
    await page.getByPlaceholder('请输入验证码').fill(code)
    await press(page, '立即登录')
    await expect.poll(() => paths(page)).toEqual(['packageE/login/logon'])
    expect(await page.evaluate(() => window.lanling!.storage.has('lastActivityId'))).toBe(false)
  })
})
