/*
 * Checks the label and the next step of a sign-up together, since both derive from the same order,
 * payment and capacity fields, and who is offered a members' class.
 */
import { expect, it } from 'vitest'
import { isOffered, signUpLabel, signUpStep } from './signUp'

const course = { buy_max: 3, buy_count: 1, is_limit: 0, is_buy: 0, is_pay: 0 }

// A limit of 0 means no limit, so 40 bookings leave the course open; an unpaid order leads to
// payment even when 3 of 3 places are taken.
it.each([
  [{}, '立即报名', 'checkout'],
  [{ buy_count: 3 }, '已满', undefined],
  [{ buy_max: 0, buy_count: 40 }, '立即报名', 'checkout'],
  [{ is_buy: 1 }, '去支付', 'pay'],
  [{ is_buy: 1, buy_count: 3 }, '去支付', 'pay'],
  [{ is_buy: 1, is_pay: 1 }, '已报名', 'order'],
  [{ is_buy: 1, is_pay: 1, buy_count: 3 }, '已报名', undefined],
  [{ is_buy: 0, is_pay: 1 }, '立即报名', 'checkout'],
])('knows what comes next for %o', (changes, label, step) => {
  const one = { ...course, ...changes }
  expect([signUpLabel(one), signUpStep(one)]).toEqual([label, step])
})

it('leaves a class for members to them', () => {
  expect([false, true].map((isVip) => isOffered({ ...course, is_limit: 1 }, isVip))).toEqual([
    false,
    true,
  ])
  expect(isOffered(course, false)).toBe(true)
})
