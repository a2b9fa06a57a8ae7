import { setBadge } from '@/runtime/badge'
import { pageAddress } from '@/runtime/address'
import { mayInterrupt } from '@/runtime/interruption'
import { openPage, switchTab } from '@/runtime/pages'
import { clearNotices, pushClientId, startPush, type PushMessage } from '@/runtime/push'
import { storage } from '@/runtime/storage'
import { isLoggedIn, topages } from './tool/navigate'
import { platformAddress } from './tool/outsideAddress'
import { rememberMember } from './userInfo'

interface Notice {
  /** "im": a member wrote; "im_group": somebody wrote in a group. */
  type?: string
  memberId?: string | number
  groupId?: string | number
  url?: unknown
  /** 1: `url` is a tab page; 2: it is an ordinary page. */
  pathType?: string | number
}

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
        void openNotice(message)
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
  await mayInterrupt()
  if (message === latest && isForMember()) await openNotice(message)
}

const logUnopened = (error: unknown) => console.log('页面未打开', error)

async function openNotice({ payload }: PushMessage): Promise<void> {
  const notice = readNotice(payload)
  if (!notice) return
  setBadge(0)
  const { type, memberId, groupId, pathType } = notice
  if ((type === 'im' || type === 'im_group') && isLoggedIn()) {
    const id = memberId || groupId
    const isGroup = type === 'im_group'
    await openPage(
      pageAddress('/packageD/onetoonetalk/onetoonetalk', {
        conversationId: id,
        remoteUserId: id,
        isGroup,
      }),
    )
  }
  const address = platformAddress(notice.url)
  if (!address) return
  if (Number(pathType) === 1) await switchTab(address).catch(logUnopened)
  if (Number(pathType) === 2) topages(address, true)
}

function readNotice(payload: unknown): Notice | undefined {
  try {
    const notice = typeof payload === 'string' ? JSON.parse(payload) : payload
    return typeof notice === 'object' && notice ? (notice as Notice) : undefined
  } catch {
    return undefined
  }
}
