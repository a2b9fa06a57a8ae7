/*
 * Checks the label and the action of the button for pairs of activity status and order status,
 * including a negative status and one past the named ones.
 */
import { expect, it } from 'vitest'
import { joinButton } from './joinButton'

/**
 * 8 is neither paid nor unpaid, so at status 2 it gets the same button as no order.
 */
const [UNPAID, PAID, REFUNDED] = [0, 1, 8]

it.each([
  [0, PAID, undefined, undefined],
  [1, undefined, '未开始报名', undefined],
  [2, PAID, '已报名，等待开赛', 'wait'],
  [2, UNPAID, '去支付', 'pay'],
  [2, REFUNDED, '马上报名', 'enrol'],
  [2, undefined, '马上报名', 'enrol'],
  [3, PAID, '报名结束，等待活动开始', undefined],
  [3, UNPAID, undefined, undefined],
  [4, PAID, '开始运动', 'run'],
  [4, undefined, undefined, undefined],
  [5, PAID, '活动已结束', undefined],
  [9, undefined, undefined, undefined],
  [-1, undefined, '活动已结束', undefined],
])('at status %s with an order at %s the button is %s and does %s', (status, paid, label, act) => {
  // An undefined status in a row stands for no order at all, which is passed as null.
  const order = paid === undefined ? null : { id: 1, status: paid }
  const button = joinButton({ status, order })
  // Where there is no button, both values read as undefined.
  expect([button?.label, button?.act]).toEqual([label, act])
})
