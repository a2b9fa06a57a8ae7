import { expect, it } from 'vitest'
import type { OrderRecord } from '@/domains/orders/record'
import { discountSum } from './amounts'

it.each([
  ['what the venue waives for the fund', { fundDiscountRate: '0.90', fundPrice: '90.00' }, 10],
  ['coins and a coupon', { coinPrice: '5.00', couponPrice: '30.00' }, 35],
  ['a coupon of more than the price', { couponPrice: '150.00' }, 100],
])('an order of 100 yuan is reduced by %s', (_what, deductions, sum) => {
  const order = { originalPrice: '100.00', ...deductions } as OrderRecord
  expect(discountSum(order)).toBeCloseTo(sum)
})
