import { listOf } from '@/common/answers'
import { config } from '@/common/config'
import { request } from '@/common/request'
import { ORDER_STATUS, type OrderRecord } from './record'

/** The member's newest order of something; a cancelled one is none. Finds what a lost answer was about. */
export async function newestOrder(
  type: number,
  goods_id: number | string,
): Promise<OrderRecord | undefined> {
  const orders = listOf<OrderRecord>(await request.read(config.orderList, { page: 1, size: 20 }))
  return orders.find(
    (order) =>
      order.type === type &&
      order.goodsInfo?.id === Number(goods_id) &&
      order.status !== ORDER_STATUS.cancelled,
  )
}
