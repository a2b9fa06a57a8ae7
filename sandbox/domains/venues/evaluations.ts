/*
 * Takes a buyer's evaluation of an order, stores it for the venue and closes the order.
 */
import { answers, refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { type Order, OrderStatus, ownOrder } from '../../records/orders/orders.ts'
import { moment } from '../../records/seeded.ts'
import { venueEvaluations } from '../../records/venues/venueEvaluations.ts'

/**
 * A finished order is not among these, so an order can be evaluated only once.
 */
const hasBeenUsed = ({ status }: Order) =>
  status === OrderStatus.ready || status === OrderStatus.review

function evaluate(call: Call) {
  const { member } = call
  const order = ownOrder(member, call.text('order_id', '请选择订单'))
  if (!hasBeenUsed(order)) refuse('该订单现在不能评价')
  const score = call.number('score', '请选择满意度')
  if (![1, 2, 3, 4, 5].includes(score)) refuse('请选择满意度')
  const content = call.text('content', '请填写评价内容')
  if (content.length < 5) refuse('评价内容至少为5个字符')
  const venue_id = Number(order.goodsInfo.venue_id)
  // An order without a venue gives NaN or 0 here: nothing is stored, yet the order is still
  // finished.
  if (venue_id) {
    venueEvaluations.add({
      venue_id,
      member_id: member.id,
      score,
      content,
      imgs: call.list<string>('images').slice(0, 9),
      create_time: moment(),
    })
  }
  // Comes last, so that a refused evaluation leaves the order open for another try.
  order.status = OrderStatus.finished
}

/** What buyers think of what they have bought. */
export default answers({ new: { '/v1/order/evaluate': evaluate } })
