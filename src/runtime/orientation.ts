import { ScreenOrientation } from '@capacitor/screen-orientation'
import { turnFrame } from './desktopFrame.ts'
import { isPhone } from './system.ts'

/** Holds the screen upright or on its side; a device that cannot turns with its user. */
export async function lockOrientation(to: 'portrait' | 'landscape'): Promise<void> {
  if (turnFrame(to)) return
  if (isPhone) return ScreenOrientation.lock({ orientation: to })
  try {
    // The type of the platform's own libraries lacks it.
    await (screen.orientation as unknown as { lock(to: string): Promise<void> }).lock(to)
  } catch {
    // Browsers only turn full-screen pages.
  }
}
