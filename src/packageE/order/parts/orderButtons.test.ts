import { expect, it } from 'vitest'
import { ORDER_TYPE } from '@/common/enums'
import { OLDER_ORDER_TYPE, type OrderRecord } from '@/domains/orders/record'
import { buttonsFor } from './detailButtons'
import { rowButtonsFor } from './rowButtons'

const { MALL, MARATHON, VENUE_CARD, VENUE_SITE, VENUE_TEAM, VENUE_TICKET } = ORDER_TYPE
const olderCourse = { value: OLDER_ORDER_TYPE.course }

const order = ({ value: type }: { value: number }, status: number, further = {}) =>
  ({ type, status, payType: 1, couponPrice: '0.00', goodsInfo: {}, ...further }) as OrderRecord

const names = (buttons: { label: string }[]) => buttons.map(({ label }) => label).join(' ')

it.each<[OrderRecord, list: string, detail: string]>([
  [order(VENUE_SITE, 0), '再次预定 立即支付', '取消支付 立即支付'],
  [order(VENUE_SITE, 1), '再次预定', '申请退款'],
  [order(VENUE_SITE, 2), '再次预定 立即评价', ''],
  [order(VENUE_SITE, -1), '再次预定 删除订单', ''],
  [order(VENUE_TICKET, 1, { couponPrice: 5 }), '再次预定', ''],
  [order(VENUE_TICKET, 5), '再次预定 删除订单', ''],
  [order(VENUE_TEAM, 2), '立即评价', ''],
  [order(VENUE_TEAM, 3), '', ''],
  [order(VENUE_CARD, 1), '', ''],
  [order(VENUE_CARD, 2), '', ''],
  [order(MARATHON, 0), '立即支付', '取消支付 立即支付'],
  [order(MARATHON, 1), '', '取消报名'],
  [order(MALL, 1), '', '申请退款'],
  [order(MALL, 2), '', '申请退货 确认收货'],
  [order(MALL, 3, { refundinfo: { status: 3 } }), '', '售后详情 立即评价'],
  [order(MALL, 4), '删除订单', ''],
  [order(olderCourse, 1), '', '取消预约'],
  [order(olderCourse, 3), '', '重新预约'],
  [order(olderCourse, -1), '删除订单', '重新预约'],
  [order(olderCourse, 7), '删除订单', ''],
])('offers what an order allows: %#', (bought, list, detail) => {
  expect([names(rowButtonsFor(bought)), names(buttonsFor(bought))]).toEqual([list, detail])
})
