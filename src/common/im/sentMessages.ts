import { reactive, toRaw } from 'vue'
import { showToast } from '@/runtime/prompts'
import { findConversation, saveConversationList } from './conversations'
import { keepChats, keptChats } from './keptChats'
import { keyOf } from './messageKey'
import type { FrameFields } from './sendFrame'
import { state } from './state'
import { type ChatMessage, ChatMessageType, type Conversation } from './types'

type LastMessage = Pick<ChatMessage, 'id' | 'create_time'> & Partial<ChatMessage>

/** A message that nobody has seen arrive. */
export interface SentMessage {
  fields: FrameFields
  /** It was typed in the chat, and comes back there if it does not arrive. */
  typed: boolean
  /** The chat's last message before it: only a newer one can be it. */
  last?: LastMessage
  /** It should have been sent back by now: the chat's newest messages decide. */
  overdue?: boolean
  /** Its text is back in the chat; it may still turn up. */
  isBack?: boolean
  /** Tells who waits for it; after a new start that is nobody. */
  settle?(arrived: boolean): void
}

type Chat = Pick<Conversation, 'id' | 'isGroup'>

/** Oldest first. What was typed is stored as well: the phone may end the app meanwhile. */
const sentMessages = reactive<SentMessage[]>([])

function store(): void {
  keepChats(
    'sentTexts',
    sentMessages.filter(({ typed }) => typed),
  )
}

const sentTo = ({ id, isGroup }: Chat) =>
  sentMessages.filter(
    ({ fields: { friend_id, type } }) => Number(friend_id) === id && (type === 'group') === isGroup,
  )

export const isSendingTo = (chat: Chat) => sentTo(chat).some(({ isBack }) => !isBack)

export const isUndecided = (sent: SentMessage) => !sent.isBack && sentMessages.includes(sent)

export function noteSending(chat: Chat, message: SentMessage): SentMessage {
  for (const sent of sentTo(chat)) if (sent.isBack) remove(sent)
  sentMessages.push({ ...message, last: lastMessageOf(chat) })
  store()
  // What was typed has left its draft.
  saveConversationList()
  return sentMessages.at(-1)!
}

/** The messages themselves may not have come yet. */
function lastMessageOf({ id, isGroup }: Chat): LastMessage | undefined {
  const { msgList, lastMsgId, lastMsgTime } = findConversation(id, isGroup) ?? {}
  if (msgList?.length) return msgList.at(-1)
  if (lastMsgId) return { id: lastMsgId, create_time: Number(lastMsgTime) }
  const entry = isGroup
    ? toRaw(state.groupList).find((group) => Number(group.id) === id)
    : toRaw(state.friendList).find((friend) => Number(friend.friend_id) === id)
  return entry?.last_msg ?? entry?.last_message
}

function remove(sent: SentMessage): void {
  sentMessages.splice(sentMessages.indexOf(sent), 1)
  store()
}

const { text, share } = ChatMessageType

/**
 * A live room's comments are texts as its news are, and all cards have the same words: what they carry tells
 * them apart.
 */
function kindOf({ message_type, extra }: Pick<FrameFields, 'message_type' | 'extra'>): string {
  const type = Number(message_type)
  const isTold = (type === text || type === share) && Array.isArray(extra)
  return [type, ...(isTold ? extra.slice(0, 2) : [])].join()
}

/** The service has sent a message back, in which it may have changed the words. */
export function noteEcho(message: ChatMessage): void {
  const isGroup = Number(message.group_id) > 0
  const id = Number(isGroup ? message.group_id : message.to_id)
  noteArrival({ id, isGroup }, message, true)
}

function noteArrival(chat: Chat, message: ChatMessage, inOtherWords = false): void {
  const { content } = message
  const candidates = sentTo(chat).filter(
    ({ fields, last }) => kindOf(fields) === kindOf(message) && isNewer(message, last),
  )
  const sent =
    candidates.find(({ fields }) => fields.content === content) ??
    candidates.find(({ isBack }) => inOtherWords && !isBack)
  if (!sent) return
  // No message stands for two.
  for (const other of candidates.slice(candidates.indexOf(sent))) other.last = message
  if (sent.isBack) takeBack(chat, content)
  remove(sent)
  sent.settle?.(true)
}

function isNewer(message: ChatMessage, last?: LastMessage): boolean {
  if (!last) return true
  const isSame = keyOf(message) === keyOf(last)
  return !isSame && Number(message.create_time) >= Number(last.create_time)
}

/** The text has arrived after all: it leaves the chat's field, unless the member has gone on with it. */
function takeBack({ id, isGroup }: Chat, text: string): void {
  const conversation = findConversation(id, isGroup)
  const { draft, givenBack } = conversation ?? {}
  if (conversation && draft && draft === givenBack)
    writeDraft(conversation, draft.replace(text, ''))
}

function writeDraft(conversation: Conversation, draft: string): void {
  conversation.draft = conversation.givenBack = draft
  saveConversationList()
}

/** Whether these newest messages of a chat all came after something that is overdue. */
export const areAllNewer = (chat: Conversation, newest: ChatMessage[]) =>
  overdueIn(chat).some(({ last }) => last && newest.every((message) => isNewer(message, last)))

const overdueIn = (chat: Conversation) =>
  sentTo(chat).filter(({ overdue, isBack }) => overdue && !isBack)

/** The newest messages of a chat tell what has arrived; what is overdue and not among them has not. */
export function judgeSent(chat: Conversation, newest: ChatMessage[]): void {
  for (const message of newest) {
    if (Number(message.from_id) === Number(state.currentUserId)) noteArrival(chat, message)
  }
  const lost = overdueIn(chat)
  if (lost.length) void showToast('消息未送达，请检查网络后重试')
  lost.forEach(giveBack)
}

/** The service answers in turn, and a refusal does not name its message. */
export function noteRefusal(): void {
  const refused = sentMessages.find(({ settle, isBack }) => settle && !isBack)
  if (refused) giveBack(refused)
}

/** What was typed comes back, after what came back before it and before what was written meanwhile. */
export function giveBack(sent: SentMessage): void {
  const { friend_id = 0, type, content = '' } = sent.fields
  const conversation = findConversation(friend_id, type === 'group')
  if (sent.typed && conversation) {
    const { draft = '' } = conversation
    const backs = sentTo(conversation).filter(({ isBack }) => isBack)
    const before = backs.map(({ fields }) => fields.content).join('')
    const place = draft.startsWith(before) ? before.length : 0
    writeDraft(conversation, draft.slice(0, place) + content + draft.slice(place))
    sent.isBack = true
    store()
  } else remove(sent)
  sent.settle?.(false)
}

/** After a new start or a new login. */
export function recallSent(): void {
  if (sentMessages.length) return
  const stored = keptChats<SentMessage>('sentTexts') ?? []
  sentMessages.push(...stored.map((sent) => ({ ...sent, overdue: true })))
}

/** Nobody waits any longer; the phone keeps what was typed. */
export function dismissSent(): void {
  for (const { settle } of sentMessages.splice(0)) settle?.(false)
}
