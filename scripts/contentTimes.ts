import type { Page } from '@playwright/test'
import { watchQuiet } from './quiet.ts'

export const VENUE = '/packageA/gym/detail?id=1'
export const GOODS = '/packageE/mall/detail?id=1'
const ROUNDS = 5
/** Nobody taps the moment that a page is complete. */
const READING = 1000

/** How long pages take to show what they are about, and the longest time that we promise. */
export const contentTimes = [
  { what: 'Venue, from the tap at home to its text', bound: 1000, measure: tap(VENUE, '营业时间') },
  {
    what: 'Goods, from the tap to their text',
    bound: 600,
    measure: tap(GOODS, '澜翎保温运动水壶'),
  },
  {
    what: 'Run statistics, from the tap to their text',
    bound: 500,
    measure: tap('/packageC/constitution/run-statistic', '累计里程'),
  },
  { what: 'Venue, opened by a link: largest paint', bound: 3000, measure: largestPaint(VENUE) },
  { what: 'Home: largest paint', bound: 2000, measure: largestPaint('/') },
]

/** Measures several times and answers the time in the middle. */
export async function median(measure: () => Promise<number>): Promise<number> {
  const times: number[] = []
  while (times.length < ROUNDS) times.push(await measure())
  return times.sort((one, other) => one - other)[Math.floor(ROUNDS / 2)]!
}

function tap(address: string, text: string) {
  return async (page: Page): Promise<number> => {
    const quiet = watchQuiet(page)
    await page.goto('/', { waitUntil: 'commit' })
    await page.waitForFunction(() => window.lanling)
    await quiet()
    await page.waitForTimeout(READING)
    return page.evaluate(
      async ([address, text]) => {
        const frame = () => new Promise(requestAnimationFrame)
        const shown = () => [...document.querySelectorAll<HTMLElement>('[data-page]')].at(-1)!
        const start = performance.now()
        void window.lanling!.openPage(address!)
        do await frame()
        while (!shown().innerText.includes(text!))
        await frame()
        return performance.now() - start
      },
      [address, text],
    )
  }
}

function largestPaint(address: string) {
  return async (page: Page): Promise<number> => {
    const quiet = watchQuiet(page)
    await page.goto(address, { waitUntil: 'commit' })
    await quiet()
    return page.evaluate(
      () =>
        new Promise<number>((resolve) => {
          const observer = new PerformanceObserver((paints) =>
            resolve(paints.getEntries().at(-1)!.startTime),
          )
          observer.observe({ type: 'largest-contentful-paint', buffered: true })
        }),
    )
  }
}
