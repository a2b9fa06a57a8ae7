import type { Page } from '@playwright/test'
import { sandboxOf } from '../scripts/ports.ts'
import { expect, openPage, relaunch, test } from './appTest.ts'
import { holdAnswer, loseAnswer } from './badNetwork.ts'

const LOGIN = '/packageE/login/login'
const MEMBER = '13800000001'
const PASSWORD = 'lanling123'
const NEWCOMER = '13912345678'

const paths = (page: Page) =>
  page.evaluate(() => window.lanling!.openPages().map(({ path }) => path))
const stored = (page: Page, key: string) =>
  page.evaluate((name) => window.lanling!.storage.get(name), key)
const press = (page: Page, name: string) => page.getByRole('button', { name }).tap()
const agree = (page: Page) => page.getByText('我已阅读并同意').last().tap()

async function codeFor(app: string, phone: string): Promise<string> {
  const codes = await (await fetch(`${sandboxOf(app)}/sandbox/sms`)).json()
  return codes.find((sent: { phone: string }) => sent.phone === phone).code
}

async function askForCode(page: Page, app: string, phone: string): Promise<string> {
  await page.getByRole('textbox', { name: '手机号' }).fill(phone)
  await press(page, '获取验证码')
  await expect(page.getByText('s后重新获取')).toBeVisible()
  await expect(page.getByPlaceholder('请输入验证码')).toBeFocused()
  return codeFor(app, phone)
}

async function logInByPassword(page: Page, password: string) {
  await page.getByPlaceholder('请输入手机号码').fill(MEMBER)
  await page.getByPlaceholder('请输入登录密码').fill(password)
  await press(page, '立即登录')
}

test('A login by SMS code leads on to the wanted page', async ({ page, app, quiet }) => {
  await page.goto('/')
  await quiet()
  await page.evaluate(() =>
    window.lanling!.simulation.notice('click', {
      pathType: 2,
      url: '/packageE/setting/feedback?id=7',
    }),
  )
  await press(page, '获取验证码')
  await expect(page.getByText('请阅读并同意用户协议和隐私政策')).toBeVisible()

  await agree(page)
  const code = await askForCode(page, app, MEMBER)
  await page.getByPlaceholder('请输入验证码').fill(code === '111111' ? '222222' : '111111')
  await press(page, '立即登录')
  await expect(page.getByText('验证码错误或已过期')).toBeVisible()
  await page.getByPlaceholder('请输入验证码').fill(code)
  await press(page, '立即登录')

  await expect.poll(() => paths(page)).toEqual(['pages/index/index', 'packageE/setting/feedback'])
  expect(await page.evaluate(() => window.lanling!.currentPage()!.query)).toEqual({ id: '7' })
  expect(await stored(page, 'loginThenJumpUrl')).toBe('')
  expect(await stored(page, 'user_info')).toMatchObject({ id: 1, mobile: MEMBER })
})

test('A login by password survives refusals and a lost network', async ({ page, faults }) => {
  await page.goto(LOGIN)
  await press(page, '密码登录')
  await logInByPassword(page, PASSWORD)
  await expect(page.getByText('请阅读并同意用户协议和隐私政策')).toBeVisible()
  await agree(page)
  await logInByPassword(page, '12345')
  await expect(page.getByText('请输入至少6位数的密码')).toBeVisible()
  const refusal = await holdAnswer(page, '**/accountLogin')
  await logInByPassword(page, '123456')
  await press(page, '微信一键登录')
  refusal.release()
  await expect(page.getByText('手机号或密码错误')).toBeVisible()
  await page.route('**/accountLogin', (route) => route.abort(), { times: 1 })
  await logInByPassword(page, PASSWORD)
  await expect(page.getByText('网络错误')).toBeVisible()
  expect(await stored(page, 'user_info')).toBeUndefined()
  expect(faults.splice(0)).toEqual([expect.stringContaining('accountLogin')])

  let sent = 0
  page.on('request', (request) => (sent += Number(request.url().endsWith('/accountLogin'))))
  await page.getByRole('button', { name: '立即登录' }).dblclick()
  await expect.poll(() => paths(page)).toEqual(['pages/user/index'])
  expect(sent).toBe(1)
})

test('A tap on the words agrees where they take two lines', async ({ page }) => {
  await page.goto(LOGIN)
  await page.setViewportSize({ width: 240, height: 568 })
  await agree(page)
  await expect(page.getByRole('checkbox')).toBeChecked()
})

test('A first login by messenger binds a phone, the next one needs none', async ({
  page,
  app,
  quiet,
}) => {
  await page.goto(LOGIN)
  await press(page, '微信一键登录')
  await press(page, '取消')
  await quiet()
  await expect(page.getByRole('button', { name: '成功' })).toHaveCount(0)
  await press(page, '微信一键登录')
  await press(page, '确定')
  await press(page, '拒绝')
  await expect(page.getByText('登录失败')).toBeVisible()
  await press(page, '微信一键登录')
  await press(page, '成功')
  await page.getByPlaceholder('点击输入手机号').fill(MEMBER)
  await press(page, '获取验证码')
  await page.getByPlaceholder('点击输入验证码').fill('12345')
  await press(page, '立即绑定')
  await expect(page.getByText('请输入正确的验证码')).toBeVisible()
  await page.getByPlaceholder('点击输入验证码').fill(await codeFor(app, MEMBER))
  await press(page, '立即绑定')
  await expect.poll(() => paths(page)).toEqual(['pages/user/index'])
  expect(await stored(page, 'user_info')).toMatchObject({ id: 1 })
  expect(await stored(page, 'binduserinfo')).toBe('')

  await page.evaluate(() => window.lanling!.storage.clear())
  await relaunch(page, LOGIN)
  await agree(page)
  await press(page, '微信一键登录')
  await press(page, '成功')
  await expect.poll(() => paths(page)).toEqual(['pages/user/index'])
  expect(await stored(page, 'user_info')).toMatchObject({ id: 1 })
})

test('A newcomer fills in the first profile', async ({ page, app }) => {
  await page.goto(LOGIN)
  await agree(page)
  const code = await askForCode(page, app, NEWCOMER)
  await page.getByPlaceholder('请输入验证码').fill(code)
  await press(page, '立即登录')

  const next = page.getByRole('button', { name: '下一步' })
  await press(page, '女生')
  await expect(next).toBeDisabled()
  await press(page, '请选择出生日期')
  await press(page, '确认')
  await next.tap()
  await expect(next).toBeDisabled()
  await press(page, '游泳')
  await next.tap()
  await expect(page.getByPlaceholder('请选择活动地区')).toHaveValue('浙江省澄屿市临港区')

  await page.getByPlaceholder('请输入昵称').fill('')
  await press(page, '开始运动生活')
  await expect(page.getByText('昵称不能为空')).toBeVisible()
  await page.getByPlaceholder('请输入昵称').fill('名字超过八个字的海鸥')
  await press(page, '开始运动生活')
  await expect.poll(() => paths(page)).toEqual(['pages/user/index'])
  expect(await stored(page, 'user_info')).toMatchObject({
    mobile: NEWCOMER,
    user_nickname: '名字超过八个字的',
    sex: 2,
    birthday: '2000-01-01',
    city_code: '330900',
    district_code: '330902',
  })
})

for (const [end, finish] of [
  ['left', (page: Page) => page.goBack()],
  [
    'skipped',
    async (page: Page) => {
      for (const button of ['跳过', '跳过', '开始运动生活']) await press(page, button)
    },
  ],
  [
    'saved',
    async (page: Page) => {
      for (const button of ['女生', '请选择出生日期', '确认', '下一步', '跳过'])
        await press(page, button)
      await expect(page.getByPlaceholder('请选择活动地区')).toHaveValue('浙江省澄屿市临港区')
      await press(page, '开始运动生活')
    },
  ],
] as const) {
  test(`Who registers on the way through a form goes on there once the first profile is ${end}`, async ({
    page,
    app,
  }) => {
    await page.goto('/packageE/settled/association/association')
    await page.getByLabel('协会名称').fill('海风帆船协会')
    await press(page, '添加照片')
    await agree(page)
    await page.getByPlaceholder('请输入验证码').fill(await askForCode(page, app, NEWCOMER))
    await press(page, '立即登录')
    await expect(page.getByText('嗨，欢迎加入澜翎运动')).toBeVisible()
    await finish(page)
    await expect.poll(() => paths(page)).toEqual(['packageE/settled/association/association'])
    await expect(page.getByLabel('协会名称')).toHaveValue('海风帆船协会')
  })
}

test('A forgotten password is replaced by a new one', async ({ page, app }) => {
  await page.goto(LOGIN)
  await press(page, '密码登录')
  await press(page, '忘记密码')
  await expect(page.getByRole('heading', { name: '修改密码' })).toBeVisible()
  const code = await askForCode(page, app, MEMBER)
  await page.getByPlaceholder('请输入验证码').fill(code)
  await press(page, '下一步')
  await page.getByPlaceholder('请输入新密码').fill('new-password')
  await page.getByPlaceholder('请再次输入密码').fill('new-pass')
  await press(page, '确定修改')
  await expect(page.getByText('确认密码与新密码不一致')).toBeVisible()
  await page.getByPlaceholder('请再次输入密码').fill('new-password')
  await press(page, '确定修改')
  await expect(page.getByText('修改成功')).toBeVisible()

  await agree(page)
  await logInByPassword(page, 'new-password')
  await expect.poll(() => paths(page)).toEqual(['pages/user/index'])
})

test('Who sets a password and gets no answer is told to try it', async ({ page, app, faults }) => {
  await page.goto('/packageE/login/change_pwd')
  await page.getByPlaceholder('请输入验证码').fill(await askForCode(page, app, MEMBER))
  await press(page, '下一步')
  await page.getByPlaceholder('请输入新密码').fill('new-password')
  await page.getByPlaceholder('请再次输入密码').fill('new-password')
  await loseAnswer(page, '**/passwordReset')
  await press(page, '确定修改')
  await expect(page.getByText('网络错误！')).toBeVisible()
  await press(page, '确定修改')
  await expect(page.getByText('请用新密码登录试试')).toBeVisible()
  faults.length = 0
})

test('What a visitor chose is paid after the login, also with the cards of the member', async ({
  page,
}) => {
  await page.goto('/packageA/gym/course/group?id=1&venue_id=1')
  await press(page, '立即报名')
  await press(page, '密码登录')
  await agree(page)
  await logInByPassword(page, PASSWORD)
  await page.getByText('运动基金 (剩余').click()
  await page.getByText('不使用基金支付').click()
  await press(page, '确定')
  await press(page, '提交订单')
  await page.getByRole('radio', { name: '会员卡' }).click()
  await expect(page.getByText('会员储值卡')).toBeVisible()
})

test('A ticket leads a visitor to the login, and from there to the checkout', async ({ page }) => {
  await page.goto('/packageA/gym/ticket/detail?id=1&venue_id=1')
  await press(page, '立即购买')
  await press(page, '密码登录')
  await agree(page)
  await logInByPassword(page, PASSWORD)
  await expect(page.getByRole('button', { name: '提交订单' })).toBeVisible()
})

test('Who logs in on the way to the smart gyms is shown the chosen one', async ({ page }) => {
  await page.goto('/packageA/gym/detail?type=1')
  await press(page, '密码登录')
  await agree(page)
  await logInByPassword(page, PASSWORD)
  // The home page, which shows for a moment after the login, names the gyms too.
  const choice = page.locator('[data-page="packageA/gym/select-optimization"]')
  await choice.getByRole('button', { name: '翁山公园智慧健身房' }).tap()
  await expect(page.getByRole('heading', { name: '翁山公园智慧健身房' }).first()).toBeVisible()
  await expect.poll(() => paths(page)).toEqual(['pages/index/index', 'packageA/gym/detail'])
})

test('A visitor logs in before a run, and runs for what the page was opened for', async ({
  page,
}) => {
  await page.goto('/packageC/constitution/run?activityType=0&id=1&goalType=1&goalNumber=3')
  const start = page.getByRole('button', { name: '开始', exact: true })
  await start.waitFor()
  await page.evaluate(() => window.lanling!.simulation.moveTo(30.01, 122.11))
  await start.tap()
  await press(page, '密码登录')
  await agree(page)
  await logInByPassword(page, PASSWORD)
  await start.tap()
  await expect(page.getByText('户外跑·目标3公里')).toBeVisible()
})

for (const { what, address, ask } of [
  {
    what: 'a camp',
    address: '/teenagers/training/training-camp-detail?id=2',
    ask: async (page: Page) => {
      await press(page, '第四期')
      await press(page, '立即报名')
      await press(page, '确定')
    },
  },
  {
    what: 'a youth club',
    address: '/teenagers/club/club-detail?id=1',
    ask: (page: Page) => press(page, '切换学生'),
  },
]) {
  test(`A visitor logs in to choose a student, and is back at ${what}`, async ({ page }) => {
    await page.goto(address)
    await ask(page)
    await press(page, '密码登录')
    await agree(page)
    await logInByPassword(page, PASSWORD)
    await press(page, '林一舟')
    await expect.poll(() => paths(page)).toEqual([address.slice(1).split('?')[0]])
    await expect(page.getByRole('button', { name: /林一舟|切换学生/ })).toContainText('林一舟')
  })
}

test('A visitor who likes a post logs in, and is back there', async ({ page }) => {
  const like = page.locator('.post-item__like').first()
  await page.goto('/pages/community/new')
  await like.tap()
  await press(page, '密码登录')
  await agree(page)
  await logInByPassword(page, PASSWORD)
  await expect.poll(() => paths(page)).toEqual(['pages/community/new'])
  await like.waitFor()
})

test('After a login the phone is located, and the page that is open by then tells distances', async ({
  page,
}) => {
  await page.addInitScript(() => {
    const { geolocation } = navigator
    const locate = geolocation.getCurrentPosition.bind(geolocation)
    geolocation.getCurrentPosition = (...asked) =>
      addEventListener('satellites', () => locate(...asked), { once: true })
  })
  await page.goto('/pages/user/index')
  await openPage(page, LOGIN)
  await press(page, '密码登录')
  await agree(page)
  await logInByPassword(page, PASSWORD)
  await expect.poll(() => paths(page)).toEqual(['pages/user/index'])
  await openPage(page, '/packageB/dynamic/detail?id=18')
  await expect(page.getByText('未知距离')).toBeVisible()
  await page.evaluate(() => dispatchEvent(new Event('satellites')))
  await expect(page.getByText(/^距离您\d+\.\d+km/)).toBeVisible()
})

test('A visitor logs in to book a coach’s class, and finds its day again', async ({ page }) => {
  await page.goto('/packageA/coach/detail?instructor_id=101')
  const day = page.locator('.day-strip__day').nth(2)
  const book = page.locator('.team-class').getByRole('button', { name: '预约', exact: true })
  await day.tap()
  await book.first().tap()
  await press(page, '密码登录')
  await agree(page)
  await logInByPassword(page, PASSWORD)
  await expect(day).toHaveAttribute('aria-pressed', 'true')
  await book.first().tap()
  await expect(page.getByRole('button', { name: '提交订单' })).toBeVisible()
})

test('A visitor logs in before booking at a school, and goes on there', async ({ page }) => {
  await page.goto('/packageA/school/site?id=2&vid=5')
  await press(page, '密码登录')
  await agree(page)
  await logInByPassword(page, PASSWORD)
  await expect.poll(() => paths(page)).toEqual(['pages/index/index', 'packageA/school/site'])
})

test('A visitor who does not log in cannot book at a school', async ({ page }) => {
  await page.goto('/packageA/school/site?id=2&vid=5')
  await expect(page.getByPlaceholder('请输入手机号码')).toBeVisible()
  await page.goBack()
  await expect.poll(() => paths(page)).toEqual(['pages/index/index'])
})
