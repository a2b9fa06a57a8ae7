import { toFixed } from '@/values/numbers'

/** The member's sports fund at a venue. */
export interface FundTerms {
  balance: number
  /** The share of the total that the fund may pay; the venue waives the rest. */
  rate: number
}

interface Deductions {
  /** Yuan paid in coins. */
  coins?: number
  /** What the coupon takes off. It does not go together with the fund. */
  coupon?: number
  /** Given when the fund is to be used. */
  fund?: FundTerms
}

interface Amounts {
  fundPaid: number
  fundWaived: number
  /** What is left to pay, two decimals. */
  price: string
  discount: number
}

/** What an order costs. Every deduction is taken from the goods' total, none from what another leaves. */
export function priceOrder(total: number, { coins = 0, coupon = 0, fund }: Deductions): Amounts {
  const fundPaid = fund ? Math.min(fund.balance, total * fund.rate) : 0
  const fundWaived = fund && fundPaid ? total * (1 - fund.rate) : 0
  const couponTaken = fundPaid ? 0 : coupon
  return {
    fundPaid,
    fundWaived,
    price: toFixed(Math.max(0, total - coins - couponTaken - fundPaid - fundWaived)),
    discount: Math.min(total, coins + couponTaken),
  }
}
