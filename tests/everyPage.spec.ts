import type { Page } from '@playwright/test'
import axe from 'axe-core'
import { sandboxOf } from '../scripts/ports.ts'
import { expect, relaunch, test } from './appTest.ts'
import { addressOf, GROUP, pageGroups } from './pageGroups.ts'
import { faultsInContent, faultsInScrolling, isBlank, unheard } from './pageQuestions.ts'

test.setTimeout(GROUP * 20_000)
test.use({ viewport: { width: 320, height: 568 } })

for (const group of pageGroups) {
  test.describe(`${group[0]} and the pages after it`, () => {
    test.describe('for a member', () => {
      test.use({ loggedIn: true })

      test('show what they are about', async ({ page, quiet, faults }) => {
        await start(page, quiet)
        await page.evaluate(axe.source)
        expect(await faultsOf(group, page, quiet, faults, lookAtContent)).toEqual({})
      })

      test('stand a back end that cannot be reached', async ({ page, app, quiet, faults }) => {
        await start(page, quiet)
        await page.route(`${sandboxOf(app)}/**`, (route) => route.abort())
        const isOwnFault = (fault: string) => !/net::ERR_FAILED|Failed to fetch/.test(fault)
        const found = await faultsOf(group, page, quiet, faults, async () => [])
        for (const [path, said] of Object.entries(found)) {
          found[path] = said.filter(isOwnFault)
          if (!found[path].length) delete found[path]
        }
        expect(found).toEqual({})
      })

      test('show what they have of incomplete answers', async ({ page, app, quiet, faults }) => {
        await start(page, quiet)
        for (const missing of ['facts', 'relations', 'everything']) {
          await fetch(`${sandboxOf(app)}/sandbox/gaps?of=${missing}`, { method: 'POST' })
          const found = await faultsOf(group, page, quiet, faults, lookForGaps)
          expect(found, `without ${missing}`).toEqual({})
        }
      })
    })

    test('do not blame the network towards a visitor', async ({ page, quiet, faults }) => {
      const found = await faultsOf(group, page, quiet, faults, async (page) => {
        const text = await page.locator('body').innerText()
        return /请检查网络|页面出错了/.test(text) ? [`It says: ${text.slice(0, 200)}`] : []
      })
      expect(found).toEqual({})
    })
  })
}

async function start(page: Page, quiet: () => Promise<void>) {
  await page.goto('/')
  await page.waitForFunction(() => window.lanling)
  await quiet()
}

/** Opens one page after the other and tells what went wrong on each. */
async function faultsOf(
  group: string[],
  page: Page,
  quiet: () => Promise<void>,
  faults: string[],
  look: (page: Page) => Promise<string[]>,
): Promise<Record<string, string[]>> {
  if (page.url() === 'about:blank') await start(page, quiet)
  faults.splice(0)
  const found: Record<string, string[]> = {}
  for (const path of group) {
    await relaunch(page, addressOf(path))
    await quiet()
    const seen = [
      ...(await look(page)),
      ...((await page.evaluate(isBlank)) ? ['The screen is blank'] : []),
    ]
    const all = [...faults.splice(0), ...seen]
    if (all.length) found[path] = all
  }
  return found
}

const lookAtContent = async (page: Page) => [
  ...(await page.evaluate(faultsInContent)),
  ...(await page.evaluate(faultsInScrolling)),
  ...(await page.evaluate(unheard)),
]

/** What a value that the back end left out must not become. */
async function lookForGaps(page: Page): Promise<string[]> {
  const text = await page.locator('[data-page]').last().innerText()
  const lines = text.match(/.*(null|undefined|NaN|(?<!\d)1970|加载失败|页面出错了).*/g) ?? []
  return lines.map((line) => `It says: ${line}`)
}
