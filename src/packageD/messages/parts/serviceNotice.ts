import { pageAddress } from '@/runtime/address'
import { toFixed } from '@/values/numbers'
import type { Notice } from './notice'

/** The kinds of service notices. */
export const MSG_TYPES = { ORDER: 1, FEEDBACK: 10, SCHOOL_RUN: 11, SERVICE_MSG: 12 } as const

export interface ServiceContent {
  id?: number
  /** Of a payment: 1 went through the messenger. */
  type?: number
  price?: number | string
  name?: string
  order_type?: number
  order_type_name?: string
  /** Where a message of the platform leads. */
  url?: string
  url_type?: number
}

export type ServiceNotice = Notice<ServiceContent>

const MESSENGER_PAY = 1

/** What a payment was for, line by line. */
export function paymentLines({ more }: ServiceNotice): string[] {
  const { price, type, name, order_type_name } = more ?? {}
  return [
    `支付金额：￥${toFixed(Number(price) || 0)}`,
    `支付方式：${Number(type) === MESSENGER_PAY ? '微信' : '支付宝'}`,
    `支付对象：${name ?? ''}`,
    `支付说明：${order_type_name ?? ''}`,
    '订单备注：无',
  ]
}

/** The page that a notice leads to by its kind. */
export function noticePage({ type, more }: ServiceNotice): string | undefined {
  if (type === MSG_TYPES.ORDER) {
    return pageAddress('/packageE/order/detail', { type: more?.order_type, id: more?.id })
  }
  if (type === MSG_TYPES.FEEDBACK || type === MSG_TYPES.SCHOOL_RUN) {
    return pageAddress('/packageE/setting/feedback-detail', { id: more?.id })
  }
}
