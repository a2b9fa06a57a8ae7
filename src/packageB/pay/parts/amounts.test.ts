/*
 * Prices orders with one deduction or several and checks the price as text and the discount as a
 * number.
 */
import { expect, it } from 'vitest'
import { priceOrder } from './amounts'

// A balance of 50 at rate 0.9 pays 50 of 100 and 10 is waived, which leaves 40.00. For the cents,
// 19.99 - 10 - 1.999 is 7.991, so 7.99.
it.each([
  ['a coupon', 100, { coupon: 30 }, '70.00', 30],
  ['a fund that pays a part', 100, { fund: { balance: 50, rate: 0.9 } }, '40.00', 0],
  ['a fund that pays all it may', 100, { fund: { balance: 200, rate: 0.9 } }, '0.00', 0],
  ['the fund before a coupon', 100, { coupon: 30, fund: { balance: 50, rate: 0.9 } }, '40.00', 0],
  ['an empty fund', 100, { coupon: 30, fund: { balance: 0, rate: 0.9 } }, '70.00', 30],
  ['more deductions than it costs', 19.9, { coins: 9.9, coupon: 30 }, '0.00', 19.9],
  ['cents', 19.99, { fund: { balance: 10, rate: 0.9 } }, '7.99', 0],
])('prices an order with %s', (_name, total, deductions, price, discount) => {
  // The amounts paid and waived by the fund are not compared here.
  expect(priceOrder(total, deductions)).toMatchObject({ price, discount })
})
