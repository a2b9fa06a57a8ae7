import { storedUserInfo } from '@/common/userInfo'
import { findConversation } from './conversations'
import { forgetKeptChats, keptChats } from './keptChats'
import { readToken } from './login'
import { dismissSent, recallSent } from './sentMessages'
import { emptyConversation, state } from './state'

/** Goes on with the stored login and the chats that the phone keeps; a visitor sees none of them. */
export function takeUpMember(): void {
  const { id = 0 } = storedUserInfo()
  if (state.currentUserId && state.currentUserId !== id) forgetChats()
  state.currentUserId = id
  readToken()
  if (id) restoreChats()
}

/** Reads the stored lists; the open conversation stays open. */
function restoreChats(): void {
  state.friendList = keptChats('friendList') ?? []
  state.groupList = keptChats('groupList') ?? []
  const open = state.currentConversation
  state.conversationList = keptChats('conversationList') ?? state.conversationList
  recallSent()
  if (!open.id) return
  const stored = findConversation(open.id, open.isGroup)
  if (stored) state.conversationList.splice(state.conversationList.indexOf(stored), 1, open)
  else state.conversationList.unshift(open)
}

/** Forgets what belongs to the member who was logged in. */
export function forgetChats(): void {
  putAwayChats()
  forgetKeptChats()
}

/** Nobody sees the chats any longer; the phone keeps them. */
export function putAwayChats(): void {
  clearTimeout(state.updateUnreadChecker)
  dismissSent()
  Object.assign(state, {
    updateUnreadChecker: undefined,
    conversationList: [],
    friendList: [],
    groupList: [],
    conversationsKnown: false,
    currentConversation: emptyConversation(),
  })
}
