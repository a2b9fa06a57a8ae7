import { AndroidSettings, IOSSettings, NativeSettings } from 'capacitor-native-settings'
import { isPhone } from './system.ts'

/** Opens the phone's settings of this app; a browser has none. */
export function openAppSettings(): void {
  open(AndroidSettings.ApplicationDetails)
}

/** Opens the switch that lets the phone locate at all. */
export function openLocationSettings(): void {
  open(AndroidSettings.Location, IOSSettings.LocationServices)
}

export function openNetworkSettings(): void {
  open(AndroidSettings.Wireless)
}

function open(android: AndroidSettings, ios = IOSSettings.App): void {
  if (isPhone) void NativeSettings.open({ optionAndroid: android, optionIOS: ios })
}
