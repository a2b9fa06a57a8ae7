import type { BrowserContext, Page } from '@playwright/test'
import { sandboxOf } from '../scripts/ports.ts'
import { expect, openPage as open, test } from './appTest.ts'
import { holdAnswer } from './badNetwork.ts'
import { endLogin, findLoginOver, logInByPassword } from './newLogin.ts'

const LOGIN = '/packageE/login/login'
const PROFILE = '/packageE/info/info'
const NEWCOMER = '13912345678'

const paths = (page: Page) =>
  page.evaluate(() => window.lanling!.openPages().map(({ path }) => path))
const member = (page: Page) => page.evaluate(() => window.lanling!.storage.get('user_info')?.id)
const press = (page: Page, name: string) => page.getByRole('button', { name }).tap()
const agree = (page: Page) => page.getByText('我已阅读并同意').tap()

/** Another tab of the browser, with the same login. */
async function secondTab(context: BrowserContext): Promise<Page> {
  const tab = await context.newPage()
  await tab.goto('/')
  await tab.waitForFunction(() => window.lanling?.storage.has('token'))
  return tab
}

/** The login is old, and the next request to the main API renews it. */
async function renewOldLogin(tab: Page): Promise<void> {
  const token = await tab.evaluate(() => {
    const { storage, openPage } = window.lanling!
    storage.set('resetToken_time', 0)
    void openPage('/packageE/mall/address/address')
    return storage.get<string>('token')
  })
  await tab.waitForFunction((old) => window.lanling!.storage.get('token') !== old, token)
  await tab.evaluate(() => window.lanling!.storage.written())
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
  await expect.poll(() => paths(page)).toEqual(['pages/index/index', 'packageE/help/help'])
})

test('A login that is answered late shows on the tab to which the member has gone back', async ({
  page,
}) => {
  await page.goto('/pages/user/index')
  await press(page, '登录更精彩')
  const login = await holdAnswer(page, '**/accountLogin')
  await logInByPassword(page)
  await login.given
  await page.goBack()
  await expect(page.locator('[data-page="packageE/login/login"]')).toHaveCount(0)
  login.release()
  await expect(page.getByText('澜小翎', { exact: true })).toBeVisible()
})

test.describe('Where a login has run out', () => {
  test.use({ loggedIn: true })

  for (const [path, text] of [
    ['packageE/mall/address/address', '滨海路'],
    ['packageA/challenge/self-challenge', '三十秒颠球挑战'],
    ['packageE/info/sportfiles', /[1-9]\d*\.\d+KM/],
  ] as const) {
    test(`${path} is read again after the next one`, async ({ page, app, quiet }) => {
      await page.goto('/')
      await quiet()
      await endLogin(page, app)
      await open(page, `/${path}`)
      await expect(page.getByText('登录已过期，请重新登录')).toBeVisible()
      await press(page, '确定')
      await logInByPassword(page)
      await expect(page.locator(`[data-page="${path}"]`)).toContainText(text)
      await expect.poll(() => paths(page)).toEqual(['pages/index/index', path])
    })
  }

  for (const [name, renew] of [
    ['renewed', renewOldLogin],
    [
      'begun anew',
      async (page: Page, app: string) => {
        await endLogin(page, app)
        await findLoginOver(page)
        await press(page, '确定')
        await logInByPassword(page)
        await expect.poll(() => member(page)).toBe(1)
      },
    ],
  ] as const) {
    test(`one that another tab has ${name} goes on here`, async ({ page, context, app, quiet }) => {
      await page.goto('/')
      await quiet()
      const tab = await secondTab(context)
      await renew(tab, app)
      await open(page, '/packageE/mall/address/address')
      await expect(page.getByText('滨海路')).toBeVisible()
    })
  }

  test('one that another tab is just renewing goes on here', async ({ page, context, quiet }) => {
    await page.goto('/')
    await quiet()
    const tab = await secondTab(context)
    const renewal = await holdAnswer(tab, '**/resetToken')
    const renewed = renewOldLogin(tab)
    await renewal.given
    const refused = page.waitForResponse(async (answer) => (await answer.text()).includes('10001'))
    await open(page, '/packageE/mall/address/address')
    await refused
    renewal.release()
    await renewed
    await expect(page.getByText('滨海路')).toBeVisible()
  })

  test('the one that somebody else has begun in another tab stays', async ({
    page,
    context,
    app,
    quiet,
  }) => {
    await page.goto('/')
    await quiet()
    const tab = await secondTab(context)
    await endLogin(tab, app)
    await findLoginOver(tab)
    await press(tab, '确定')
    await logInByPassword(tab, '13800000002')
    await expect.poll(() => member(tab)).toBe(2)
    await tab.evaluate(() => window.lanling!.storage.written())
    await findLoginOver(page)
    await expect.poll(() => member(page)).toBeUndefined()
    await page.evaluate(() => window.lanling!.storage.written())
    await tab.reload()
    await tab.waitForFunction(() => window.lanling)
    expect(await member(tab)).toBe(2)
  })

  test('a page that was tapped before the question came is still there, and read again', async ({
    page,
    app,
    quiet,
  }) => {
    await page.goto('/')
    await quiet()
    await endLogin(page, app)
    await page.evaluate(async () => {
      const { api, openPage } = window.lanling!
      await api.get(api.cert.detail).catch(() => {})
      void openPage('/packageE/info/sportfiles')
    })
    await press(page, '确定')
    await logInByPassword(page)
    await expect.poll(() => paths(page)).toEqual(['pages/index/index', 'packageE/info/sportfiles'])
    await expect(page.getByText(/[1-9]\d*\.\d+KM/)).toBeVisible()
  })

  test('what was begun stays, and only what was missing is read', async ({ page, app, quiet }) => {
    await page.goto('/')
    await quiet()
    // The first page may still ask for something: it must not find out first.
    let ending: Promise<void> | undefined
    await page.route('**/battle/**', async (route) => {
      await (ending ??= endLogin(page, app))
      await route.continue()
    })
    await open(page, '/packageA/challenge/self-challenge')
    await press(page, '取消')
    await press(page, '领奖认证')
    const sheet = page.getByRole('dialog')
    await sheet.getByRole('button', { name: '去登录' }).tap()
    await logInByPassword(page)
    await sheet.getByLabel('姓名').fill('林晓翎')
    await expect(page.getByText('登录后即可查看')).toHaveCount(0)
  })

  test('what was typed is there after a gap in the network, too', async ({ page, app, quiet }) => {
    await page.goto('/pages/user/index')
    await quiet()
    await open(page, PROFILE)
    const motto = page.getByPlaceholder('请输入个性签名')
    await motto.fill('每天都去海边')
    await endLogin(page, app)
    await findLoginOver(page)
    await expect(page.getByText('登录已过期，请重新登录')).toBeVisible()
    await page.evaluate(() => window.lanling!.simulation.network(false))
    await expect(page.getByText('非常抱歉 您的网络出现异常')).toBeVisible()
    await page.evaluate(() => window.lanling!.simulation.network(true))
    await expect.poll(() => paths(page)).not.toContain('packageB/nonetwork/nonetwork')
    await press(page, '确定')
    await logInByPassword(page)
    await expect(motto).toHaveValue('每天都去海边')
  })

  test('nobody is asked to log in over the login page', async ({ page, app, quiet }) => {
    await page.goto('/')
    await quiet()
    await open(page, LOGIN)
    await endLogin(page, app)
    await findLoginOver(page)
    await expect.poll(() => member(page)).toBeUndefined()
    await logInByPassword(page)
    await expect.poll(() => member(page)).toBe(1)
  })

  test('nor over the forgotten password, from where the way leads back to it', async ({
    page,
    app,
    quiet,
  }) => {
    await page.goto('/')
    await quiet()
    await open(page, LOGIN)
    await press(page, '密码登录')
    await press(page, '忘记密码')
    await expect(page.getByText('修改密码')).toBeVisible()
    await endLogin(page, app)
    await findLoginOver(page)
    await expect.poll(() => member(page)).toBeUndefined()
    await expect(page.getByText('登录已过期，请重新登录')).toHaveCount(0)
    await page.goBack()
    await expect.poll(() => paths(page)).toEqual(['pages/index/index', LOGIN.slice(1)])
  })

  test('what was typed in a web page from outside stays', async ({ page, app, quiet }) => {
    await page.route('https://outside.example/**', (route) =>
      route.fulfill({ contentType: 'text/html', body: '<input />' }),
    )
    await page.goto('/')
    await quiet()
    await open(page, '/packageE/webview/webview?url=https://outside.example/form')
    const field = page.frameLocator('iframe').getByRole('textbox')
    await field.tap()
    await field.fill('周六见')
    await endLogin(page, app)
    await findLoginOver(page)
    await press(page, '确定')
    await logInByPassword(page)
    await expect.poll(() => paths(page)).toEqual(['pages/index/index', 'packageE/webview/webview'])
    await expect(field).toHaveValue('周六见')
  })

  test('a member who first looks around is led on to what they tapped', async ({
    page,
    app,
    quiet,
  }) => {
    await page.goto('/')
    await quiet()
    await open(page, '/packageE/setting/setting')
    await quiet()
    await endLogin(page, app)
    await findLoginOver(page)
    await press(page, '取消')
    await press(page, '意见反馈')
    await logInByPassword(page)
    await expect
      .poll(() => paths(page))
      .toEqual(['pages/index/index', 'packageE/setting/setting', 'packageE/setting/feedback'])
    await page.goBack()
    await expect(page.getByText('意见反馈')).toBeVisible()
  })
})

test.describe('Whoever logs in in another tab', () => {
  test.use({ loggedIn: true })

  test('finds nothing that the member before has written in this one', async ({
    page,
    context,
  }) => {
    await page.goto('/packageD/onetoonetalk/onetoonetalk?conversationId=3&remoteUserId=3')
    const field = page.getByPlaceholder('输入消息以发送')
    await field.fill('只告诉你')
    const tab = await secondTab(context)
    await open(tab, '/packageE/setting/setting')
    await press(tab, '退出登录')
    await press(tab, '确定')
    await press(tab, '登录更精彩')
    await logInByPassword(tab, '13800000002')
    await expect.poll(() => member(tab)).toBe(2)
    await tab.evaluate(() => window.lanling!.storage.written())

    await page.evaluate(async () => {
      Object.defineProperty(document, 'hidden', { value: true })
      document.dispatchEvent(new Event('visibilitychange'))
      await window.lanling!.storage.written()
    })
    await page.reload()
    await expect(field).toHaveValue('')
    expect(await member(page)).toBe(2)
    const stored = await page.evaluate(() => {
      const { storage } = window.lanling!
      return JSON.stringify(storage.keys().map((key) => storage.get(key)))
    })
    expect(stored).not.toContain('只告诉你')
  })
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
    await endLogin(page, app)
    // Another request may find it out first, and its question then lies over the button.
    await page.getByRole('button', { name: '保存修改' }).dispatchEvent('click')
    await expect(page.getByText('登录已过期，请重新登录')).toBeVisible()
    await press(page, '确定')
  })

  test('the member goes on with what was typed', async ({ page }) => {
    await logInByPassword(page)
    await expect(page.getByPlaceholder('请输入个性签名')).toHaveValue('每天都去海边')
    await expect
      .poll(() => paths(page))
      .toEqual(['pages/user/index', 'packageE/mall/address/address', 'packageE/info/info'])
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
    await expect.poll(() => paths(page)).toEqual(['pages/user/index'])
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
