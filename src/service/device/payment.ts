import { requestPayment, type PaymentProvider, type PaymentResult } from '@/runtime/payment'
import { deviceResult, type DeviceResult } from '@/values/deviceResult'

/** Pays an order with what the back end signed for the provider. */
export const Pay = (
  provider: PaymentProvider,
  orderInfo: unknown,
): Promise<DeviceResult<PaymentResult>> => deviceResult(requestPayment({ provider, orderInfo }))
