/*
 * Plays the merchant and the carrier for a tester, since nobody else answers the buyer. Each
 * action finds the newest record that waits for it, changes it through the after-sale or parcel
 * functions and returns a message saying what was done; if nothing waits, it refuses. The actions
 * share no state of their own.
 */
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { OLDER_ORDER_TYPE } from '../../../src/domains/orders/record.ts'
import { refuse } from '../../answers.ts'
import { members } from '../members/members.ts'
import { moment } from '../seeded.ts'
import { type AfterSale, afterSaleOf, afterSales, AfterSaleStatus, isOpen } from './afterSales.ts'
import { agree, refuseAfterSale } from './mallAfterSales.ts'
import { everyOrderOf, type Order, OrderStatus } from './orders.ts'
import { deliverParcel, isUnderWay, parcels, sendParcel } from './parcels.ts'

const { refundAsked, returnAsked, returnSent } = AfterSaleStatus

/** Everyone's orders, the newest first. */
const allOrders = () =>
  members.all.flatMap((member) => everyOrderOf(member)).sort((one, other) => other.id - one.id)

/** The newest after-sale that waits for the merchant, with its order. */
function waiting(...statuses: number[]): { afterSale: AfterSale; order: Order } {
  const orders = allOrders()
  // `findLast` takes the entry added last; an after-sale whose order can't be found is refused
  // like an absent one.
  const afterSale = afterSales.all.findLast(({ status }) => statuses.includes(status))
  const order = orders.find(({ id }) => id === afterSale?.order_id)
  return afterSale && order ? { afterSale, order } : refuse('没有等待商家处理的售后单')
}

const isToShip = (order: Order) => {
  const { type, status, id } = order
  const isGoods = type === ORDER_TYPE.MALL.value || type === OLDER_ORDER_TYPE.mall
  // Goods with an open after-sale are held back, so that they aren't shipped while a refund is
  // being decided.
  const afterSale = afterSaleOf(id)
  return isGoods && status === OrderStatus.paid && !(afterSale && isOpen(afterSale))
}

/** What the tester lets the merchant and the carrier do; each takes the newest that waits for it. */
export const merchant = {
  agree() {
    // `returnSent` is included because a return needs a second agreement, which pays the money
    // back.
    const { afterSale, order } = waiting(refundAsked, returnAsked, returnSent)
    agree(afterSale, order)
    return `售后单 ${afterSale.id} 已同意`
  },
  refuse() {
    // Without `returnSent`: once the buyer has sent the goods back, refusing is no longer offered.
    const { afterSale, order } = waiting(refundAsked, returnAsked)
    refuseAfterSale(afterSale, order)
    return `售后单 ${afterSale.id} 已拒绝`
  },
  ship() {
    const order = allOrders().find(isToShip) ?? refuse('没有待发货的订单')
    const parcel = sendParcel('shunfeng', `SF${order.no.slice(-10)}`)
    // `ready` closes the plain refund for these goods and opens the return instead.
    const { ready: status } = OrderStatus
    Object.assign(order, { status, parcel_id: parcel.id, deliverytime: moment() })
    return `订单 ${order.no} 已发货`
  },
  deliver() {
    const parcel = parcels.all.findLast(isUnderWay) ?? refuse('没有在途的快件')
    deliverParcel(parcel)
    return `快件 ${parcel.expresscode} 已签收`
  },
}
