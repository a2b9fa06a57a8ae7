import type { Page } from '@playwright/test'
import { median } from './contentTimes.ts'

declare global {
  interface Window {
    /** What happens in each second of a measured run. */
    eachSecond?(): void
  }
}

/**
 * The longest times that nothing else could happen in a second of an eight-hour run: while it is only stored,
 * and while the run page records it with its steps and positions and shows it on the map.
 */
export async function longRunPauses(page: Page) {
  await page.goto('/packageC/constitution/run')
  await page.waitForFunction(() => window.lanling?.currentPage()?.instance?.recorder.currentAddress)
  return { storing: await pauseByStoring(page), recording: await pauseByRecording(page) }
}

async function pauseByStoring(page: Page): Promise<number> {
  await page.evaluate(async () => {
    const point = {
      latitude: 30.016021,
      longitude: 122.106873,
      speed: 2.81,
      time: 1_700_000_000_000,
    }
    const track = Array.from({ length: 28_000 }, () => ({ ...point }))
    const { storage } = window.lanling!
    window.eachSecond = () => {
      track.push({ ...point })
      storage.grow('bench', track)
    }
    window.eachSecond()
    await storage.written()
  })
  const pause = await median(() => longestPause(page))
  await page.evaluate(() => window.lanling!.storage.remove('bench'))
  return pause
}

/** The run goes round a track of 400 m. */
async function pauseByRecording(page: Page): Promise<number> {
  await page.getByRole('button', { name: '开始', exact: true }).tap()
  await page.getByRole('button', { name: '暂停', exact: true }).waitFor()
  await page.evaluate(async () => {
    const { bus, currentPage, simulation, storage } = window.lanling!
    const { polylinePoints, run } = currentPage()!.instance!.recorder.session
    const placeAt = (second: number) => {
      const angle = second / 23
      return {
        latitude: 30.016 + 0.00057 * Math.sin(angle),
        longitude: 122.107 + 0.00066 * Math.cos(angle),
      }
    }
    let second = 0
    for (; second < 28_000; second++) {
      const time = run.startTime + second * 1000
      polylinePoints.push({ ...placeAt(second), accuracy: 5, altitude: 4, state: 1, time })
      run.stepFrequencies.push({ time, frequency: 2.7, steps: second * 3, distance: second / 357 })
    }
    window.eachSecond = () => {
      const { latitude, longitude } = placeAt(++second)
      bus.emit('pedometer_steps', { steps: second * 3, currentCadence: 2.7 })
      simulation.moveTo(latitude, longitude, 2.8)
    }
    window.eachSecond()
    await storage.written()
  })
  return median(() => longestPause(page))
}

/** The map follows the runner once in these seconds. */
function longestPause(page: Page): Promise<number> {
  return page.evaluate(async () => {
    let longest = 0
    for (let second = 0; second < 4; second++) {
      const start = performance.now()
      let last = start
      window.eachSecond!()
      while (last < start + 1000) {
        await new Promise((resolve) => setTimeout(resolve))
        const now = performance.now()
        longest = Math.max(longest, now - last)
        last = now
      }
    }
    return longest
  })
}
