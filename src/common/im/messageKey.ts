import type { ChatMessage } from './types'

/** What tells messages apart; the service gives its numbers as numbers or as text. */
export const keyOf = ({ message_id, id }: ChatMessage): string => String(message_id ?? id)
