// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { api } from '@/common/api'
import { noAnswer } from '@/common/answers'
import { FORMER_MEMBER } from '@/common/userInfo'
import { pause } from '@/runtime/pause'
import { storage } from '@/runtime/storage'
import { cardPaymentOf, payByCard } from './orderPayment'

beforeEach(() => {
  // `performance` is faked along with the timers, so the seconds a payment takes can be measured
  // exactly.
  vi.useFakeTimers({ toFake: ['performance', 'setTimeout', 'clearTimeout'] })
  // The clock jumps to the next timer by itself; nothing has to advance it by hand while a payment
  // waits.
  vi.setTimerTickMode('nextTimerAsync')
})

afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
})

const CUT_OFF = { errMsg: 'Failed to fetch', unanswered: 'cut off' }
const SERVER_DOWN = noAnswer('系统繁忙', 503)
const order = { type: 36, order_id: 7 }

interface Payment {
  reason: unknown
  /** When the card is charged, in seconds after that. */
  charged?: number
  /** How the back end tells whether the order is paid. */
  tells?: 'well' | 'not' | 'slowly'
  isPaid: boolean
  takes: number
}

// A cut connection is followed up for up to ten seconds. An answer of 503 or a refusal fails at
// once, even where the card is charged later.
test.each<Payment>([
  { reason: CUT_OFF, charged: 5, isPaid: true, takes: 5 },
  { reason: CUT_OFF, isPaid: false, takes: 10 },
  { reason: CUT_OFF, tells: 'not', isPaid: false, takes: 10 },
  { reason: CUT_OFF, tells: 'slowly', isPaid: false, takes: 10 },
  { reason: SERVER_DOWN, charged: 5, isPaid: false, takes: 0 },
  { reason: '余额不足', isPaid: false, takes: 0 },
])(
  'after $reason a card is paying for $takes s: charged after $charged, told $tells',
  async ({ reason, charged = Infinity, tells = 'well', isPaid, takes }) => {
    const begun = performance.now()
    const seconds = () => Math.round((performance.now() - begun) / 1000)
    vi.spyOn(api, 'post').mockImplementation(async () => {
      if (tells === 'not') throw CUT_OFF
      // Outlasts the five seconds that `isPaid` waits for an answer, so its result is undefined
      // and the payment still ends after ten.
      if (tells === 'slowly') await pause(60_000)
      return { is_paid: Number(seconds() >= charged) }
    })
    const paying = payByCard(order, () => Promise.reject(reason))
    // 7 and "7" both make the key "36/7", so a page that holds the id as text finds the same
    // promise.
    expect(cardPaymentOf({ ...order, order_id: '7' })).toBe(paying)
    const outcome = await paying.then(
      () => 'paid',
      (why: unknown) => why,
    )
    expect(outcome).toEqual(isPaid ? 'paid' : reason)
    expect(seconds()).toBe(takes)
    // The entry goes in the `finally` that belongs to the returned promise, so it is gone before
    // the outcome is known.
    expect(cardPaymentOf(order)).toBeUndefined()
  },
)

test('the next member hears nothing of a payment', async () => {
  vi.spyOn(api, 'post').mockResolvedValue({ is_paid: 1 })
  storage.set('user_info', { id: 1 })
  // The buyer is noted when the payment starts. Although the back end then says it is paid, the
  // changed member makes it reject.
  const paying = payByCard(order, () => Promise.reject(CUT_OFF))
  storage.set('user_info', { id: 2 })
  await expect(paying).rejects.toBe(FORMER_MEMBER)
})
