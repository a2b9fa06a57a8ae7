import { waitToInterrupt } from '@/runtime/interruption'
import { loadLazily } from '@/runtime/lazyCode'
import { clearNotices, pushClientId, startPush, type PushMessage } from '@/runtime/push'
import { storage } from '@/runtime/storage'
import { rememberMember } from './userInfo'

/** Several may come before one can open: the last one does. */
let latest: PushMessage | undefined

/** Shows what notices and messages of the push service name. */
export const push = {
  init(): void {
    const take = (message: PushMessage) => {
      latest = message
      clearNotices()
    }
    const listeners = {
      click(message: PushMessage) {
        take(message)
        void open(message, true)
      },
      receive(message: PushMessage) {
        take(message)
        void openInTime(message)
      },
    }
    void startPush(listeners).then(() => storage.set('clientid', pushClientId()))
  },
}

/** Nobody has tapped this one; by the time that it may open, somebody else may use the app. */
async function openInTime(message: PushMessage): Promise<void> {
  const isForMember = rememberMember()
  await waitToInterrupt()
  if (message === latest && isForMember()) await open(message, false)
}

async function open(message: PushMessage, isTapped: boolean): Promise<void> {
  const { openNotice } = await loadLazily(() => import('./openNotice'))
  await openNotice(message, isTapped)
}
