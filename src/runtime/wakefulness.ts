import { KeepAwake } from '@capacitor-community/keep-awake'
import type { BackgroundGeolocationPlugin } from '@capacitor-community/background-geolocation'
import { registerPlugin } from '@capacitor/core'
import { isPhone } from './system.ts'

const BackgroundGeolocation = registerPlugin<BackgroundGeolocationPlugin>('BackgroundGeolocation')

/** Keeps the screen on, or lets it go dark again. A browser that cannot do so is left alone. */
export function keepScreenOn(on: boolean): void {
  const done = on ? KeepAwake.keepAwake() : KeepAwake.allowSleep()
  done.catch(() => {})
}

let watcher: Promise<string | undefined> | undefined

/**
 * Lets the app go on while the screen is dark or another app is in front. Phones grant that to an app
 * that follows its location and says so; the fixes themselves are not used.
 */
export function stayAwake(reason: string): void {
  if (!isPhone || watcher) return
  watcher = BackgroundGeolocation.addWatcher(
    { backgroundTitle: reason, backgroundMessage: '点击返回应用', requestPermissions: false },
    () => {},
  ).catch(() => undefined)
}

export function mayRest(): void {
  void watcher?.then((id) => {
    if (id) void BackgroundGeolocation.removeWatcher({ id })
  })
  watcher = undefined
}
