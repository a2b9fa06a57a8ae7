import { platform } from '@/runtime/system'
import { SocketStatus, state } from './state'
import type { ChatId, ShareExtra } from './types'

export interface FrameFields {
  message_type?: number
  /** The receiver: a member, or a group when the type is "group". */
  friend_id?: ChatId
  content?: string
  type: 'login' | 'pong' | 'say' | 'group'
  extra?: ShareExtra
}

/** As it goes to the chat service. */
interface ChatSendFrame extends FrameFields {
  id: number
  /** Empty: the message is for one member. */
  group_id: ChatId | undefined
  token: string | null
  device_type: string
  message: object
  from_id: ChatId
  to_id: ChatId | undefined
  /** In seconds. */
  create_time: number
  status: number
}

/** Sends a frame to the chat service; false when there is no connection, and the frame is dropped. */
export function sendMsg(fields: FrameFields): boolean {
  if (state.socketStatus !== SocketStatus.open || !state.socket) return false
  const { type, friend_id, message_type } = fields
  const frame: ChatSendFrame = {
    ...fields,
    id: Math.random(),
    group_id: type === 'group' ? friend_id : '',
    token: state.currentUserToken,
    device_type: platform,
    message: { ...fields, type: message_type },
    from_id: state.currentUserId,
    to_id: friend_id,
    create_time: Date.now() / 1000,
    status: 0,
  }
  state.socket.send(JSON.stringify(frame))
  return true
}
