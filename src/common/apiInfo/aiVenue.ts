import { optional, required } from './fields'
import type { ApiGroup } from './types'

export const AIVenue = {
  air: { url: '/business/env/lists', params: required('id') },
  addFace: { url: '/user/profile/addFace', params: required('image') },
  searchFace: { url: '/user/profile/checkFace', params: required('image') },
  hasFace: { url: '/user/profile/canJoinAI' },
  vipState: { url: '/user/profile/vip', params: optional('venue_id') },
  vipDetail: { url: '/business/vip/detail', params: optional('venue_id', 'id') },
  vipList: { url: '/business/vip/lists', params: optional('venue_id', 'is_all', 'page', 'size') },
  vipOrderList: { url: '/user/order_venue_vip/lists', params: optional('page', 'size', 'status') },
  vipOrderCheckPaid: { url: '/user/order_venue_vip/checkPaid', params: optional('id') },
  vipOrderSubmit: { url: '/user/order_venue_vip/submit', params: optional('vip_id', 'venue_id') },
  vipOrderPay: { url: '/user/order_venue_vip/pay', params: optional('order_id', 'payment_type') },
  vipOrderDetail: { url: '/user/order_venue_vip/detail', params: optional('id') },
  vipOrderCancel: { url: '/user/order_venue_vip/cancel', params: optional('id') },
  vipOrderDelete: { url: '/user/order_venue_vip/delete', params: optional('id') },
  treadmillList: { url: '/business/treadmill/lists', params: optional('venue_id', 'type', 'day') },
  treadmillBookInfo: { url: '/business/treadmill/getReserveSetting', params: optional('venue_id') },
  treadmillBookList: {
    url: '/business/treadmill/reserveList',
    params: optional('venue_id', 'treadmill_id', 'day'),
  },
  treadmillBook: {
    url: '/user/order_venue_treadmill/reserve',
    params: optional('venue_id', 'treadmill_id', 'start_time', 'duration'),
  },
  treadmillBookOrderCancel: {
    url: '/user/order_venue_treadmill/cancel',
    params: optional('order_id'),
  },
  treadmillBookDelete: { url: '/user/order_venue_treadmill/delete', params: optional('order_id') },
  treadmillOrderList: {
    url: '/user/order_venue_treadmill/lists',
    params: optional('page', 'size', 'is_all'),
  },
  vendingMachineGoodsList: { url: '/business/vending/goodslist', params: optional('vending_id') },
  vendingMachineOrderList: {
    url: '/user/order_venue_vending/lists',
    params: optional('page', 'size'),
  },
  vendingMachineOrderDetail: { url: '/user/order_venue_vending/detail', params: optional('id') },
  vendingMachineOrderSubmit: {
    url: '/user/order_venue_vending/submit',
    params: optional('goods_id', 'venue_id'),
  },
  vendingMachineOrderPay: {
    url: '/user/order_venue_vending/pay',
    params: optional('order_id', 'payment_type'),
  },
  vendingMachineOrderCheckPaid: {
    url: '/user/order_venue_vending/checkPaid',
    params: optional('id'),
  },
  vendingMachineOrderCancel: {
    url: '/user/order_venue_vending/cancel',
    params: optional('order_id'),
  },
  vendingMachineOrderRefund: {
    url: '/user/order_venue_vending/refund',
    params: optional('id', 'content'),
  },
  vendingMachineOrderDelete: {
    url: '/user/order_venue_vending/delete',
    params: optional('order_id'),
  },
  waterMachineDetail: { url: '/business/water/detail', params: optional('id') },
  waterOrderDetail: { url: '/user/order_venue_water/detail', params: optional('id') },
  waterOrderList: { url: '/user/order_venue_water/lists', params: optional('page', 'size') },
  waterOrderSubmit: {
    url: '/user/order_venue_water/submit',
    params: optional('water_id', 'venue_id'),
  },
  waterOrderPay: {
    url: '/user/order_venue_water/pay',
    params: optional('order_id', 'payment_type'),
  },
  waterOrderCheckPaid: { url: '/user/order_venue_water/checkPaid', params: optional('id') },
  waterOrderCancel: { url: '/user/order_venue_water/cancel', params: optional('order_id') },
  waterOrderRefund: { url: '/user/order_venue_water/refund', params: optional('id', 'content') },
  waterOrderDelete: { url: '/user/order_venue_water/delete', params: optional('order_id') },
  bodyReportComposition: { url: '/user/report/composition', params: optional('member_id', 'page') },
  bodyReportGirth: { url: '/user/report/girth', params: optional('member_id', 'page') },
  bodyReportPosture: { url: '/user/report/posture', params: optional('member_id', 'page') },
  bodyReportBalance: { url: '/user/report/balance', params: optional('member_id', 'page') },
  rankDistance: { url: '/business/rank/distance' },
  rankCal: { url: '/business/rank/cal' },
  rankTime: { url: '/business/rank/time' },
  rankFrequency: { url: '/business/rank/frequency' },
  sportData: { url: '/user/report/sport', params: optional('start_time', 'end_time') },
  sportShareBg: { url: '/user/report/shareImage' },
} satisfies ApiGroup
