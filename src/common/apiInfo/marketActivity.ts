import { optional, paging, required } from './fields'
import type { ApiGroup } from './types'

export const MarketActivity = {
  couponList: {
    url: '/user/coupon/venueLists',
    params: {
      venue_id: { require: true, default: -1 },
      is_all: { require: true, default: 1 },
      size: { require: true, default: 10 },
    },
  },
  getCoupon: { url: '/user/coupon/receive', params: required('code') },
  getMyCouponList: {
    url: '/user/coupon/lists',
    params: { ...paging(), status: { require: true, default: 1 } },
  },
  getVaildCouponList: {
    url: '/user/coupon/enableLists',
    params: {
      venue_id: { require: true },
      use_type: { require: true, default: 1 },
      order_price: { require: true, default: 0 },
    },
  },
  getFlashSaleList: {
    url: '/business/flash_sale/lists',
    params: { venue_id: { require: true }, ...optional('size', 'page', 'is_all') },
  },
  getFlashSaleDetail: { url: '/business/flash_sale/detail', params: required('id') },
  getFlashSaleBuyerList: {
    url: '/business/flash_sale/joinLists',
    params: {
      venue_id: { require: true },
      flash_sale_id: { require: true },
      is_all: { default: 1 },
    },
  },
  submitFlashSaleOrder: {
    url: '/user/order_flash_sale/submit',
    params: required('flash_sale_id', 'venue_id'),
  },
  checkFlashSaleOrderPayState: { url: '/user/order_flash_sale/checkPaid', params: required('id') },
  payFlashSaleOrder: {
    url: '/user/order_flash_sale/pay',
    params: required('order_id', 'payment_type'),
  },
  cancelFlashSaleOrder: { url: '/user/order_flash_sale/cancel', params: required('order_id') },
  getFlashSaleOrderDetail: { url: '/user/order_flash_sale/getOrderInfo', params: required('id') },
  getFlashSaleOrderList: {
    url: '/user/order_flash_sale/lists',
    params: { is_all: { default: 1 } },
  },
  getRebateList: {
    url: '/business/rebate/lists',
    params: { venue_id: { require: true }, ...optional('size', 'page', 'is_all') },
  },
  getRebateDetail: { url: '/business/rebate/detail', params: required('id') },
  getRebateBuyerList: {
    url: '/business/rebate/joinLists',
    params: { venue_id: { require: true }, rebate_id: { require: true }, is_all: { default: 1 } },
  },
  getRebateRank: {
    url: '/business/rebate/rankList',
    params: { rebate_id: { require: true }, ...optional('is_all', 'size', 'page') },
  },
  submitRebateOrder: {
    url: '/user/order_rebate/submit',
    params: { rebate_id: { require: true }, venue_id: { require: true }, invite_id: {} },
  },
  getRebateOrderList: { url: '/user/order_rebate/lists', params: { is_all: { default: 1 } } },
  getRebateOrderDetail: { url: '/user/order_rebate/getOrderInfo', params: required('id') },
  checkRebateOrderPayState: { url: '/user/order_rebate/checkPaid', params: required('id') },
  payRebateOrder: { url: '/user/order_rebate/pay', params: required('order_id', 'payment_type') },
  cancelRebateOrder: { url: '/user/order_rebate/cancel', params: required('order_id') },
  getGroupBuyList: {
    url: '/business/groupbuy/lists',
    params: { venue_id: { require: true }, ...optional('size', 'page', 'is_all', 'status') },
  },
  getGroupBuyDetail: { url: '/business/groupbuy/detail', params: required('id') },
  groupBuyStart: {
    url: '/user/order_groupbuy/open',
    params: required('groupbuy_id', 'groupbuy_rule_id', 'venue_id'),
  },
  groupBuyJoin: {
    url: '/user/order_groupbuy/join',
    params: required('team_id', 'venue_id', 'groupbuy_id'),
  },
  groupBuyPay: { url: '/user/order_groupbuy/pay', params: required('order_id', 'payment_type') },
  groupBuyCheckPayState: { url: '/user/order_groupbuy/checkPaid', params: required('id') },
  groupBuyGetBuyerList: {
    url: '/business/groupbuy/joinLists',
    params: { venue_id: { require: true }, groupbuy_id: { require: true }, is_all: { default: 1 } },
  },
  groupBuyOrderState: { url: '/user/order_groupbuy/getOrderInfo', params: required('id') },
  groupBuyTeamState: { url: '/user/order_groupbuy/getTeamInfo', params: required('id') },
  groupBuyOrderList: {
    url: '/user/order_groupbuy/lists',
    params: { is_all: { default: 1 }, venue_id: { require: true } },
  },
  groupBuyOrderRefund: {
    url: '/user/order_groupbuy/refund',
    params: required('order_id', 'content'),
  },
  groupBuyOrderCancelRefund: {
    url: '/user/order_groupbuy/cancelRefund',
    params: required('order_id'),
  },
  groupBuyOrderCancel: { url: '/user/order_groupbuy/cancel', params: required('order_id') },
  groupBuyOrderDelete: { url: '/user/order_groupbuy/delete', params: required('order_id') },
  HotRecommend: {
    url: '/business/groupbuy/hotLists',
    params: {
      venue_id: { require: true },
      size: { default: 2 },
      page: { default: 1 },
      is_all: { default: 0 },
    },
  },
  recommendFlashSale: { url: '/home/index/hotFlashSaleList', params: { is_all: { default: 1 } } },
  recommendGroupBuy: { url: '/home/index/hotGroupbuyList', params: { is_all: { default: 1 } } },
  recommendRebate: { url: '/home/index/hotRebateList', params: { is_all: { default: 1 } } },
  lotteryLately: { url: '/home/lottery/getLately', params: optional('tag_id', 'lottery_id') },
  lotteryStart: {
    url: '/home/lottery/toDraw',
    params: { ...required('lottery_id', 'location', 'longitude', 'latitude'), member_child_id: {} },
  },
  lotteryGet: {
    url: '/home/lottery/toReceive',
    params: {
      ...required('lottery_id', 'lottery_good_id', 'location', 'longitude', 'latitude'),
      member_child_id: {},
    },
  },
  lotteryLeftTimes: { url: '/user/lottery/getNum', params: required('lottery_id') },
  lotteryGift: {
    url: '/user/lottery/lists',
    params: { lottery_id: {}, tag_id: {}, is_all: { default: 1 } },
  },
  lotteryInvite: {
    url: '/user/lottery/invite',
    params: required('form_id', 'lottery_id', 'p_key'),
    autoAlert: false,
  },
  lotteryRecommend: {
    url: '/home/lottery_tag/lists',
    params: { is_recommend: { require: true }, ...optional('size', 'page', 'is_all') },
  },
  flashSubmit: {
    url: '/user/order_venue_flash/submit',
    params: { venue_id: { require: true }, amount: { require: true }, member_coupon_id: {} },
  },
  flashPay: {
    url: '/user/order_venue_flash/pay',
    params: required('order_id', 'payment_type', 'method', 'mini_code'),
  },
  flashPayState: { url: '/user/order_venue_flash/checkPaid', params: required('id') },
  flashPayOrderInfo: { url: '/user/order_venue_flash/detail', params: required('id') },
  flashPayCancel: { url: '/user/order_venue_flash/cancel', params: required('id') },
  flashPayList: {
    url: '/user/order_venue_flash/lists',
    params: { size: { default: 20 }, page: { default: 1 } },
  },
  lotteryOrder: {
    url: '/user/Order_Prize/lists',
    params: { size: { default: 20 }, page: { default: 1 } },
  },
} satisfies ApiGroup
