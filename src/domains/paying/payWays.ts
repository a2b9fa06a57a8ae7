import type { IconName } from '@/look/icons'

/** A way to pay an order: `key` and `payType` are how the back end knows it. */
export interface PayWay {
  id: number
  label: string
  key: 'wxpay' | 'alipay' | 'card'
  payType: number
  icon: IconName
  color: string
}

export const messengerPay: PayWay = {
  id: 2,
  label: '微信支付',
  key: 'wxpay',
  payType: 2,
  icon: 'brand-wechat',
  color: '#07a853',
}

export const cardPay: PayWay = {
  id: 5,
  label: '会员卡',
  key: 'card',
  payType: 3,
  icon: 'credit-card',
  color: '#b7791f',
}

/** All ways, in the order in which they are offered. */
export const payWays: PayWay[] = [
  messengerPay,
  { id: 1, label: '支付宝', key: 'alipay', payType: 1, icon: 'brand-alipay', color: '#1677ff' },
  cardPay,
]
