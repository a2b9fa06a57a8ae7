/** Sums of yuan are compared in cents. */
export const inCents = (yuan: unknown) => Math.round(Number(yuan || 0) * 100)

const written = (cents: number) => (Math.max(0, cents) / 100).toFixed(2)

/** What a wallet can pay out, in yuan: "69.90". */
export const withdrawableOf = ({
  balance,
  freeze_amount,
}: { balance?: number; freeze_amount?: number } = {}): string =>
  written(inCents(balance) - inCents(freeze_amount))

/** Whether a typed text is a sum of money, with at most two decimals. */
export const isAmount = (text: string) => /^\d+(\.\d{0,2})?$/.test(text)

/** What is wrong with the amount that somebody wants to withdraw; empty when nothing is. */
export function amountFault(amount: string, most: string): string {
  if (!isAmount(amount)) return '输入金额格式不正确'
  return inCents(amount) > inCents(most) ? '超出最大提现金额' : ''
}

/** "138xxxx0001" */
export const maskedPhone = (phone = '') => `${phone.slice(0, 3)}xxxx${phone.slice(7)}`
