import { reactive } from 'vue'
import type { Conversation, FriendEntry, GroupEntry } from './types'

export const SocketStatus = { none: 0, open: 1, closed: 2, connecting: 3 } as const

type Timer = ReturnType<typeof setTimeout>

export const emptyConversation = (): Conversation => ({
  id: 0,
  isGroup: false,
  user: { id: 0 },
  unread: 0,
  msgList: [],
  msgPage: 0,
  lastMsgLabel: '',
  lastMsgTime: '',
  lastMsgType: 0,
})

/** What the chat knows; pages read it and change it by the operations alone. */
interface ChatState {
  friendList: FriendEntry[]
  groupList: GroupEntry[]
  conversationList: Conversation[]
  /** The back end has told of the member's conversations. */
  conversationsKnown: boolean
  /** The one that is open in the chat page; its id is 0 when none is. */
  currentConversation: Conversation
  /** A page of older messages is on its way. */
  historyLoading: boolean

  currentUserId: number
  currentUserToken: string | null

  socket?: WebSocket
  socketStatus: number
  networkConnected: boolean
  /** The app is in front. */
  front: boolean
  /** The member picks a file or a place, for which the app may leave the front for a moment. */
  choosing: boolean
  lastHeartBeatTime: number
  heartBeatChecker?: Timer
  retryTimer?: Timer
  updateUnreadChecker?: Timer
}

export const state: ChatState = reactive<ChatState>({
  friendList: [],
  groupList: [],
  conversationList: [],
  conversationsKnown: false,
  currentConversation: emptyConversation(),
  historyLoading: false,

  currentUserId: 0,
  currentUserToken: null,

  socketStatus: SocketStatus.none,
  networkConnected: false,
  front: true,
  choosing: false,
  lastHeartBeatTime: 0,
})

/** Whether the back end has yet to tell a member whom they know and talk with. */
export const awaitsChats = () => Boolean(state.currentUserId) && !state.conversationsKnown

/** Gives the way to ask later whether the same member is still logged in. */
export function watchMember(): () => boolean {
  const id = state.currentUserId
  return () => state.currentUserId === id
}
