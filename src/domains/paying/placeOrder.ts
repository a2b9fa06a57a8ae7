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
import {
  isCancelled,
  type OrderRecord,
  type ReceivedOrder,
  receivedOrder,
} from '@/domains/orders/record'
import { bus } from '@/runtime/bus'
import { type HttpFailure, TIMED_OUT } from '@/runtime/http'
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
}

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
  /** The order that the member is led to in place of a further one. */
  let found: OrderRecord | undefined

  async function findOrSubmit(purchase: Submission, values: Values): Promise<PlacedOrder> {
    await refreshSubmissions().catch(() => {})
    const earlier = storedSubmission(purchase) ?? own
    if (earlier) {
      const order = await findEarlier(earlier)
      if (order) return { id: order.id, isEarlier: true }
    } else {
      remember({ ...purchase, sent: now() })
      note(purchase, { before: await newestOrder() })
    }
    own = storedSubmission(purchase)
    try {
      return { id: await submit(purchase, values), isEarlier: false }
    } catch (reason) {
      if (isRefusal(reason) || needsLogin(reason)) own = storedSubmission(purchase)
      throw reason
    }
  }

  /** The order of an earlier submission; nothing when there is none, or when the member wants a further one. */
  async function findEarlier(earlier: Submission): Promise<OrderRecord | undefined> {
    const isStillHere = rememberPage()
    let orders = await lookFor(earlier)
    while (!isSure() && isJustCutOff(earlier)) {
      await new Promise((resolve) => setTimeout(resolve, LOOKING_PAUSE))
      orders = await lookFor(earlier)
    }
    if (!isSure() && mayBeAtWork(earlier)) {
      own = earlier
      throw noAnswer(AT_WORK)
    }
    if (found) {
      if (isSure()) noteOrder(earlier, found.id)
      if ((isSure() && own) || !(await wantsAnother(found))) return found
    }
    // Whoever has left meanwhile, tired of waiting, no longer asks for an order.
    if (!isStillHere()) throw noAnswer()
    if (found || earlier.order_id)
      remember({ ...submissionOf(handOff), sent: now(), before: newestOf(orders) })
    else note(earlier, { sent: now(), isRepeated: true })
    return undefined
  }

  /** Reads the member's orders since an earlier submission, and notes which may be its own. */
  async function lookFor(earlier: Submission): Promise<OrderRecord[]> {
    const orders = await ordersSince(earlier.before)
    // The member may have seen the order elsewhere, also just now.
    if (!storedSubmission(earlier)) remember(earlier)
    found = orders.find((order) => !isCancelled(order) && mayBeOrderOf(earlier, order))
    return orders
  }

  const isSure = () => Boolean(found && originOf(found))

  return {
    /**
     * Resolves with the order. Rejects with the back end's message, or with a failure that has none when no
     * answer came: then nobody knows whether there is an order.
     */
    async place(values: Values): Promise<PlacedOrder> {
      const purchase = submissionOf(handOff)
      const underWay = [...running].find(([one]) => isSame(one, purchase))
      if (underWay) return { ...(await underWay[1]), isEarlier: true }
      const placing = findOrSubmit(purchase, values)
        // Another tab of the browser may go on as soon as the member reads what came of it.
        .finally(storage.writtenSoon)
        .finally(() => running.delete(purchase))
      running.set(purchase, placing)
      return placing
    },

    /** Whether the last submission has had no answer, or its order has not been seen. */
    isUncertain: () => storedSubmission(submissionOf(handOff)) !== undefined,

    /** The member has seen the order: the same purchase is a new one from now on. */
    seen() {
      const submission = storedSubmission(submissionOf(handOff))
      if (submission?.order_id) forget(submission)
      else if (submission && found) note(submission, { shown: markOf(found) })
    },
  }
}

async function submit(purchase: Submission, data: Values): Promise<number> {
  const { id: member } = storedUserInfo()
  if (member && member !== purchase.member) {
    giveUp(purchase)
    throw FORMER_MEMBER
  }
  const response = await request
    .request({ url: config.orderSubmit, method: 'POST', data })
    // An answer that leads elsewhere, to the real-name page for instance, arrives here as well.
    .catch((reason: RawResponse) => reason)
  note(purchase, {
    sent: isLate(response) ? now() : undefined,
    cutOff: isCutOff(response) ? now() : undefined,
  })
  const answer = recordOf<ApiResponse>(answerOf(response))
  if (answer?.code === undefined) throw response
  if (answer.code !== 1) {
    giveUp(purchase)
    throw refusalOf(answer)
  }
  const id = Number(recordOf<{ order_id: number }>(answer.data)?.order_id ?? answer.data)
  noteOrder(purchase, id)
  bus.emit('submitSuccess', response)
  return id
}

type Outcome = RawResponse & Partial<HttpFailure>

/** Nothing comes of this try; an earlier one may still come to something. */
function giveUp(purchase: Submission): void {
  if (!storedSubmission(purchase)?.isRepeated) forget(purchase)
}

/** Whoever gave up on a request, or answered in the back end's place, does not know whether it is at work. */
const isLate = ({ statusCode, errMsg }: Outcome) => statusCode >= 500 || errMsg === TIMED_OUT

/** The request may have got through, and the back end be placing its order right now. */
const isCutOff = ({ errMsg }: Outcome) => errMsg !== undefined && errMsg !== TIMED_OUT

const WORKING_TIME = 2 * 60 * 1000
const AT_WORK = '订单可能还在处理中，暂未查到，请两分钟后再提交'

/** Goes on evenly while the app runs, whoever sets the phone's clock. */
const now = () => performance.timeOrigin + performance.now()

const PLACING_TIME = 10_000
const LOOKING_PAUSE = 1000

const isJustCutOff = ({ cutOff }: Submission) =>
  cutOff !== undefined && Math.abs(now() - cutOff) < PLACING_TIME

const mayBeAtWork = ({ sent }: Submission) =>
  sent !== undefined && Math.abs(now() - sent) < WORKING_TIME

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
