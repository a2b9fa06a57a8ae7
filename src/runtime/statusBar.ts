import { StatusBar, Style } from '@capacitor/status-bar'
import { isPhone } from './system.ts'

/** Hides the phone's clock and battery signs while a page wants the whole screen. */
export function enterFullScreen(): void {
  if (isPhone) void StatusBar.hide()
}

export function leaveFullScreen(): void {
  if (isPhone) void StatusBar.show()
}

/** Keeps the phone's clock and battery signs legible, whatever its own colour scheme is. */
export function colourSigns(light: boolean): void {
  if (isPhone) void StatusBar.setStyle({ style: light ? Style.Dark : Style.Light })
}
