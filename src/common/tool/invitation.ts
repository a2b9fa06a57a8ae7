import { glanceAtClipboard, writeClipboard } from '@/runtime/clipboard'
import { waitToInterrupt } from '@/runtime/interruption'
import { openPage } from '@/runtime/pages'
import { showToast } from '@/runtime/prompts'
import { storage } from '@/runtime/storage'

/** Stands around the numbers of an invitation to a live room, and nowhere else in its text. */
const MARK = 'ZQ'

interface Invitation {
  roomId: string
  /** The broadcast that the guest joins as a further camera. */
  sessionId: string
}

/** Reads a live-room invitation: "…ZQ<room>ZQ<session>ZQ…". */
export function readInvitation(text: string): Invitation | undefined {
  const [, roomId, sessionId, ...rest] = text.split(MARK)
  if (rest.length !== 1 || !/^\d+$/.test(roomId) || !/^0*[1-9]\d*$/.test(sessionId)) {
    return undefined
  }
  return { roomId, sessionId }
}

/** What is left may join to the mark again. */
const withoutMark = (title: string): string =>
  title.includes(MARK) ? withoutMark(title.replaceAll(MARK, '')) : title

/** The text by which an anchor invites further cameras. */
export function writeInvitation(title: string, { roomId, sessionId }: Invitation): string {
  return [
    '澜翎运动·邀请您加入直播',
    `直播主题：${withoutMark(title)}`,
    '',
    `#房间号：${[MARK, roomId, MARK, sessionId, MARK].join('')}`,
    '',
    '复制后打开澜翎运动App即可参与',
  ].join('\n')
}

/** Puts an invitation on the clipboard; the phone that wrote it does not follow it. */
export async function copyInvitation(title: string, invitation: Invitation): Promise<void> {
  const text = writeInvitation(title, invitation)
  try {
    await writeClipboard(text)
  } catch {
    return void showToast('复制失败，请重试')
  }
  storage.set('selfClipboardContent', text)
  void showToast('直播邀请码已复制，在输入框粘贴以分享')
}

/** An invitation that could not be taken off the clipboard is not followed again. */
let followed = ''

/** Several pages may show while the clipboard is still being read. */
let following = false

/** Follows an invitation that somebody else's app put on the clipboard, once. */
export async function followInvitation(): Promise<void> {
  if (following) return
  following = true
  await openInvitation().catch(console.log)
  following = false
}

async function openInvitation(): Promise<void> {
  await waitToInterrupt()
  const text = await glanceAtClipboard()
  const invitation = readInvitation(text)
  if (!invitation || [followed, storage.get('selfClipboardContent')].includes(text)) return
  followed = text
  const { roomId, sessionId } = invitation
  await openPage(`/packageA/live/pusher?roomId=${roomId}&sessionId=${sessionId}&roleType=2`)
  await writeClipboard('')
  followed = ''
  void showToast('已使用邀请码进入直播')
}
