/*
 * Checks which action each kind of order offers in each state.
 */
import { expect, it } from 'vitest'
import { orderAction, type OrderKind } from './orderActions'

/**
 * Joined, unpaid, cancelled, refunding and a state that no table knows; the expected actions stand
 * in this order.
 */
const states = [1, 0, -1, -2, 7]

it.each<[OrderKind, (string | undefined)[]]>([
  ['course', [undefined, 'cancel', 'delete', undefined, undefined]],
  ['match', ['refund', undefined, undefined, 'refundCancel', undefined]],
  ['camp', ['refund', 'cancel', 'delete', 'refundCancel', undefined]],
])('offers what can be done with the order of a %s in each state', (kind, actions) => {
  expect(states.map((state) => orderAction(kind, state)?.action)).toEqual(actions)
})
