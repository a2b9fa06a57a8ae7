import { CapacitorPedometer } from '@capgo/capacitor-pedometer'
import { isPhone } from './system.ts'

/**
 * What the app may ask the phone for, by the names of the browser's permission register. Only phones
 * know the permission to count steps.
 */
export type PermissionTopic = 'geolocation' | 'camera' | 'microphone' | 'notifications' | 'steps'

/** How a permission stands; never asks the user. */
export async function permissionState(topic: PermissionTopic): Promise<PermissionState> {
  if (topic === 'steps') return stepPermission()
  try {
    return (await navigator.permissions.query({ name: topic as PermissionName })).state
  } catch {
    return 'prompt'
  }
}

async function stepPermission(): Promise<PermissionState> {
  if (!isPhone) return 'granted'
  const { activityRecognition } = await CapacitorPedometer.checkPermissions()
  return activityRecognition === 'granted' || activityRecognition === 'denied'
    ? activityRecognition
    : 'prompt'
}

/** Asks the user for a permission, where that is still open. */
export async function requestPermission(topic: PermissionTopic): Promise<boolean> {
  if ((await permissionState(topic)) === 'granted') return true
  try {
    await ask[topic]()
  } catch {
    return false
  }
  return (await permissionState(topic)) !== 'denied'
}

const ask: Record<PermissionTopic, () => Promise<unknown>> = {
  geolocation: () =>
    new Promise((resolve, reject) => navigator.geolocation.getCurrentPosition(resolve, reject)),
  camera: () => tryMedia({ video: true }),
  microphone: () => tryMedia({ audio: true }),
  notifications: () => Notification.requestPermission(),
  steps: () => CapacitorPedometer.requestPermissions(),
}

async function tryMedia(wanted: MediaStreamConstraints): Promise<void> {
  const media = await navigator.mediaDevices.getUserMedia(wanted)
  for (const track of media.getTracks()) track.stop()
}
