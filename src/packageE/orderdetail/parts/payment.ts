import { recordOf } from '@/common/answers'
import { ContinuePay } from '@/common/tool/mallPayment'
import type { MallOrderRecord } from '@/domains/mall/mallOrder'
import type { PaymentRequest } from '@/runtime/payment'

const ALIPAY = 1
const WXPAY = 2

/** Whether a provider takes the money; all else pays at once. */
export const paysOutside = (way: number) => way === ALIPAY || way === WXPAY

/** What the messenger's payment is asked with. */
const fields = ['appid', 'noncestr', 'package', 'partnerid', 'prepayid', 'timestamp', 'sign']

interface PaidAtOnce {
  /** 1: paid. */
  status: number
  orderid: number
}

/**
 * Continues the payment of an order: resolves what a provider is asked with, or how it went; nothing where
 * the buyer has left and was told why it was refused.
 */
export async function startPayment(
  order: MallOrderRecord,
  way: number,
): Promise<PaymentRequest | PaidAtOnce | undefined> {
  const { payid: orderid = '', name, zqid = '', price: total_price } = order
  const pay_way = { [ALIPAY]: 'alipay', [WXPAY]: 'wxpay' }[way] ?? way
  const payment = { pay_way, method: 'app', total_price, orderid, name, zqid }
  const resolved = await ContinuePay(payment)
  if (resolved === undefined) return undefined
  const answer = recordOf(resolved)
  if (!answer || (way === ALIPAY && !answer.data)) throw answer?.msg
  if (way === ALIPAY) return { provider: 'alipay', orderInfo: answer.data }
  if (way !== WXPAY) return { status: Number(answer.status), orderid: Number(answer.orderid) }
  const orderInfo = Object.fromEntries(fields.map((field) => [field, answer[field]]))
  return { provider: 'wxpay', orderInfo }
}
