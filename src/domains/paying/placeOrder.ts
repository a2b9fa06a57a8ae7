import {
  answerOf,
  type ApiResponse,
  isRefusal,
  listOf,
  needsLogin,
  noAnswer,
  recordOf,
  refusalOf,
} from '@/common/answers'
import { config } from '@/common/config'
import { type RawResponse, request } from '@/common/request'
import { FORMER_MEMBER, storedUserInfo } from '@/common/userInfo'
import { type AddressRecord, isSameAddress } from '@/domains/addresses/deliveryAddress'
import {
  isCancelled,
  type OrderRecord,
  type ReceivedOrder,
  receivedOrder,
} from '@/domains/orders/record'
import {
  isCutOff,
  isTimedOut,
  lookUntilKnown,
  mayStillArrive,
  steadyNow,
} from '@/pageKit/lateArrival'
import { bus } from '@/runtime/bus'
import { inTime } from '@/runtime/inTime'
import { rememberPage } from '@/runtime/pages'
import { storage } from '@/runtime/storage'
import type { HandOff } from './checkout'
import {
  forget,
  isNewer,
  isSame,
  mayBeOrderOf,
  note,
  noteOrder,
  type OrderMark,
  originOf,
  refreshSubmissions,
  remember,
  storedSubmission,
  type Submission,
  submissionOf,
} from './submissions'

type Values = Record<string, unknown>

export interface PlacedOrder {
  id: number
  /** It was placed by a submission before this one. */
  isEarlier: boolean
  /** It lacks what the member has changed at the checkout since. */
  isOutdated?: boolean
}

/** What the checkout asks for. */
interface Wish {
  values: Values
  /** The order keeps it as it was then. */
  address?: AddressRecord
}

/** What the member can change there; one page names more of the goods than another. */
const CHOICES = ['number', 'remark', 'address_id', 'coin', 'use_fund', 'member_coupon_id']

const isSameWish = (one: Wish, other: Wish) =>
  JSON.stringify(one.values, CHOICES) === JSON.stringify(other.values, CHOICES) &&
  isSameAddress(one.address ?? {}, other.address ?? {})

/** What was asked for last with each purchase, at any checkout. */
let asked: [Submission, Wish][] = []

const lastWish = (purchase: Submission) => asked.find(([one]) => isSame(one, purchase))?.[1]

function noteWish(purchase: Submission, wish?: Wish): void {
  asked = asked.filter(([one]) => !isSame(one, purchase))
  if (wish) asked.push([purchase, wish])
}

/** Whether the order of a purchase lacks what the member has changed since. */
function isOutdated(purchase: Submission, wish: Wish): boolean {
  const last = lastWish(purchase)
  return last !== undefined && !isSameWish(last, wish)
}

/** What is known of an earlier submission of the same purchase. */
type Known =
  /** No order yet, but the request may still arrive. */
  | { state: 'just cut off' }
  /** No order yet, but the back end may be placing it right now. */
  | { state: 'at work' }
  /** Nothing has come of it. */
  | { state: 'none'; newest: OrderMark }
  /** This is its order. */
  | { state: 'found'; order: OrderRecord; newest: OrderMark }
  /** This may be its order, or that of another purchase: only the member knows. */
  | { state: 'perhaps found'; order: OrderRecord; newest: OrderMark }

const running = new Map<Submission, Promise<PlacedOrder>>()

/**
 * Gets the purchase of an open checkout to the back end once. The phone may lose the answer, and the member may
 * leave before it comes: a submission is remembered until the member has seen its order. Who submits the same
 * again here is led to that order; at another checkout, the member says whether a further one is wanted.
 */
export function orderPlacing(
  handOff: HandOff,
  wantsAnother: (earlier: OrderRecord) => Promise<boolean>,
) {
  /** What this checkout has sent or waits for: another tap leads to its order. */
  let own: Submission | undefined
  /** The order that the member was led to in place of a further one. */
  let ledTo: OrderRecord | undefined

  async function findOrSubmit(purchase: Submission, wish: Wish): Promise<PlacedOrder> {
    await refreshSubmissions()
    const earlier = storedSubmission(purchase) ?? own
    if (earlier) return findOrRepeat(earlier, purchase, wish)
    await remember({ ...purchase, sent: steadyNow() })
    await note(purchase, { before: await newestOrder() })
    return submitNoted(purchase, wish)
  }

  async function findOrRepeat(
    earlier: Submission,
    purchase: Submission,
    wish: Wish,
  ): Promise<PlacedOrder> {
    const isStillHere = rememberPage()
    const known = await lookUntilKnown(() => lookFor(earlier))
    if (known.state === 'at work') {
      own = earlier
      throw noAnswer(AT_WORK)
    }
    if (known.state === 'found') await noteOrder(earlier, known.order.id)
    if (known.state !== 'none') {
      // Another tap at the same checkout asks for no further order.
      const isOwn = known.state === 'found' && own
      if (isOwn || !(await wantsAnother(known.order))) {
        ledTo = known.order
        return { id: ledTo.id, isEarlier: true, isOutdated: isOutdated(purchase, wish) }
      }
    }

    // Whoever has left meanwhile, tired of waiting, no longer asks for an order.
    if (!isStillHere()) throw noAnswer()
    const sent = steadyNow()
    // Where its order was known and is no longer found, it was cancelled.
    const isFurther = known.state !== 'none' || earlier.order_id
    if (isFurther) await remember({ ...purchase, sent, before: known.newest })
    else await note(earlier, { sent, isRepeated: true })
    return submitNoted(purchase, wish)
  }

  /** From here on, whatever becomes of it, another tap looks for its order first. */
  async function submitNoted(purchase: Submission, wish: Wish): Promise<PlacedOrder> {
    own = storedSubmission(purchase) ?? purchase
    const before = lastWish(purchase)
    noteWish(purchase, wish)
    try {
      return { id: await submit(own, { ...wish.values }), isEarlier: false }
    } catch (reason) {
      if (isRefusal(reason) || needsLogin(reason)) {
        own = storedSubmission(purchase)
        noteWish(purchase, before)
      }
      throw reason
    }
  }

  return {
    /**
     * Resolves with the order. Rejects with the back end's message, or with a failure that has none when no
     * answer came: then nobody knows whether there is an order.
     */
    async place(values: Values, address?: AddressRecord): Promise<PlacedOrder> {
      const purchase = submissionOf(handOff)
      const wish = { values, address }
      const underWay = [...running].find(([one]) => isSame(one, purchase))
      if (underWay) {
        const { id } = await underWay[1]
        return { id, isEarlier: true, isOutdated: isOutdated(purchase, wish) }
      }
      const placing = findOrSubmit(purchase, wish)
        // Another tab of the browser may go on as soon as the member reads what came of it.
        .finally(storage.writtenSoon)
        .finally(() => running.delete(purchase))
      running.set(purchase, placing)
      return placing
    },

    /** Whether the last submission has had no answer, or its order has not been seen. */
    isUncertain: () => storedSubmission(submissionOf(handOff)) !== undefined,

    /** The member has seen the order: the same purchase is a new one from now on. */
    async seen(): Promise<void> {
      await refreshSubmissions()
      const submission = storedSubmission(submissionOf(handOff))
      if (submission?.order_id) await forget(submission)
      else if (submission && ledTo) await note(submission, { shown: markOf(ledTo) })
    },
  }
}

/** Looks for the order of an earlier submission among those that the member has placed since. */
async function lookFor(earlier: Submission): Promise<Known> {
  const orders = await ordersSince(earlier.before)
  await refreshSubmissions()
  // Where the member has just seen its order elsewhere, it was forgotten: it is looked for all the same.
  if (!storedSubmission(earlier)) await remember(earlier)
  const newest = newestOf(orders)
  const order = orders.find((one) => !isCancelled(one) && mayBeOrderOf(earlier, one))
  if (order && originOf(order)) return { state: 'found', order, newest }
  if (mayStillArrive(earlier.cutOff)) return { state: 'just cut off' }
  if (mayBeAtWork(earlier)) return { state: 'at work' }
  return order ? { state: 'perhaps found', order, newest } : { state: 'none', newest }
}

async function submit(own: Submission, data: Values): Promise<number> {
  const { id: member } = storedUserInfo()
  if (member && member !== own.member) {
    await giveUp(own)
    throw FORMER_MEMBER
  }
  const response = await request
    .request({ url: config.orderSubmit, method: 'POST', data })
    // An answer that leads elsewhere, to the real-name page for instance, arrives here as well.
    .catch((reason: RawResponse) => reason)
  await note(own, {
    sent: isLate(response) ? steadyNow() : undefined,
    cutOff: isCutOff(response) ? steadyNow() : undefined,
  })
  const answer = recordOf<ApiResponse>(answerOf(response))
  if (answer?.code === undefined) throw response
  if (answer.code !== 1) {
    await giveUp(own)
    throw refusalOf(answer)
  }
  const id = Number(recordOf<{ order_id: number }>(answer.data)?.order_id ?? answer.data)
  await noteOrder(own, id)
  bus.emit('submitSuccess', response)
  return id
}

/** Nothing comes of this try; an earlier one may still come to something. */
async function giveUp(own: Submission): Promise<void> {
  if (!storedSubmission(own)?.isRepeated) await forget(own)
}

/** Whoever gave up on a request, or answered in the back end's place, does not know whether it is at work. */
const isLate = (response: RawResponse) => response.statusCode >= 500 || isTimedOut(response)

const WORKING_TIME = 2 * 60 * 1000
const AT_WORK = '订单可能还在处理中，暂未查到，请两分钟后再提交'

const mayBeAtWork = ({ sent }: Submission) =>
  sent !== undefined && Math.abs(steadyNow() - sent) < WORKING_TIME

const markOf = ({ time, id }: OrderMark): OrderMark => ({ time, id })

const newestOf = (orders: OrderRecord[]): OrderMark =>
  orders.map(markOf).reduce((one, other) => (isNewer(other, one) ? other : one), { time: 0, id: 0 })

async function readOrders(page: number): Promise<OrderRecord[]> {
  const answer = await request.read(config.orderList, { page, size: 20 })
  return listOf<ReceivedOrder>(answer).map(receivedOrder)
}

/** Nobody waits longer before the sending. */
const READING_TIME = 5000

/** The member's newest order; undefined when it cannot be read in time. */
const newestOrder = (): Promise<OrderMark | undefined> =>
  inTime(readOrders(1).then(newestOf), READING_TIME).catch(() => undefined)

const MOST_PAGES = 10

/** The member's orders, newest first, back to one that is not newer than the mark. */
async function ordersSince(mark?: OrderMark): Promise<OrderRecord[]> {
  const orders: OrderRecord[] = []
  for (let page = 1; page <= MOST_PAGES; page++) {
    const rows = await readOrders(page)
    orders.push(...rows)
    if (!rows.every((order) => isNewer(order, mark)) || !rows.length) break
  }
  return orders
}
