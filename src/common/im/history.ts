import { listOf } from '@/common/answers'
import { config } from '@/common/config'
import { askChat } from './askChat'
import { state } from './state'
import type { ChatId, ChatMessage, Conversation } from './types'

const PAGE_SIZE = 10

interface PeerIds {
  friend_id: ChatId
  group_id: ChatId
}

async function askPage({ isGroup }: Conversation, ids: PeerIds, page: number) {
  const address = isGroup ? config.chatGroupHistory : config.chatHistory
  const found = await askChat<object>('GET', address, { ...ids, size: PAGE_SIZE, page })
  return found && listOf<ChatMessage>(found, 'data')
}

const loading = new WeakSet<Conversation>()

/** Loads the newest messages, those too that were missed while the connection was down. */
export async function loadNewest(conversation: Conversation): Promise<void> {
  if (loading.has(conversation)) return
  loading.add(conversation)
  const { id } = conversation
  const page = await askPage(conversation, { friend_id: id, group_id: id }, 1)
  loading.delete(conversation)
  if (page) joinNewest(conversation, page)
}

/** Older messages stay when the page continues them, and so does what came after the page was made. */
export function joinNewest(conversation: Conversation, page: ChatMessage[]): void {
  const { msgList, msgPage } = conversation
  const known = new Map(msgList.map((message) => [message.message_id, message]))
  const onPage = new Set(page.map(({ message_id }) => message_id))
  const start = msgList.findIndex(({ message_id }) => onPage.has(message_id))
  const continues = msgPage > 0 && start >= 0
  if (!continues) conversation.msgPage = 1
  for (const { message_id, message_type } of page) {
    const shown = known.get(message_id)
    if (shown) shown.message_type = message_type
  }
  if (continues && page.every(({ message_id }) => known.has(message_id))) return

  const pageEnd = Number(page.at(-1)?.create_time ?? 0)
  conversation.msgList = [
    ...(continues ? msgList.slice(0, start) : []),
    ...page.map((message) => known.get(message.message_id) ?? message),
    ...msgList.filter(
      ({ message_id, create_time }) => !onPage.has(message_id) && Number(create_time) >= pageEnd,
    ),
  ]
}

/**
 * Loads older messages of the open conversation. The pages move with every new message, so that a page
 * may bring nothing but known ones: then the next one is asked for.
 */
export async function loadHistory(): Promise<void> {
  const conversation = state.currentConversation
  if (state.historyLoading || !conversation.id) return
  state.historyLoading = true
  while (await addOlderPage(conversation));
  state.historyLoading = false
}

/** True when the page held only messages that are there already. */
async function addOlderPage(conversation: Conversation): Promise<boolean> {
  const next = conversation.msgPage + 1
  const { user, group } = conversation
  const page = await askPage(conversation, { friend_id: user.id, group_id: group?.id ?? '' }, next)
  const wasClosed = conversation.msgPage !== next - 1
  if (!page?.length || wasClosed) return false
  const known = new Set(conversation.msgList.map(({ message_id }) => message_id))
  const older = page.filter(({ message_id }) => !known.has(message_id))
  conversation.msgPage = next
  if (older.length) conversation.msgList = [...older, ...conversation.msgList]
  return !older.length
}

export function clearHistory(): void {
  state.currentConversation.msgList = []
  state.currentConversation.msgPage = 0
}

/** What came while the connection was down is loaded now, or when its conversation is opened. */
export function catchUp(): void {
  const open = state.currentConversation
  for (const conversation of state.conversationList) {
    if (conversation !== open) conversation.msgPage = 0
  }
  if (open.id) void loadNewest(open)
}
