/*
 * Checks the button's label and the effect of a tap side by side for the same view, since two
 * separate functions work them out and must be changed with both in mind.
 */
import { expect, it } from 'vitest'
import { showButtonText, teamStep } from './teamButton'

const leader = { is_me: 1, role: 1, status: 1 }
const member = { is_me: 1, role: 0, status: 1 }
const unpaid = { ...member, status: 0 }

// After the name come the team's state (0 ended, 1 open, 2 complete), its free seats, the viewer's
// seat, the label and the step.
it.each([
  ['the leader of a full team', 1, 0, leader, '团员已满', '团员已满'],
  ['an outsider of a full team', 1, 0, undefined, '支付以参团', '团员已满'],
  ['who must still pay in a full team', 1, 0, unpaid, '支付以参团', 'pay'],
  ['the leader', 1, 2, leader, '邀请好友参团', 'share'],
  ['an outsider', 1, 2, undefined, '一键参团', 'join'],
  ['who must still pay', 1, 2, unpaid, '支付以参团', 'pay'],
  ['who has paid', 1, 2, member, '已参团', '您已参加拼团'],
  ['the leader of a complete team', 2, 0, leader, '拼团成功', '拼团已成功'],
  ['an outsider of a complete team', 2, 0, undefined, '拼团成功', '拼团已成功'],
  ['the leader of an ended team', 0, 2, leader, '拼团已结束', '拼团已结束'],
  ['who must still pay in an ended team', 0, 2, unpaid, '拼团已结束', '拼团已经结束'],
])('offers %s', (_name, state, leftMember, own, label, step) => {
  const view = { state, leftMember, own }
  expect([showButtonText(view), teamStep(view)]).toEqual([label, step])
})
