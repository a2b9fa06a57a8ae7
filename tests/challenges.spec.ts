import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { sandboxOf } from '../scripts/ports.ts'
import { codeIsThere, expect, relaunch, test } from './appTest.ts'

test.use({ loggedIn: true })

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

const address = (page: Page) => page.evaluate(() => window.lanling!.currentPage()!.address)

async function pickPicture(page: Page, button: string) {
  const chooser = page.waitForEvent('filechooser')
  await press(page, button)
  const buffer = readFileSync('public/static/tabbar/3.png')
  await (await chooser).setFiles([{ name: 'proof.png', mimeType: 'image/png', buffer }])
}

test('What is typed during a search is searched after it', async ({ page }) => {
  await page.goto('/packageA/challenge/challenge')
  const cards = page.getByRole('article')
  await expect(cards).toHaveCount(20)
  const searches: string[] = []
  let release = () => {}
  const held = new Promise<void>((resolve) => (release = resolve))
  await page.route('**/battle/subject/lists?*', async (route) => {
    const query = new URL(route.request().url()).searchParams
    if (query.get('page') === '1') searches.push(query.get('keyword')!)
    if (searches.length === 1) await held
    await route.continue()
  })
  const field = page.getByPlaceholder('请输入挑战主题')
  await field.fill('挑战')
  await expect.poll(() => searches.length).toBe(1)
  await field.fill('乒乓')
  await field.fill('乒乓球')
  release()
  await expect(cards).toHaveCount(1)
  expect(searches).toEqual(['挑战', '乒乓球'])
  await cards.click()
  await expect.poll(() => address(page)).toBe('/packageA/challenge/video-flow?challengeId=13')
})

test('A member creates one challenge, however often they tap, and records its video', async ({
  page,
  faults,
}) => {
  await page.goto('/packageA/challenge/create')
  const broken = { status: 502, body: '' }
  await page.route('**/battle/subject/add', (route) => route.fulfill(broken), { times: 1 })
  await press(page, '创建挑战')
  await expect(page.getByText('网络异常', { exact: true })).toBeVisible()
  faults.length = 0
  await press(page, '创建挑战')
  await expect(page.getByText('请输入挑战主题')).toBeVisible()
  await page.getByLabel('挑战主题').fill('单脚平衡')
  await page.getByLabel('挑战期限').fill('7')
  await page.getByLabel('挑战项目', { exact: true }).click()
  await press(page, '瑜伽')
  for (const [index, rule] of ['赤脚', '多余的一条', '闭眼'].entries()) {
    if (index) await press(page, '添加规则')
    await page.getByLabel(`规则${index + 1}`, { exact: true }).fill(rule)
  }
  await press(page, '删除规则2')
  await expect(page.getByLabel('规则2', { exact: true })).toHaveValue('闭眼')

  const sent: unknown[] = []
  page.on('request', (request) => {
    if (request.url().includes('/battle/subject/add')) sent.push(request.postDataJSON())
  })
  await page.getByRole('button', { name: '创建挑战' }).dblclick()
  await expect.poll(() => address(page)).toContain('/packageA/challenge/take-video?challengeId=')
  expect(sent).toHaveLength(1)
  expect(sent[0]).toMatchObject({ rules: ['赤脚', '闭眼'], rule: '赤脚\n闭眼\n', expire_day: '7' })
  expect(await page.evaluate(() => window.lanling!.openPages().length)).toBe(1)
})

test('The data for a prize are kept, with the place that they name', async ({ page }) => {
  await page.goto('/packageA/challenge/self-challenge')
  await press(page, '领奖认证')
  await page.getByLabel('姓名').fill('林晓翎')
  await page.getByLabel('手机号码').fill('13800000001')
  await press(page, '提交')
  await expect(page.getByText('请输入详细地址')).toBeVisible()
  await page.getByRole('textbox', { name: '地区信息' }).click()
  await page.locator('.place-chooser__place').first().click()
  await press(page, '确定')
  for (const side of ['身份证正面', '身份证反面']) {
    const stored = page.waitForResponse(/\/upload/)
    await pickPicture(page, side)
    await stored
  }
  await press(page, '提交')
  await expect(page.getByText('提交成功')).toBeVisible()

  await relaunch(page, '/packageA/challenge/self-challenge')
  await press(page, '领奖认证')
  await expect(page.getByLabel('姓名')).toHaveValue('林晓翎')
  await expect(page.getByRole('textbox', { name: '地区信息' })).toHaveValue('')
  const again = page.waitForRequest('**/battle/prove/edit')
  await press(page, '提交')
  expect((await again).postDataJSON().location.address).toContain('澄屿市')
})

test('A score is appealed against once all pictures are stored', async ({ page, app, faults }) => {
  await page.goto('/packageA/challenge/complain?videoId=1')
  await page.getByPlaceholder('请填写申诉原因').fill('第三组动作没有计分')
  await page.route('**/upload', (route) => route.abort(), { times: 1 })
  await pickPicture(page, '0/4')
  await expect(page.getByText('上传失败，请重试')).toBeVisible()
  await press(page, '提交')
  await page.getByText('点击重试').click()
  await expect(page.getByText('点击重试')).toBeHidden()
  await expect(page.getByText('上传图片中')).toBeHidden()
  await page.getByRole('button', { name: '提交' }).dblclick()
  await expect(page.getByText('提交成功，请等待处理')).toBeVisible()
  faults.length = 0

  await fetch(`${sandboxOf(app)}/sandbox/review?accept=0&reason=维持原分`, {
    method: 'POST',
    headers: { 'XX-Token': 'sandbox-member-1' },
  })
  await page.goto('/packageA/challenge/complain?videoId=1')
  await press(page, '申诉历史')
  await expect(page.getByText('申诉原因：第三组动作没有计分')).toHaveCount(1)
  await page.getByText('申诉原因：第三组动作没有计分').click()
  await codeIsThere(page)
  await expect(page.getByText('已驳回')).toBeVisible()
  await expect(page.getByText('维持原分')).toBeVisible()
})

test.describe('A visitor', () => {
  test.use({ loggedIn: false })

  test('logs in before a challenge is made up, or finds it as it was afterwards', async ({
    page,
  }) => {
    const login = page.locator('[data-page="packageE/login/login"]')
    await page.goto('/packageA/challenge/create')
    await login.getByRole('checkbox').waitFor()
    await page.goBack()
    await page.getByLabel('挑战主题').fill('单脚平衡')
    await press(page, '创建挑战')
    await login.getByText('密码登录').click()
    await page.getByPlaceholder('请输入手机号码').fill('13800000001')
    await page.getByPlaceholder('请输入登录密码').fill('lanling123')
    await login.getByRole('checkbox').click()
    await press(page, '立即登录')
    await expect(login).toHaveCount(0)
    await expect(page.getByLabel('挑战主题')).toHaveValue('单脚平衡')
  })
})
