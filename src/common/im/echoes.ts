import { pause } from '@/runtime/pause'
import { showToast } from '@/runtime/prompts'
import { findConversation } from './conversations'
import { loadNewest } from './history'
import { sendMsg, type FrameFields } from './sendFrame'
import { giveBack, isUndecided, noteSending, type SentMessage } from './sentMessages'
import { emptyConversation } from './state'

/** How long a message may take to the service and back. */
const PATIENCE = 10_000

/**
 * Sends a message and waits until the service is known to have it or not: over a dead line it seems to go
 * out, and is lost. Tells the member when it did not arrive; a typed text is then back in its chat.
 */
export function sendAndWait(fields: FrameFields, typed = false): Promise<boolean> {
  return new Promise((settle) => {
    const chat = { id: Number(fields.friend_id), isGroup: fields.type === 'group' }
    const sent = noteSending(chat, { fields, typed, settle })
    if (sendMsg(fields)) return void awaitEcho(sent, chat)
    void showToast('聊天未连接，消息未发送')
    giveBack(sent)
  })
}

/** When nothing comes back, the chat's newest messages tell; while they cannot be read, nothing is decided. */
async function awaitEcho(sent: SentMessage, chat: { id: number; isGroup: boolean }): Promise<void> {
  for (;;) {
    await pause(PATIENCE)
    if (!isUndecided(sent)) return
    sent.overdue = true
    const conversation = findConversation(chat.id, chat.isGroup)
    await loadNewest(conversation ?? { ...emptyConversation(), ...chat })
  }
}
