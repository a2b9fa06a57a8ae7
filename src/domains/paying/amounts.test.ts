/*
 * Checks withdrawal sums that are reckoned in whole cents: 100.1 less 30.2 is 10010 - 3020 = 6990
 * cents, written "69.90" without a binary fraction.
 */
import { expect, it } from 'vitest'
import { amountFault, withdrawableOf } from './amounts'

it.each([
  [{ balance: 100, freeze_amount: 30 }, '70.00'],
  [{ balance: 100.1, freeze_amount: 30.2 }, '69.90'],
  [{ balance: 10, freeze_amount: 30 }, '0.00'],
  [undefined, '0.00'],
])('%o can be withdrawn as %s', (balance, amount) => {
  expect(withdrawableOf(balance)).toBe(amount)
})

// The form is judged before the limit: "69.904" would round to 6990 cents and pass as "69.90".
it.each([
  ['6', '50', ''],
  ['12.', '50', ''],
  ['69.9', '69.90', ''],
  ['69.91', '69.90', '超出最大提现金额'],
  ['69.904', '69.90', '输入金额格式不正确'],
  ['100', '50', '超出最大提现金额'],
  ['.5', '50', '输入金额格式不正确'],
  ['-1', '50', '输入金额格式不正确'],
  ['', '50', '输入金额格式不正确'],
])('%s of %s: %s', (amount, most, fault) => {
  expect(amountFault(amount, most)).toBe(fault)
})
