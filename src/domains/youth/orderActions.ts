import type { PagedList } from '@/pageKit/PagedList'
import type { ChildOrderRecord } from '@/service/teenagers/records'

export type OrderKind = 'course' | 'match' | 'camp'
type OrderAction = 'refund' | 'refundCancel' | 'cancel' | 'delete'

/** How a student's order stands, and how that reads. */
export const OrderState = {
  refunding: { order_state: -2, order_desc: '待退款' },
  cancelled: { order_state: -1, order_desc: '已取消' },
  joined: { order_state: 1, order_desc: '已报名' },
} as const

export const isRefunding = ({ order_state }: Pick<ChildOrderRecord, 'order_state'>) =>
  order_state === OrderState.refunding.order_state

/** Reads the orders anew, and tells whether one of them is to be refunded by now. */
export async function isRefundingNow(
  orders: PagedList<ChildOrderRecord>,
  order_id: number,
): Promise<boolean> {
  await orders.renew()
  if (orders.failure) throw orders.failure
  return orders.items.some((order) => order.order_id === order_id && isRefunding(order))
}

const UNPAID = 0

const endings = {
  [UNPAID]: { action: 'cancel', label: '取消订单' },
  [OrderState.cancelled.order_state]: { action: 'delete', label: '删除订单' },
} as const

const refunds = (label: string) =>
  ({
    [OrderState.joined.order_state]: { action: 'refund', label },
    [OrderState.refunding.order_state]: { action: 'refundCancel', label: '取消退款申请' },
  }) as const

const byKind: Record<OrderKind, Record<number, { action: OrderAction; label: string }>> = {
  course: endings,
  match: refunds('申请退赛'),
  camp: { ...endings, ...refunds('申请退款') },
}

/** What a parent can do with a student's order; nothing in other states. */
export const orderAction = (kind: OrderKind, state: number | string) => byKind[kind][Number(state)]
