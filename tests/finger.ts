import type { Locator, Page } from '@playwright/test'

/** Holds a finger on an element until something has happened. */
export async function hold(page: Page, element: Locator, happened: () => Promise<unknown>) {
  // Waits until the element is in its place.
  await element.hover()
  const { x, y, width, height } = (await element.boundingBox())!
  const devtools = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchEnd', touchPoints: { x: number; y: number }[]) =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints })
  await touch('touchStart', [{ x: x + width / 2, y: y + height / 2 }])
  await happened()
  await touch('touchEnd', [])
}
