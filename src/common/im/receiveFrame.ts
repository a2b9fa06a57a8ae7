import { toRaw } from 'vue'
import { LOGIN_NEEDED } from '@/common/answers'
import { isStillLoggedIn } from '@/common/request/stillLoggedIn'
import { showToast } from '@/runtime/prompts'
import {
  addConversation,
  describePeer,
  findConversation,
  saveConversationList,
  showLastMessage,
} from './conversations'
import { catchUp } from './history'
import { noteRefusedLogin } from './login'
import { keyOf } from './messageKey'
import { sendMsg } from './sendFrame'
import { noteEcho, noteRefusal } from './sentMessages'
import { state } from './state'
import { ChatMessageType, type ChatId, type ChatMessage, type Conversation } from './types'
import { countNews, updateUnread } from './unread'

interface ChatServerFrame {
  /** 1: success. */
  code: number
  msg: string
  data: { type: string } & Partial<ChatMessage>
}

const SUCCESS = 1

/** Acts on what the chat service sends; what is no frame is dropped. */
export function receiveFrame(text: string): void {
  const frame = readFrame(text)
  if (!frame) return
  const { code, msg, data } = frame
  data.id = Math.random()
  switch (data.type) {
    case 'heartbeat':
      state.lastHeartBeatTime = performance.now()
      break
    case 'ping':
      sendMsg({ type: 'pong' })
      break
    case 'login':
      if (code === SUCCESS) {
        updateUnread()
        catchUp()
      } else noteRefusedLogin()
      break
    case 'say':
    case 'group':
      fileMessage(data as ChatMessage)
      countNews()
      break
    case 'mysay':
      fileMessage(data as ChatMessage)
      noteEcho(data as ChatMessage)
      break
    case 'mygroupsay':
      fileMessage(data as ChatMessage)
      noteEcho(data as ChatMessage)
      if (!isKnownGroup(data.group_id)) countNews()
      break
    case 'recall':
      markRecalled(data as ChatMessage)
      updateUnread()
      break
    default:
      if (code !== SUCCESS) noteRefusal()
      if (code === LOGIN_NEEDED) return void checkLogin(msg)
  }
  if (code !== SUCCESS && msg) void showToast(msg)
}

/** The request client asks for a new login when this one is over. */
async function checkLogin(msg: string): Promise<void> {
  if (await isStillLoggedIn()) void showToast(msg)
}

function readFrame(text: string): ChatServerFrame | undefined {
  try {
    const frame = JSON.parse(text) as ChatServerFrame | null
    return frame?.data && typeof frame.data === 'object' ? frame : undefined
  } catch {
    return undefined
  }
}

/** Puts a message into its conversation; a new conversation loads its messages when it is opened. */
function fileMessage(message: ChatMessage): void {
  const isGroup = message.type === 'group' || message.type === 'mygroupsay'
  const isOwn = message.type === 'mysay'
  const id = isGroup ? message.group_id : isOwn ? message.to_id : message.from_id
  if (!Number(id)) return

  const known = findConversation(id, isGroup)
  const conversation = known ?? addConversation(id, isGroup)
  if (known && !holds(known, message)) known.msgList.push(message)
  if (isGroup) {
    describePeer(conversation, message.group)
  } else {
    const friend = toRaw(state.friendList).find((one) => Number(one.friend_id) === conversation.id)
    const member = isOwn ? message.to_member : message.from_member
    describePeer(conversation, { ...friend, ...member })
  }
  showLastMessage(conversation, message)
  conversation.invisible = false
  saveConversationList()
}

/** Its own phones may have brought the member into a group that no list has told of yet. */
const isKnownGroup = (id?: ChatId) =>
  toRaw(state.groupList).some((group) => Number(group.id) === Number(id))

/** The history may have brought a message before the connection did. */
const holds = ({ msgList }: Conversation, message: ChatMessage) =>
  msgList.some((one) => keyOf(one) === keyOf(message))

/** Also in conversations that are closed: their messages may be shown again. */
function markRecalled(recalled: ChatMessage): void {
  for (const message of state.conversationList.flatMap(({ msgList }) => msgList)) {
    if (keyOf(message) === keyOf(recalled)) message.message_type = ChatMessageType.recalled
  }
}
