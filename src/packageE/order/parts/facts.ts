import { ToFixed } from '@/values/filters'
import { OLDER_ORDER_TYPE, ORDER_STATUS, type OrderRecord } from '@/domains/orders/record'
import { getPayName } from '@/domains/orders/rules'

const CardType = { storedValue: 1, count: 3 } as const

/** The order's dates and how it was paid, as pairs of a label and a value; without the empty ones. */
export function orderFacts(order: OrderRecord): [label: string, value: string][] {
  const { type, status } = order
  const isOlderTicket = type === OLDER_ORDER_TYPE.venue && status === ORDER_STATUS.ready
  const cancelled = {
    [OLDER_ORDER_TYPE.course]: Number(order.cancel_time) === 0 ? '' : order.cancel_time,
    [OLDER_ORDER_TYPE.mall]: order.canceltime,
  }[type]
  const facts: [string, unknown][] = [
    ['到期时间', isOlderTicket && order.endtime],
    ['下单时间', order.createTime],
    ['取消时间', cancelled],
    ['支付方式', getPayName(order)],
    ['会员卡抵扣', cardDeduction(order)],
    ['支付时间', order.payTime],
    ['发货时间', order.deliverytime],
    ['买家备注', order.remark],
  ]
  return facts.flatMap(([label, value]) => (value ? [[label, String(value)]] : []))
}

function cardDeduction({ card, memberCardPrice }: OrderRecord): string {
  if (!card?.id || !Number(memberCardPrice)) return ''
  const number = card.no ? `(${card.no})` : ''
  const deducted: Record<number, string> = {
    [CardType.count]: `${ToFixed(memberCardPrice, 0)}次`,
    [CardType.storedValue]: `￥${memberCardPrice}`,
  }
  return `使用${card.name}${number}抵扣${deducted[card.type] ?? ''}`
}
