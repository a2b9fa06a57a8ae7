import { overlays } from './overlays.ts'
import { openPages } from './pages.ts'
import { pause } from './pause.ts'

const STEP = 500
/** What a view was opened for comes first, such as the page that a scanned code names. */
const AFTERMATH = 1000

const isEngaged = () => Boolean(overlays.length) || openPages().some(({ onAir }) => onAir)

/**
 * Waits until a page may open that nobody has tapped for: neither over a camera, a scanner or another view
 * that fills the screen, nor while a broadcast runs. What it was about may be over by then.
 */
export async function waitToInterrupt(): Promise<void> {
  if (!isEngaged()) return
  while (isEngaged()) await pause(STEP)
  await pause(AFTERMATH)
  await waitToInterrupt()
}
