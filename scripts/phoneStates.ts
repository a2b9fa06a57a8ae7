import type { Page } from '@playwright/test'

/** How a page is tried besides the usual way; each is an option of `npm run shot`. */
interface PhoneStates {
  /** The smallest phones are 320 px wide. */
  small?: boolean
  /** As with the phone's text enlarged. */
  largeText?: boolean
  /** Nothing answers but the app's own files. */
  offline?: boolean
}

export async function putInto(page: Page, states: PhoneStates): Promise<void> {
  if (states.small) await page.setViewportSize({ width: 320, height: 568 })
  if (states.largeText) await enlargeText(page)
  if (states.offline) await disconnect(page)
}

/** Every text takes its size from the tokens. */
function enlargeText(page: Page): Promise<void> {
  return page.evaluate(() => {
    const root = document.documentElement
    const rules = [...document.styleSheets].flatMap((sheet) => [...sheet.cssRules])
    const names = rules.flatMap((rule) => [...((rule as CSSStyleRule).style ?? [])])
    for (const name of names.filter((name) => name.startsWith('--size-'))) {
      const size = parseFloat(getComputedStyle(root).getPropertyValue(name))
      root.style.setProperty(name, `${size * 1.3}px`)
    }
  })
}

async function disconnect(page: Page): Promise<void> {
  const { origin } = new URL(page.url())
  await page.route(
    (address) => address.protocol.startsWith('http') && address.origin !== origin,
    (route) => route.abort('internetdisconnected'),
  )
}
