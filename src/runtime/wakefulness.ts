import { KeepAwake } from '@capacitor-community/keep-awake'
import { registerPlugin } from '@capacitor/core'
import { platform } from './system.ts'

const WakeLock = registerPlugin<Record<'acquire' | 'release', () => Promise<void>>>('WakeLock')

/** Keeps the screen on, or lets it go dark again. A browser that cannot do so is left alone. */
export function keepScreenOn(on: boolean): void {
  const done = on ? KeepAwake.keepAwake() : KeepAwake.allowSleep()
  done.catch(() => {})
}

/** Has an Android phone go on working while its screen is dark; other phones need no word for it. */
export function keepWorking(on: boolean): void {
  if (platform !== 'android') return
  const done = on ? WakeLock.acquire() : WakeLock.release()
  done.catch(() => {})
}
