import type { BrowserContext, Page } from '@playwright/test'

/** The page on top; those below stay in the document. */
export const shownPage = (page: Page) => page.locator('[data-page]:not([inert])')

/** Has taps wait until the app takes them: it passes over those that come right after a page, a question or a sheet. */
export function tapPatiently(context: BrowserContext): void {
  context.on('page', (page) => {
    const tapsCount = async () => {
      await page.waitForFunction(() => !window.lanling?.holdsTaps())
    }
    // It is always there, so that each action asks first.
    void page.addLocatorHandler(shownPage(page), tapsCount, { noWaitAfter: true })
  })
}

/** For a test that stops the page's clock: nothing would end the waiting. */
export const tapAtOnce = (page: Page) => page.removeLocatorHandler(shownPage(page))
