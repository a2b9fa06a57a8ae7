/*
 * Shows camp, match and course orders from the student's side and handles the wish for a refund.
 * The state a parent sees is not stored: stateOf derives it from the order's status and from
 * whether an after-sale is still open. requestRefund adds such an after-sale and withdrawRefund
 * cancels it, so neither writes to the order itself.
 */
import type { ChildOrderRecord } from '../../../src/service/teenagers/records.ts'
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import {
  type AfterSale,
  AfterSaleKind,
  afterSaleOf,
  afterSales,
  AfterSaleStatus,
  isOpen,
} from '../orders/afterSales.ts'
import { cancelAfterSale } from '../orders/mallAfterSales.ts'
import { isPaid, type Order, ordersOf, OrderStatus, ownOrder } from '../orders/orders.ts'
import { moment } from '../seeded.ts'
import { ownStudent, type Student } from './students.ts'

/**
 * These are the numbers sent to the app, separate from OrderStatus; stateNames must have a text
 * for each.
 */
export const StudentOrderState = { refunding: -2, cancelled: -1, unpaid: 0, joined: 1 } as const

const stateNames: Record<number, string> = {
  '-2': '待退款',
  '-1': '已取消',
  0: '待支付',
  1: '已报名',
}

/** The parent's wish to have the order refunded, until it is decided. */
function openRefund({ id }: Order): AfterSale | undefined {
  // An after-sale that is no longer open counts as none.
  const afterSale = afterSaleOf(id)
  return afterSale && isOpen(afterSale) ? afterSale : undefined
}

/**
 * The order of the checks matters: cancelled and unpaid win before refunds are looked at. Any
 * other status gives 1, or -2 while a refund is open.
 */
export function stateOf(order: Order): number {
  if (order.status === OrderStatus.cancelled) return StudentOrderState.cancelled
  if (order.status === OrderStatus.unpaid) return StudentOrderState.unpaid
  return openRefund(order) ? StudentOrderState.refunding : StudentOrderState.joined
}

export const stateName = (order: Order) => stateNames[stateOf(order)] ?? ''

type Kind = 'T_CAMP' | 'T_MATCH' | 'T_COURSE'

/** A student's orders of a kind, newest first. */
export const ordersOfStudent = (call: Call, student: Student, kind: Kind) =>
  ordersOf(
    call.member,
    ({ type, goodsInfo }) =>
      type === ORDER_TYPE[kind].value && goodsInfo.children_id === student.id,
  )

/** The order that the call names, which must be the named student's. */
export function studentOrder(call: Call, kind: Kind, name = 'order_id'): Order {
  // Looks the order up for the calling member first; the student and the kind are checked
  // afterwards.
  const order = ownOrder(call.member, call.number(name, '请选择订单'))
  // Without a children_id, or with 0, the student is not checked. Otherwise ownStudent also
  // refuses a student who is not the caller's.
  const isStudents =
    !call.number('children_id') || order.goodsInfo.children_id === ownStudent(call).id
  // An order of the wrong kind gets the same answer as one of another student.
  return order.type === ORDER_TYPE[kind].value && isStudents ? order : refuse('没有找到该订单')
}

/** The row of an order; a match's row is numbered by the match that it opens. */
export function studentOrderRow(order: Order): ChildOrderRecord {
  // goodsInfo values are loosely typed, hence the conversions; dues, for one, have neither address
  // nor start time, which would give an empty text and 0.
  const { goodsInfo } = order
  return {
    id: Number(goodsInfo.match_id ?? order.id),
    order_id: order.id,
    name: order.title,
    image: order.image,
    price: order.price,
    address: String(goodsInfo.address ?? ''),
    create_time: order.time,
    start_time: Number(goodsInfo.start_time ?? 0),
    is_pay: isPaid(order) ? 1 : 0,
    order_state: stateOf(order),
    order_desc: stateName(order),
    status: stateOf(order),
    status_name: stateName(order),
  }
}

export function requestRefund(order: Order, reasonname: string) {
  // Only state 1 passes, so a second request is refused while the first is open, as is one for an
  // unpaid or cancelled order.
  if (stateOf(order) !== StudentOrderState.joined) refuse('该订单不能申请退款')
  // The whole price is asked back, as it stood in the order.
  const { id: order_id, member_id, price } = order
  afterSales.add({
    order_id,
    member_id,
    refundtype: AfterSaleKind.refund,
    status: AfterSaleStatus.refundAsked,
    price,
    reasonname,
    userremark: '',
    createtime: moment(),
  })
}

/**
 * Without an open refund the call is refused before cancelAfterSale runs.
 */
export const withdrawRefund = (order: Order) =>
  cancelAfterSale(openRefund(order) ?? refuse('该订单没有申请退款'))
