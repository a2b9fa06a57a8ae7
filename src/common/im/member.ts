import { storedUserInfo } from '@/common/userInfo'
import { storage } from '@/runtime/storage'
import { findConversation } from './conversations'
import { forgetMessagesOnTheWay } from './echoes'
import { readToken } from './login'
import { emptyConversation, state } from './state'

/** Goes on with the stored login and the chats that the phone keeps. */
export function takeUpMember(): void {
  const { id = 0 } = storedUserInfo()
  if (state.currentUserId && state.currentUserId !== id) forgetChats()
  state.currentUserId = id
  readToken()
  restoreChats()
}

/** Reads the stored lists; the open conversation stays open. */
function restoreChats(): void {
  state.friendList = storage.get('friendList') ?? []
  state.groupList = storage.get('groupList') ?? []
  const open = state.currentConversation
  state.conversationList = storage.get('conversationList') ?? state.conversationList
  if (!open.id) return
  const stored = findConversation(open.id, open.isGroup)
  if (stored) state.conversationList.splice(state.conversationList.indexOf(stored), 1, open)
  else state.conversationList.unshift(open)
}

/** Forgets what belongs to the member who was logged in. */
export function forgetChats(): void {
  clearTimeout(state.updateUnreadChecker)
  forgetMessagesOnTheWay()
  const lists = { conversationList: [], friendList: [], groupList: [] }
  Object.assign(state, lists, {
    conversationsKnown: false,
    currentConversation: emptyConversation(),
  })
  for (const [name, list] of Object.entries(lists)) storage.set(name, list)
}
