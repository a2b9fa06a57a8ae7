import { expect, it } from 'vitest'
import type { MallOrderRecord } from '@/domains/mall/mallOrder'
import { listedGoods, orderedGoods } from '@/domains/mall/orderedGoods'
import { orderTitle, statusLabel } from '@/domains/mall/orderLabels'
import { buttonsFor } from './orderButtons'

const order = (type: number, status: number, shopdetailtype = 0, further = {}) =>
  ({ type, status, shopdetailtype, ...further }) as MallOrderRecord

it.each<[MallOrderRecord, label: string, title: string | undefined, buttons: string]>([
  [order(1, -1), '', '订单已取消', ''],
  [order(1, 0), '待支付', '订单待付款', '取消支付 立即支付'],
  [order(1, 1), '待发货', '订单待发货', '申请退款'],
  [order(1, 2), '待收货', '订单待收货', '申请退货 确认收货'],
  [order(1, 3), '待评价', '订单待评价', '立即评价'],
  [order(1, 4), '已完成', '订单已评价', ''],
  [order(1, 5), '已取消', '订单已取消', ''],
  [order(1, 7, 0, { refundtype: 1, refundinfo: {} }), '退款售后中', '订单售后中', '售后详情'],
  [order(1, 7, 0, { refundtype: 2, refundinfo: {} }), '退货售后中', '订单售后中', '售后详情'],
  [order(1, 8), '售后完成', '订单售后完成', ''],
  [order(2, -1), '', '订单已取消', '重新预约'],
  [order(2, 0, 1), '待支付', '订单待付款', ''],
  [order(2, 1, 1), '系统确认中', '预约成功', '取消预约'],
  [order(2, 1, 2), '待上课', '预约成功', '取消预约'],
  [order(2, 2, 1), '待约课', '待约课', ''],
  [order(2, 2, 2), '', undefined, ''],
  [order(2, 3, 1), '待评价', '订单已完成', '重新预约'],
  [order(2, 3, 2), '', '订单已完成', '重新预约'],
  [order(3, 1), '已开通', undefined, ''],
  [order(4, 2, 1, { paytype: 2 }), '待使用', '门票待使用', '申请退款'],
  [order(4, 2, 2, { paytype: 6 }), '待使用', '订场待使用', ''],
  [order(4, 2, 3, { paytype: 6 }), '待使用', undefined, ''],
  [order(4, 2, 3, { orderinfo: { code: 7 }, paytype: 6 }), '待使用', '会员卡待使用', ''],
  [order(4, 3), '已核销', '订单已完成', ''],
  [order(4, 6), '已过期', undefined, ''],
  [order(4, 8), '已退款', undefined, ''],
  [order(5, 0, 1, { status_name: '报名待付' }), '待支付 报名待付', undefined, ''],
  [order(6, 1, 1), '', undefined, ''],
])('tells how an older order stands and what can be done: %#', (bought, label, title, buttons) => {
  const names = buttonsFor(bought).map((button) => button.label)
  expect([statusLabel(bought), orderTitle(bought), names.join(' ')]).toEqual([
    label,
    title,
    buttons,
  ])
})

it('names what a venue sold, and lists its sites', () => {
  const site = { site_name: '1 号场', time_name: '9:00-10:00', price: 45 }
  const sites = order(4, 2, 2, { payinfo: { chooseList: [site] } })
  expect(listedGoods(sites)).toMatchObject({ tag: '订场', bookings: ['1 号场|9:00-10:00|￥45'] })
  expect(listedGoods(order(4, 2, 10)).tag).toBe('场馆')
  expect(orderedGoods(order(4, 2, 10)).tag).toBeUndefined()
})
