import { type Locator, type Page } from '@playwright/test'

type Point = { x: number; y: number }

export async function touchScreen(page: Page) {
  const devtools = await page.context().newCDPSession(page)
  return (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: Point[]) =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints })
}

async function middleOf(element: Locator): Promise<Point> {
  // Waits until the element is in its place.
  await element.hover()
  const { x, y, width, height } = (await element.boundingBox())!
  return { x: x + width / 2, y: y + height / 2 }
}

/** Holds a finger on an element until something has happened. */
export async function hold(page: Page, element: Locator, happened: () => Promise<unknown>) {
  const middle = await middleOf(element)
  const touch = await touchScreen(page)
  await touch('touchStart', middle)
  await happened()
  await touch('touchEnd')
}

const STEPS = 8
const REST = 150

/** Draws a finger up the middle of the screen, so that what lies below comes. */
export const swipeUp = (page: Page) => draw(page, 0.85, 0.15)

/** Draws a finger down the middle of the screen, from a part of its height: a page that is at its top reads anew. */
export const pullDown = (page: Page, from = 0.3) => draw(page, from, 0.8)

async function draw(page: Page, from: number, to: number) {
  const { width, height } = page.viewportSize()!
  const touch = await touchScreen(page)
  const at = (step: number) => ({ x: width / 2, y: height * (from + ((to - from) * step) / STEPS) })
  await touch('touchStart', at(0))
  for (let step = 1; step <= STEPS; step++) await touch('touchMove', at(step))
  // A finger that rests before it goes gives no swing, which could carry on past the next one.
  await page.waitForTimeout(REST)
  await touch('touchEnd')
}

/** Pushes an element aside by so many px. */
export async function push(page: Page, element: Locator, distance: number) {
  const { x, y } = await middleOf(element)
  const touch = await touchScreen(page)
  await touch('touchStart', { x, y })
  for (let step = 1; step <= STEPS; step++) {
    await touch('touchMove', { x: x + (distance * step) / STEPS, y })
  }
  await touch('touchEnd')
}

/** Two taps that belong together: a busy machine may leave seconds between two of the browser's own. */
export function tapTwice(page: Page) {
  return page.evaluate(() => {
    const [clientX, clientY] = [innerWidth / 2, innerHeight * 0.35]
    const target = document.elementFromPoint(clientX, clientY)!
    const touches = [new Touch({ identifier: 1, target, clientX, clientY })]
    for (const type of ['touchstart', 'touchend', 'touchstart', 'touchend']) {
      const isDown = type === 'touchstart'
      target.dispatchEvent(new TouchEvent(type, { bubbles: true, touches: isDown ? touches : [] }))
    }
  })
}
