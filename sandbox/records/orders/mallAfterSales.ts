/*
 * Moves after-sales from the buyer's application to the merchant's answer. An application for
 * goods waits as asked for, while one for an older venue order is refunded on the spot. A refund
 * needs one `agree`; a return needs two, with `returnGoods` between them: the first accepts the
 * return, the second pays the money back. The functions that take both an after-sale and an order
 * rely on the caller to pass a matching pair.
 */
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { OLDER_ORDER_TYPE } from '../../../src/domains/orders/record.ts'
import { refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { MEMBERSHIP_GOODS } from '../members/superMembership.ts'
import { moment } from '../seeded.ts'
import {
  type AfterSale,
  AfterSaleKind,
  afterSaleOf,
  afterSales,
  AfterSaleStatus,
  isOpen,
  refund,
} from './afterSales.ts'
import { closeOrder, type Order, OrderStatus, ownOrder } from './orders.ts'
import { sendParcel } from './parcels.ts'

const LONGEST_REMARK = 200
const MOST_PICTURES = 9

export const isGoods = ({ type }: Order) =>
  type === ORDER_TYPE.MALL.value || type === OLDER_ORDER_TYPE.mall

/** How an order must stand for each kind of after-sale. */
function canApply(order: Order, refundtype: number): boolean {
  // Goods can be refunded without a return only while paid and not yet shipped; shipping makes
  // them `ready`, and from then on only a return is open. An older venue order is the reverse: it
  // is refunded while `ready`. Other kinds of after-sale get false.
  const { type, status } = order
  if (refundtype === AfterSaleKind.return) return isGoods(order) && status === OrderStatus.ready
  if (refundtype !== AfterSaleKind.refund) return false
  if (isGoods(order)) return status === OrderStatus.paid
  return type === OLDER_ORDER_TYPE.venue && status === OrderStatus.ready
}

export function applyForAfterSale(call: Call): AfterSale {
  const order = ownOrder(call.member, call.text('orderid', '请选择订单'))
  const refundtype = call.number('refundtype', '请选择申请类型')
  // Only an after-sale that is still open blocks a new one; after a closed one the buyer may apply
  // again.
  const earlier = afterSaleOf(order.id)
  if (earlier && isOpen(earlier)) refuse('该订单正在售后中，请勿重复申请')
  if (!canApply(order, refundtype)) refuse('该订单现在不能申请售后')
  if (order.useFund) refuse('订单使用运动基金支付，不能申请退款')
  if (order.goodsInfo.goods_type === MEMBERSHIP_GOODS) refuse('会员已开通，不能申请退款')
  const afterSale = afterSales.add({
    order_id: order.id,
    member_id: order.member_id,
    refundtype,
    status:
      refundtype === AfterSaleKind.return
        ? AfterSaleStatus.returnAsked
        : AfterSaleStatus.refundAsked,
    price: order.price,
    reasonname: call.text('reasonname', '请选择退款原因'),
    userremark: call.text('userremark').slice(0, LONGEST_REMARK),
    userpiclist: call.list<string>('userpiclist').slice(0, MOST_PICTURES),
    createtime: moment(),
  })
  // No merchant has to answer for an order that is not goods, so the record is added as asked for
  // and settled in the same call.
  if (!isGoods(order)) giveMoneyBack(afterSale, order)
  return afterSale
}

function giveMoneyBack(afterSale: AfterSale, order: Order) {
  refund(afterSale)
  closeOrder(order)
}

export function cancelAfterSale(afterSale: AfterSale) {
  const { refundAsked, refundCancelled, returnAsked, returnCancelled } = AfterSaleStatus
  // Maps each cancellable status to its successor. Any other status finds no entry and is refused,
  // so a return can't be withdrawn once the merchant has agreed to it.
  const next = { [refundAsked]: refundCancelled, [returnAsked]: returnCancelled }[afterSale.status]
  if (!next) return refuse('该售后单现在不能撤销')
  Object.assign(afterSale, { status: next, canceltime: moment() })
}

export function deleteAfterSale({ id, status }: AfterSale) {
  // A cancelled return is not deletable either; only a cancelled refund is.
  if (status !== AfterSaleStatus.refundCancelled) refuse('该售后单不能删除')
  afterSales.remove(id)
}

/** The buyer has sent the goods back. */
export function returnGoods(afterSale: AfterSale, com: string, number: string) {
  // Checked before `sendParcel`, so that a refused call leaves no stray parcel behind.
  if (afterSale.status !== AfterSaleStatus.returnAgreed) refuse('该售后单现在不能填写退货单号')
  const { id: parcel_id } = sendParcel(com, number)
  const { returnSent: status } = AfterSaleStatus
  Object.assign(afterSale, { status, parcel_id, returngoodstime: moment() })
}

const returnAddress = {
  name: '澜翎运动售后部',
  phone: '13800000088',
  provincename: '浙江省',
  cityname: '澄屿市',
  areaname: '临港区',
  moreaddress: '仓储路 6 号 2 号库',
}

/** The merchant refunds, or takes the goods back first. */
export function agree(afterSale: AfterSale, order: Order) {
  const { returnAsked, returnAgreed: status } = AfterSaleStatus
  // Every status but `returnAsked` leads straight to the refund, so the caller must pass only
  // those that wait for the merchant, as `waiting` in merchant.ts does.
  if (afterSale.status !== returnAsked) return giveMoneyBack(afterSale, order)
  Object.assign(afterSale, { status, agreereturngoodstime: moment() })
}

/** Goods can be applied for again on their order's page, which the buyer is told. */
export function refuseAfterSale(afterSale: AfterSale, order: Order) {
  // Read from the kind applied for, not from the status, which is overwritten just below.
  const isReturn = afterSale.refundtype === AfterSaleKind.return
  Object.assign(afterSale, {
    status: isReturn ? AfterSaleStatus.returnRefused : AfterSaleStatus.refundRefused,
    shoprefuserefundmoneytime: moment(),
    ...(isGoods(order)
      ? {
          shoprefusereason: isReturn ? '商品已使用，影响二次销售' : '商品已打包，即将发出',
          againaply: 1,
        }
      : { shoprefusereason: '名额已确认，教练和物资均已安排' }),
  })
}

/** As the buyer reads it. */
export const shownAddress = ({ status }: AfterSale) =>
  status === AfterSaleStatus.returnAgreed ? returnAddress : undefined
