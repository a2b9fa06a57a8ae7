import { filled, optional, phone } from './fields'
import type { ApiGroup } from './types'

const deliveryAddress = {
  mobile: phone('请填写手机号', '手机号格式不正确'),
  ...optional('province_code', 'city_code', 'district_code', 'address'),
  is_default: { default: 0 },
  longitude: {},
  latitude: {},
}

export const Mall = {
  List: { url: '/mall/coin/lists', params: { page: { default: 1 }, size: { default: 20 } } },
  Detail: { url: '/mall/goods/detail', params: { id: filled('请选择商品ID') } },
  CheckShipping: {
    url: '/mall/goods/checkShipping',
    params: optional('goods_id', 'area_code', 'goods_num'),
  },
  Exchange: {
    url: '/mall/coin/exchange',
    data: {
      ...optional('goods_id', 'goods_num', 'item_id'),
      address_id: filled('请选择收货地址'),
      member_note: {},
      template_id: { default: 0 },
    },
  },
  CheckBuy: {
    url: '/mall/coin/checkBuy',
    params: {
      address_id: filled('请选择收货地址'),
      ...optional('goods_id', 'item_id', 'goods_num'),
    },
  },
  OrderList: { url: '/mall/order/lists', params: { page: { default: 1 }, size: { default: 20 } } },
  OrderGoodsList: { url: '/mall/order/goodsLists', params: optional('order_id') },
  OrderAddress: { url: '/mall/order/address', params: optional('order_id') },
  OrderDetail: { url: '/mall/order/detail', params: optional('id') },
  OrderCheckedPaid: { url: '/mall/order/checkPaid', params: optional('id') },
  OrderPay: { url: '/mall/order/pay', data: optional('order_id', 'pay_way', 'method') },
  AddressList: { url: '/user/address/lists', params: optional('page', 'size') },
  AddressAdd: { url: '/user/address/add', data: { consignee: {}, ...deliveryAddress } },
  AddressEdit: {
    url: '/user/address/edit',
    data: { ...optional('id', 'address_id', 'consignee'), ...deliveryAddress },
  },
  AddressUpdateDefault: { url: '/user/address/upDefault', data: optional('address_id') },
  AddressDelete: { url: '/user/address/delete', data: optional('address_id') },
  AddressDetail: { url: '/user/address/detail', params: optional('id') },
} satisfies ApiGroup
