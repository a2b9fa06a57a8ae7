import { config } from '@/common/config'
import { askChat } from './askChat'
import {
  addConversation,
  describePeer,
  findConversation,
  saveConversationList,
} from './conversations'
import { clearHistory, isLoadingNewest, loadNewest } from './history'
import { takeUpMember } from './member'
import { emptyConversation, state } from './state'
import type { ChatId, ChatUser, Conversation } from './types'
import { readMsg } from './unread'

interface ConversationRequest {
  id: ChatId
  /** The other member or the group, the same as `id`. */
  user_id: ChatId
  isGroup?: boolean
}

/** Opens a conversation, also one that there never was. */
export function changeConversation({ id, user_id, isGroup = false }: ConversationRequest): void {
  makeCurrent(emptyConversation())
  if (!Number(user_id)) return
  // A chat can be the first page, which opens before the app has started the chat.
  if (!state.currentUserId) takeUpMember()
  const known = findConversation(id, isGroup)
  const conversation = known ?? addConversation(user_id, isGroup)
  makeCurrent(conversation)
  if (known) {
    known.invisible = false
    saveConversationList()
  } else {
    conversation.lastMsgTime = Date.now() / 1000
  }
  if (!(conversation.group ?? conversation.user).user_nickname) void loadPeer(conversation)
  if (!conversation.msgPage && !isLoadingNewest(conversation)) void loadNewest(conversation)
}

async function loadPeer(conversation: Conversation): Promise<void> {
  const { id, isGroup } = conversation
  const address = isGroup ? config.chatGroupDetail : config.chatFriendInfo
  const found = await askChat<Partial<ChatUser>>('GET', address, { friend_id: id, id })
  if (!found || !Object.keys(found).length) return
  const { im, ...peer } = found
  describePeer(conversation, isGroup ? peer : { ...peer, user_nickname: peer.member_name, ...im })
  saveConversationList()
}

/** Closes the open conversation; its messages are loaded anew the next time. */
export function quitCurrentConversation(): void {
  const { id, isGroup } = state.currentConversation
  if (id) void readMsg({ cid: id, isGroup })
  clearHistory()
  saveConversationList()
  makeCurrent(emptyConversation())
}

function makeCurrent(conversation: Conversation): void {
  state.currentConversation = conversation
  state.historyLoading = false
}
