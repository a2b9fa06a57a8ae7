import type { Page } from '@playwright/test'
import { sandboxOf } from '../scripts/ports.ts'

/** The back end no longer knows the login of now. */
export async function endLogin(page: Page, app: string) {
  const token = await page.evaluate(() => window.lanling!.storage.get<string>('token')!)
  await fetch(`${sandboxOf(app)}/main/api/user/Public/logout`, {
    method: 'POST',
    headers: { 'XX-Token': token },
  })
}

/** The app asks for something by itself, and finds out that the login is over. */
export const findLoginOver = (page: Page) =>
  page.evaluate(async () => {
    const { api } = window.lanling!
    await api.get(api.cert.detail).catch(() => {})
  })

export async function logInByPassword(page: Page, mobile = '13800000001') {
  const login = page.locator('[data-page="packageE/login/login"]')
  await login.getByRole('button', { name: '密码登录' }).tap()
  await login.getByText('我已阅读并同意').tap()
  await login.getByPlaceholder('请输入手机号码').fill(mobile)
  await login.getByPlaceholder('请输入登录密码').fill('lanling123')
  await login.getByRole('button', { name: '立即登录' }).tap()
}
