import type { WebSocket } from 'ws'
import { toJson } from './messages.ts'
import type { Member } from './records/members/members.ts'

type FrameData = { type: string } & Record<string, unknown>

/** A phone that is connected to the chat. */
export interface Phone {
  socket: WebSocket
  /** The sandbox's address as the phone knows it. */
  origin: string
  /** Absent until the phone logs in. */
  member?: Member
}

export const phones = new Set<Phone>()

export const isOnline = (member_id: number) =>
  [...phones].some(({ member }) => member?.id === member_id)

export function sendFrame(phone: Phone, data: FrameData, msg = '', code = 1) {
  phone.socket.send(toJson({ code, msg, data }, phone.origin))
}

/** Sends a frame to every phone of these members. */
export function deliver(member_ids: number[], data: FrameData) {
  for (const phone of phones) {
    if (phone.member && member_ids.includes(phone.member.id)) sendFrame(phone, data)
  }
}
