import type { CheckoutGoods, OrderRequest } from '@/domains/paying/checkout'

/** What a selling page hands to the checkout. */
export interface HandOff {
  goodsInfo: CheckoutGoods
  orderInfo: OrderRequest
}

/** Undefined unless the text names an order. */
export function readHandOff(text = ''): HandOff | undefined {
  try {
    const { goodsInfo, orderInfo } = JSON.parse(text)
    return orderInfo?.type ? { goodsInfo: { ...goodsInfo }, orderInfo } : undefined
  } catch {
    return undefined
  }
}
