import { api } from '@/common/api'
import { recordOf } from '@/common/answers'
import { config } from '@/common/config'
import { FORMER_MEMBER, rememberMember } from '@/common/userInfo'
import { countsLate, mayStillCount } from '@/pageKit/lateArrival'
import { inTime } from '@/runtime/inTime'

export interface Order {
  /** A value of `ORDER_TYPE`. */
  type?: number
  order_id?: number | string
}

/** Nobody waits longer for one answer about it. */
const ASKING_TIME = 5000

/** Undefined when the back end does not say, or not in time. */
export async function isPaid(order: Order): Promise<boolean | undefined> {
  try {
    const answer = await inTime(api.post(config.orderCheckPaid, { ...order }), ASKING_TIME)
    return Boolean(Number(recordOf<{ is_paid: number }>(answer)?.is_paid))
  } catch (reason) {
    console.log('支付状态未知', reason)
    return undefined
  }
}

/** The orders that a member card is paying right now; the page where that began may have been left. */
const beingPaid = new Map<string, Promise<void>>()

const keyOf = ({ type, order_id }: Order) => `${type}/${order_id}`

/** What becomes of the payment by card that is under way for an order. Until that is known, nobody pays it again. */
export const cardPaymentOf = (order: Order) => beingPaid.get(keyOf(order))

/**
 * Pays an order by card with one request. Where its answer is lost, the card may be charged some seconds later:
 * the payment is under way until then.
 */
export function payByCard(order: Order, send: () => Promise<unknown>): Promise<void> {
  const isBuyerHere = rememberMember()
  const paying = send()
    .catch(async (reason: unknown) => {
      const isCharged = mayStillCount(reason) && (await countsLate(() => isPaid(order)))
      if (!isBuyerHere()) throw FORMER_MEMBER
      if (!isCharged) throw reason
    })
    .then(() => {})
    .finally(() => beingPaid.delete(keyOf(order)))
  beingPaid.set(keyOf(order), paying)
  return paying
}
