/*
 * Answers what a member asks about after-sales: applying, listing, looking at one, withdrawing,
 * deleting and sending goods back. Requests about an existing after-sale go through named and
 * ownAfterSales, which bring the orders up to date and pair each after-sale with its order. The
 * handlers read the form and shape the answer, while the changes themselves are left to the
 * functions of mallAfterSales. The application page is the exception, as it starts from an order
 * that may have no after-sale yet.
 */
import { answers, refuse, succeed } from '../answers.ts'
import type { Call } from '../call.ts'
import { type AfterSale, afterSales } from '../records/orders/afterSales.ts'
import {
  applyForAfterSale,
  cancelAfterSale,
  deleteAfterSale,
  isGoods,
  returnGoods,
  shownAddress,
} from '../records/orders/mallAfterSales.ts'
import { everyOrderOf, type Order, orders, ownOrder } from '../records/orders/orders.ts'
import { couriers, parcelRecord, parcels } from '../records/orders/parcels.ts'

const SHOP = 1

/** The member's own, also those of deleted orders. */
function ownAfterSales({ member }: Call): { afterSale: AfterSale; order: Order }[] {
  // Looking at the orders does what is due by now.
  everyOrderOf(member)
  // Reversed so that the last in the records comes first. The lookup relies on an order staying in
  // the records after its member deletes it, for summary reads its fields without a check.
  return afterSales
    .filter(({ member_id }) => member_id === member.id)
    .toReversed()
    .map((afterSale) => ({ afterSale, order: orders.get(afterSale.order_id)! }))
}

/**
 * Searches only the member's own, so the id of someone else's after-sale gets the same refusal as
 * an unknown one.
 */
const named = (call: Call) =>
  ownAfterSales(call).find(({ afterSale }) => afterSale.id === call.number('id', '请选择售后单')) ??
  refuse('没有找到该售后单')

/** Only goods are known by their own name: there are many tickets, and many first weeks of a camp. */
const nameOf = (order: Order) => {
  const { title, goodsInfo } = order
  // The Set drops a repeated name: equal title and goods name show once, different ones are joined
  // by a space.
  return isGoods(order) ? goodsInfo.name : [...new Set([title, goodsInfo.name])].join(' ')
}

/**
 * Shared by the list, the detail and the application page. A missing or unreadable number of goods
 * counts as 1.
 */
const summary = (order: Order) => ({
  id: order.id,
  payid: order.no,
  pay_type: order.payType,
  shopname: isGoods(order) ? '' : order.title,
  mainpic: order.image,
  name: order.goodsInfo.name,
  price: order.price,
  num: Number(order.goodsInfo.num) || 1,
})

function applicationOf(call: Call) {
  const order = ownOrder(call.member, call.text('id', '请选择订单'))
  // This page wants pay_type under the name paytype and goes without id, so both are taken out of
  // the summary; name is then overwritten with the fuller one.
  const { id: _id, pay_type: paytype, ...shown } = summary(order)
  const { type, goodsInfo, member_id: zqid } = order
  return { ...shown, name: nameOf(order), type, goodsid: goodsInfo.id, paytype, shopid: SHOP, zqid }
}

function detail(call: Call) {
  const { afterSale, order } = named(call)
  // The member's id is held back from the answer. Without a parcel for the after-sale,
  // expresslogisticsinfo stays undefined.
  const { parcel_id = 0, member_id: _member, ...record } = afterSale
  const parcel = parcels.get(parcel_id)
  return {
    orderdetail: summary(order),
    refunddetail: {
      ...record,
      shoprefundaddress: shownAddress(afterSale),
      expresslogisticsinfo: parcel && parcelRecord(parcel),
    },
  }
}

export default answers({
  main: {
    '/mall/order/ApplyRefundOrderDetail': applicationOf,
    '/mall/refund_order/ApplyRefundOrderSubmit': (call) =>
      succeed('申请已提交', applyForAfterSale(call).id),
    '/mall/refund_order/CheckRefundOrderList': (call) =>
      call.dataPage(
        ownAfterSales(call).map(({ afterSale: { id, status, createtime }, order }) => ({
          id,
          status,
          createtime,
          orderdetail: summary(order),
        })),
      ),
    '/mall/refund_order/CheckRefundOrderDetail': detail,
    '/mall/refund_order/CancelRefundOrder': (call) => {
      cancelAfterSale(named(call).afterSale)
      return succeed('售后申请已撤销')
    },
    '/mall/refund_order/DeleteRefundOrder': (call) => {
      deleteAfterSale(named(call).afterSale)
      return succeed('删除成功')
    },
    '/mall/express/ExpressList': () => couriers,
    '/mall/Refund_Order/RefundGoodsIssue': (call) => {
      const { afterSale } = named(call)
      // The courier is asked for before the number, so a form that lacks both gets the courier's
      // prompt.
      const com = call.text('expresscom', '请选择快递公司')
      returnGoods(afterSale, com, call.text('expresscode', '请输入快递单号'))
    },
  },
})
