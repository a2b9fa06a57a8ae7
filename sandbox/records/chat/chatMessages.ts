import type { ChatMessage as ChatMessageRecord } from '../../../src/common/im/types.ts'
import { seedMessages } from './chatSeeds.ts'
import { Collection, type KeptOnly } from '../collection.ts'

export const RECALLED = -1

export interface ChatMessage extends KeptOnly<
  ChatMessageRecord,
  'id' | 'message_type' | 'content' | 'create_time'
> {
  from_id: number
  /** 0 in a group. */
  to_id: number
  /** 0 between two members. */
  group_id: number
  extra: unknown[]
}

/** The other side of a member's conversation. */
export interface Peer {
  isGroup: boolean
  peer_id: number
}

export const chatMessages = new Collection<ChatMessage>(seedMessages)

/** Whether a message belongs to a member's conversation with the other side. */
export function isBetween(message: ChatMessage, member_id: number, { isGroup, peer_id }: Peer) {
  const { from_id, to_id, group_id } = message
  if (isGroup || group_id) return isGroup && group_id === peer_id
  return (
    (from_id === member_id && to_id === peer_id) || (from_id === peer_id && to_id === member_id)
  )
}

/** Oldest first. */
export const messagesWith = (member_id: number, peer: Peer) =>
  chatMessages.filter((message) => isBetween(message, member_id, peer))
