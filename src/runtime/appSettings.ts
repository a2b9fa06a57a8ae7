import { AndroidSettings, IOSSettings, NativeSettings } from 'capacitor-native-settings'
import { isPhone } from './system.ts'

/** Opens the phone's settings of this app; a browser has none. */
export function openAppSettings(): void {
  open(AndroidSettings.ApplicationDetails)
}

export function openNetworkSettings(): void {
  open(AndroidSettings.Wireless)
}

function open(android: AndroidSettings): void {
  if (isPhone) void NativeSettings.open({ optionAndroid: android, optionIOS: IOSSettings.App })
}
