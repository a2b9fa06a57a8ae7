import { toRaw } from 'vue'
import { keepChats } from './keptChats'
import { messageLabel } from './messageLabel'
import { emptyConversation, state } from './state'
import type { ChatGroup, ChatId, ChatMessage, ChatUser, Conversation } from './types'

/** Looks through the plain list: with a thousand conversations the reactive one takes its time. */
export function findConversation(id: ChatId, isGroup: boolean): Conversation | undefined {
  const index = toRaw(state.conversationList).findIndex(
    (one) => one.id !== 0 && one.id === Number(id) && Boolean(one.isGroup) === isGroup,
  )
  return state.conversationList[index]
}

/** Puts a new conversation at the front of the list. */
export function addConversation(id: ChatId, isGroup: boolean): Conversation {
  const conversation = { ...emptyConversation(), id: Number(id), isGroup }
  state.conversationList.unshift(conversation)
  const [added] = state.conversationList
  describePeer(added)
  return added
}

/** Takes a conversation off the list for good: the member has left the group. */
export function removeConversation({ id, isGroup }: Conversation): void {
  const gone = findConversation(id, isGroup)
  state.conversationList = state.conversationList.filter((one) => one !== gone)
  saveConversationList()
}

/** Adds what is known of the other side; its id stays the conversation's. */
export function describePeer(
  conversation: Conversation,
  known: Partial<ChatUser> | Partial<ChatGroup> = {},
): void {
  const { id, isGroup } = conversation
  if (!isGroup) {
    conversation.user = { ...conversation.user, ...known, id }
    return
  }
  const group = { ...conversation.group, ...known, id } as ChatGroup
  conversation.group = { ...group, user_nickname: group.name, avatar: group.image }
}

export function showLastMessage(conversation: Conversation, message: ChatMessage): void {
  conversation.lastMsgLabel = messageLabel(message)
  conversation.lastMsgTime = message.create_time
  conversation.lastMsgType = message.message_type
  conversation.lastMsgId = message.message_id ?? message.id
}

/** Newest first; the messages themselves are not stored. */
export function saveConversationList(): void {
  const time = ({ lastMsgTime }: Conversation) => Number(lastMsgTime) || 0
  state.conversationList.sort((one, other) => time(other) - time(one))
  keepChats(
    'conversationList',
    toRaw(state.conversationList)
      .filter(({ id }) => id)
      .map((conversation) => ({ ...toRaw(conversation), msgList: [], msgPage: 0 })),
  )
}
