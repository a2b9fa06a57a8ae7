import type { ChatMessage } from '@/common/im'

/** What a message of a live room is, by its first extra value; "out" comes from elsewhere alone. */
export type MessageKind = 'comment' | 'like' | 'income' | 'out'

/** A message of a live room's group: the first extra value is its kind. */
export type LiveChatMessage = ChatMessage

/** A text from the ordinary group chat names no kind: it counts as a comment. */
export const kindOf = ({ extra }: LiveChatMessage): MessageKind => extra?.[0] || 'comment'

/** A busy room has thousands, and nobody scrolls back so far. */
const MOST_COMMENTS = 200

/** The latest comments among a room's messages and its notices, both oldest first. */
export function sortMessages(messages: LiveChatMessage[]) {
  const isComment = (message: LiveChatMessage) => kindOf(message) === 'comment'
  return {
    msgList: messages.filter(isComment).slice(-MOST_COMMENTS),
    msgAction: messages.filter((message) => !isComment(message)),
  }
}
