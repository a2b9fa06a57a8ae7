import type { Page } from '@playwright/test'
import { expect, openPage as openAbove, test } from './appTest.ts'
import { holdAnswer } from './badNetwork.ts'

const ME = '/pages/user/index'
const PROFILE = '/packageE/info/info'

const topPath = (page: Page) => page.evaluate(() => window.lanling!.currentPage()!.path)
const wantedPage = (page: Page) =>
  page.evaluate(() => window.lanling!.storage.get('loginThenJumpUrl'))

test('a visitor is led to the login, and on to the wanted page', async ({ page, quiet }) => {
  await page.goto(ME)
  await quiet()
  await page.getByRole('button', { name: '登录更精彩' }).tap()
  await expect.poll(() => topPath(page)).toBe('packageE/login/login')
  expect(await wantedPage(page)).toBeFalsy()
  await page.goBack()
  await page.getByRole('button', { name: '我的钱包' }).tap()
  await expect.poll(() => topPath(page)).toBe('packageE/login/login')
  expect(await wantedPage(page)).toBe('/packageE/entrancearea/wallet/wallet')
})

test.describe('for a member', () => {
  test.use({ loggedIn: true })

  test('the tab tells what the member has', async ({ page }) => {
    await page.goto(ME)
    await expect(page.getByRole('button', { name: '澜小翎' })).toBeVisible()
    await expect(page.getByRole('button', { name: /^[1-9]\d* ?动态$/ })).toBeVisible()
    await expect(page.getByText(/^共获得 [1-9]\d* 枚$/)).toBeVisible()
    await expect(page.getByText('今天有运动计划')).toBeVisible()
  })

  test('an edited profile is seen on the tab', async ({ page }) => {
    await page.goto(ME)
    await expect(page.getByRole('button', { name: '澜小翎' })).toBeVisible()
    await openAbove(page, PROFILE)
    const save = page.getByRole('button', { name: '保存修改' })
    await save.tap()
    await expect(page.getByText('您什么都没修改')).toBeVisible()
    await page.getByPlaceholder('请输入昵称').fill('  ')
    await save.tap()
    await expect(page.getByText('昵称不能为空')).toBeVisible()
    await page.getByPlaceholder('请输入昵称').fill('海边的澜小翎')
    await page.getByPlaceholder('请输入个性签名').fill('<跑步> & "游泳"')
    await save.tap()
    await expect(page.getByRole('button', { name: '海边的澜小翎' })).toBeVisible()
    await openAbove(page, PROFILE)
    await expect(page.getByPlaceholder('请输入个性签名')).toHaveValue('<跑步> & "游泳"')
  })

  test('a refused profile stays to be corrected', async ({ page }) => {
    await page.route('**/SetUserInfo', (route) =>
      route.fulfill({ json: { code: 0, msg: '昵称含有敏感词', data: null } }),
    )
    await page.goto(PROFILE)
    await page.getByPlaceholder('请输入昵称').fill('新的昵称')
    await page.getByRole('button', { name: '保存修改' }).tap()
    await expect(page.getByText('昵称含有敏感词')).toBeVisible()
    await expect(page.getByPlaceholder('请输入昵称')).toHaveValue('新的昵称')
  })

  test('chosen hobbies return to the profile, where nothing typed is lost', async ({ page }) => {
    await page.goto(PROFILE)
    await page.getByPlaceholder('请输入昵称').fill('还没保存')
    await page.getByText('兴趣爱好', { exact: true }).tap()
    const chosen = page.getByRole('button', { pressed: true })
    await expect(chosen).not.toHaveCount(0)
    while (await chosen.count()) await chosen.first().tap()
    await expect(page.getByRole('button', { name: '确定' })).toBeDisabled()
    await page.getByRole('button', { name: '帆船' }).tap()
    await page.getByRole('button', { name: '跑步' }).tap()
    await page.getByRole('button', { name: '确定' }).tap()
    await expect(page.getByText('跑步，帆船')).toBeVisible()
    await expect(page.getByPlaceholder('请输入昵称')).toHaveValue('还没保存')
  })
})

test.describe('on a weak network', () => {
  test.use({ loggedIn: true })

  test('the coming days are not called free before the answer', async ({ page }) => {
    const plans = await holdAnswer(page, '**/member/course/next3days*')
    await page.goto(ME)
    await plans.given
    await expect(page.getByText('今日运动')).toBeVisible()
    await expect(page.getByText('今天没有运动计划')).toHaveCount(0)
    plans.release()
    await expect(page.getByText('今天有运动计划')).toBeVisible()
  })

  test('the wallet keeps its bills when they cannot be read again', async ({
    page,
    quiet,
    faults,
  }) => {
    await page.goto('/packageE/entrancearea/wallet/wallet')
    const bill = page.getByText('邀请好友奖励')
    await expect(bill).toBeVisible()
    await page.route('**/v1/wallet/**', (route) => route.abort())
    await openAbove(page, '/packageE/help/help')
    await page.goBack()
    await expect(page.getByText('网络错误')).toBeVisible()
    await quiet()
    await expect(bill).toBeVisible()
    faults.length = 0
  })
})
