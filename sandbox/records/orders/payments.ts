import { createHmac, randomBytes } from 'node:crypto'
import { refuse } from '../../answers.ts'
import type { Values } from '../../call.ts'
import { Collection } from '../collection.ts'

type PaymentProvider = 'wxpay' | 'alipay'

interface Payment {
  id: number
  provider: PaymentProvider
  /** In yuan. */
  amount: number
  paid: boolean
  /** What the payment is for becomes paid here, and nowhere else; it refuses when that is over. */
  onPaid: () => void
}

const payments = new Collection<Payment>()
const secret = randomBytes(16)

/**
 * Asks a provider for a payment. The answer is the signed order information that the app hands to
 * the provider: a record for "wxpay", a text for "alipay".
 *
 *     return orderInformation('wxpay', order.total, () => (order.status = 'paid'))
 */
export function orderInformation(
  provider: PaymentProvider,
  amount: number,
  onPaid: () => void,
): Record<string, string> | string {
  const payment = payments.add({ provider, amount, paid: false, onPaid })
  const fields = {
    appid: 'sandbox',
    partnerid: 'sandbox',
    prepayid: String(payment.id),
    package: 'Sign=WXPay',
    noncestr: randomBytes(8).toString('hex'),
    timestamp: String(Math.floor(Date.now() / 1000)),
  }
  const signed = { ...fields, sign: sign(fields) }
  return provider === 'wxpay' ? signed : String(new URLSearchParams(signed))
}

/** The provider has taken the money; called with what the app handed to it. */
export function completePayment(provider: string, orderInfo: unknown): { transaction: string } {
  const { sign: signature, ...fields } =
    typeof orderInfo === 'string'
      ? Object.fromEntries(new URLSearchParams(orderInfo))
      : { ...(orderInfo as Values) }
  const payment = payments.get(String(fields.prepayid))
  if (payment?.provider !== provider || signature !== sign(fields)) refuse('支付信息无效')
  if (payment.paid) refuse('订单已支付，请勿重复支付')
  payment.onPaid()
  payment.paid = true
  return { transaction: `${provider}-${payment.id}` }
}

function sign(fields: Values): string {
  const text = Object.keys(fields)
    .sort()
    .map((name) => `${name}=${fields[name]}`)
    .join('&')
  return createHmac('sha256', secret).update(text).digest('hex')
}
