import { rmSync } from 'node:fs'
import type { Page, Request } from '@playwright/test'
import { build } from 'vite'
import { serveBuild } from './builtApp.ts'
import { installChromium } from './chromium.ts'
import { contentTimes, GOODS, median, VENUE } from './contentTimes.ts'
import { longRunPauses } from './longRun.ts'
import { watchQuiet } from './quiet.ts'
import './sandboxOnly.ts'
import { startSlowPhone } from './slowPhone.ts'

/** Measures the built app as a cheap phone with a weak network would run it, beside what we promise. */
const folder = `node_modules/.cache/bench-${process.pid}`
process.on('exit', () => rmSync(folder, { recursive: true, force: true }))
installChromium()
await build({ build: { outDir: folder }, logLevel: 'error' })
const app = await serveBuild(folder)
const phone = await startSlowPhone(app.address)

for (const { what, bound, measure } of contentTimes) {
  const time = await median(async () => {
    const page = await phone.openPage()
    return measure(page).finally(() => page.context().close())
  })
  report(what, time, 'ms', bound)
}

const runner = await phone.openPage()
const pauses = await longRunPauses(runner)
report('Longest pause while a long run is stored', pauses.storing, 'ms', 50)
report('The same with its steps, map and positions', pauses.recording, 'ms', 100)
await runner.context().close()

const page = await phone.openPage()
const quiet = watchQuiet(page)
const firstScreen = await measureFirstScreen(page)
report('Script and style of the first screen', firstScreen.bytes / 1000, 'kB', 150)
report('First screen painted', firstScreen.painted, 'ms', 1700)

await page.waitForFunction(() => window.lanling)
await quiet()
report('Tap answered while the code of a page is fetched', await openPage(GOODS), 'ms', 100)
await quiet()
report('Page whose code is on the phone', await openPage(VENUE), 'ms', 100)
for (let count = 3; count < 200; count++) await openPage(VENUE)
const oneMore = await median(async () => {
  // All that the pages before it ask for takes its time.
  await quiet(200_000)
  return openPage(VENUE)
})
report('200th page', oneMore, 'ms', 100)
await phone.close()
await app.stop()
process.exit()

/** The first screen counts as painted once the entry page shows text; what came until then is its own. */
async function measureFirstScreen(page: Page) {
  const files: Request[] = []
  page.on('requestfinished', (request) => {
    if (['script', 'stylesheet'].includes(request.resourceType())) files.push(request)
  })
  await page.goto('/', { waitUntil: 'commit' })
  const { origin, painted } = await page.evaluate(async () => {
    const frame = () => new Promise(requestAnimationFrame)
    while (!document.querySelector<HTMLElement>('[data-page]')?.innerText.trim()) await frame()
    await frame()
    return { origin: performance.timeOrigin, painted: performance.now() }
  })
  let bytes = 0
  for (const request of files) {
    const { startTime, responseEnd } = request.timing()
    if (startTime + responseEnd > origin + painted) continue
    const { responseBodySize, responseHeadersSize } = await request.sizes()
    bytes += responseBodySize + responseHeadersSize
  }
  return { bytes, painted }
}

/** The time from the call that a tap makes to the first picture of the new page or its frame. */
function openPage(address: string): Promise<number> {
  return page.evaluate(async (address) => {
    const frame = () => new Promise(requestAnimationFrame)
    // Looking through 200 pages for them would count as the app's time.
    const stack = document.querySelector('[data-page]')!.parentElement!
    const countPages = () => stack.childElementCount
    const before = countPages()
    const start = performance.now()
    void window.lanling!.openPage(address)
    while (countPages() === before) await frame()
    await frame()
    return performance.now() - start
  }, address)
}

function report(what: string, figure: number, unit: string, bound: number) {
  const verdict = figure <= bound ? '✓' : '✗'
  console.log(`${verdict} ${what}: ${Math.round(figure)} ${unit} (at most ${bound} ${unit})`)
}
