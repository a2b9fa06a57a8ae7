import { setBadge } from '@/runtime/badge'
import { pageAddress } from '@/runtime/address'
import { openPage, switchTab } from '@/runtime/pages'
import { clearNotices, pushClientId, startPush, type PushMessage } from '@/runtime/push'
import { storage } from '@/runtime/storage'
import { isLoggedIn, topages } from './tool/navigate'
import { platformAddress } from './tool/outsideAddress'

interface Notice {
  /** "im": a member wrote; "im_group": somebody wrote in a group. */
  type?: string
  memberId?: string | number
  groupId?: string | number
  url?: unknown
  /** 1: `url` is a tab page; 2: it is an ordinary page. */
  pathType?: string | number
}

/** Shows what notices and messages of the push service name. */
export const push = {
  init(): void {
    const handle = (message: PushMessage) => {
      clearNotices()
      void openNotice(message)
    }
    void startPush({ click: handle, receive: handle }).then(() =>
      storage.set('clientid', pushClientId()),
    )
  },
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
