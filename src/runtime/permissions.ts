import { registerPlugin } from '@capacitor/core'
import { Geolocation } from '@capacitor/geolocation'
import { pedometer } from './pedometer.ts'
import { isPhone, platform } from './system.ts'

/**
 * What the app may ask the phone for, by the names of the browser's permission register. Only phones
 * know the permission to count steps.
 */
export type PermissionTopic = 'geolocation' | 'camera' | 'microphone' | 'notifications' | 'steps'

type MediaTopic = 'camera' | 'microphone'

const MediaPermissions = registerPlugin<{
  checkPermissions(): Promise<Record<MediaTopic, string>>
}>('MediaPermissions')

/** How a permission stands; never asks the user. */
export async function permissionState(topic: PermissionTopic): Promise<PermissionState> {
  try {
    const state = await (isPhone ? phoneState(topic) : browserState(topic))
    return state === 'granted' || state === 'denied' ? state : 'prompt'
  } catch {
    return 'prompt'
  }
}

const browserState = async (topic: PermissionTopic) =>
  topic === 'steps'
    ? 'granted'
    : (await navigator.permissions.query({ name: topic as PermissionName })).state

/** The register of a phone's web view is absent or knows nothing, so the phone itself is asked. */
async function phoneState(topic: PermissionTopic): Promise<string> {
  if (topic === 'geolocation') return (await Geolocation.checkPermissions()).location
  if (topic === 'steps') return (await pedometer.checkPermissions()).activityRecognition
  if (topic === 'notifications') return browserState(topic)
  if (platform === 'android') return (await MediaPermissions.checkPermissions())[topic]
  return localStorage.getItem(allowed(topic)) ?? 'prompt'
}

/** iOS does not tell how camera and microphone stand; there counts that they could be used once. */
const allowed = (topic: MediaTopic) => `allowed-${topic}`

/** Whether the phone locates at all: where that is switched off, no permission helps. */
export const isLocationOn = (): Promise<boolean> =>
  Geolocation.checkPermissions().then(
    () => true,
    () => false,
  )

/** Asks the user for a permission, where that is still open. */
export async function requestPermission(topic: PermissionTopic): Promise<boolean> {
  if ((await permissionState(topic)) === 'granted') return true
  try {
    await ask[topic]()
  } catch {
    return false
  }
  const state = await permissionState(topic)
  return isPhone ? state === 'granted' : state !== 'denied'
}

const ask: Record<PermissionTopic, () => Promise<unknown>> = {
  geolocation: () =>
    isPhone
      ? Geolocation.requestPermissions()
      : new Promise((resolve, reject) => navigator.geolocation.getCurrentPosition(resolve, reject)),
  camera: () => tryMedia({ video: true }),
  microphone: () => tryMedia({ audio: true }),
  notifications: () => Notification.requestPermission(),
  steps: () => pedometer.requestPermissions(),
}

async function tryMedia(wanted: MediaStreamConstraints): Promise<void> {
  stopMedia(await openMedia(wanted))
}

/** Opens the camera, the microphone or both; asks the user, where that is still open. */
export async function openMedia(wanted: MediaStreamConstraints): Promise<MediaStream> {
  const topics: MediaTopic[] = []
  if (wanted.video) topics.push('camera')
  if (wanted.audio) topics.push('microphone')
  for (const topic of topics) localStorage.removeItem(allowed(topic))
  const media = await navigator.mediaDevices.getUserMedia(wanted)
  for (const topic of topics) localStorage.setItem(allowed(topic), 'granted')
  return media
}

export function stopMedia(media?: MediaStream): void {
  for (const track of media?.getTracks() ?? []) track.stop()
}
