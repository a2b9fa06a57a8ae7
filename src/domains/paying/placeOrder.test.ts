// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { HttpRequest } from '@/runtime/http'
import type { OpenPage } from '@/runtime/pages'
import { pause } from '@/runtime/pause'
import { ORDER_STATUS, type OrderRecord } from '@/domains/orders/record'
import type { OrderRequest } from './checkout'

/** How the back end takes an order. */
type Way =
  | 'answers'
  /** It takes five seconds. */
  | 'answers slowly'
  | 'refuses'
  /** The order is placed, and the connection breaks. */
  | 'loses'
  /** The connection breaks before. */
  | 'never hears'
  /** The connection breaks, and the order is placed five seconds later. */
  | 'is cut off'
  /** No answer comes while the app runs; the order is placed with `catchUp`. */
  | 'hangs'
  /** The phone gives up first; the order is placed with `catchUp`. */
  | 'is late'
  /** As `is late`; a server before it answers in its place. */
  | 'times out'

/**
 * Hoisted because the mock factories below are moved above the imports and need these objects.
 * Tests replace their fields, not the objects.
 */
const { phone, backend } = vi.hoisted(() => ({
  phone: { stored: new Map<string, string>() },
  backend: { answer: async (_request: HttpRequest): Promise<unknown> => undefined },
}))

vi.mock('@/runtime/http', async (original) => ({
  ...(await original<object>()),
  // Looks up `backend.answer` at each call, so the function that `beforeEach` sets later is the
  // one that answers.
  sendRequest: (request: HttpRequest) => backend.answer(request),
}))
vi.mock('@/runtime/database', () => ({
  openDatabase: () => {
    // Taken once, when the database is opened: an app keeps writing to this map even after
    // `restart` has put a copy in its place.
    const { stored } = phone
    return {
      entries: async () => [...stored],
      write: async (changes: [string, string | undefined][]) => {
        // Writing takes a moment, so a note that nobody waited for can be missing from what a
        // restarted app finds.
        await pause(5)
        for (const [key, text] of changes)
          if (text === undefined) stored.delete(key)
          else stored.set(key, text)
      },
    }
  },
}))

type KeptOrder = OrderRecord & { token: string }

/** Newest first. All are of the same second until a test moves the back end's clock. */
let orders: KeptOrder[]
/**
 * In seconds, and apart from the phone's faked clock: a story that lets a day pass must move both.
 */
let time: number
/**
 * Orders that the back end has yet to place; `catchUp` places them.
 */
let late: (() => void)[]
/** How the next orders are taken; then all are answered. */
let ways: Way[]
/** So many readings of the order list fail. */
let unreadable: number

const success = (data: unknown) => ({ statusCode: 200, data: { code: 1, msg: '', data } })
const broken = { errMsg: 'Failed to fetch', unanswered: 'cut off' }

/** The back end keeps the goods, the day and the hours; for which child it was, nobody can read. */
function place(token: string, order: OrderRequest): number {
  const { type, ticket_id, course_id, camp_id, venue_id, date, day, start_time, hour } = order
  // Orders are not removed, so ids count up from 1 in the order of placing. The numbers in the
  // stories rest on this.
  const id = orders.length + 1
  // A court has no id but its venue's, so two hours of it differ in `slot` alone: hour 18 becomes
  // 18:00 to 18:59. Two children's camps come out alike.
  const goodsInfo = {
    id: Number(ticket_id ?? course_id ?? camp_id ?? venue_id),
    name: date,
    day,
    time: start_time,
    slot: hour ? [{ start: `${hour}:00`, end: `${hour}:59`, price: 30 }] : undefined,
  }
  orders.unshift({ id, type, time, status: 1, token, goodsInfo } as KeptOrder)
  return id
}

async function takeOrder(token: string, order: OrderRequest) {
  const way = ways.shift() ?? 'answers'
  if (way === 'refuses') return { statusCode: 200, data: { code: 0, msg: '已售完' } }
  // Set before the throw in the next line, which ends the function; the order then arrives five
  // seconds after the connection broke.
  if (way === 'is cut off') setTimeout(() => place(token, order), 5000)
  if (['never hears', 'is cut off'].includes(way)) throw broken
  // These three differ in what the phone hears, not in what becomes of the order: silence, its own
  // timeout, or a 504 from a server in between.
  if (['is late', 'times out', 'hangs'].includes(way)) late.push(() => place(token, order))
  if (way === 'hangs') return new Promise(() => {})
  if (way === 'is late') throw { errMsg: '请求超时', unanswered: 'timed out' }
  if (way === 'times out') return { statusCode: 504, data: { code: 504, msg: 'Gateway Timeout' } }
  if (way === 'answers slowly') await pause(5000)
  // From here on the order exists. "loses" throws after this, "never hears" has thrown before it,
  // and the phone gets the same error from both.
  const order_id = place(token, order)
  if (way === 'loses') throw broken
  return success({ order_id })
}

function listOrders(token: string, page: number) {
  // Counts down with each reading, below zero too, so a story sets the number right before the tap
  // whose reading is to fail.
  if (unreadable-- > 0) throw broken
  // Pages count from 1 and hold 20 orders: page 3 is entries 40 to 59. The token keeps one member
  // from seeing another's.
  return success({
    items: orders.filter((order) => order.token === token).slice(page * 20 - 20, page * 20),
  })
}

function catchUp() {
  // `splice` empties the list first, so a second call does not place the same orders again.
  for (const act of late.splice(0)) act()
}

const MINUTE = 60_000

/** The app on the phone, or in another tab of its browser, from its start on. */
async function start() {
  // Fresh modules give each call a memory of its own. Two calls without a restart between them
  // share `phone.stored`, as two tabs share their browser's storage.
  vi.resetModules()
  const { storage, storageRead } = await import('@/runtime/storage')
  const { orderPlacing } = await import('./placeOrder')
  const { orderShown } = await import('./submissions')
  const { messageOf } = await import('@/common/answers')
  const { KEPT_AFTER_LOGOUT } = await import('@/domains/members/formerMember')
  const { stack } = await import('@/runtime/pages')
  await storageRead

  return {
    async logIn(id: number) {
      storage.set('user_info', { id })
      // The token names the member; the back end files and lists orders by it.
      storage.set('token', `member ${id}`)
      storage.set('resetToken_time', Date.now())
      await storage.written()
    },
    logOut: () => storage.clear(KEPT_AFTER_LOGOUT),
    // Puts another page above the checkout, which is how the app can tell that the member has left
    // it.
    leavePage: () => void (stack.above = [{} as OpenPage]),
    async look(id: number) {
      await orderShown(orders.find((order) => order.id === id)!)
      // Waits until the change is stored, so that another tab can know of it.
      await storage.written()
    },

    /** A checkout. Its taps submit what was chosen there and tell what came of them; "?" when nobody knows. */
    open(orderInfo: OrderRequest, wish: 'again' | 'view' | 'leave' = 'view') {
      const said: string[] = []
      const { hour } = orderInfo
      const goodsInfo = { chooseList: [{ time_name: `${hour}:00-${hour}:59` }] }
      // The callback is the question put to the member about an order that was found: true orders
      // again, false takes the one found.
      const { place, seen } = orderPlacing({ orderInfo, goodsInfo }, async ({ id }) => {
        said.push(`asked about ${id}`)
        return wish === 'again'
      })
      // Each `open` is a checkout of its own, and further taps on it belong to the same attempt.
      // Many stories turn on that: the same checkout mostly shows a found order at once, a new one
      // asks first.
      return async function tap(choices = {}): Promise<string> {
        try {
          const { id, isEarlier, isOutdated } = await place({ ...orderInfo, ...choices })
          // Without `seen` the order counts as not yet shown to the member, as when the page is
          // left too early.
          if (wish !== 'leave') await seen()
          await storage.written()
          said.push(`${isEarlier ? 'shown' : 'placed'} ${id}${isOutdated ? ' as it was' : ''}`)
        } catch (reason) {
          said.push(messageOf(reason, '?'))
        }
        // Hands over what was said and clears it, so each tap reports its own events.
        return said.splice(0).join(', ')
      }
    },
  }
}

type App = Awaited<ReturnType<typeof start>>
let app: App

beforeEach(async () => {
  vi.useFakeTimers({ toFake: ['Date', 'performance', 'setTimeout', 'clearTimeout'] })
  vi.setTimerTickMode('nextTimerAsync')
  phone.stored = new Map()
  ;[orders, late, ways, time, unreadable] = [[], [], [], 1_800_000_000, 0]
  backend.answer = async ({ url, data, header }) => {
    const token = header!['XX-Token']!
    if (url.endsWith('/order/submit')) return takeOrder(token, data as OrderRequest)
    return url.endsWith('/order/list') ? listOrders(token, Number(data!.page)) : success(null)
  }
  // Comes after the new map is in place, since the app reads its storage while it starts.
  app = await start()
  await app.logIn(1)
})

afterEach(() => void vi.useRealTimers())

const ticket = { type: 36, ticket_id: 1, venue_id: 1 }
const court = { type: 49, venue_id: 3, date: '2026-08-14', site_id: [1], time_id: [9], hour: 18 }
const laterCourt = { ...court, time_id: [10], hour: 19 }
const lesson = { type: 45, course_id: 4, venue_id: 3, start_time: '2026-08-14 18:00' }
const camp = { type: 30, camp_id: 5, phase_id: 1, children_id: 1 }
const siblingsCamp = { ...camp, children_id: 2 }
const counter = { type: 38, id: 3, venue_id: 3, amount: '30' }

const alike: [string, OrderRequest, OrderRequest][] = [
  ['a site’s next day', court, { ...court, date: '2026-08-15' }],
  ['another hour of a court', court, laterCourt],
  ['another time of a lesson', lesson, { ...lesson, start_time: '2026-08-14 19:00' }],
  ['a ticket’s other day', { ...ticket, day: '2026-08-14' }, { ...ticket, day: '2026-08-15' }],
  ['the camp of a second child', camp, siblingsCamp],
]

it.each(alike)('orders %s beside the first when its request gets lost', async (_, one, other) => {
  expect(await app.open(one)()).toBe('placed 1')
  const tap = app.open(other)
  // The first tap places nothing and the second places order 2, whose answer is lost. Neither may
  // take order 1 for its own, though it is of the same kind; the third finds order 2.
  ways = ['never hears', 'loses']
  expect([await tap(), await tap(), await tap()]).toEqual(['?', '?', 'shown 2'])
  expect(orders).toHaveLength(2)
})

/**
 * Expected where a try timed out or got no answer, the order is not in the list, and two minutes
 * have not passed.
 */
const AT_WORK = '订单可能还在处理中，暂未查到，请两分钟后再提交'

/** Ends the app, which stores nothing any more, and starts it again. */
async function restart() {
  // The ended app still holds the old map; what it writes from now on does not reach the new one.
  phone.stored = new Map(phone.stored)
  app = await start()
}

/** What happens, with what came of each tap, and how many orders there are in the end. */
type Story = [string, () => Promise<string[]>, string[], number]

/**
 * `ways` is used up by submissions, not by taps: a tap that finds its order takes none. When the
 * list is empty the back end simply answers, so a needless submission shows up as an additional
 * order.
 */
const stories: Story[] = [
  [
    'the same ticket for a friend after a restart is a second one',
    async () => {
      const first = await app.open(ticket)()
      await restart()
      // Order 1 was shown before the restart, so the second tap must not offer it as the lost one.
      ways = ['never hears']
      const tap = app.open(ticket)
      return [first, await tap(), await tap()]
    },
    ['placed 1', '?', 'placed 2'],
    2,
  ],
  [
    'what is bought anew after its unseen order was cancelled is paid once',
    async () => {
      const unseen = await app.open(ticket, 'leave')()
      // Once cancelled, order 1 may not stand for the new purchase, although it was left unseen;
      // the last tap has to lead to order 2.
      orders[0].status = ORDER_STATUS.cancelled
      ways = ['loses']
      const tap = app.open(ticket)
      return [unseen, await tap(), await tap()]
    },
    ['placed 1', '?', 'shown 2'],
    2,
  ],
  [
    'who pays at a counter again the next day is asked',
    async () => {
      ways = ['loses']
      const lost = await app.open(counter)()
      vi.advanceTimersByTime(1440 * MINUTE)
      time += 86_400
      // "30.00" and "30" are the same amount, so the question about order 1 still comes. Order 2
      // is then seen, and the third payment goes through unasked.
      const retyped = { ...counter, amount: '30.00' }
      return [lost, await app.open(retyped, 'again')(), await app.open(counter, 'again')()]
    },
    ['?', 'asked about 1, placed 2', 'placed 3'],
    3,
  ],
  [
    'who has looked at the lost order is not asked',
    async () => {
      ways = ['loses', 'loses']
      const lost = [await app.open(ticket)(), await app.open(lesson)()]
      // Looking at order 1 settles the ticket alone; the lesson is still asked about until it has
      // been shown as well.
      await app.look(1)
      const shown = await app.open(lesson)()
      return [...lost, shown, await app.open(ticket)(), await app.open(lesson)()]
    },
    ['?', '?', 'asked about 2, shown 2', 'placed 3', 'placed 4'],
    4,
  ],
  [
    'an order that ran out unpaid does not count',
    async () => {
      ways = ['loses']
      const tap = app.open(ticket)
      const lost = await tap()
      // An order in this state no longer answers for the lost one, so the next tap submits anew.
      orders[0]!.status = 5
      return [lost, await tap()]
    },
    ['?', 'placed 2'],
    2,
  ],
  [
    'a clock that is set in between changes nothing',
    async () => {
      ways = ['loses', 'is late']
      const [tap, slow] = [app.open(ticket), app.open(lesson)]
      const lost = [await tap(), await slow()]
      // Moves `Date` but not `performance`. An hour by the wall clock would end the two minutes'
      // wait, yet the slow order is still held back.
      vi.setSystemTime(Date.now() + 60 * MINUTE)
      return [...lost, await tap(), await slow()]
    },
    ['?', '?', 'shown 1', AT_WORK],
    1,
  ],
  [
    'a lost order outlasts a logout, and is nobody else’s',
    async () => {
      ways = ['loses']
      const lost = await app.open(ticket)()
      app.logOut()
      await app.logIn(2)
      // Member 2 gets an order without being asked about member 1's, and the note for member 1 is
      // still there after both logouts and a restart.
      const others = await app.open(ticket)()
      app.logOut()
      await restart()
      await app.logIn(1)
      return [lost, others, await app.open(ticket)()]
    },
    ['?', 'placed 2', 'asked about 1, shown 1'],
    2,
  ],
  ...(['is late', 'times out'] as const).map((way): Story => [
    `while the back end may be at work, the order is only looked for: it ${way}`,
    async () => {
      // One way for four taps: had a later tap submitted too, the back end would have answered it
      // and there would be two orders.
      ways = [way]
      const tap = app.open(ticket)
      const said = [await tap(), await tap()]
      await restart()
      said.push(await app.open(ticket)())
      catchUp()
      return [...said, await app.open(ticket)()]
    },
    [way === 'is late' ? '?' : 'Gateway Timeout', AT_WORK, AT_WORK, 'asked about 1, shown 1'],
    1,
  ]),
  [
    'an app that ends before the answer looks for the order after its start',
    async () => {
      ways = ['hangs']
      // Not awaited, as this promise does not settle.
      void app.open(ticket)()
      // The restart copies the storage, so the note must have been written by then; the request
      // must be out as well, or there is nothing to look for.
      await vi.waitFor(() => {
        expect(late).toHaveLength(1)
        expect(phone.stored.get('unseen_orders')).toContain('before')
      })
      await restart()
      const said = await app.open(ticket)()
      catchUp()
      return [said, await app.open(ticket)()]
    },
    [AT_WORK, 'asked about 1, shown 1'],
    1,
  ],
  [
    'what one member sent is not ordered for the next',
    async () => {
      const tapped = app.open(ticket)()
      // The logout falls while the first tap is still at work. Member 2 gets order 1, which shows
      // that nothing was placed for member 1.
      app.logOut()
      await app.logIn(2)
      return [await tapped, await app.open(ticket)()]
    },
    ['登录已变更', 'placed 1'],
    1,
  ],
  [
    'what has come to nothing after two minutes is ordered again',
    async () => {
      ways = ['is late']
      const tap = app.open(ticket)
      const said = [await tap(), await tap()]
      vi.advanceTimersByTime(2 * MINUTE)
      return [...said, await tap()]
    },
    ['?', AT_WORK, 'placed 1'],
    1,
  ],
  [
    'a late order is found after a second try was refused',
    async () => {
      // The refusal answers the second try alone. The first may still arrive, so its note has to
      // outlast the refusal.
      ways = ['never hears', 'refuses']
      const tap = app.open(ticket)
      const said = [await tap(), await tap()]
      place('member 1', ticket)
      return [...said, await tap()]
    },
    ['?', '已售完', 'shown 1'],
    1,
  ],
  [
    'a refused order leaves nothing behind',
    async () => {
      ways = ['refuses']
      return [await app.open(ticket)(), await app.open(ticket)()]
    },
    ['已售完', 'placed 1'],
    1,
  ],
  [
    'a lost order is found behind many others',
    async () => {
      ways = ['loses']
      const lost = await app.open(ticket)()
      // The lost order becomes the oldest of 46 and lies on the third page of 20; a search of the
      // first page would miss it.
      for (let other = 0; other < 45; other++) place('member 1', lesson)
      return [lost, await app.open(ticket)()]
    },
    ['?', 'asked about 1, shown 1'],
    46,
  ],
  [
    'nothing is sent while nobody can look for the lost order',
    async () => {
      ways = ['loses']
      const tap = app.open(ticket)
      const lost = await tap()
      // The second tap cannot read the list and must fail without submitting, since order 1 is
      // already there.
      unreadable = 1
      return [lost, await tap(), await tap()]
    },
    ['?', '?', 'shown 1'],
    1,
  ],
  [
    'a second tap waits for an order that comes after its connection broke',
    async () => {
      ways = ['is cut off']
      const tap = app.open(ticket)
      return [await tap(), await tap()]
    },
    ['?', 'shown 1'],
    1,
  ],
  [
    'who has changed something since is shown the order as it was',
    async () => {
      // The order record does not keep `number`; the phone compares with what it sent. The change
      // to 2 is not ordered, and going back to 1 matches again.
      ways = ['loses']
      const tap = app.open(ticket)
      return [await tap({ number: 1 }), await tap({ number: 2 }), await tap({ number: 1 })]
    },
    ['?', 'shown 1 as it was', 'shown 1'],
    1,
  ],
  [
    'so is who has changed it at another checkout',
    async () => {
      ways = ['loses']
      const first = await app.open(ticket)({ number: 1 })
      return [first, await app.open(ticket)({ number: 2 })]
    },
    ['?', 'asked about 1, shown 1 as it was'],
    1,
  ],
  [
    'or while the first is being placed',
    () => {
      // All three tap before the first answer comes, and the later two join that submission
      // instead of sending their own.
      ways = ['answers slowly']
      const numbers = [1, 2, 1]
      return Promise.all(numbers.map((number) => app.open(ticket)({ number })))
    },
    ['placed 1', 'shown 1 as it was', 'shown 1'],
    1,
  ],
  [
    'whoever taps later than that waits no longer',
    async () => {
      ways = ['never hears']
      const tap = app.open(ticket)
      const lost = await tap()
      // After a broken connection a minute is enough to submit again at once; after a timeout it
      // takes two.
      vi.advanceTimersByTime(MINUTE)
      const tapped = Date.now()
      return [lost, await tap(), `${Date.now() - tapped < 1000}`]
    },
    ['?', 'placed 1', 'true'],
    1,
  ],
  [
    'who leaves while a lost order is looked for orders nothing any more',
    async () => {
      ways = ['never hears']
      const tap = app.open(ticket)
      // The first tap fails straight away, so this falls into the second one's search, which must
      // then end without a submission.
      setTimeout(app.leavePage, 5000)
      return [await tap(), await tap()]
    },
    ['?', '?'],
    0,
  ],
  [
    'where it is not known what there was before, the member is asked',
    async () => {
      place('member 1', ticket)
      // The failed reading leaves open whether order 1 was there before the first try, so even the
      // same checkout asks instead of showing it.
      unreadable = 1
      ways = ['never hears']
      const tap = app.open(ticket)
      return [await tap(), await tap(), await tap()]
    },
    ['?', 'asked about 1, shown 1', 'placed 2'],
    2,
  ],
  [
    'hours tell which of two lost bookings has arrived',
    async () => {
      ways = ['never hears', 'loses']
      // Order 1 is the later hour's. The first checkout must pass it over and submit again, or the
      // member would be shown the wrong hour.
      const [tap, tapLater] = [app.open(court), app.open(laterCourt)]
      return [await tap(), await tapLater(), await tap(), await tapLater()]
    },
    ['?', '?', 'placed 2', 'shown 1'],
    2,
  ],
  [
    'an hour that was booked on another phone is not taken for the lost one',
    async () => {
      ways = ['never hears']
      const tap = app.open(court, 'again')
      const lost = await tap()
      // No try of this phone accounts for the order at 19:00, so the member is asked about it
      // instead of it being passed over.
      place('member 1', laterCourt)
      return [lost, await tap()]
    },
    ['?', 'asked about 1, placed 2'],
    2,
  ],
  [
    'a page that names less of the same ticket, and another note, make no other purchase',
    async () => {
      ways = ['loses']
      const lost = await app.open({ ...ticket, remark: '靠窗' })()
      // The id as text and the absent venue do not matter, so order 1 is found; the dropped note
      // is why it is shown "as it was".
      return [lost, await app.open({ ticket_id: '1', type: 36 })()]
    },
    ['?', 'asked about 1, shown 1 as it was'],
    1,
  ],
  [
    'two lost tickets of one venue are told apart',
    async () => {
      ways = ['loses', 'never hears']
      const [tap, tapOther] = [app.open(ticket), app.open({ ...ticket, ticket_id: 3 })]
      return [await tap(), await tapOther(), await tapOther(), await tap()]
    },
    ['?', '?', 'placed 2', 'shown 1'],
    2,
  ],
  [
    'where nothing tells for which child a camp was ordered, the member is asked',
    async () => {
      ways = ['never hears', 'loses']
      // Both camps look alike in the list, so order 1, the sibling's, could be either. The answer
      // "again" leaves it to the sibling's checkout, which then shows it unasked.
      const [tap, tapForSibling] = [app.open(camp, 'again'), app.open(siblingsCamp)]
      return [await tap(), await tapForSibling(), await tap(), await tapForSibling()]
    },
    ['?', '?', 'asked about 1, placed 2', 'shown 1'],
    2,
  ],
  [
    'a tap elsewhere while the order is under way leads to it',
    async () => Promise.all([app.open(ticket)(), app.open(ticket)()]),
    ['placed 1', 'shown 1'],
    1,
  ],
  [
    'another tab of the browser knows what was sent',
    async () => {
      const tab = await start()
      ways = ['loses']
      const tap = app.open(ticket)
      // The first checkout still leads to order 1 after the other tab has shown it, and does not
      // submit a second one.
      return [await tap(), await tab.open(ticket)(), await tap()]
    },
    ['?', 'asked about 1, shown 1', 'shown 1'],
    1,
  ],
  [
    'bookings in two tabs know of each other’s ends',
    async () => {
      const tab = await start()
      ways = ['never hears', 'loses']
      const tap = app.open(court)
      // The other tab's note tells that order 1 is the later hour's, so this tab submits its own
      // booking without a question.
      return [await tap(), await tab.open(laterCourt)(), await tap()]
    },
    ['?', '?', 'placed 2'],
    2,
  ],
  [
    'a purchase that is answered late does not undo what another tab has noted meanwhile',
    async () => {
      const tab = await start()
      ways = ['answers slowly', 'loses']
      // The lesson taps first and takes the slow way, so the ticket is placed before it, as order
      // 1. When the lesson's tab stores its result, the ticket's note must survive.
      const [slow, lost] = await Promise.all([tab.open(lesson)(), app.open(ticket)()])
      return [slow, lost, await app.open(ticket)()]
    },
    ['placed 2', '?', 'asked about 1, shown 1'],
    2,
  ],
  [
    'nor does an order that is looked at there',
    async () => {
      const tab = await start()
      ways = ['loses', 'loses']
      const lost = [await tab.open(lesson)(), await app.open(ticket)()]
      // This tab settles order 1 in the shared storage; the other tab's note about order 2 must
      // stay as it is.
      await tab.look(1)
      return [...lost, await app.open(ticket)()]
    },
    ['?', '?', 'asked about 2, shown 2'],
    2,
  ],
  [
    'a tap that had to wait leads to the order, also when another tab has shown it',
    async () => {
      const tab = await start()
      ways = ['is late']
      const lost = await app.open(ticket)()
      const tap = tab.open(ticket)
      const told = await tap()
      catchUp()
      // Looking at the order settles it for both tabs, yet the checkout that was told to wait must
      // still lead there and not buy again.
      await app.look(1)
      return [lost, told, await tap()]
    },
    ['?', AT_WORK, 'shown 1'],
    1,
  ],
]

it.each(stories)('%s', async (_story, play, said, count) => {
  expect(await play()).toEqual(said)
  // The texts alone could hide a second order that was placed unnoticed; the count cannot.
  expect(orders).toHaveLength(count)
})
