import { SafeArea, SystemBarsStyle, SystemBarsType } from '@capacitor-community/safe-area'
import { isPhone } from './system.ts'

const type = SystemBarsType.StatusBar

/** Hides the phone's clock and battery signs while a page wants the whole screen. */
export function enterFullScreen(): void {
  if (isPhone) void SafeArea.hideSystemBars({ type })
}

export function leaveFullScreen(): void {
  if (isPhone) void SafeArea.showSystemBars({ type })
}

/** Keeps the phone's clock and battery signs legible, whatever its own colour scheme is. */
export function colourSigns(light: boolean): void {
  const style = light ? SystemBarsStyle.Dark : SystemBarsStyle.Light
  if (isPhone) void SafeArea.setSystemBarsStyle({ style, type })
}
