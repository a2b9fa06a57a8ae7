import { toRaw } from 'vue'
import { config } from '@/common/config'
import { setBadge } from '@/runtime/badge'
import { removeTabBadge, setTabBadge } from '@/runtime/tabBadges'
import { askChat, askChatRows } from './askChat'
import {
  addConversation,
  describePeer,
  findConversation,
  saveConversationList,
  showLastMessage,
} from './conversations'
import { keepChats } from './keptChats'
import { SocketStatus, state, watchMember } from './state'
import {
  MESSAGE_TAB,
  UNLISTED_GROUP,
  type ChatId,
  type FriendEntry,
  type GroupEntry,
} from './types'

const DELAY = 500
/** After this time a list that did not come is asked for again. */
const RETRY = 10_000

/** Messages that keep coming have the lists read so often. */
const MESSAGES_SHARE = 3000

/** When the next refresh is due, by a clock that nobody sets. */
let dueAt = 0
/** Messages have come that no refresh has counted. */
let hasNews = false
let newsCountedAt = -MESSAGES_SHARE

/** Refreshes the unread counts in a moment; further calls until then cost nothing. */
export function updateUnread(): void {
  refreshIn(DELAY)
}

/** As `updateUnread`, for a message that has come: those that follow soon wait for each other. */
export function countNews(): void {
  hasNews = true
  const now = performance.now()
  const delay = Math.max(DELAY, newsCountedAt + MESSAGES_SHARE - now)
  if (!state.updateUnreadChecker || dueAt > now + delay) refreshIn(delay)
}

function refreshIn(delay: number): void {
  clearTimeout(state.updateUnreadChecker)
  dueAt = performance.now() + delay
  state.updateUnreadChecker = setTimeout(() => {
    state.updateUnreadChecker = undefined
    if (hasNews) newsCountedAt = performance.now()
    hasNews = false
    void refreshUnread()
  }, delay)
}

let lastAsked = 0
/** The refresh whose counts are shown: an older one that answers later is dropped. */
let shown = 0

/** A list that could not be loaded leaves its conversations and their counts as they were. */
async function refreshUnread(): Promise<void> {
  const isSameMember = watchMember()
  const asked = ++lastAsked
  const groups = await askChatRows<GroupEntry>(config.chatGroupList)
  const friends = await askChatRows<FriendEntry>(config.chatFriendList)
  if (!isSameMember()) return
  // A new connection refreshes by itself.
  const isConnected = state.socketStatus === SocketStatus.open
  if (!(groups && friends) && isConnected && !state.updateUnreadChecker) refreshIn(RETRY)
  if ((!groups && !friends) || asked < shown) return
  shown = asked
  state.conversationsKnown ||= Boolean(groups && friends)

  if (groups) {
    state.groupList = groups.map((entry) => ({ ...entry, isGroup: true }))
    keepChats('groupList', toRaw(state.groupList))
  }
  if (friends) {
    state.friendList = friends.map((entry) => ({ ...entry, isGroup: false }))
    keepChats('friendList', toRaw(state.friendList))
  }

  const entries = [
    ...(groups ? toRaw(state.groupList) : []),
    ...(friends ? toRaw(state.friendList) : []),
  ]
  if (groups && friends && !entries.length) {
    for (const conversation of state.conversationList) conversation.unread = 0
  }
  entries.filter(isListed).forEach(applyEntry)
  if (groups) noteLeftGroups()
  showBadges(alertingMessages())
  saveConversationList()
}

const isListed = (entry: FriendEntry | GroupEntry) =>
  !entry.isGroup || entry.type !== UNLISTED_GROUP

/** What an entry leaves out is no longer there: a remark that was taken back, a picture. */
const nothing = { nickname: '', avatar: '', image: '' }

function applyEntry(entry: FriendEntry | GroupEntry): void {
  const { isGroup, count } = entry
  const id: ChatId = entry.friend_id || entry.id
  const unread = Number(count ?? 0)
  const known = findConversation(id, isGroup)
  if (!known && !unread && count !== undefined) return

  const conversation = known ?? addConversation(id, isGroup)
  const name = isGroup ? {} : { user_nickname: entry.member_name }
  describePeer(conversation, { ...nothing, ...entry, ...name })
  conversation.unread = unread
  if (unread) conversation.invisible = false
  const last = entry.last_msg ?? entry.last_message
  if (last) showLastMessage(conversation, last)
}

/** The member may have left a group on another phone, or come back to it. */
function noteLeftGroups(): void {
  const ids = new Set(toRaw(state.groupList).map(({ id }) => Number(id)))
  for (const { id, group } of state.conversationList) {
    if (group?.isGroup) group.left = !ids.has(id)
  }
}

const alertingMessages = () =>
  [...toRaw(state.groupList), ...toRaw(state.friendList)]
    .filter((entry) => isListed(entry) && Number(entry.is_disturb) === 1)
    .reduce((total, { count }) => total + Number(count ?? 0), 0)

function showBadges(total: number): void {
  setBadge(total)
  if (total) setTabBadge(MESSAGE_TAB, String(total))
  else removeTabBadge(MESSAGE_TAB)
}

/** Marks a conversation read, the open one when none is named. */
export async function readMsg({ cid, isGroup }: { cid: ChatId; isGroup?: boolean }): Promise<void> {
  const { group, user } = state.currentConversation
  const ids = Number(cid)
    ? { group_id: cid, friend_id: cid }
    : { group_id: group?.id ?? '', friend_id: user.id }
  const address = isGroup ? config.chatGroupReadMsg : config.chatReadMsg
  if (await askChat('POST', address, ids)) updateUnread()
}
