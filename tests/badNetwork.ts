import type { Page, Route } from '@playwright/test'
import { watchQuiet } from '../scripts/quiet.ts'

/** Keeps back the next answer of an address, as the back end gives it now, until it is released. */
export async function holdAnswer(page: Page, address: string) {
  // When the last route has done its work, the browser lets go of all that is still held.
  await page.route('http://no.route', (route) => route.abort())
  let release = () => {}
  const released = new Promise<void>((resolve) => (release = resolve))
  const given = new Promise<void>((resolve) => {
    void page.route(
      address,
      async (route) => {
        const response = await route.fetch()
        resolve()
        await released
        await route.fulfill({ response })
      },
      { times: 1 },
    )
  })
  return { given, release }
}

/** Lets the back end act on the next request to an address, and loses its answer. */
export const loseAnswer = (page: Page, address: string) =>
  page.route(
    address,
    async (route) => {
      await route.fetch()
      await route.abort()
    },
    { times: 1 },
  )

/**
 * Breaks the connection under the next request to an address. It arrives only after the back end has answered the
 * next question to the other address.
 */
export const delayRequest = (page: Page, address: string, question: string) =>
  page.route(
    address,
    async (delayed) => {
      await page.route(
        question,
        async (route) => {
          const response = await route.fetch()
          await page.request.fetch(delayed.request())
          await route.fulfill({ response })
        },
        { times: 1 },
      )
      await delayed.abort()
    },
    { times: 1 },
  )

// Reports of errors may come late, and nobody waits for them.
const drop = (route: Route) =>
  /\/(main|new|gov\/api)\//.test(route.request().url()) ? route.abort() : route.fallback()

/** Brings the network back once all that the page still asks for has failed. */
function reconnection(page: Page): () => Promise<void> {
  const quiet = watchQuiet(page)
  return async () => {
    await quiet()
    await page.unroute('**', drop)
  }
}

/** As `loseAnswer`; then the back end is out of reach until the returned function is called. */
export async function loseNetwork(page: Page, address: string): Promise<() => Promise<void>> {
  const reconnect = reconnection(page)
  await page.route(
    address,
    async (route) => {
      await route.fetch()
      await page.route('**', drop)
      await route.abort()
    },
    { times: 1 },
  )
  return reconnect
}

/** As `loseNetwork`, but nothing else arrived before that request, either. */
export async function loseAllBut(page: Page, address: string): Promise<() => Promise<void>> {
  const reconnect = reconnection(page)
  await page.route('**', drop)
  await loseAnswer(page, address)
  return reconnect
}

/** Refuses the next request to an address. */
export const refuseNext = (page: Page, address: string, msg = '系统繁忙，请稍后再试') =>
  page.route(address, (route) => route.fulfill({ json: { code: 0, msg, data: null } }), {
    times: 1,
  })
