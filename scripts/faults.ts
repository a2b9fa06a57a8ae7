import type { Page, Route } from '@playwright/test'

/** Collects what goes wrong on a page: console and script errors, requests that failed or were refused. */
export function watchFaults(page: Page): string[] {
  const faults: string[] = []
  page.on('console', (message) => {
    // The browser's own note on a bad answer lacks the request, which is noted below.
    if (message.type() !== 'error' || message.text().startsWith('Failed to load resource')) return
    const { url, lineNumber } = message.location()
    faults.push(`console.error: ${message.text()} (${url}:${lineNumber})`)
  })
  page.on('pageerror', (error) => faults.push(`Script error: ${error.stack ?? error.message}`))
  page.on('response', (response) => {
    if (response.status() < 400) return
    faults.push(`HTTP ${response.status()}: ${response.request().method()} ${response.url()}`)
  })
  page.on('requestfailed', (request) => {
    const reason = request.failure()?.errorText
    if (reason !== 'net::ERR_ABORTED')
      faults.push(`${reason}: ${request.method()} ${request.url()}`)
  })
  return faults
}

/**
 * Lets the back end act on the next request to an address, but drops its answer; the network is gone until the
 * returned function brings it back.
 */
export async function loseAnswer(page: Page, address: string): Promise<() => Promise<void>> {
  // Reports of errors may come late, and nobody waits for them.
  const dropAll = (route: Route) =>
    /\/(main|new)\//.test(route.request().url()) ? route.abort() : route.fallback()
  await page.route(
    address,
    async (route) => {
      await route.fetch()
      await page.route('**', dropAll)
      await route.abort()
    },
    { times: 1 },
  )
  return () => page.unroute('**', dropAll)
}
