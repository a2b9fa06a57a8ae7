/*
 * Checks the order in which emojis are kept, both returned and stored. A new one reverses the row,
 * nine are cut to eight by dropping the oldest, and a known one turns the row among replies alone.
 */
import { expect, it } from 'vitest'
import { storage } from '@/runtime/storage'
import { rememberAmongReplies, rememberUnderPost } from './recentEmoji'

it.each([
  [rememberUnderPost, 'abc', 'd', 'dcba'],
  [rememberUnderPost, 'dcba', 'e', 'eabcd'],
  [rememberUnderPost, 'abc', 'b', 'abc'],
  [rememberUnderPost, 'abcdefgh', 'i', 'ihgfedcb'],
  [rememberAmongReplies, 'abc', 'd', 'dcba'],
  [rememberAmongReplies, 'abc', 'b', 'cba'],
])('%o puts %s and then %s in order', (remember, known, emoji, recent) => {
  storage.set('enjoy', [...known])
  expect(remember(emoji).join('')).toBe(recent)
  expect(storage.get<string[]>('enjoy')!.join('')).toBe(recent)
})
