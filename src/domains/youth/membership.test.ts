/*
 * Checks which label, exit and next step follow from a student's status and dues in a club.
 */
import { expect, it } from 'vitest'
import { membershipActions } from './membership'

/**
 * Unpaid with a price above zero is what makes dues open; the free club below has a price of 0.
 */
const dues = { is_pay: 0, pay_price: 60 }

it.each([
  ['a member', { status: 1, is_pay: 1 }, '', '退出', ''],
  ['a member with open dues', { status: 1, ...dues }, '', '退出', ''],
  ['an applicant with open dues', { status: 0, ...dues }, '待支付', '取消加入', 'pay'],
  ['an applicant who has paid', { status: 0, is_pay: 1 }, '待审核', '取消加入', ''],
  ['an applicant at a free club', { status: 0, is_pay: 0, pay_price: 0 }, '待审核', '取消加入', ''],
  ['a refused student', { status: -1, is_pay: 1 }, '审核失败', '取消加入', 'reapply'],
  ['a refused student with open dues', { status: -1, ...dues }, '审核失败', '取消加入', 'reapply'],
])('tells how %s stands in a club', (_name, standing, label, exit, can) => {
  // The whole object is compared, so paying and reapplying are never offered together in these
  // rows.
  expect(membershipActions(standing)).toEqual({
    label,
    exit,
    canPay: can === 'pay',
    canReapply: can === 'reapply',
  })
})
