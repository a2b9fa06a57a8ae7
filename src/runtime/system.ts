import { App } from '@capacitor/app'
import { Capacitor } from '@capacitor/core'
import { Device } from '@capacitor/device'

export type Platform = 'ios' | 'android' | 'web'

/** Running in a phone shell, not in a browser. */
export const isPhone = Capacitor.isNativePlatform()

export const platform = Capacitor.getPlatform() as Platform

interface DeviceDescription {
  identifier: string
  manufacturer?: string
  model: string
  operatingSystem: string
  osVersion: string
}

const device: DeviceDescription = isPhone
  ? { identifier: '', model: '', operatingSystem: platform, osVersion: '' }
  : describeBrowser()

/** A browser gets an id that stays when the app's own storage is cleared. */
function describeBrowser(): DeviceDescription {
  const identifier = localStorage.getItem('device-id') ?? Math.random().toString(36).slice(2)
  localStorage.setItem('device-id', identifier)
  const [, system = ''] = /\(([^)]*)\)/.exec(navigator.userAgent) ?? []
  return { identifier, model: 'browser', operatingSystem: 'web', osVersion: system }
}

export const app = {
  name: '澜翎运动',
  /** The version of the files that run: they may be newer than the shell around them. */
  version: __VERSION__,
  shellVersion: __VERSION__,
  /** The growing number that the update service compares. */
  get versionCode(): number {
    const [major, minor, patch] = app.version.split('.').map(Number)
    return major * 100_000_000 + minor * 1_000_000 + patch
  },
}

/** A phone tells what it is and which version of the shell is installed; the app starts once it has. */
export async function askPhone(): Promise<void> {
  if (!isPhone) return
  Object.assign(device, await Device.getInfo(), await Device.getId())
  app.shellVersion = (await App.getInfo()).version
}

/** The id of this installation. */
export const deviceId = (): string => device.identifier

/** The id under which the app is installed on a phone. */
export async function installedAppId(): Promise<string | undefined> {
  return isPhone ? (await App.getInfo()).id : undefined
}

interface SystemInfo {
  platform: Platform
  deviceId: string
  brand: string
  model: string
  deviceType: 'phone' | 'pc'
  osName: string
  osVersion: string
  pixelRatio: number
  screenWidth: number
  screenHeight: number
  windowWidth: number
  windowHeight: number
  statusBarHeight: number
  safeAreaBottom: number
}

export function systemInfo(): SystemInfo {
  return {
    platform,
    deviceId: device.identifier,
    brand: device.manufacturer ?? '',
    model: device.model,
    deviceType: isPhone ? 'phone' : 'pc',
    osName: device.operatingSystem,
    osVersion: device.osVersion,
    pixelRatio: window.devicePixelRatio,
    screenWidth: window.innerWidth,
    screenHeight: window.innerHeight,
    windowWidth: window.innerWidth,
    windowHeight: window.innerHeight,
    statusBarHeight: inset('--status-bar'),
    safeAreaBottom: inset('--safe-bottom'),
  }
}

/** The length of an inset that the stylesheet names, in px. */
function inset(name: string): number {
  const probe = document.createElement('div')
  probe.style.cssText = `position:fixed;visibility:hidden;height:var(${name})`
  document.body.append(probe)
  const { height } = probe.getBoundingClientRect()
  probe.remove()
  return height
}
