import { MALL_ORDER_KIND, MALL_ORDER_STATUS, type MallOrderRecord } from '@/domains/mall/mallOrder'

const MALL_PAY_TYPE: Record<number, string> = {
  1: '支付宝',
  2: '微信支付',
  3: '翎币支付',
  4: '运动基金',
  5: '会员卡支付',
  6: '线下支付',
}

function cancelTime({ type, cancel_time, canceltime }: MallOrderRecord): unknown {
  if (type === MALL_ORDER_KIND.course) return Number(cancel_time) !== 0 && cancel_time
  return type === MALL_ORDER_KIND.goods && canceltime
}

/** The order's dates and how it was paid; without those that are not set. */
export function orderFacts(order: MallOrderRecord): [label: string, value: string][] {
  const { type, status, endtime, creatime, paytime, deliverytime, paytype = 0 } = order
  const isToUse = type === MALL_ORDER_KIND.venue && status === MALL_ORDER_STATUS.ready
  const times: [string, unknown][] = [
    ['到期时间', isToUse && endtime],
    ['下单时间', creatime],
    ['取消时间', cancelTime(order)],
    ['支付时间', paytime],
    ['发货时间', deliverytime],
  ]
  return [
    ...times.flatMap(([label, time]): [string, string][] => (time ? [[label, String(time)]] : [])),
    ['支付方式', MALL_PAY_TYPE[paytype] ?? ''],
  ]
}
