import type { Page, Request } from '@playwright/test'

/** Answers a function that waits until the app has started and asked for nothing for a moment. */
export function watchQuiet(page: Page): (longest?: number) => Promise<void> {
  const open = new Set<Request>()
  let lastChange = 0
  const note = (change: (request: Request) => unknown) => (request: Request) => {
    change(request)
    lastChange = Date.now()
  }
  page.on(
    'request',
    note((request) => open.add(request)),
  )
  page.on(
    'requestfinished',
    note((request) => open.delete(request)),
  )
  page.on(
    'requestfailed',
    note((request) => open.delete(request)),
  )

  return async (longest = 10_000) => {
    await page.locator('[data-page]').first().waitFor({ state: 'attached' })
    const start = Date.now()
    const isQuiet = () => !open.size && Date.now() - Math.max(start, lastChange) > 100
    while (!isQuiet() && Date.now() - start < longest) {
      // A busy page answers late, one that is being replaced not at all.
      await page.evaluate(() => new Promise((resolve) => setTimeout(resolve, 20))).catch(() => {})
    }
  }
}
