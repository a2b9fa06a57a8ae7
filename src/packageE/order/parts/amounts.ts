import type { OrderRecord } from '@/domains/orders/record'

const yuan = (amount: unknown) => Number(amount) || 0

/** What the venue waives of an order that the sports fund pays. */
export function fundDiscount({ originalPrice, fundDiscountRate }: OrderRecord): number {
  const rate = yuan(fundDiscountRate)
  return rate ? yuan(originalPrice) * (1 - rate) : 0
}

/** What coins, a coupon and the fund's discount take off the price; a coupon takes no more than all. */
export const discountSum = (order: OrderRecord): number =>
  yuan(order.coinPrice) +
  Math.min(yuan(order.couponPrice), yuan(order.originalPrice)) +
  fundDiscount(order)
