import { ScreenBrightness } from '@capacitor-community/screen-brightness'
import { isPhone } from './system.ts'

/** Lights the screen up fully until the returned function is called; a browser cannot do so. */
export function lightUpScreen(): () => void {
  if (!isPhone) return () => {}
  const before = ScreenBrightness.getBrightness()
  const lit = before.then(() => ScreenBrightness.setBrightness({ brightness: 1 }))
  lit.catch(() => {})
  return () => {
    lit.then(async () => ScreenBrightness.setBrightness(await before)).catch(() => {})
  }
}
