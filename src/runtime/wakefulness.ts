import { KeepAwake } from '@capacitor-community/keep-awake'

/** Keeps the screen on, or lets it go dark again. A browser that cannot do so is left alone. */
export function keepScreenOn(on: boolean): void {
  const done = on ? KeepAwake.keepAwake() : KeepAwake.allowSleep()
  done.catch(() => {})
}
