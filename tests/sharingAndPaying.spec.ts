import { readFile } from 'node:fs/promises'
import type { Page } from '@playwright/test'
import { expect, test } from './appTest.ts'
import { refuseNext } from './badNetwork.ts'

test.use({ loggedIn: true })

test.beforeEach(({ page }) => page.goto('/development/trials/sheets'))

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()
const choose = (page: Page, way: string) => page.getByRole('radio', { name: way }).click()
const confirm = async (page: Page) => {
  // The sheet ignores taps that follow each other within a second.
  await page.waitForTimeout(1000)
  await press(page, '确认支付')
}
const outcomes = (page: Page) => page.locator('.van-cell', { hasText: '支付结果' })

test('An order is paid after the buyer cancelled, was refused and tried again', async ({
  page,
}) => {
  await page.getByText('支付新订单').click()
  await confirm(page)
  await press(page, '取消')
  await expect(outcomes(page)).toHaveText('支付结果0')

  await page.getByText('继续支付').click()
  await choose(page, '会员卡')
  await page.getByText('十次团课卡').click()
  // Its last lesson has gone meanwhile.
  await refuseNext(page, '**/order/pay*', '会员卡已失效或次数不足')
  await confirm(page)
  await expect(page.getByText('会员卡已失效')).toBeVisible()
  await expect(outcomes(page)).toHaveText('支付结果0 0')

  const paid = page.evaluate(
    () => new Promise((resolve) => window.lanling!.bus.once('paySuccess', resolve)),
  )
  await page.getByText('继续支付').click()
  await choose(page, '支付宝')
  await confirm(page)
  await press(page, '成功')
  await expect(outcomes(page)).toHaveText('支付结果0 0 1')
  expect(await paid).toMatchObject({ provider: 'alipay' })
})

test('A member card pays at once, and only a chosen one', async ({ page }) => {
  await page.getByText('支付新订单').click()
  await choose(page, '会员卡')
  await page.locator('.member-cards').getByRole('button', { name: '关闭' }).click()
  await confirm(page)
  await expect(page.getByText('必须选择一张会员卡')).toBeVisible()
  await choose(page, '会员卡')
  await page.getByText('会员储值卡').click()
  await confirm(page)
  await expect(outcomes(page)).toHaveText('支付结果1')
})

async function sizeOf(page: Page, picture: string) {
  const address = `data:image/jpeg;base64,${await readFile(picture, 'base64')}`
  return page.evaluate(async (source) => {
    const image = Object.assign(new Image(), { src: source })
    await image.decode()
    return [image.naturalWidth, image.naturalHeight]
  }, address)
}

test('A poster is made and saved', async ({ page }) => {
  await page.getByText('分享动态').click()
  await press(page, '分享海报')
  const download = page.waitForEvent('download')
  await press(page, '保存图片到相册')
  expect(await sizeOf(page, await (await download).path())).toEqual([750, 1014])
  await expect(page.getByText('保存成功')).toBeVisible()
  await expect(page.getByText('朋友圈')).toBeHidden()
})

test('A poster that fails can be made again', async ({ page, faults }) => {
  await page.route('**/getwxmpcodepic', (route) => route.abort(), { times: 1 })
  await page.getByText('分享动态').click()
  await press(page, '分享海报')
  await expect(page.getByText('图片生成失败，请重试')).toBeVisible()
  faults.length = 0
  await press(page, '分享海报')
  await expect(page.getByRole('button', { name: '保存图片到相册' })).toBeVisible()
})

test('A blocked member cannot be blocked again, and a lost login says so', async ({ page }) => {
  const block = async () => {
    await page.getByText('分享动态').click()
    await press(page, '拉黑')
  }
  await block()
  await expect(page.getByText('拉黑成功')).toBeVisible()
  await block()
  await expect(page.getByText('您已拉黑此用户')).toBeVisible()
  await page.route('**/BlockUseridDynamic', (route) =>
    route.fulfill({ json: { code: 10001, msg: '请先登录', data: null } }),
  )
  await press(page, '拉黑')
  await expect(page.getByText('请先登录')).toBeVisible()
})
