import { listOf, recordOf, type ApiResponse, refusalOf } from '@/common/answers'
import { config } from '@/common/config'
import { request } from '@/common/request'
import { storedUserInfo } from '@/common/userInfo'
import {
  ORDER_STATUS,
  type OrderRecord,
  type ReceivedOrder,
  receivedOrder,
} from '@/domains/orders/record'
import { bus } from '@/runtime/bus'
import { storage } from '@/runtime/storage'
import type { OrderRequest } from './checkout'

/*
 * How an order gets to the back end once. The phone may lose the answer, and the member may leave the
 * checkout before it comes: each submission is remembered until the member has seen its order, and who
 * submits the same again is led to that one.
 */

interface Submission {
  /** Who asked for what, as text: the same text is the same purchase. */
  purchase: string
  /** What was to be paid. */
  price: string
  /** When it was sent, in seconds. */
  time: number
  /** Known once the back end has answered. */
  order_id?: number
}

export interface PlacedOrder {
  id: number
  /** It was placed by a submission before this one. */
  isEarlier: boolean
}

const purchaseOf = (order: OrderRequest) => JSON.stringify([storedUserInfo().id, order])
const requestOf = ({ purchase }: Submission): OrderRequest => JSON.parse(purchase)[1]

const now = () => Math.floor(Date.now() / 1000)

const STORED = 'order_submissions'
const running = new Map<string, Promise<PlacedOrder>>()

/** Orders that were placed here; none of them is taken for a lost one. */
const answered = new Set<number>()

/**
 * Submits an order and resolves with it. Rejects with the back end's message, or with a failure that has
 * none when no answer came: then nobody knows whether there is an order.
 */
export async function placeOrder(
  order: OrderRequest,
  values: Record<string, unknown>,
  price: string,
): Promise<PlacedOrder> {
  const purchase = purchaseOf(order)
  const underWay = running.get(purchase)
  if (underWay) return { ...(await underWay), isEarlier: true }
  const placing = findEarlier(order).then((id) =>
    id ? { id, isEarlier: true } : submit({ purchase, price, time: now() }, values),
  )
  running.set(purchase, placing)
  return placing.finally(() => running.delete(purchase))
}

/** Whether the order's last submission has had no answer, or its order has not been seen. */
export const isUncertain = (order: OrderRequest) => submissionOf(order) !== undefined

/** The member has seen the order: the same purchase is a new one from now on. */
export const orderSeen = (order: OrderRequest) => forget(purchaseOf(order))

/** The member sees an order somewhere else: what it came of is no longer waited for. */
export function orderShown(order: OrderRecord): void {
  const isOf = (submission: Submission) =>
    submission.order_id
      ? submission.order_id === order.id
      : isOrderOf(submission, requestOf(submission), order)
  if (stored().some(isOf))
    storage.set(
      STORED,
      stored().filter((one) => !isOf(one)),
    )
}

async function submit(
  submission: Submission,
  values: Record<string, unknown>,
): Promise<PlacedOrder> {
  remember(submission)
  const response = await request
    .request({ url: config.orderSubmit, method: 'POST', data: values })
    // An answer that leads elsewhere, to the real-name page for instance, arrives here as well.
    .catch((reason: unknown) => reason)
  const answer = recordOf<ApiResponse>(recordOf(response)?.data)
  if (answer?.code === undefined) throw response
  if (answer.code !== 1) {
    forget(submission.purchase)
    throw refusalOf(answer)
  }
  const id = recordOf<{ order_id: number }>(answer.data)?.order_id ?? (answer.data as number)
  answered.add(id)
  remember({ ...submission, order_id: id })
  bus.emit('submitSuccess', response)
  return { id, isEarlier: false }
}

async function findEarlier(order: OrderRequest): Promise<number | undefined> {
  const submission = submissionOf(order)
  if (!submission || submission.order_id) return submission?.order_id
  const params = { page: 1, size: 20 }
  const rows = listOf<ReceivedOrder>(await request.read(config.orderList, params))
  return rows.map(receivedOrder).find((row) => isOrderOf(submission, order, row))?.id
}

/** The phone's clock may be wrong by so many seconds. */
const CLOCK_ERROR = 30 * 60

/**
 * The back end keeps nothing that names a submission: kind, goods, price and time have to do. A booking of
 * sites is named after its day.
 */
function isOrderOf({ price, time }: Submission, order: OrderRequest, row: OrderRecord): boolean {
  const named = Object.keys(order).filter((field) => /(^|_)id$/.test(field))
  return (
    row.type === order.type &&
    (!order.date || row.goodsInfo.name === order.date) &&
    named.some((field) => Number(order[field]) === row.goodsInfo.id) &&
    Math.abs(Number(row.price) - Number(price)) < 0.02 &&
    row.time > time - CLOCK_ERROR &&
    row.status !== ORDER_STATUS.cancelled &&
    !answered.has(row.id)
  )
}

/** Who comes back later than this wants another one. */
const SAME_PURCHASE = 24 * 60 * 60

const stored = () =>
  (storage.get<Submission[]>(STORED) ?? []).filter(({ time }) => time > now() - SAME_PURCHASE)

const submissionOf = (order: OrderRequest) =>
  stored().find(({ purchase }) => purchase === purchaseOf(order))

function remember(submission: Submission): void {
  forget(submission.purchase)
  storage.set(STORED, [...stored(), submission])
  void storage.written()
}

function forget(purchase: string): void {
  const others = stored().filter((one) => one.purchase !== purchase)
  storage.set(STORED, others)
}
