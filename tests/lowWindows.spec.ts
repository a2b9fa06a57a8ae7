import type { Page } from '@playwright/test'
import { phoneScreen } from '../scripts/phone.ts'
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
  await page.clock.install()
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
  // A keyboard that takes the place of this one would be here by then.
  await page.clock.runFor(1000)
  await page.setViewportSize(lowWindows[0]!)
  await expect(keep).toBeInViewport({ ratio: 1 })
  await page.getByRole('textbox', { name: '标题' }).tap()
  await page.setViewportSize({ width: 390, height: 150 })
  await expect(keep).toHaveCount(0)
  await page.setViewportSize(lowWindows[0]!)
  await expect(keep).toBeInViewport({ ratio: 1 })
})

test('A run is paused and ended in a low window, where a folded panel stays in reach', async ({
  page,
}) => {
  await page.goto('/packageC/constitution/run')
  await button(page, '开始').tap()
  for (const size of lowWindows) {
    await page.setViewportSize(size)
    await expect(button(page, '暂停')).toBeInViewport({ ratio: 1 })
    await button(page, '暂停').tap()
    await expect(button(page, '长按结束')).toBeInViewport({ ratio: 1 })
    await button(page, '继续').tap()
  }

  await page.setViewportSize(phoneScreen.viewport!)
  const panel = page.locator('.run-panel__grip')
  const { x, y } = (await panel.boundingBox())!
  await page.mouse.move(x + 9, y + 9)
  await page.mouse.down()
  await page.mouse.move(x + 9, 840)
  await page.mouse.up()
  const fewFigures = page.locator('.run-panel__simple')
  await expect(fewFigures).toBeVisible()
  for (const size of lowWindows) {
    await page.setViewportSize(size)
    await expect(fewFigures).toBeInViewport({ ratio: 1 })
  }
})
