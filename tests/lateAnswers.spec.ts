import type { Page } from '@playwright/test'
import { expect, isConnected, openPage, test } from './appTest.ts'
import { holdAnswer } from './badNetwork.ts'

test.use({ loggedIn: true })

const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).last().click()
const opened = (page: Page) =>
  page.evaluate(() => window.lanling!.openPages().map(({ path }) => path))

const ELSEWHERE = 'packageA/activity/leave-message'

/** The member opens another page while an answer is still on its way. */
async function goElsewhere(page: Page) {
  await openPage(page, `/${ELSEWHERE}?id=1`)
}

test('Who shares a video and goes on is not led to the post', async ({ page }) => {
  await page.goto('/packageA/challenge/video-flow?challengeId=1')
  const answer = await holdAnswer(page, '**/ReleaseDynamic')
  await press(page, '分享')
  await press(page, '运动圈')
  await answer.given
  await goElsewhere(page)
  answer.release()
  await expect(page.getByText('发布成功')).toBeVisible()
  expect(await opened(page)).toEqual(['packageA/challenge/video-flow', ELSEWHERE])
})

test('Who signs up for an activity and leaves the form stays where they are', async ({ page }) => {
  await page.goto('/packageA/activity/activity-detail?id=9')
  await press(page, '去报名')
  await page.getByRole('textbox', { name: '姓名' }).fill('林晓翎')
  const answer = await holdAnswer(page, '**/Order_Activity/submit')
  await press(page, '提交报名')
  await answer.given
  await page.goBack()
  await goElsewhere(page)
  answer.release()
  const news = page.getByText('恭喜您报名成功')
  await expect(news).toBeVisible()
  await expect(news).toHaveCount(0)
  expect(await opened(page)).toEqual(['packageA/activity/activity-detail', ELSEWHERE])
})

test('A form that is accepted below another page is gone when the member comes back', async ({
  page,
}) => {
  await page.goto('/packageE/help/help')
  await openPage(page, '/packageE/cooperate/cooperate')
  await page.getByLabel('姓名').fill('林晓翎')
  await page.getByLabel('手机号码').fill('13800000001')
  await page.getByLabel('合作描述').fill('一起办比赛')
  await press(page, '赛事合作')
  const answer = await holdAnswer(page, '**/user/cooperation/add')
  await press(page, '提交')
  await answer.given
  await goElsewhere(page)
  answer.release()
  await expect.poll(() => opened(page)).toEqual(['packageE/help/help', ELSEWHERE])
})

test('Who comes back to a challenge that was created meanwhile goes on with its video', async ({
  page,
  quiet,
}) => {
  await page.goto('/packageA/challenge/create')
  await page.getByLabel('挑战主题').fill('开合跳')
  await page.getByLabel('挑战期限').fill('3')
  await page.getByLabel('挑战项目', { exact: true }).click()
  await press(page, '瑜伽')
  const answer = await holdAnswer(page, '**/battle/subject/add')
  await press(page, '创建挑战')
  await answer.given
  await goElsewhere(page)
  answer.release()
  await quiet()
  await page.goBack()
  await expect.poll(() => opened(page)).toEqual(['packageA/challenge/take-video'])
})

test('A word that is begun while a comment is sent stays for the next one', async ({ page }) => {
  await page.goto('/packageA/challenge/video-flow?challengeId=1')
  await page.getByRole('button', { name: '评论', exact: true }).first().click()
  const field = page.getByRole('dialog').getByRole('textbox')
  await field.fill('好球')
  const answer = await holdAnswer(page, '**/battle/evaluate/add')
  await press(page, '发送')
  await answer.given
  await expect(field).toBeFocused()
  const keyboard = await page.context().newCDPSession(page)
  const word = { text: 'zai', selectionStart: 3, selectionEnd: 3 }
  await keyboard.send('Input.imeSetComposition', word)
  answer.release()
  await expect(page.getByRole('dialog').locator('article').first()).toContainText('好球')
  await expect(field).toHaveValue('好球zai')
})

test('An order’s card reaches the coach while its sender goes on, and can be sent again', async ({
  page,
}) => {
  let [held, release] = [false, () => {}]
  await page.routeWebSocket(/\/chat\/ws$/, (line) => {
    const service = line.connectToServer()
    const waiting: (string | Buffer)[] = []
    service.onMessage((message) => (held ? waiting.push(message) : line.send(message)))
    release = () => {
      held = false
      for (const message of waiting.splice(0)) line.send(message)
    }
  })
  await page.goto('/packageE/order/detail?id=24&type=34')
  await isConnected(page)
  const send = async () => {
    await press(page, '分享')
    await press(page, '教练')
  }
  held = true
  await send()
  await goElsewhere(page)
  release()
  await expect
    .poll(() => page.evaluate(() => window.lanling!.im.state.conversationList.length))
    .toBeGreaterThan(0)
  expect((await opened(page)).at(-1)).toBe(ELSEWHERE)
  await page.goBack()
  await send()
  await expect
    .poll(async () => (await opened(page)).at(-1))
    .toBe('packageD/onetoonetalk/onetoonetalk')
})

test('An application that is read late scrolls no other page', async ({ page, quiet }) => {
  await page.goto('/packageE/settled/settled')
  const last = page.getByText('教师认证')
  await last.scrollIntoViewIfNeeded()
  const earlier = await holdAnswer(page, '**/gov/auth/detail**')
  await openPage(page, '/packageE/settled/gov-enterprise?type=1&title=企业')
  await earlier.given
  await page.goBack()
  await expect(last).toBeInViewport()
  earlier.release()
  await quiet()
  await expect(last).toBeInViewport()
})
