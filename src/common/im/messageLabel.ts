/*
 * Turns a message into a short label by its type: text shows its own content, a type without an
 * entry the general word.
 */
import { ChatMessageType, type ChatMessage } from './types'

const labels: Record<number, string> = {
  [ChatMessageType.recalled]: '消息已撤回',
  [ChatMessageType.picture]: '[图片]',
  [ChatMessageType.voice]: '[语音]',
  [ChatMessageType.place]: '[位置]',
  [ChatMessageType.video]: '[视频]',
  [ChatMessageType.share]: '[分享]',
}

/** A message in the few words that lists show. */
export function messageLabel({ message_type, content }: ChatMessage): string {
  // Number lets a type given as text match too.
  if (Number(message_type) === ChatMessageType.text) return content
  return labels[message_type] ?? '消息'
}
