import type { Page } from '@playwright/test'
import { expect, test } from './appTest.ts'

test.use({ loggedIn: true })

const LOTTERY = '/packageA/market-activity/lottery'

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last().click()

const result = (page: Page) => page.locator('.lottery-result').getByRole('status')

/** A board takes some seconds until it rests. */
const RUN = { timeout: 30_000 }

for (const [board, tag, start] of [
  ['grid', 1, /开始/],
  ['wheel', 2, '开始抽奖'],
] as const) {
  test(`A draw on the ${board} ends with a prize and costs a chance`, async ({ page }) => {
    await page.goto(`${LOTTERY}?id=${tag}`)
    await expect(page.getByText('你今天还有3次抽奖机会')).toBeVisible()
    await press(page, start)
    await expect(result(page)).toHaveText(/./, RUN)
    await press(page, '关闭结果')
    await expect(page.getByText('你今天还有2次抽奖机会')).toBeVisible()
    await expect(page.locator('.lottery-result')).toBeHidden()
  })
}

test('A prize is shown although the chances that are left cannot be read', async ({ page }) => {
  await page.goto(`${LOTTERY}?id=1`)
  await expect(page.getByText('你今天还有3次抽奖机会')).toBeVisible()
  await page.route('**/user/lottery/getNum*', (route) =>
    route.fulfill({ json: { code: 0, msg: '系统繁忙', data: null } }),
  )
  await press(page, /开始/)
  await expect(result(page)).toHaveText(/./, RUN)
  await expect(page.getByText('系统繁忙')).toBeHidden()
  await press(page, '关闭结果')
  await expect(page.getByText('系统繁忙')).toBeVisible()
  await expect(page.getByText('你今天还有3次抽奖机会')).toBeVisible()
})

test('A gift is picked, marked and found among the prizes', async ({ page }) => {
  await page.goto(`${LOTTERY}?lid=103`)
  await press(page, '团课体验券')
  await expect(result(page)).toHaveText('团课体验券')
  await press(page, '关闭结果')
  await expect(page.getByAltText('已获得')).toHaveCount(1)
  await press(page, '领取记录')
  await expect(page.locator('.prize-row')).toContainText('团课体验券')
})

test('A draw away from its place is refused and costs nothing', async ({ page }) => {
  await page.goto('/packageA/market-activity/lotteryRecommend')
  await press(page, /帆影基地现场抽奖/)
  await expect(page.getByText('你今天还有1次抽奖机会')).toBeVisible()
  await press(page, '开始抽奖')
  await expect(page.getByText('请到帆影水上运动基地现场参加抽奖')).toBeVisible()
  await press(page, '退出')
  await press(page, /帆影基地现场抽奖/)
  await expect(page.getByText('你今天还有1次抽奖机会')).toBeVisible()
})

test('A child’s gift is for a child whose face is known, once the rules are agreed to', async ({
  page,
}) => {
  await page.goto(`${LOTTERY}?id=5`)
  const pick = () => press(page, '免费游泳券')
  await pick()
  await page.getByRole('radio', { name: '林一舟' }).click()
  await expect(page.getByText('林一舟暂未录入人脸')).toBeVisible()
  await press(page, '稍后')
  await pick()
  await press(page, '确认')
  await expect(page.getByText('请选择学生').last()).toBeVisible()
  await page.getByRole('radio', { name: '林小满' }).click()
  await press(page, '确认')
  await expect(page.getByText('请阅读并同意参与活动须知')).toBeVisible()
  await page.getByText('我已知晓并同意').click()
  await press(page, '确认')
  await expect(result(page)).toHaveText('免费游泳券')
})

test('A shared lottery opens from its picture, and the visit counts for who shared it', async ({
  page,
}) => {
  const invited = page.waitForRequest('**/user/lottery/invite')
  await page.goto('/packageA/market-activity/lottery_share?lotteryId=-1&p=2&trueId=101')
  expect((await invited).postDataJSON()).toMatchObject({
    form_id: '2',
    lottery_id: '101',
    p_key: '1',
  })
  await press(page, '参加抽奖')
  await expect(page.getByText('你今天还有3次抽奖机会')).toBeVisible()
})
