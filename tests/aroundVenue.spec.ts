import type { Page } from '@playwright/test'
import { expect, test } from './appTest.ts'
import { scanCode } from './scanCode.ts'

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).tap()
const currentPath = (page: Page) => page.evaluate(() => window.lanling!.currentPage()!.path)
const sentTo = (page: Page, path: string) =>
  page.waitForRequest((request) => request.url().endsWith(path) && request.method() === 'POST')

const BOARD = '/packageA/gym/membersaid/membersaid'

test.describe('A member', () => {
  test.use({ loggedIn: true })

  test('tells whether a guide led to the door, and thinks again', async ({ page }) => {
    const found = page.getByRole('button', { name: '顺利找到' }).first()
    const lost = page.getByRole('button', { name: '我迷路了' }).first()
    await page.goto('/packageA/gym/guide?id=1')
    await expect(page.getByRole('heading', { name: '澄屿市体育中心' })).toBeVisible()
    let vote = sentTo(page, '/venue/guide/satisfied')
    await found.tap()
    expect((await vote).postDataJSON()).toMatchObject({ satisfied: 1 })
    await expect(found).toHaveAttribute('aria-pressed', 'true')
    await found.tap()
    await expect(found).toHaveAttribute('aria-pressed', 'false')
    vote = sentTo(page, '/venue/guide/satisfied')
    await lost.tap()
    expect((await vote).postDataJSON()).toMatchObject({ satisfied: 0 })
    await expect(lost).toHaveAttribute('aria-pressed', 'true')

    await page.reload()
    await expect(lost).toHaveAttribute('aria-pressed', 'true')
    await page.getByRole('tab', { name: '驾车' }).tap()
    await expect(page.getByRole('button', { name: '顺利找到' }).last()).toBeInViewport()
  })

  test('writes, answers and deletes on the board of their venue', async ({ page, faults }) => {
    await page.goto(`${BOARD}?id=1`)
    const count = page.locator('.member-board__count', { hasText: '全部留言' })
    const field = page.getByRole('textbox', { name: '留言' })
    await press(page, '欢迎给我们留言')
    await press(page, '确认发布')
    await expect(page.getByText('内容不能为空')).toBeVisible()
    await field.fill('明早七点一起游泳吗？')
    await page.route('**/SendMemberSaid', (route) => route.abort(), { times: 1 })
    await press(page, '确认发布')
    await expect(page.getByText('网络错误')).toBeVisible()
    faults.length = 0
    await expect(field).toHaveValue('明早七点一起游泳吗？')
    await press(page, '确认发布')

    const message = page.locator('.member-said > li', { hasText: '明早七点一起游泳吗？' })
    await expect(message).toBeVisible()
    await expect(count).toContainText('4')
    await expect(field).toBeHidden()
    await message.getByRole('button', { name: '回复' }).tap()
    await field.fill('算我一个')
    await press(page, '确认发布')
    const answer = message.locator('li', { hasText: '算我一个' })
    await expect(answer).toBeVisible()
    await expect(field).toBeHidden()

    await answer.getByRole('button', { name: '删除' }).tap()
    await press(page, '确定')
    await expect(answer).toBeHidden()
    await message.getByRole('button', { name: '删除' }).tap()
    await press(page, '确定')
    await expect(message).toBeHidden()
    await expect(count).toContainText('5')
  })

  test('claims the trial card of a scanned code, once', async ({ page, quiet }) => {
    await page.goto('/')
    await quiet()
    await scanCode(page, 'https://sports.invalid/?type=1&id=1')

    await press(page, '立即领取')
    await expect(page.getByText('检测到您未录入人脸照片')).toBeVisible()
    await press(page, '取消')
    await expect.poll(() => currentPath(page)).toBe('packageE/entrancearea/Kabaw/Kabaw')
    await expect(page.getByText('七日体验卡')).toBeVisible()
    await page.goto('/packageA/gym/ExperienceCard/ExperienceCard?id=1')
    await expect(page.getByText('您已领取')).toBeVisible()
  })

  test('is not told that a card was claimed when the login is over', async ({ page }) => {
    await page.goto('/packageA/gym/ExperienceCard/ExperienceCard?id=1')
    await page.route('**/GetSelfSupportExperienceCard', (route) =>
      route.fulfill({ json: { code: 10001, msg: '请先登录', data: null } }),
    )
    await press(page, '立即领取')
    await expect(page.getByText('登录')).toBeVisible()
    await expect(page.getByText('领取成功')).toBeHidden()
  })
})

test('A visitor logs in before the rules of a gift are read', async ({ page }) => {
  await page.goto('/packageA/gym/detail?id=1')
  await page.locator('.welfare-goods button:enabled').first().click()
  await expect(page.locator('[data-page="packageE/login/login"]')).toBeVisible()
})

test('A visitor only reads the board', async ({ page }) => {
  await page.goto(`${BOARD}?id=1`)
  await press(page, '仅限场馆会员留言和回复')
  await page.getByRole('button', { name: '回复' }).first().tap()
  await expect(page.getByRole('button', { name: '确认发布' })).toHaveCount(0)
  await expect(page.getByRole('button', { name: '删除' })).toHaveCount(0)
})

test('A venue is reported after the detour to the login', async ({ page }) => {
  await page.goto('/packageA/gym/info?id=1')
  await press(page, '举报')
  await press(page, '密码登录')
  await page.getByText('我已阅读并同意').tap()
  await page.getByPlaceholder('请输入手机号码').fill('13800000001')
  await page.getByPlaceholder('请输入登录密码').fill('lanling123')
  await press(page, '立即登录')

  await expect.poll(() => currentPath(page)).toBe('packageA/gym/info')
  await press(page, '举报')
  await press(page, '确定')
  await expect(page.getByText('请选择举报原因')).toBeVisible()
  await press(page, '价格问题')
  const reason = page.getByLabel('请输入您的举报理由')
  await reason.fill('   ')
  await press(page, '确定')
  await expect(page.getByText('请输入举报理由', { exact: true })).toBeVisible()
  await reason.fill('周末的价格与公示的不一致')
  const report = sentTo(page, '/venue/publicize/report')
  await press(page, '确定')
  expect((await report).postDataJSON()).toMatchObject({
    venue_id: 1,
    type: '2',
    reason: '周末的价格与公示的不一致',
  })
  await expect(page.getByText('举报成功')).toBeVisible()
})
