import type { Page } from '@playwright/test'
import { sandboxOf } from '../scripts/ports.ts'
import { expect, relaunch, test } from './appTest.ts'
import { loseAnswer } from './badNetwork.ts'

test.use({ loggedIn: true })

/** Goes on as another member of the sandbox. */
async function openAs(page: Page, id: number, address: string) {
  await page.goto('/')
  await page.waitForFunction(() => window.lanling)
  await page.evaluate((member) => {
    const { storage } = window.lanling!
    storage.set('token', `sandbox-member-${member}`)
    storage.set('user_info', { id: member, mobile: `1380000000${member}` })
  }, id)
  await relaunch(page, address)
}

async function takePicture(page: Page, side: '头像页' | '国徽页', file: string) {
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: `拍摄${side}` }).click()
  await (await chooser).setFiles(file)
}

const PORTRAIT = 'sandbox/samples/idcard-portrait.jpg'
const EMBLEM = 'sandbox/samples/idcard-emblem.jpg'
const UPLOADED = expect.stringContaining('/files/upload/')

const submit = (page: Page) => page.getByRole('button', { name: '提交认证' }).click()

const applied = (page: Page) =>
  page.waitForRequest('**/member-tinfo/apply').then((request) => request.postDataJSON())

test('A member applies for a real-name certificate with both sides of the card', async ({
  page,
}) => {
  await openAs(page, 9, '/packageE/setting/account')
  await page.getByText('实名认证').click()
  await takePicture(page, '头像页', EMBLEM)
  await expect(page.getByText('未能正确识别您上传的身份证，请重试')).toBeVisible()
  await takePicture(page, '头像页', PORTRAIT)
  await expect(page.getByText('沈海澜')).toBeVisible()
  await submit(page)
  await expect(page.getByText('请上传身份证国徽页')).toBeVisible()
  await takePicture(page, '国徽页', EMBLEM)
  await expect(page.getByRole('button', { name: '重新拍摄国徽页' })).toBeVisible()

  const application = applied(page)
  await submit(page)
  expect(await application).toMatchObject({
    name: '沈海澜',
    id_number: '330903198509053051',
    expire_day: '2039-05-06',
    auth_imgs: [UPLOADED, UPLOADED],
  })
  await expect(page.getByText('认证成功')).toBeVisible()
  await expect(page.getByText('待审核')).toBeVisible()
})

test('After a refusal one side of the card is enough', async ({ page }) => {
  await openAs(page, 5, '/packageE/setting/realName')
  await expect(page.getByText('审核失败原因： 国徽面照片反光')).toBeVisible()
  await submit(page)
  await expect(page.getByText('请检查上传身份证信息是否正确')).toBeVisible()

  const picture = page.getByRole('button', { name: '国徽页' }).locator('img')
  await takePicture(page, '国徽页', EMBLEM)
  await expect(picture).toHaveAttribute('src', /upload/)
  const application = applied(page)
  await submit(page)
  expect(await application).toMatchObject({
    name: '陆小鹿',
    id_number: '330922199507242020',
    expire_day: '2039-05-06',
    auth_imgs: [expect.stringContaining('idcard-01'), UPLOADED],
  })
  await expect(page.getByText('认证成功')).toBeVisible()
})

const topPath = (page: Page) => page.evaluate(() => window.lanling!.currentPage()!.path)
const stored = (page: Page, key: string) =>
  page.evaluate((name) => window.lanling!.storage.get(name), key)

test('Account and security is usable although its first request fails', async ({
  page,
  faults,
}) => {
  await page.route('**/member/checkBindWx*', (route) => route.abort())
  await openAs(page, 1, '/packageE/setting/account')
  await expect(page.getByText('网络错误')).toBeVisible()
  await expect(page.getByText('已认证')).toBeVisible()
  faults.length = 0
})

test('A new phone number counts although the answer is lost', async ({ page, app, faults }) => {
  await openAs(page, 2, '/packageE/setting/account')
  await page.getByText('手机号码').click()
  await page.getByPlaceholder('点击输入手机号').fill('13912345678')
  await page.getByRole('button', { name: '获取验证码' }).click()
  await expect(page.getByText('s后重新获取')).toBeVisible()
  const [{ code }] = await (await fetch(`${sandboxOf(app)}/sandbox/sms`)).json()
  await page.getByPlaceholder('点击输入验证码').fill(code)
  await loseAnswer(page, '**/account/bindMobile')
  await page.getByRole('button', { name: '立即绑定' }).click()
  await expect.poll(() => topPath(page)).toBe('pages/user/index')
  expect(await stored(page, 'user_info')).toMatchObject({ id: 2, mobile: '13912345678' })
  faults.length = 0
})

test('Logging out leaves what belongs to the phone', async ({ page, faults }) => {
  await openAs(page, 2, '/packageE/setting/setting')
  await expect.poll(() => stored(page, 'sportList')).toBeTruthy()
  const sports = await stored(page, 'sportList')
  const logOut = async () => {
    await page.getByRole('button', { name: '退出登录' }).click()
    await page.getByRole('button', { name: '确定' }).click()
  }
  await page.route('**/user/Public/logout', (route) => route.abort(), { times: 1 })
  await logOut()
  await expect(page.getByText('网络错误')).toBeVisible()
  expect(await stored(page, 'user_info')).toMatchObject({ id: 2 })
  faults.length = 0

  await logOut()
  await expect.poll(() => topPath(page)).toBe('pages/user/index')
  expect(await stored(page, 'sportList')).toEqual(sports)
  for (const key of ['user_info', 'token', 'resetToken_time']) {
    expect(await stored(page, key), key).toBeUndefined()
  }
})

test('An account is cancelled only without money in it, also when the answer is lost', async ({
  page,
  faults,
}) => {
  const cancel = () => page.getByText('确认提交注销').click()
  await openAs(page, 1, '/packageE/setting/account-cancellation')
  await cancel()
  await expect(page.getByText('您的钱包还有余额')).toBeVisible()
  expect(await stored(page, 'user_info')).toMatchObject({ id: 1 })

  await openAs(page, 2, '/packageE/setting/account-cancellation')
  await loseAnswer(page, '**/user/public/oplogin')
  await cancel()
  await expect(page.getByText('7天内重新登录将取消注销并恢复账号')).toBeVisible()
  await expect(page.getByText('登录已过期')).toBeHidden()
  expect(await topPath(page)).toBe('pages/user/index')
  expect(await stored(page, 'user_info')).toBeUndefined()
  faults.length = 0
})

test('The web page shows addresses of the web only, apart from the app', async ({ page }) => {
  const open = (query: string) => openAs(page, 1, `/packageE/webview/webview?${query}`)
  const frame = page.locator('iframe')
  await open('type=live&id=36')
  await expect(frame).toHaveAttribute('src', /\/live\/index\.html\?type=live&id=36$/)
  await expect(frame).toHaveAttribute('sandbox', /^(?!.*allow-top-navigation)/)
  for (const url of ['javascript:alert(1)', `${new URL(page.url()).origin}/`]) {
    await open(`url=${url}`)
    await expect(page.getByText('无法打开此网页')).toBeVisible()
    await expect(frame).toHaveCount(0)
  }
})
