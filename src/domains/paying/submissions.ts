import { ORDER_TYPE } from '@/common/enums'
import { storedUserInfo } from '@/common/userInfo'
import type { OrderRecord } from '@/domains/orders/record'
import { storage } from '@/runtime/storage'
import type { HandOff, OrderRequest } from './checkout'

/*
 * The purchases that were sent to the back end and whose orders their members have not seen yet. They outlast
 * a restart and a logout: without them, a purchase whose answer was lost would be paid twice.
 */

/** Where an order stands among the member's others, by the back end's own clock. */
export type OrderMark = Pick<OrderRecord, 'time' | 'id'>

/** Who buys what. */
interface Purchase {
  member?: number
  order: OrderRequest
}

export interface Submission extends Purchase {
  /** The days and hours that the checkout showed. */
  times: string[]
  /** The member's newest order before the sending; absent where it could not be read. */
  before?: OrderMark
  /** Since when the back end may be at work on it. */
  sent?: number
  /** When the connection broke under it: its order may still come for some seconds. */
  cutOff?: number
  /** It was sent again because nobody knew what became of it. */
  isRepeated?: boolean
  /** Known once the back end has answered. */
  order_id?: number
  /** Orders of this kind that other purchases have come to meanwhile. */
  others: number[]
  /** The member has looked at this order, and at those before it, which may be this purchase's. */
  shown?: OrderMark
}

/** Also a name in `KEPT_AFTER_LOGOUT`. */
const STORED = 'unseen_orders'
const MOST_STORED = 50

const stored = () => storage.get<Submission[]>(STORED) ?? []

/** Other tabs of the browser note their purchases in the same list: it is read anew before each writing. */
async function store(change: (submissions: Submission[]) => Submission[]): Promise<void> {
  await refreshSubmissions()
  storage.set(STORED, change(stored()).slice(-MOST_STORED))
  void storage.written()
}

/** Takes over what other tabs have noted. What is being written here has to be there first. */
export async function refreshSubmissions(): Promise<void> {
  if (storage.isStuck()) return
  await storage.writtenSoon()
  await storage.refresh(STORED).catch(() => {})
}

/** A purchase as it is remembered: what the buyer adds for the seller makes no other one of it. */
export function submissionOf({ orderInfo, goodsInfo }: HandOff): Submission {
  const { remark: _remark, address_id: _address, ...order } = orderInfo
  const times = timesIn([orderInfo, goodsInfo])
  return { member: storedUserInfo().id, order, times, others: [] }
}

/** Numbers are the same as texts, and "30.0" is 30. */
const plainText = (value: unknown) =>
  JSON.stringify(
    value,
    (_name, part) => (typeof part === 'string' && Number(part)) || part,
  )?.replaceAll('"', '')

/** One page names more of a purchase than another; what both name is the same. */
export const isSame = (one: Purchase, other: Purchase) =>
  one.member === other.member &&
  Object.entries(one.order).every(
    ([field, value]) =>
      !(field in other.order) || plainText(value) === plainText(other.order[field]),
  )

export const storedSubmission = (purchase: Purchase) =>
  stored().find((one) => isSame(one, purchase))

export const remember = (submission: Submission) =>
  store((all) => [...all.filter((one) => !isSame(one, submission)), submission])

export const forget = (purchase: Purchase) =>
  store((all) => all.filter((one) => !isSame(one, purchase)))

/** Adds to what is known of a submission, also where another tab has taken an order for its own and forgotten it. */
export const note = (submission: Submission, news: Partial<Submission>) =>
  store((all) => {
    const known = all.find((one) => isSame(one, submission)) ?? submission
    return [...all.filter((one) => !isSame(one, submission)), { ...known, ...news }]
  })

/** The purchase has come to this order; no other one has. */
export function noteOrder(submission: Submission, order_id: number): Promise<void> {
  const { type } = submission.order
  const learn = (one: Submission): Submission => {
    if (isSame(one, submission)) return { ...one, order_id, sent: undefined }
    return one.order.type === type ? { ...one, others: [...one.others, order_id] } : one
  }
  return store((all) => all.map(learn))
}

export const isNewer = (order: OrderMark, mark?: OrderMark) =>
  !mark || (order.time - mark.time || order.id - mark.id) > 0

/** These sell what the venue itself has; elsewhere the venue is only where it is. */
const SOLD_BY_VENUE = [ORDER_TYPE.VENUE_SITE.value, ORDER_TYPE.VENUE_FLASH.value]

/** What a purchase names by an id; the goods are among it. */
const idsIn = (order: OrderRequest): number[] =>
  Object.entries(order)
    .filter(([field]) => /(^|_)id$/.test(field))
    .filter(([field]) => field !== 'venue_id' || SOLD_BY_VENUE.includes(order.type))
    .flatMap(([, value]) => value)
    .map(Number)

function mayComeTo(submission: Submission, { id, type, time, goodsInfo }: OrderRecord): boolean {
  const { order, order_id, others, before } = submission
  const isOfGoods = !goodsInfo.id || idsIn(order).includes(goodsInfo.id)
  const isFree = !order_id && !others.includes(id)
  return type === order.type && isOfGoods && isFree && isNewer({ id, time }, before)
}

/** Whether a purchase was for the day and the hours of an order. */
function isForTimesOf({ goodsInfo }: OrderRecord, { times }: Submission): boolean {
  const { name, day, start_time, end_time, time, slot } = goodsInfo
  return timesIn([name, day, start_time, end_time, time, slot]).every((text) =>
    times.includes(text),
  )
}

/**
 * The member's submissions that may have come to an order. Where there are several, its day and hours may tell.
 */
function originsOf(order: OrderRecord): Submission[] {
  const { id } = storedUserInfo()
  const own = stored().filter(({ member }) => member === id)
  const answered = own.find((one) => one.order_id === order.id && one.order.type === order.type)
  if (answered) return [answered]
  const possible = own.filter((one) => mayComeTo(one, order))
  const told = possible.filter((one) => isForTimesOf(order, one))
  return told.length ? told : possible
}

/** Whether a submission may have come to an order that its member has not looked at yet. */
export const mayBeOrderOf = (submission: Submission, order: OrderRecord) =>
  isNewer(order, submission.shown) && originsOf(order).some((one) => isSame(one, submission))

/**
 * The one submission that has come to an order; nothing where only the member can know: the same account may
 * have ordered another hour on another phone.
 */
export function originOf(order: OrderRecord): Submission | undefined {
  const [origin, other] = originsOf(order)
  if (!origin || other) return undefined
  const isTold = origin.order_id || (origin.before && isForTimesOf(order, origin))
  return isTold ? origin : undefined
}

/** The member sees an order: the same purchase is a new one from now on. */
export async function orderShown(order: OrderRecord): Promise<void> {
  await refreshSubmissions()
  const origin = originOf(order)
  if (!origin) return
  await noteOrder(origin, order.id)
  await forget(origin)
}

/** Days as "2026-08-15" and hours as "9:00", wherever they stand in it. */
const timesIn = (values: unknown): string[] => [
  ...new Set(
    JSON.stringify(values)
      .match(/\d{4}-\d\d-\d\d|\d?\d:\d\d/g)
      ?.map((text) => text.replace(/^0/, '')),
  ),
]
