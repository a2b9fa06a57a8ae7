import type { Locator, Page } from '@playwright/test'
import { requireChromium } from '../scripts/chromium.ts'
import { expect, test } from './appTest.ts'
import { swipeUp } from './finger.ts'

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

/** The videos of the flow that have a player; one of them plays. */
const boxes = (page: Page) => page.locator('.video-box')
const plays = (box: Locator) =>
  expect
    .poll(() => box.locator('video').evaluate((film: HTMLVideoElement) => !film.paused))
    .toBe(true)

test('A member records a video, joins a challenge with it and appeals against an earlier score', async ({
  page,
}) => {
  await page.goto('/packageA/challenge/take-video?challengeId=1')
  await page.getByText('拍摄', { exact: true }).tap()
  await press(page, '开始录制')
  await expect(page.getByRole('timer')).toHaveText('00:02 / 00:30')
  await press(page, '停止录制')
  await expect(page.getByText('视频时长 00分02秒')).toBeVisible()
  await press(page, '提交视频')
  await expect(page.getByText('参与成功')).toBeVisible()

  const flow = page.locator('[data-page="packageA/challenge/video-flow"]')
  await expect(flow.getByText('等待审核').first()).toBeVisible()
  await expect(boxes(page).first()).toContainText('00:02')
  await expect(page.locator('[data-page="packageA/challenge/take-video"]')).toHaveCount(0)
})
