import type { Page } from '@playwright/test'
import { pageTable } from '../src/pageTable.ts'
import { expect, test } from './appTest.ts'

const GROUP = 25
const paths = Object.keys(pageTable)

test.use({ loggedIn: true })
test.setTimeout(GROUP * 5_000)

for (let start = 0; start < paths.length; start += GROUP) {
  const group = paths.slice(start, start + GROUP)

  test(`Pages from ${group[0]} on open without a fault`, async ({ page, faults, quiet }) => {
    await page.goto('/')
    await page.waitForFunction(() => window.lanling)
    await quiet()
    const faultsByPage: Record<string, string[]> = {}
    for (const path of group) {
      await open(page, `/${path}?id=1`)
      await quiet()
      if (await isBlank(page)) faults.push('The screen is blank')
      if (faults.length) faultsByPage[path] = faults.splice(0)
    }
    expect(faultsByPage).toEqual({})
  })
}

async function open(page: Page, address: string) {
  await page.evaluate((address) => window.lanling!.relaunch(address), address)
}

/** Whether the top page shows neither text nor picture. */
function isBlank(page: Page): Promise<boolean> {
  return page.evaluate(() => {
    const top = [...document.querySelectorAll<HTMLElement>('[data-page]')].at(-1)
    const pictures = top?.querySelectorAll('img, svg, canvas, video, iframe').length
    return !top?.innerText.trim() && !pictures
  })
}
