/*
 * Checks which typed texts count as a payable amount, and that a coupon cannot push the rest below
 * zero.
 */
import { expect, it } from 'vitest'
import { amountLeft, payableAmount } from './amount'

// '1e3' would be 1000 to Number, but the pattern admits just digits and up to two decimals.
it.each([
  ['12.5', 12.5],
  [' 50 ', 50],
  ['0.01', 0.01],
  ['0.001', undefined],
  ['12.345', undefined],
  ['0', undefined],
  ['-5', undefined],
  ['1e3', undefined],
  ['1.2.3', undefined],
  ['', undefined],
])('takes the amount %o as %o', (typed, amount) => expect(payableAmount(typed)).toBe(amount))

it('never goes below nothing', () => {
  expect([amountLeft(50, 10), amountLeft(50, 60), amountLeft(0)]).toEqual(['40.00', '0.00', '0.00'])
})
