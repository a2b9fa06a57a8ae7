import type { AndroidSettings } from 'capacitor-native-settings'
import { isPhone } from './system.ts'

/** Opens the phone's settings of this app; a browser has none. */
export const openAppSettings = (): void => void open('ApplicationDetails')

/** Opens the switch that lets the phone locate at all. */
export const openLocationSettings = (): void => void open('Location')

export const openNetworkSettings = (): void => void open('Wireless')

/** Only phones have them, and the code for them. iOS opens no other settings than those of the app. */
async function open(android: keyof typeof AndroidSettings): Promise<void> {
  if (!isPhone) return
  const { AndroidSettings, IOSSettings, NativeSettings } = await import('capacitor-native-settings')
  await NativeSettings.open({
    optionAndroid: AndroidSettings[android],
    optionIOS: IOSSettings.App,
  })
}
