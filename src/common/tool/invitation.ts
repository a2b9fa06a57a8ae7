import { readClipboard, writeClipboard } from '@/runtime/clipboard'
import { openPage } from '@/runtime/pages'
import { showToast } from '@/runtime/prompts'
import { storage } from '@/runtime/storage'

/** Reads a live-room invitation: "…ZQ<room>ZQ<session>ZQ…". */
export function readInvitation(text: string): { roomId: string; sessionId: string } | undefined {
  const [, roomId, sessionId, ...rest] = text.split('ZQ')
  if (rest.length !== 1 || !/^\d+$/.test(roomId) || !/^\d+$/.test(sessionId)) return undefined
  return { roomId, sessionId }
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
  const text = await readClipboard()
  const invitation = readInvitation(text)
  if (!invitation || [followed, storage.get('selfClipboardContent')].includes(text)) return
  followed = text
  const { roomId, sessionId } = invitation
  await openPage(`/packageA/live/pusher?roomId=${roomId}&sessionId=${sessionId}&roleType=2`)
  await writeClipboard('')
  followed = ''
  void showToast('已使用邀请码进入直播')
}
