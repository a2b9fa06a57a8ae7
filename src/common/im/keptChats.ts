import { storage } from '@/runtime/storage'
import { state } from './state'

type ChatList = 'conversationList' | 'friendList' | 'groupList' | 'sentTexts'

/** Each entry names the member for whom it is kept. Those of older versions do not, and belong to whoever is logged in. */
type Kept<Row> = Row & { keptFor?: number }

/** Keeps a list of the member's; nothing of a visitor's. */
export function keepChats(list: ChatList, rows: readonly object[]): void {
  const { currentUserId } = state
  if (!currentUserId) return
  storage.set(
    list,
    rows.map((row) => ({ ...row, keptFor: currentUserId })),
  )
}

/** What is kept of a list for the member who is logged in. */
export function keptChats<Row>(list: ChatList): Row[] | undefined {
  const { currentUserId } = state
  return storage
    .get<Kept<Row>[]>(list)
    ?.filter(({ keptFor = currentUserId }) => keptFor === currentUserId)
    .map(({ keptFor: _member, ...row }) => row as Row)
}

export function forgetKeptChats(): void {
  const lists: ChatList[] = ['conversationList', 'friendList', 'groupList', 'sentTexts']
  for (const list of lists) storage.set(list, [])
}
