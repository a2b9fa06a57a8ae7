import { ORDER_TYPE } from '@/common/enums'
import type { MemberCard } from './memberCard'
import type { PayWay } from './payWays'

const INSTRUCTOR_ORDERS: unknown[] = [
  ORDER_TYPE.INSTRUCTOR_PERSONAL.value,
  ORDER_TYPE.INSTRUCTOR_TEAM.value,
]
const PAY_TYPE_INSTRUCTOR_CARD = 9

interface Payment {
  /** A value of `ORDER_TYPE`. */
  orderType?: number
  orderId?: number | string
  way: PayWay
  /** The card that the buyer has chosen, also when another way is taken in the end. */
  card?: MemberCard
}

/** What the back end must know to start a payment. A coach's lessons are paid with the coach's own cards. */
export function paymentFields({ orderType, orderId, way, card }: Payment) {
  const byInstructorCard = way.key === 'card' && INSTRUCTOR_ORDERS.includes(orderType)
  return {
    type: orderType,
    order_id: orderId,
    pay_way: way.key,
    pay_type: byInstructorCard ? PAY_TYPE_INSTRUCTOR_CARD : way.payType,
    method: 'app',
    ...(card && { member_card_id: card.id }),
    ...(card && byInstructorCard && { member_instructor_card_id: card.id }),
  }
}
