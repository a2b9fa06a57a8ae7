/*
 * Gives each kind of venue order the same set of calls, from submitting and paying to cancelling
 * and deleting. The function group builds them for one path and order type, and the table at the
 * end spreads the results together. The import without names runs its module just for its effects
 * and has to stay, though nothing here refers to it.
 */
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { answers, type Handler } from '../../answers.ts'
import type { Call } from '../../call.ts'
import '../../records/venues/venueOrders.ts'
import {
  cancelOrder,
  deleteOrder,
  isPaid,
  orderRecord,
  ordersOf,
  ownOrder,
  payOrder,
  submitOrder,
} from '../../records/orders/orders.ts'

const WAYS: Record<string, string> = { 1: 'alipay', 2: 'wxpay', 3: 'card' }

/**
 * Looks the order up through the member, under either of two field names; order_id wins.
 */
const named = (call: Call) =>
  ownOrder(call.member, call.text('order_id') || call.text('id', '请选择订单'))

function pay(call: Call) {
  const way = call.text('payment_type') || call.text('payment', '请选择支付方式')
  // A known number is translated, so 2 becomes wxpay; other text goes on unchanged.
  return payOrder(named(call), WAYS[way] ?? way, call.text('card_id') || undefined)
}

/** Books and pays with a member card at once; a card that is refused leaves no order behind. */
const reserve = (type: number) => (call: Call) => {
  // Read before the order is submitted, so a missing card is refused while there is nothing to
  // undo.
  const card = call.text('card_id', '请选择预约的卡')
  const order = submitOrder(call, type)
  try {
    // An order that is already paid once submitted is not paid again.
    if (!isPaid(order)) payOrder(order, 'card', card)
  } catch (refusal) {
    cancelOrder(order)
    // Thrown on after the cancelling, so the caller gets the reason the payment failed and not a
    // success.
    throw refusal
  }
  return { ...orderRecord(order), order_id: order.id }
}

/** What each of the older order groups answers. */
export const group = (
  path: string,
  { value: type }: { value: number },
): Record<string, Handler> => ({
  [`${path}/submit`]: (call) => ({ order_id: submitOrder(call, type).id }),
  [`${path}/reservate`]: reserve(type),
  [`${path}/pay`]: pay,
  [`${path}/checkPaid`]: (call) => ({ is_paid: Number(isPaid(named(call))) }),
  // Filtered by type, so each path lists its own kind of order. The calls that take an order id do
  // not compare the type.
  [`${path}/lists`]: (call) =>
    call.listPage(ordersOf(call.member, (order) => order.type === type).map(orderRecord)),
  [`${path}/detail`]: (call) => orderRecord(named(call)),
  [`${path}/getOrderInfo`]: (call) => orderRecord(named(call)),
  [`${path}/cancel`]: (call) => cancelOrder(named(call)),
  [`${path}/delete`]: (call) => deleteOrder(named(call)),
})

export default answers({
  main: {
    ...group('/user/Order_Venue', ORDER_TYPE.VENUE_SITE),
    ...group('/user/Order_Venue_Card', ORDER_TYPE.VENUE_CARD),
    ...group('/user/order_venue_flash', ORDER_TYPE.VENUE_FLASH),
    ...group('/user/order_venue_grade', ORDER_TYPE.VENUE_GRADE),
    ...group('/user/order_venue_personal', ORDER_TYPE.VENUE_PERSONAL),
    ...group('/user/order_venue_team', ORDER_TYPE.VENUE_TEAM),
    ...group('/user/order_venue_ticket', ORDER_TYPE.VENUE_TICKET),
  },
})
