import { recentEmojis } from '@/common/im/emojis'
import { storage } from '@/runtime/storage'

const MOST_RECENT = 8

function keep(emojis: string[]): string[] {
  const recent = [...new Set(emojis)].reverse().slice(0, MOST_RECENT)
  storage.set('enjoy', recent)
  return recent
}

/** Under a post, a new emoji turns the row round and comes first; a known one leaves it alone. */
export function rememberUnderPost(emoji: string): string[] {
  const known = recentEmojis('enjoy')
  return known.includes(emoji) ? known : keep([...known, emoji])
}

/** Among replies, every emoji turns the row round. */
export const rememberAmongReplies = (emoji: string): string[] =>
  keep([...recentEmojis('enjoy'), emoji])
