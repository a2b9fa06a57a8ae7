import settings from '@settings'
import { sendRequest } from './http.ts'
import { showDialog } from './prompts.ts'
import { askProvider, hasProviders } from './providers.ts'

const providers = { wxpay: '微信支付', alipay: '支付宝' }

export type PaymentProvider = keyof typeof providers

export interface PaymentRequest {
  provider: PaymentProvider
  /** What the back end signed for the provider: a text or a record. */
  orderInfo: unknown
}

export interface PaymentResult {
  provider: PaymentProvider
  /** The provider's number of the payment. */
  transaction: string
}

/** Lets the user pay; rejects when the payment is refused, fails or is cancelled. */
export async function requestPayment({
  provider,
  orderInfo,
}: PaymentRequest): Promise<PaymentResult> {
  const name = providers[provider] ?? provider
  // A provider would tell by itself why nothing is paid.
  if (!hasProviders) await showDialog({ content: `此版本暂不支持${name}`, showCancel: false })
  await askProvider({ provider: name, action: '确认付款' })
  const { data } = await sendRequest<{ code: number; msg: string; data: { transaction: string } }>({
    url: `${settings.sandbox}/sandbox/pay`,
    method: 'POST',
    data: { provider, orderInfo },
  })
  if (data?.code !== 1) throw new Error(data?.msg ?? '支付失败')
  return { provider, transaction: data.data.transaction }
}
