import type { Page } from '@playwright/test'
import { phoneScreen } from '../scripts/phone.ts'
import { expect, test } from './appTest.ts'

/** Half a screen, a phone on its side, and a window that is lower still. */
const lowWindows = [
  { width: 390, height: 380 },
  { width: 844, height: 390 },
  { width: 360, height: 300 },
]

test.use({ loggedIn: true })

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

/** Taps a field of the meet-up form on a phone whose keyboard leaves this much of its window. */
async function writeMeetUp(page: Page, field: string, above: { width: number; height: number }) {
  const whole = { ...above, height: above.width < 400 ? 844 : 390 }
  // The app follows the window once the first page is there.
  await expect(async () => {
    await page.setViewportSize(whole)
    await page.getByRole('textbox', { name: field }).tap()
    await page.setViewportSize(above)
    await expect(button(page, '存草稿')).toHaveCount(0, { timeout: 1000 })
  }).toPass()
}

test('A meet-up can be kept where another app takes half of the screen after somebody has written', async ({
  page,
}) => {
  await page.clock.install()
  await page.goto('/packageE/entrancearea/trendy/release')
  const keep = button(page, '存草稿')
  const whole = page.viewportSize()!
  await writeMeetUp(page, '标题', { ...whole, height: 500 })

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

for (const above of [
  { width: 390, height: 500 },
  { width: 844, height: 200 },
]) {
  test(`A long description is written in sight above a keyboard that leaves ${above.height} px`, async ({
    page,
  }) => {
    await page.goto('/packageE/entrancearea/trendy/release')
    await writeMeetUp(page, '描述', above)
    for (let line = 1; line <= 12; line++) {
      await page.keyboard.press('Enter')
      await page.keyboard.type('a')
    }
    const hiddenPart = () =>
      page.evaluate(() => {
        const field = document.activeElement!
        const written =
          field.getBoundingClientRect().bottom - parseFloat(getComputedStyle(field).paddingBottom)
        const foot = document.querySelector('.play-form__foot')!
        return written - foot.getBoundingClientRect().top
      })
    await expect.poll(hiddenPart).toBeLessThanOrEqual(0)
  })
}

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
