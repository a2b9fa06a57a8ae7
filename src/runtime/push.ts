import { PushNotifications } from '@capacitor/push-notifications'
import settings from '@settings'
import { bus } from './bus.ts'
import { deviceId, isPhone, platform } from './system.ts'

export interface PushMessage {
  /** A record, or the JSON text of one. */
  payload: unknown
}

interface PushListeners {
  /** A notice was tapped. */
  click(message: PushMessage): void
  /** A message came while the app runs. */
  receive(message: PushMessage): void
}

const KEPT_ID = 'push-client-id'

/**
 * The id by which the push service reaches this installation. It comes a while after the launch; until
 * then the one of last time holds, whoever has left their account since. Without the service it is the
 * device's own.
 */
export const pushClientId = () => localStorage.getItem(KEPT_ID) || deviceId()

/**
 * Registers at the push service and hears its messages. A shell that was built without the service's
 * own settings file must not register: the phone would end the app.
 */
export async function startPush({ click, receive }: PushListeners): Promise<void> {
  if (!isPhone) {
    bus.on('simulated_notice_click', click)
    bus.on('simulated_notice_receive', receive)
    return
  }
  if (!settings.pushService) return
  await PushNotifications.addListener('registration', ({ value }) =>
    localStorage.setItem(KEPT_ID, value),
  )
  await PushNotifications.addListener('pushNotificationReceived', ({ data }) =>
    receive({ payload: data }),
  )
  await PushNotifications.addListener('pushNotificationActionPerformed', ({ notification }) =>
    click({ payload: notification.data }),
  )
  const { receive: allowed } = await PushNotifications.requestPermissions()
  if (allowed === 'granted') await PushNotifications.register()
}

/**
 * Android shows a run's notice only where the user allows notices, and is asked for that once. Whatever the
 * answer is, the run goes on.
 */
export async function askForNotices(): Promise<void> {
  if (platform !== 'android') return
  try {
    const { receive } = await PushNotifications.checkPermissions()
    if (receive === 'prompt') await PushNotifications.requestPermissions()
  } catch (error) {
    console.log('未能请求通知权限', error)
  }
}

/** Takes all of the app's notices out of the system's tray. */
export function clearNotices(): void {
  if (isPhone && settings.pushService) void PushNotifications.removeAllDeliveredNotifications()
}
