import { toFixed } from '@/values/numbers'

/** A typed amount in yuan, as it can be paid; undefined for what is none. */
export function payableAmount(typed: string): number | undefined {
  const text = typed.trim()
  const amount = /^\d+(\.\d{0,2})?$/.test(text) ? Number(text) : 0
  return amount > 0 ? amount : undefined
}

/** What is left of an amount after a coupon. */
export const amountLeft = (amount: number, coupon = 0) =>
  toFixed(Math.max(0, Number(toFixed(amount)) - coupon))
