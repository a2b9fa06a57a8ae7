import type { Page } from '@playwright/test'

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
