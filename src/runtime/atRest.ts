import { isAsking } from './http.ts'
import { currentPage } from './pages.ts'
import { pause } from './pause.ts'

const STEP = 50
const LONGEST = 3000

/** Waits until the page on top has all that it asked for, though never long. */
export async function atRest(): Promise<void> {
  const latest = performance.now() + LONGEST
  while (isComing() && performance.now() < latest) {
    await pause(STEP)
  }
}

const isComing = (): boolean =>
  !currentPage()?.instance ||
  isAsking() ||
  Array.from(document.images).some(({ complete }) => !complete)
