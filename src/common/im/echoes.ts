import { showToast } from '@/runtime/prompts'
import { sendMsg, type FrameFields } from './sendFrame'
import type { ChatMessage } from './types'

/** How long a message may take to the service and back. */
const PATIENCE = 10_000

interface SentMessage {
  fields: FrameFields
  settle(arrived: boolean): void
}

/** Oldest first. */
const onTheWay: SentMessage[] = []

/**
 * Sends a message and waits for the service to send it back: over a dead line it seems to go out, and
 * is lost. Tells the member when it did not arrive.
 */
export async function sendAndWait(fields: FrameFields): Promise<boolean> {
  if (!sendMsg(fields)) {
    void showToast('聊天未连接，消息未发送')
    return false
  }
  return new Promise((resolve) => {
    const timer = setTimeout(() => {
      sent.settle(false)
      void showToast('消息未送达，请检查网络后重试')
    }, PATIENCE)
    const sent: SentMessage = {
      fields,
      settle(arrived) {
        clearTimeout(timer)
        onTheWay.splice(onTheWay.indexOf(sent), 1)
        resolve(arrived)
      },
    }
    onTheWay.push(sent)
  })
}

/** One of the member's own messages has come back, over the connection or with the history. */
export function noteArrival({ to_id, group_id, message_type, content }: ChatMessage): void {
  const isGroup = Number(group_id) > 0
  const peer = Number(isGroup ? group_id : to_id)
  const candidates = onTheWay.filter(
    ({ fields }) =>
      Number(fields.friend_id) === peer &&
      (fields.type === 'group') === isGroup &&
      fields.message_type === Number(message_type),
  )
  const sent = candidates.find(({ fields }) => fields.content === content) ?? candidates[0]
  sent?.settle(true)
}

/** The service answers in turn, and a refusal does not name its message. */
export const noteRefusal = () => onTheWay[0]?.settle(false)

export function forgetMessagesOnTheWay(): void {
  while (onTheWay[0]) onTheWay[0].settle(false)
}
