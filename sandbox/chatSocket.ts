/*
 * Keeps one phone in the chat from its connection to its close, and handles each frame that it
 * sends. A login ties the phone to a member, which decides what `deliver` sends to it. Posting
 * goes by the token in the frame itself, so it does not depend on an earlier login. Refusals
 * thrown anywhere on the way are sent back as a frame, and the socket stays open.
 */
import type { IncomingMessage } from 'node:http'
import type { WebSocket } from 'ws'
import { LOGIN_NEEDED, Refusal, refuse } from './answers.ts'
import { phones, type Phone, sendFrame } from './chatDelivery.ts'
import { postToGroup, postToMember } from './chatPosting.ts'
import { replyInGroup, replyOf } from './chatReplies.ts'
import { memberOfToken } from './records/members/tokens.ts'

const HEARTBEAT = 5000
const LARGEST_TYPE = 5

interface Frame {
  type?: string
  token?: string | null
  friend_id?: number | string
  message_type?: number
  content?: unknown
  extra?: unknown
}

/** Speaks with one phone over the chat's web socket. */
export function serveChatSocket(socket: WebSocket, request: IncomingMessage) {
  const phone: Phone = { socket, origin: `http://${request.headers.host}` }
  phones.add(phone)
  const beat = setInterval(() => sendFrame(phone, { type: 'heartbeat' }), HEARTBEAT)
  socket.on('message', (text) => answer(phone, String(text)))
  // Both steps are needed: the timer would go on writing to a closed socket, and the member would
  // still count as online and get no automatic answers.
  socket.on('close', () => {
    clearInterval(beat)
    phones.delete(phone)
  })
}

function answer(phone: Phone, text: string) {
  let type = ''
  try {
    const frame = readFrame(text)
    type = String(frame.type)
    if (type === 'login') {
      // `memberOf` throws before the assignment, so a failed login leaves the phone with the
      // member it had.
      phone.member = memberOf(frame)
      sendFrame(phone, { type })
    }
    if (type === 'say' || type === 'group') post(frame)
  } catch (error) {
    // Anything but a refusal is a fault of the sandbox and is thrown on.
    if (!(error instanceof Refusal)) throw error
    // A refused message must not look like one that was sent.
    const refused = type === 'login' ? type : 'refused'
    sendFrame(phone, { type: refused }, error.message, error.code)
  }
}

function readFrame(text: string): Frame {
  try {
    // The JSON text `null` becomes an empty frame, whose type matches nothing, so it gets no
    // answer instead of an error.
    return (JSON.parse(text) ?? {}) as Frame
  } catch {
    return refuse('消息格式错误')
  }
}

const memberOf = ({ token }: Frame) =>
  memberOfToken(String(token ?? '')) ?? refuse('请先登录', LOGIN_NEEDED)

/** The sender is who the token belongs to, whatever else the frame says. */
function post(frame: Frame) {
  const sender = memberOf(frame)
  const { message_type, content, extra } = frame
  // In a `group` frame, `friend_id` holds the group's id. It may come as text, such as "12".
  const peer = Number(frame.friend_id)
  const isKnownType = Number.isInteger(message_type) && message_type! >= 0
  if (!isKnownType || message_type! > LARGEST_TYPE) refuse('不支持的消息类型')
  if (typeof content !== 'string' || !content.trim()) refuse('消息内容不能为空')
  const message = {
    message_type: message_type!,
    content: content as string,
    extra: Array.isArray(extra) ? extra : [],
  }
  // Posting comes first: when it refuses, it throws, and no automatic answer is set up.
  if (frame.type === 'group') {
    postToGroup(sender, peer, message)
    replyInGroup(peer, sender, message.message_type)
  } else {
    postToMember(sender, peer, message)
    replyOf(peer, sender, message.message_type)
  }
}
