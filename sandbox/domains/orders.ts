/*
 * Serves the order calls by turning a request into one order of the caller and passing it to the
 * order records, which do the actual change. Handlers reach an order through `ownOrder`, which
 * gets the calling member along with the id, so no step works on a bare id from the request. The
 * path groups differ in the field that carries the id, `order_id` or `id`. The imports without
 * names run for their side effects alone and have to stay, though no name from them appears below.
 */
import { ORDER_TYPE } from '../../src/common/enums.ts'
import { OLDER_ORDER_TYPE } from '../../src/domains/orders/record.ts'
import { answers, succeed } from '../answers.ts'
import type { Call } from '../call.ts'
import '../records/instructors/coachOrders.ts'
import '../records/orders/mallOrders.ts'
import '../records/orders/seedOrders.ts'
import '../records/schools/schoolOrders.ts'
import { cancelReservation, reservations } from '../records/venues/treadmillReservations.ts'
import '../records/venues/venueOrders.ts'
import {
  cancelOrder,
  deleteOrder,
  isPaid,
  orderRecord,
  ordersOf,
  ownOrder,
  payOrder,
  receiveOrder,
  refundOrder,
  revokeOrder,
  submitOrder,
} from '../records/orders/orders.ts'

const named = (call: Call) => ownOrder(call.member, call.text('order_id', '请选择订单'))

/** The older groups name the order by its `id`. */
const namedById = (call: Call) => ownOrder(call.member, call.text('id', '请选择订单'))

function refund(call: Call) {
  // A remark longer than 200 characters is cut without notice, not refused.
  refundOrder(named(call), call.text('remark').slice(0, 200))
  return succeed('退款申请已提交')
}

/** A treadmill that is kept for the member, or a course of the older kind. */
function cancelTraining(call: Call) {
  // The number is tried as a reservation first and as an order only when no reservation has it, so
  // a reservation wins if both exist.
  const reservation = reservations.get(call.number('order_id', '请选择订单'))
  if (reservation) cancelReservation(call.member, reservation)
  else revokeOrder(named(call), OLDER_ORDER_TYPE.course)
  return succeed('取消成功')
}

function list(call: Call) {
  // Kept as text so that "0" still filters: it is a non-empty string and selects status 0, while
  // an empty text keeps the orders of every status.
  const status = call.text('status')
  const rows = ordersOf(call.member, (order) => !status || order.status === Number(status))
  return call.page(rows.map(orderRecord))
}

export default answers({
  new: {
    '/v1/order/submit': (call) => ({ order_id: submitOrder(call).id }),
    '/v1/order/pay': (call) =>
      payOrder(named(call), call.text('pay_way'), call.text('member_card_id')),
    '/v1/order/checkPaid': (call) => ({ is_paid: isPaid(named(call)) }),
    '/v1/order/list': list,
    '/v1/order/detail': (call) => orderRecord(named(call)),
    '/v1/order/cancel': (call) => cancelOrder(named(call)),
    '/v1/order/delete': (call) => deleteOrder(named(call)),
    '/v1/order/refund': refund,
  },
  main: {
    '/marathon/order/cancel': (call) => revokeOrder(namedById(call), ORDER_TYPE.MARATHON.value),
    '/user/order_venue_treadmill/cancel': cancelTraining,
    '/mall/order/ReceiptOrder': (call) => {
      // The confirmation is sent only if this call returns, whatever value it gives back.
      receiveOrder(namedById(call))
      return succeed('确认收货成功')
    },
  },
})
