import { ScreenOrientation } from '@capacitor/screen-orientation'
import { turnFrame } from './desktopFrame.ts'
import { isPhone } from './system.ts'

/** In ms. Unfolded phones, tablets and small windows may never turn. */
const LONGEST_TURN = 2000

export type Orientation = 'portrait' | 'landscape' | 'landscape-primary' | 'landscape-secondary'

/** Holds the screen upright or on its side; a device that cannot turns with its user. */
export async function lockOrientation(to: Orientation): Promise<void> {
  if (turnFrame(to === 'portrait' ? to : 'landscape')) return
  try {
    if (isPhone) return await ScreenOrientation.lock({ orientation: to })
    // The type of the platform's own libraries lacks it.
    await (screen.orientation as unknown as { lock(to: string): Promise<void> }).lock(to)
  } catch {
    // Browsers only turn full-screen pages, tablets none that share the screen.
  }
}

/**
 * Tells whether the screen lies on its side, now and after each turn, until the returned function is called.
 * A keyboard, which takes of its height alone, does not turn it.
 */
export function watchTurns(listener: (onSide: boolean) => void): () => void {
  let width = 0
  const measure = () => {
    if (window.innerWidth === width) return
    width = window.innerWidth
    listener(width > window.innerHeight)
  }
  measure()
  window.addEventListener('resize', measure)
  return () => window.removeEventListener('resize', measure)
}

/** Resolves when the screen lies on its side, or stands; one that has not turned by then stays as it is. */
export async function whenTurned(toSide: boolean): Promise<void> {
  let stop = () => {}
  await new Promise<void>((resolve) => {
    setTimeout(resolve, LONGEST_TURN)
    stop = watchTurns((onSide) => {
      if (onSide === toSide) resolve()
    })
  })
  stop()
}
