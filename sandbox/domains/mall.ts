/*
 * Answers the mall's requests: browsing goods, quoting and making an exchange for coins, and
 * following up the orders that come of it. Goods and offers come from the record modules, and this
 * code only picks and reshapes them for the pages. Handlers that concern a single order first go
 * through `named`, which looks it up for the calling member, so they act on that member's orders.
 */
import { ORDER_TYPE } from '../../src/common/enums.ts'
import { answers, refuse } from '../answers.ts'
import type { Call } from '../call.ts'
import { goodsRecord, mallGoods } from '../records/orders/mallGoods.ts'
import { exchangeCoins, mallOffer } from '../records/orders/mallOrders.ts'
import {
  isPaid,
  type Order,
  orderRecord,
  ordersOf,
  ownOrder,
  payOrder,
} from '../records/orders/orders.ts'

const MALL = ORDER_TYPE.MALL.value

/**
 * Reads `order_id` first and falls back to `id` when it is empty; the prompt belongs to the second
 * lookup alone.
 */
const named = (call: Call) =>
  ownOrder(call.member, call.text('order_id') || call.text('id', '请选择订单'))

/**
 * An order holds one kind of goods, wrapped in a list because the pages read lists.
 */
const goodsOf = ({ goodsInfo: { id, name, image, num } }: Order) => [
  { goods_id: id, name, images: [image], goods_num: num },
]

export default answers({
  main: {
    '/mall/coin/lists': (call) =>
      call.listPage(
        mallGoods.filter(({ stock, coin }) => stock > 0 && coin > 0).map(goodsRecord),
        20,
      ),
    '/mall/goods/detail': (call) =>
      goodsRecord(mallGoods.get(call.text('id', '请选择商品ID')) ?? refuse('该商品已下架')),
    /** Parcels reach every city of the country. */
    '/mall/goods/checkShipping': () => ({ can_shipping: 1, freight: 0 }),
    '/mall/coin/checkBuy': (call) => {
      // Only a quote: too few coins give `can_buy` 0 instead of a refusal. Goods of 30 coins taken
      // 3 times cost 90, which a member with exactly 90 can still buy.
      const { item, number } = mallOffer(call, call.member)
      const coin = item.coin * number
      return { coin, has_coin: call.member.coin, can_buy: Number(call.member.coin >= coin) }
    },
    '/mall/coin/exchange': (call) => ({ order_id: exchangeCoins(call).id }),

    '/mall/order/lists': (call) => {
      const own = ordersOf(call.member, (order) => order.type === MALL)
      return call.listPage(own.map((order) => ({ ...orderRecord(order), goods: goodsOf(order) })))
    },
    '/mall/order/goodsLists': (call) => call.listPage(goodsOf(named(call))),
    '/mall/order/address': (call) => named(call).addressInfo,
    '/mall/order/detail': (call) => orderRecord(named(call)),
    '/mall/order/checkPaid': (call) => ({ is_paid: Number(isPaid(named(call))) }),
    '/mall/order/pay': (call) => payOrder(named(call), call.text('pay_way', '请选择支付方式')),
  },
})
