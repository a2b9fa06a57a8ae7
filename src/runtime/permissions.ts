import { isPhone } from './system.ts'

/** What the app may ask the phone for, by the names that the browser's permission register uses. */
export type PermissionTopic =
  | 'geolocation'
  | 'camera'
  | 'microphone'
  | 'notifications'
  | 'photos'
  | 'contacts'
  | 'phone'

/** Whether a permission is granted; never asks the user. */
export async function isGranted(topic: PermissionTopic): Promise<boolean> {
  if (topic === 'photos' || topic === 'contacts' || topic === 'phone') return !isPhone
  try {
    const { state } = await navigator.permissions.query({ name: topic as PermissionName })
    return state === 'granted'
  } catch {
    return false
  }
}

/** Asks for a permission, where it is not granted yet. */
export async function requestPermission(topic: PermissionTopic): Promise<boolean> {
  if (await isGranted(topic)) return true
  try {
    if (topic === 'geolocation') {
      await new Promise((resolve, reject) => navigator.geolocation.getCurrentPosition(resolve, reject))
      return true
    }
    if (topic === 'notifications') return (await Notification.requestPermission()) === 'granted'
    const media = await navigator.mediaDevices.getUserMedia({
      video: topic === 'camera',
      audio: topic === 'microphone',
    })
    for (const track of media.getTracks()) track.stop()
    return true
  } catch {
    return false
  }
}
