import type { AfterSaleRecord } from '@/domains/mall/afterSale'

/** Stands where the time that is left is written. */
export const TIME_LEFT = '{time}'

const AGAIN =
  '温馨提示：您可以在订单详情页面再次申请，若商家再次拒绝您的退款申请，您可以直接联系平台介入处理。'
const RETURN_AGAIN =
  '温馨提示：您还可以再次申请，若您再次拒绝您的退货退款申请，您可以直接联系平台介入处理。'

const inReview = ['正在等待商家审核中', TIME_LEFT, '若商家未在规定时间内审核 订单将自动退款']
const cancelled = ['您已撤销申请售后', '订单继续履约', '您可在订单状态允许下 重新发起售后']
const refunded = ['退款成功', '订单已退款', '退款金额已按支付路径原路退回']

/** What the buyer reads of an after-sale: a title, and what follows from it. */
export function stateTexts(record: AfterSaleRecord): string[] {
  const { status, shoprefusereason = '', againaply } = record
  const texts: Record<number, string[]> = {
    1: inReview,
    2: refunded,
    3: [
      '商家已拒绝退款',
      '退款失败',
      '本次退款申请已被商家拒绝',
      `商家拒绝退款原因：${shoprefusereason}`,
      ...(againaply ? [AGAIN] : []),
    ],
    4: cancelled,
    5: inReview,
    6: ['商家已同意退货', `请在 ${TIME_LEFT} 内填写退货单号`, '请按商家提供的退货地址进行退货'],
    7: [
      '商家已拒绝退货退款',
      '退货退款申请失败',
      '本次您申请退货退款已被商家拒绝',
      `商家拒绝退货退款原因：${shoprefusereason}`,
      ...(againaply ? [RETURN_AGAIN] : []),
    ],
    8: cancelled,
    9: [
      '您已退货',
      `商家需在 ${TIME_LEFT} 内签收商品并处理`,
      '若商家未在规定时间内处理 订单将自动退款',
    ],
    10: refunded,
  }
  return texts[status] ?? []
}

interface Step {
  label: string
  isReached: boolean
}

/** The way to the money; none for what the buyer has taken back. */
export function progressOf(status: number): Step[] {
  if (status === 4 || status === 8) return []
  const isBuyersTurn = [3, 6, 7].includes(status)
  return [
    { label: '提交申请', isReached: status === 0 },
    {
      label: isBuyersTurn ? '待您处理' : '商家审核',
      isReached: isBuyersTurn || [1, 5, 9].includes(status),
    },
    { label: '退款成功', isReached: status === 2 || status === 10 },
  ]
}
