/*
 * Chooses the extra lines for an order of the older kinds by its type, status and detail type; a
 * combination without words gives an empty array.
 */
import { OLDER_ORDER_TYPE, ORDER_STATUS, type OrderRecord } from './record'
import { parcelNews } from './rules'

export type NotedOrder = Pick<
  OrderRecord,
  'type' | 'status' | 'shopdetailtype' | 'expresslogisticsinfo' | 'endtime'
>

/** What the lists add to an order of the older kinds. */
export function olderNotes(order: NotedOrder): string[] {
  const { type, status, shopdetailtype, expresslogisticsinfo, endtime } = order
  if (type === OLDER_ORDER_TYPE.mall) {
    // The two lines are independent, so a paid order with parcel info shows both. An `info` that
    // is an empty list still counts and gives "[暂无物流信息]".
    return [
      ...(status === ORDER_STATUS.paid ? ['订单出库中，商家承诺商品将在48小时内发出。'] : []),
      ...(expresslogisticsinfo?.info ? [parcelNews(expresslogisticsinfo, '')] : []),
    ]
  }
  if (shopdetailtype !== 1) return []
  if (type === OLDER_ORDER_TYPE.course && status === ORDER_STATUS.paid) {
    return ['订单已支付，系统正在确认中，大约需要3分钟。']
  }
  if (type !== OLDER_ORDER_TYPE.venue) return []
  if (status === ORDER_STATUS.ready) return [`温馨提示：有效期至${endtime ?? ''}，请您尽快使用。`]
  return status === ORDER_STATUS.refunded
    ? ['由于您的信誉良好，订单直接自动退款，退款已完成。']
    : []
}
