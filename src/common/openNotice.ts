import { setBadge } from '@/runtime/badge'
import { pageAddress } from '@/runtime/address'
import { holdsEntries } from '@/runtime/unsent'
import { openPage, stack, switchTab } from '@/runtime/pages'
import type { PushMessage } from '@/runtime/push'
import { openSheets } from '@/runtime/sheets'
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

const CHAT_PAGE = '/packageD/onetoonetalk/onetoonetalk'

const logUnopened = (error: unknown) => console.log('页面未打开', error)

/** Shows what a message of the push service names; one that nobody has tapped takes nothing away. */
export async function openNotice({ payload }: PushMessage, isTapped: boolean): Promise<void> {
  const notice = readNotice(payload)
  if (!notice) return
  setBadge(0)
  const { type, memberId, groupId, pathType } = notice
  if ((type === 'im' || type === 'im_group') && isLoggedIn()) {
    const id = memberId || groupId
    const isGroup = type === 'im_group'
    await openPage(pageAddress(CHAT_PAGE, { conversationId: id, remoteUserId: id, isGroup }))
  }
  const address = platformAddress(notice.url)
  if (!address) return
  if (Number(pathType) === 1) {
    // Pages hand each other what is chosen: all of them stay, or none.
    const below = !isTapped && isWorkOpen()
    await switchTab(address, { below }).catch(logUnopened)
  }
  if (Number(pathType) === 2) topages(address, true)
}

/** Somebody pays, or something would be lost with the pages above the tabs; a chat keeps its text by itself. */
const isWorkOpen = () =>
  openSheets().some((sheet) => sheet.matches('[data-payment]')) ||
  stack.above.some((page) => `/${page.path}` !== CHAT_PAGE && holdsEntries(page))

function readNotice(payload: unknown): Notice | undefined {
  try {
    const notice = typeof payload === 'string' ? JSON.parse(payload) : payload
    return typeof notice === 'object' && notice ? (notice as Notice) : undefined
  } catch {
    return undefined
  }
}
