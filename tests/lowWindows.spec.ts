import type { Page } from '@playwright/test'
import { expect, test } from './appTest.ts'

/** Half a screen, and a phone on its side. */
const lowWindows = [
  { width: 390, height: 380 },
  { width: 844, height: 390 },
]

test.use({ loggedIn: true })

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

test('A meet-up can be kept where another app takes half of the screen after somebody has written', async ({
  page,
}) => {
  await page.goto('/packageE/entrancearea/trendy/release')
  const keep = button(page, '存草稿')
  const whole = page.viewportSize()!
  // The app follows the window once the first page is there.
  await expect(async () => {
    await page.setViewportSize(whole)
    await page.getByRole('textbox', { name: '标题' }).tap()
    await page.setViewportSize({ ...whole, height: 500 })
    await expect(keep).toHaveCount(0, { timeout: 1000 })
  }).toPass()

  await page.setViewportSize(whole)
  await expect(keep).toBeInViewport({ ratio: 1 })
  await page.setViewportSize(lowWindows[0]!)
  await expect(keep).toBeInViewport({ ratio: 1 })
  await page.getByRole('textbox', { name: '标题' }).tap()
  await page.setViewportSize({ width: 390, height: 150 })
  await expect(keep).toHaveCount(0)
  await page.setViewportSize(lowWindows[0]!)
  await expect(keep).toBeInViewport({ ratio: 1 })
})

test('A run is paused and ended in a low window', async ({ page }) => {
  await page.goto('/packageC/constitution/run')
  await button(page, '开始').tap()
  for (const size of lowWindows) {
    await page.setViewportSize(size)
    await expect(button(page, '暂停')).toBeInViewport({ ratio: 1 })
    await button(page, '暂停').tap()
    await expect(button(page, '长按结束')).toBeInViewport({ ratio: 1 })
    await button(page, '继续').tap()
  }
})
