/*
 * Covers how sortMessages parts a room's messages into comments and the rest, and how it caps the
 * comments.
 */
import { expect, it } from 'vitest'
import type { ChatMessage } from '@/common/im'
import { sortMessages } from './messages'

it('takes for a comment what names no other kind', () => {
  // The first three give a falsy first value, so kindOf falls back to 'comment'; the number 10001
  // is truthy and lands in msgAction.
  const extras = [undefined, [], [''], ['comment'], ['like'], ['income'], ['out'], [10001]]
  const messages = extras.map((extra, id) => ({ id, extra }) as ChatMessage)
  const { msgList, msgAction } = sortMessages(messages)
  expect(msgList.map(({ id }) => id)).toEqual([0, 1, 2, 3])
  expect(msgAction.map(({ id }) => id)).toEqual([4, 5, 6, 7])
})

it('leaves out old comments, however many likes came since', () => {
  // The cap of 200 applies after filtering, so 250 comments leave ids 50 to 249.
  const comments = Array.from({ length: 250 }, (_, id) => ({ id }) as ChatMessage)
  const likes = Array.from({ length: 300 }, () => ({ extra: ['like'] }) as ChatMessage)
  const { msgList } = sortMessages([...comments, ...likes])
  expect([msgList.length, msgList[0].id, msgList.at(-1)!.id]).toEqual([200, 50, 249])
})
