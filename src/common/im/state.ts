import { reactive, type Raw } from 'vue'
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
export const state = reactive({
  friendList: [] as FriendEntry[],
  groupList: [] as GroupEntry[],
  conversationList: [] as Conversation[],
  /** The one that is open in the chat page; its id is 0 when none is. */
  currentConversation: emptyConversation(),
  /** A page of older messages is on its way. */
  historyLoading: false,

  currentUserId: 0,
  currentUserToken: null as string | null,

  socket: undefined as Raw<WebSocket> | undefined,
  socketStatus: SocketStatus.none as number,
  networkConnected: false,
  /** The app is in front. */
  front: true,
  /** The member picks a file or a place, for which the app may leave the front for a moment. */
  choosing: false,
  lastHeartBeatTime: 0,
  heartBeatChecker: undefined as Timer | undefined,
  retryTimer: undefined as Timer | undefined,
  updateUnreadChecker: undefined as Timer | undefined,
})

/** Gives the way to ask later whether the same member is still logged in. */
export function watchMember(): () => boolean {
  const id = state.currentUserId
  return () => state.currentUserId === id
}
