/*
 * Checks the rules for refunds, check-in codes, payment names and the time left to pay. The refund
 * and payment cases depend on the current time, so every test runs on a fake clock that is set
 * anew before it.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { ORDER_TYPE } from '@/common/enums'
import type { OrderedGoods, OrderRecord } from './record'
import { checkInCode, getPayName, groupedNumber, showRefund, timeToPay } from './rules'

const { VENUE_SITE, VENUE_TICKET, VENUE_CARD } = ORDER_TYPE

// Months count from 0, so the clock stands at 15:59 on 1 May 2024, the day of the booking below.
beforeEach(() => void vi.useFakeTimers({ now: new Date(2024, 4, 1, 15, 59) }))
afterEach(() => void vi.useRealTimers())

/**
 * Pay type 2 is no member card, so a case is refused for that reason only when `further` overrides
 * it.
 */
const order = (
  { value: type }: { value: number },
  goodsInfo: OrderedGoods = {},
  further: Partial<OrderRecord> = {},
) => ({ type, goodsInfo, payType: 2, ...further }) as OrderRecord

const evening = (cancel_hour?: number): OrderedGoods => ({
  name: '2024-05-01',
  cancel_hour,
  slot: [{ start: '18:00', end: '19:00', price: 60 }],
})

// The court starts at 18:00. With a limit of 2 hours, 15:59 + 2 h = 17:59 is still before it; with
// 3 hours, 18:59 is not.
it.each([
  ['a ticket', order(VENUE_TICKET), true],
  ['a ticket by member card', order(VENUE_TICKET, {}, { payType: 3 }), false],
  ['a ticket from the sports fund', order(VENUE_TICKET, {}, { useFund: 1 }), false],
  ['a card', order(VENUE_CARD), false],
  ['a court in time', order(VENUE_SITE, evening(2)), true],
  ['a court too late', order(VENUE_SITE, evening(3)), false],
  ['a court without a limit', order(VENUE_SITE, evening()), true],
])('refunds %s: %#', (_what, bought, expected) => {
  expect(showRefund(bought)).toBe(expected)
})

// At 16:00 the limit of 2 hours gives exactly 18:00, and the comparison is strict, so the refund
// is already over.
it('ends the refund of a court on the minute', () => {
  vi.setSystemTime(new Date(2024, 4, 1, 16, 0))
  expect(showRefund(order(VENUE_SITE, evening(2)))).toBe(false)
})

it('checks in tickets and courts, but not where there is no door', () => {
  const code = { order_qrcode_number: '663018204471' }
  expect(checkInCode(order(VENUE_TICKET, code))).toBe('TicketOrderCode:663018204471')
  expect(checkInCode(order(VENUE_SITE, code))).toBe('gymOrderCode:663018204471')
  expect(checkInCode(order(VENUE_CARD, code))).toBeUndefined()
  expect(checkInCode(order(VENUE_TICKET, { ...code, venue_type: 5 }))).toBeUndefined()
  // Of fifteen digits the last three are dropped, and the last group keeps its trailing space.
  expect(groupedNumber('663018204471999')).toBe('6630 1820 4471 ')
})

it('names how an order was paid', () => {
  expect(getPayName({ payType: 2, price: '25.00' })).toBe('微信支付')
  expect(getPayName({ payType: 0, price: '12.50' })).toBe('未付款')
  expect(getPayName({ payType: 0, price: '0.00' })).toBe('免支付')
})

it('gives five minutes to pay', () => {
  const time = Date.now() / 1000
  vi.advanceTimersByTime(1000)
  expect(timeToPay({ time })).toBe('04分钟59秒')
  // Together 299.001 seconds have passed. The 0.999 left show as no full second, which counts as
  // over.
  vi.advanceTimersByTime(298_001)
  expect(timeToPay({ time })).toBeUndefined()
})
