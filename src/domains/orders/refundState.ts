import type { AfterSaleState } from './record'

interface StateText {
  title: string
  tip?: string
  /** What stands before the time at which the money was returned. */
  time?: string
}

/** What the buyer reads of a refund or a return, by its status. */
const texts: Record<number, StateText> = {
  1: { title: '申请退款中' },
  2: {
    title: '仅退款已完成',
    tip: '该笔订单已退款完成，您可重新下单！',
    time: '退款时间：',
  },
  3: { title: '售后详情', tip: '该笔订单退款已被商家拒绝，恢复订单履约，您可重新申请售后' },
  4: { title: '已撤销退款', tip: '该笔订单已撤销退款，恢复订单履约' },
  5: { title: '申请退货中' },
  6: { title: '退货中', tip: '该笔订单商家已同意退货，请按商家提供的退货地址进行退货' },
  7: { title: '售后详情', tip: '该笔订单退货已被商家拒绝，恢复订单履约，您可重新申请售后' },
  8: { title: '已撤销退货', tip: '该笔订单已撤销退货，恢复订单履约' },
  9: { title: '退货待商家确认', tip: '该笔订单已移交商家确认，请耐心等待' },
  10: {
    title: '退货退款已完成',
    tip: '该笔订单已退款退货完成，您可重新下单！',
    time: '退货退款时间：',
  },
}

export const getRefundName = (status: number): string => texts[status]?.title ?? ''

export const getRefundTips = (status: number): string => texts[status]?.tip ?? ''

/** When the money was returned; empty before. */
export function refundTimeLine({ status, refundtime = '' }: AfterSaleState): string {
  const label = texts[status]?.time
  return label ? label + refundtime : ''
}
