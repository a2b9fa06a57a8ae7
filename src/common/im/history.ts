import { config } from '@/common/config'
import { reactive } from 'vue'
import { askChatRows } from './askChat'
import { keyOf } from './messageKey'
import { areAllNewer, judgeSent } from './sentMessages'
import { state } from './state'
import { ChatMessageType, type ChatId, type ChatMessage, type Conversation } from './types'

const PAGE_SIZE = 10
/** A page that takes longer is asked for once more; the first answer counts. */
const PATIENCE = 8000
/** Where a sent message is not found by then, it did not arrive. */
const FURTHEST_PAGE = 20

interface PeerIds {
  friend_id: ChatId
  group_id: ChatId
}

async function askPage({ isGroup }: Conversation, ids: PeerIds, page: number) {
  const address = isGroup ? config.chatGroupHistory : config.chatHistory
  const ask = () => askChatRows<ChatMessage>(address, { ...ids, size: PAGE_SIZE, page })
  let timer: ReturnType<typeof setTimeout> | undefined
  const secondTry = new Promise<ReturnType<typeof ask>>((resolve) => {
    timer = setTimeout(() => resolve(ask()), PATIENCE)
  })
  const found = await Promise.race([ask(), secondTry])
  clearTimeout(timer)
  return found
}

/** The conversations whose newest messages are on their way, each with the request that counts. */
const newestAsked = reactive(new Map<Conversation, symbol>())

export const isLoadingNewest = (conversation: Conversation) => newestAsked.has(conversation)

const newestMissing = reactive(new Set<Conversation>())

/** Whether the newest messages were asked for and did not come. */
export const missesNewest = (conversation: Conversation) => newestMissing.has(conversation)

/** Loads the newest messages, those too that were missed while the connection was down. */
export async function loadNewest(conversation: Conversation): Promise<void> {
  const asked = Symbol('newest messages')
  newestAsked.set(conversation, asked)
  newestMissing.delete(conversation)
  const page = await askNewest(conversation, 1)
  if (newestAsked.get(conversation) !== asked) return
  newestAsked.delete(conversation)
  if (!page) return void newestMissing.add(conversation)
  joinNewest(conversation, page)
  await findSent(conversation, page)
}

const askNewest = (conversation: Conversation, page: number) => {
  const { id } = conversation
  return askPage(conversation, { friend_id: id, group_id: id }, page)
}

/** Looks as far back as the member's last messages were sent; where a page fails, nothing is decided. */
async function findSent(conversation: Conversation, newest: ChatMessage[]): Promise<void> {
  for (let page = 2; page <= FURTHEST_PAGE && areAllNewer(conversation, newest); page++) {
    const older = await askNewest(conversation, page)
    if (!older) return
    if (!older.length) break
    newest = [...older, ...newest]
  }
  judgeSent(conversation, newest)
}

/** Older messages stay when the page continues them, and so does what came after the page was made. */
function joinNewest(conversation: Conversation, page: ChatMessage[]): void {
  const { msgList, msgPage } = conversation
  const known = new Map(msgList.map((message) => [keyOf(message), message]))
  const onPage = new Set(page.map(keyOf))
  const start = msgList.findIndex((message) => onPage.has(keyOf(message)))
  const continues = msgPage > 0 && start >= 0
  if (!continues) conversation.msgPage = 1
  for (const message of page) {
    const shown = known.get(keyOf(message))
    if (Number(message.message_type) === ChatMessageType.recalled && shown) {
      shown.message_type = ChatMessageType.recalled
    }
  }
  if (continues && page.every((message) => known.has(keyOf(message)))) return

  const pageEnd = Number(page.at(-1)?.create_time ?? 0)
  conversation.msgList = [
    ...(continues ? msgList.slice(0, start) : []),
    ...page.map((message) => known.get(keyOf(message)) ?? message),
    ...msgList.filter(
      (message) => !onPage.has(keyOf(message)) && Number(message.create_time) >= pageEnd,
    ),
  ]
}

/**
 * Loads older messages of the open conversation. The pages move with every new message, so that a page
 * may bring nothing but known ones: then the next one is asked for, unless it is the same again.
 */
export async function loadHistory(): Promise<void> {
  const conversation = state.currentConversation
  if (state.historyLoading || !conversation.id) return
  state.historyLoading = true
  let page = await addOlderPage(conversation)
  while (page?.isKnown) {
    const next = await addOlderPage(conversation)
    if (next?.keys === page.keys) break
    page = next
  }
  if (conversation === state.currentConversation) state.historyLoading = false
}

/** Undefined when there was no page, or the conversation was closed meanwhile. */
async function addOlderPage(conversation: Conversation) {
  const next = conversation.msgPage + 1
  const { user, group } = conversation
  const page = await askPage(conversation, { friend_id: user.id, group_id: group?.id ?? '' }, next)
  const wasClosed = conversation.msgPage !== next - 1
  if (!page?.length || wasClosed) return undefined
  const known = new Set(conversation.msgList.map(keyOf))
  const older = page.filter((message) => !known.has(keyOf(message)))
  conversation.msgPage = next
  if (older.length) conversation.msgList = [...older, ...conversation.msgList]
  return { isKnown: !older.length, keys: page.map(keyOf).join() }
}

/** Drops a conversation's messages, the open one's unless another is named. */
export function clearHistory(conversation = state.currentConversation): void {
  newestAsked.delete(conversation)
  Object.assign(conversation, { msgList: [], msgPage: 0 })
}

/** What came while the connection was down is loaded now, or when its conversation is opened. */
export function catchUp(): void {
  const open = state.currentConversation
  for (const conversation of state.conversationList) {
    if (conversation !== open) conversation.msgPage = 0
  }
  if (open.id) void loadNewest(open)
}
