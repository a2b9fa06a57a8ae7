// @vitest-environment happy-dom
import { afterEach, expect, it, vi } from 'vitest'
import { bus } from '@/runtime/bus'
import { postLike } from './postLike'
import { request } from '@/common/request'

// The refused like below ends in showFailure, which the mock keeps from showing anything.
vi.mock('@/common/showFailure')
const send = vi.spyOn(request, 'send')
afterEach(() => send.mockReset())

const post = { id: 7, like: 0, like_num: 3 }
/**
 * Cards made without an argument share one post object, yet each keeps its own `on` and `count`.
 */
const followed = (record = post) => {
  const like = postLike()
  like.follow(record)
  return like
}
/**
 * Plays another page that tells of post 7; the event name must end in the id that the card
 * follows.
 */
const change = (record: object | undefined, count: number) =>
  bus.emit('dynamic-detail-like-num-change-7', record, count)

it('shows a like on every open card of the post, and a card that is gone takes no other along', async () => {
  const cards = [followed(), followed(), followed()]
  const other = followed({ ...post, id: 8 })
  // This card stops listening before the like, so it keeps its 0 and 3 while the two others go to
  // 4.
  cards[2].leave()
  send.mockResolvedValue({})
  await cards[0].toggle()
  expect(send.mock.calls[0][1]).toMatchObject({ article_id: 7, status: 1 })
  expect(cards.map(({ on, count }) => [on, count])).toEqual([
    [true, 4],
    [true, 4],
    [false, 3],
  ])
  expect(other).toMatchObject({ on: false, count: 3 })
})

it('sends a second tap only after the answer, and stays as it is when refused', async () => {
  const like = followed()
  send.mockRejectedValue('该动态不存在或已删除')
  // Both taps come before the refusal, so the guard lets one request through. The card changes on
  // the event that follows a successful send, so a refusal leaves nothing to take back.
  await Promise.all([like.toggle(), like.toggle()])
  expect(send).toHaveBeenCalledTimes(1)
  expect(like).toMatchObject({ on: false, count: 3 })
})

it.each([
  ['the state of the post itself', { interactiveinfo: { like: 1 } }, 3, { on: true, count: 3 }],
  ['an unlike while others liked', { interactiveinfo: { like: 0 } }, 5, { on: false, count: 5 }],
  ['a grown count alone', undefined, 4, { on: true, count: 4 }],
  ['a count below nothing', undefined, -1, { on: false, count: 0 }],
])('hears %s', (_name, record, count, expected) => {
  // The card starts off with a count of 3. Without a record, 4 is more than 3 and turns it on,
  // while -1 leaves it off and is raised to 0.
  const like = followed()
  change(record, count)
  expect(like).toMatchObject(expected)
})
