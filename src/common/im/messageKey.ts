import type { ChatMessage } from './types'

/** What tells messages apart; the service gives its numbers as numbers or as text. */
export const keyOf = ({ message_id, id }: Pick<ChatMessage, 'id'> & Partial<ChatMessage>): string =>
  String(message_id ?? id)
