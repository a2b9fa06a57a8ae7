// @vitest-environment happy-dom
import { expect, it } from 'vitest'
import { classAction } from './teamClass'

// The order of the checks matters: a joined member is not asked to pay despite order 7, and an
// open order comes before booking. An empty `order_id` means no order.
it.each([
  ['has a place', { isJoined: true, order_id: 7, canBook: true }, 'joined'],
  ['has not paid yet', { order_id: 7, canBook: true }, 'pay'],
  ['can still come', { order_id: '', canBook: true }, 'book'],
  ['is too late', { order_id: '', canBook: false }, 'closed'],
])('offers a member who %s what fits', (_who, standing, action) => {
  expect(classAction(standing)).toBe(action)
})
