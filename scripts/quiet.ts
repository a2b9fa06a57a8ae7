import type { Page, Request } from '@playwright/test'

/** Counts what a page has asked for and not got yet. */
export function countRequests<Asked>() {
  const open = new Set<Asked>()
  let lastChange = 0
  const note = (change: (request: Asked) => unknown) => (request: Asked) => {
    change(request)
    lastChange = Date.now()
  }
  return {
    begin: note((request) => open.add(request)),
    end: note((request) => open.delete(request)),
    /** Waits until nothing was open for a moment; `look` takes the time that a busy page takes. */
    async quiet(look: () => Promise<unknown>, longest = 10_000) {
      const start = Date.now()
      const isQuiet = () => !open.size && Date.now() - Math.max(start, lastChange) > 100
      while (!isQuiet() && Date.now() - start < longest) await look()
    },
  }
}

/** Answers a function that waits until the app has started and asked for nothing for a moment. */
export function watchQuiet(page: Page): (longest?: number) => Promise<void> {
  const requests = countRequests<Request>()
  page.on('request', requests.begin)
  page.on('requestfinished', requests.end)
  page.on('requestfailed', requests.end)
  // A busy page answers late, one that is being replaced not at all.
  const look = () =>
    page.evaluate(() => new Promise((resolve) => setTimeout(resolve, 20))).catch(() => {})

  return async (longest) => {
    await page.locator('[data-page]').first().waitFor({ state: 'attached' })
    await requests.quiet(look, longest)
  }
}
