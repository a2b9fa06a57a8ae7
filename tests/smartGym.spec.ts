import type { Page } from '@playwright/test'
import { expect, openPage as open, shownPage, test } from './appTest.ts'

test.use({ loggedIn: true })

const sheet = (page: Page, title: string) => page.getByRole('dialog', { name: title })

/** Opens the sheet of a gym's page and asks for half an hour from now on. */
async function askForTreadmill(page: Page) {
  await page.getByRole('button', { name: '跑步机预约' }).tap()
  const booking = sheet(page, '跑步机预约')
  await booking.getByText('使用时长', { exact: true }).tap()
  await expect(page.getByText('请先选择开始时间')).toBeVisible()
  await booking.getByText('开始时间', { exact: true }).tap()
  await page.getByRole('button', { name: '确认', exact: true }).tap()
  await booking.getByText('使用时长', { exact: true }).tap()
  await page.getByRole('button', { name: '确认', exact: true }).tap()
  return booking
}

test('A member chooses a gym, reserves a treadmill there and cancels it', async ({ page }) => {
  await page.goto('/')
  await page.waitForFunction(() => window.lanling)
  await open(page, '/packageA/gym/detail?type=1')
  await page.getByRole('button', { name: '望海社区智慧健身房' }).tap()
  await expect(page.getByRole('heading', { name: '望海社区智慧健身房' }).first()).toBeVisible()

  const booking = await askForTreadmill(page)
  await booking.getByRole('button', { name: '确定预约' }).tap()
  await expect(page.getByText('请选择跑步机后再预约')).toBeVisible()
  await booking.getByRole('button', { name: /^4 号跑步机\s*可约/ }).tap()
  await booking.getByRole('button', { name: '确定预约' }).tap()

  const record = shownPage(page).locator('article').filter({ hasText: '4 号跑步机' }).first()
  await record.getByRole('button', { name: '取消预约' }).tap()
  await expect(record.getByText('已取消', { exact: true })).toBeVisible()
  await expect(record.getByRole('button', { name: '取消预约' })).toHaveCount(0)
})

test('A treadmill that is taken tells until when, and cannot be reserved', async ({ page }) => {
  await page.route('**/treadmillList', async (route) => {
    const response = await route.fetch()
    const answer = await response.json()
    const work = [{ start_time: '2026-03-04 07:00', end_time: '2026-03-04 07:30' }]
    Object.assign(answer.data[0], { is_work: true, work })
    await route.fulfill({ response, json: answer })
  })
  await page.goto('/packageA/gym/detail?id=7')
  const booking = await askForTreadmill(page)
  await booking.getByRole('button', { name: /^1 号跑步机\s*不可约/ }).tap()
  await expect(booking.getByText('2026-03-04 07:00----2026-03-04 07:30')).toBeVisible()
  await booking.getByRole('button', { name: '确定预约' }).tap()
  await expect(page.getByText('该跑步机已有人预约，请稍后重试')).toBeVisible()
})

test('A venue on the map shows its name at the first tap, opens at the second, and is still there after it', async ({
  page,
}) => {
  await page.goto('/packageA/gym/map')
  await page.getByRole('region', { name: '健身地图' }).waitFor()
  const paths = () => page.evaluate(() => window.lanling!.openPages().map(({ path }) => path))
  // Other markers may lie on it.
  const pin = page.getByRole('button', { name: '城北门球公园', exact: true })
  await pin.dispatchEvent('click')
  const callout = page.locator('.map-callout:visible')
  await expect(callout).toHaveText('城北门球公园')
  expect(await paths()).toEqual(['packageA/gym/map'])
  // The map has come to rest.
  await callout.tap({ trial: true })
  const place = await pin.boundingBox()
  await callout.dispatchEvent('click')
  await expect.poll(paths).toEqual(['packageA/gym/map', 'packageA/gym/detail'])
  await page.getByRole('region', { name: '场馆详情' }).waitFor()
  await page.goBack()
  await expect(pin).toBeFocused()
  await expect.poll(() => pin.boundingBox()).toEqual(place)
})
