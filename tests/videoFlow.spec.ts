import { readFileSync } from 'node:fs'
import type { Locator, Page } from '@playwright/test'
import { requireChromium } from '../scripts/chromium.ts'
import { expect, openPage, shownPage, test } from './appTest.ts'
import { holdAnswer, loseAnswer, refuseNext } from './badNetwork.ts'
import { swipeUp } from './finger.ts'
import { endLogin, findLoginOver, logInByPassword } from './newLogin.ts'

test.use({
  loggedIn: true,
  launchOptions: {
    executablePath: requireChromium(),
    args: [
      '--use-fake-device-for-media-stream',
      '--use-fake-ui-for-media-stream',
      '--autoplay-policy=no-user-gesture-required',
    ],
  },
})

const press = (page: Page | Locator, name: string) =>
  page.getByRole('button', { name, exact: true }).tap()

/** The videos of the flow that have a player. */
const boxes = (page: Page | Locator) => page.locator('.video-box')
const plays = (box: Locator, playing: boolean) =>
  expect
    .poll(() => box.locator('video').evaluate((film: HTMLVideoElement) => !film.paused))
    .toBe(playing)

async function pick(page: Page, buffer: Buffer) {
  const chooser = page.waitForEvent('filechooser')
  await press(page, '从相册选择')
  await (await chooser).setFiles([{ name: 'film.webm', mimeType: 'video/webm', buffer }])
}

test('A member records a video, joins a challenge with it and appeals against an earlier score', async ({
  page,
}) => {
  await page.goto('/packageA/challenge/take-video?challengeId=1')
  await page.getByText('拍摄', { exact: true }).tap()
  await press(page, '开始录制')
  await expect(page.getByRole('timer')).toHaveText(/^00:(0[2-9]|[12]\d) \/ 00:30$/)
  await press(page, '停止录制')
  await expect(page.getByText(/^视频时长 00分\d\d秒$/)).toBeVisible()
  const joining = page.waitForRequest('**/battle/video/add')
  await press(page, '提交视频')
  expect((await joining).postDataJSON()).toMatchObject({ subject_id: 1, upload_type: 1 })

  const flow = page.locator('[data-page="packageA/challenge/video-flow"]')
  await expect(flow.getByText('等待审核').first()).toBeVisible()
  await expect(
    boxes(page)
      .first()
      .getByText(/^00:(0[2-9]|[12]\d)$/)
      .last(),
  ).toBeVisible()
  await expect(page.locator('[data-page="packageA/challenge/take-video"]')).toHaveCount(0)

  await press(flow, '点击申诉')
  await page.getByPlaceholder('请填写申诉原因').fill('最后一次没有计入')
  await press(page, '提交')
  await expect(page.locator('[data-page]:not([inert])')).toHaveAttribute(
    'data-page',
    'packageA/challenge/video-flow',
  )
})

test('A film that the app ends keeps to its length, also where the phone is busy just then', async ({
  page,
}) => {
  await page.route('**/battle/subject/detail?*', async (route) => {
    const response = await route.fetch()
    const answer = await response.json()
    answer.data.max_duration = 4
    await route.fulfill({ response, json: answer })
  })
  await page.goto('/packageA/challenge/take-video?challengeId=3')
  await press(page, '开始录制')
  await page.waitForFunction(() => {
    const time = document.querySelector('[role=timer]')?.textContent ?? ''
    if (!time.startsWith('00:03')) return document.body.innerText.includes('视频时长')
    const end = performance.now() + 3000
    while (performance.now() < end);
    return true
  })
  await expect(page.getByText('视频时长 00分04秒')).toBeVisible()
})

test('A film stays where the next one cannot be played', async ({ page }) => {
  await page.goto('/packageA/challenge/take-video?challengeId=1')
  await pick(page, readFileSync('sandbox/pictures/runner.webm'))
  await expect(page.getByText('视频时长 00分05秒')).toBeVisible()
  await press(page, '重新录制')
  await pick(page, Buffer.from('no film'))
  await expect(page.getByText('无法读取视频，请重新选择')).toBeVisible()
  await expect(page.getByText('视频时长 00分05秒')).toBeVisible()
})

test('A film that is accepted below another page leads on when that closes', async ({ page }) => {
  await page.goto('/packageA/challenge/take-video?challengeId=1')
  await pick(page, readFileSync('sandbox/pictures/runner.webm'))
  const joined = await holdAnswer(page, '**/battle/video/add')
  await press(page, '提交视频')
  await joined.given
  await openPage(page, '/packageA/challenge/challenge')
  joined.release()
  const accepted = page.getByText('参与成功')
  await expect(accepted).toBeVisible()
  await expect(accepted).toBeHidden()
  await page.goBack()
  await expect(shownPage(page).getByText('等待审核').first()).toBeVisible()
})

test('A film that is not sent yet outlives its login', async ({ page, app, quiet }) => {
  await page.goto('/packageA/challenge/take-video?challengeId=3')
  await press(page, '开始录制')
  await expect(page.getByRole('timer')).toHaveText(/^00:0[2-9]/)
  await press(page, '停止录制')
  const length = page.getByText(/^视频时长 00分\d\d秒$/)
  await expect(length).toBeVisible()
  await quiet()
  await endLogin(page, app)
  await findLoginOver(page)
  await press(page, '确定')
  await logInByPassword(page)
  await expect(length).toBeVisible()
})

test('Members swipe from video to video, like them, and talk about them', async ({
  page,
  faults,
}) => {
  await page.goto('/packageA/challenge/video-flow?challengeId=1')
  const [first, second] = [boxes(page).nth(0), boxes(page).nth(1)]
  await plays(first, true)

  await swipeUp(page)
  await plays(second, true)
  await plays(first, false)
  const likes = second.getByRole('button', { name: '点赞' })
  const before = Number(await likes.innerText())
  const liking = page.waitForRequest('**/battle/video/doLike')
  await likes.tap()
  expect((await liking).postDataJSON()).toMatchObject({ is_like: 1 })
  await expect(second.getByRole('button', { name: '取消点赞' })).toHaveText(String(before + 1))

  await press(second, '评论')
  const sheet = page.getByRole('dialog')
  const comments = sheet.locator('article')
  const say = async (text: string) => {
    await sheet.getByRole('textbox').fill(text)
    await press(sheet, '发送')
  }
  await loseAnswer(page, '**/battle/evaluate/add')
  await say('动作真漂亮 ')
  await expect(comments.first()).toContainText('动作真漂亮')
  await expect(sheet.getByRole('textbox')).toHaveValue('')
  faults.length = 0
  await press(comments.first(), '回复')
  await say('我也想学')
  await expect(comments.first()).toContainText('我也想学')
  await expect(sheet.getByRole('textbox')).toHaveValue('')
})

test('A video plays once, also where the page below holds it, too', async ({ page }) => {
  const own = '/packageA/challenge/video-flow?challengeId=1&isSelf=1'
  await page.goto(own)
  await plays(boxes(page).first(), true)
  await openPage(page, own)
  const above = page.locator('[data-page]:not([inert])')
  await expect(above.locator('.vertical-pager__cell')).toHaveCount(3)
  await plays(boxes(above).first(), true)
  await plays(boxes(page).first(), false)
})

test('A flow that was left while it loaded begins on return', async ({ page }) => {
  const videos = await holdAnswer(page, '**/battle/video/lists?*')
  await page.goto('/packageA/challenge/video-flow?challengeId=1')
  await videos.given
  await openPage(page, '/packageA/challenge/challenge')
  videos.release()
  await boxes(page).first().waitFor({ state: 'attached' })
  await page.goBack()
  await plays(boxes(page).first(), true)
})

test('Whoever has yet to join the campaign is led there, all others to the camera', async ({
  page,
  quiet,
}) => {
  const ways = {
    1: '/packageA/challenge/take-video?challengeId=1',
    2: '/packageA/activity-enroll?id=2',
    5: '/packageA/challenge/take-video?challengeId=5',
  }
  for (const [challenge, way] of Object.entries(ways)) {
    await page.goto(`/packageA/challenge/video-flow?challengeId=${challenge}`)
    await boxes(page).first().waitFor()
    await quiet()
    await boxes(page)
      .first()
      .getByRole('button', { name: /^参与挑战/ })
      .tap()
    await expect.poll(() => page.evaluate(() => window.lanling!.currentPage()!.address)).toBe(way)
  }

  // Nobody films for a challenge that is over.
  await page.goto('/packageA/challenge/video-flow?challengeId=7')
  await page
    .getByRole('button', { name: /^参与挑战/ })
    .first()
    .tap()
  await expect(page.getByText('挑战已结束')).toBeVisible()
})

test('A challenge without a video is shared, too, and a refusal is told', async ({ page }) => {
  await page.goto('/packageA/challenge/video-flow?challengeId=8')
  await refuseNext(page, '**/ReleaseDynamic', '今日发布次数已用完')
  const share = async () => {
    await press(page, '分享')
    await press(page, '运动圈')
  }
  await share()
  await expect(page.getByText('今日发布次数已用完')).toBeVisible()
  await share()
  await expect(page.getByRole('heading', { name: /^我分享了/ })).toBeVisible()
})
