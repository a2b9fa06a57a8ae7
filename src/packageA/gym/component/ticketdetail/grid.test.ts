/*
 * Checks how site slots, ticket periods and grid rows depend on the clock, and which state and
 * note a cell gets. The functions under test read the current time themselves, so the time tests
 * freeze it before they call them, and real timers return after each test. The cell tests hand in
 * the standing instead and need no clock.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { hasBegun } from '@/domains/venues/siteSlots'
import { isClosed } from '@/domains/venues/ticketPeriods'
import { gridEnd, gridSlot, hasPassed, heldSlots, rowHours, type SiteGridCell } from './grid'

afterEach(() => void vi.useRealTimers())

const at = (clock: string) => vi.useFakeTimers({ now: new Date(`2026-05-18T${clock}`) })

// A slot counts as begun only once its start minute is over: 18:00:59 is still in time, 18:01:00
// is not.
it.each([
  ['18:00:59', '18:00', false],
  ['18:01:00', '18:00', true],
  ['09:30:00', '10:00:00', false],
])('at %s a site slot of %s has begun: %s', (now, start_time, begun) => {
  at(now)
  expect(hasBegun({ start_time })).toBe(begun)
})

// The end itself is closed already. On another day the clock does not matter, but 20 of 20 sold
// still closes the period.
it.each([
  ['17:59:59', true, 3, false],
  ['18:00:00', true, 3, true],
  ['18:00:00', false, 3, false],
  ['09:00:00', false, 20, true],
])('at %s, today: %s, with %i of 20 sold, a period until 18:00 is closed: %s', (...one) => {
  const [now, isToday, count, closed] = one
  at(now)
  const period = { id: 1, start_time: '16:00:00', end_time: '18:00:00', price: 5, quota: 20, count }
  expect(isClosed(period, isToday)).toBe(closed)
})

// Only whole hours are compared, so at 10:30 the row of 10:00 is gone (10 <= 10), while at 12:10
// the row of 14:00 stays.
it.each([
  ['07:59', []],
  ['10:30', ['08:00', '09:00', '10:00']],
  ['12:10', ['08:00', '09:00', '10:00']],
  ['22:00', ['08:00', '09:00', '10:00', '14:00', '21:00']],
])('at %s the rows %j of a day with a gap have passed', (now, passed) => {
  at(`${now}:00`)
  const rows = ['08:00', '09:00', '10:00', '14:00', '21:00']
  expect(rows.filter((start) => hasPassed(start, true))).toEqual(passed)
  expect(rows.filter((start) => hasPassed(start, false))).toEqual([])
})

const cell: SiteGridCell = { site_id: 1, time_id: 8, price: 40, is_open: 1 }
const standing = { isPast: false, isChosen: false, member: 7 }

// Ownership is decided before the past, so the member's own sold cell stays "own" in an hour gone
// by. The ids are compared as texts, which lets "7" match 7.
it.each([
  [cell, {}, 'free', '￥40'],
  [cell, { isChosen: true }, 'chosen', '￥40'],
  [cell, { isPast: true }, 'taken', '已售出'],
  [{ ...cell, is_holiday: 1 }, {}, 'offer', '￥40'],
  [{ ...cell, is_open: 0 }, {}, 'taken', '已售出'],
  [{ ...cell, is_sold: 1, order_id: 3, buyer_id: '7', is_pay: 1 }, {}, 'own', '已支付'],
  [{ ...cell, is_sold: 1, order_id: 3, buyer_id: 7 }, { isPast: true }, 'own', '未支付'],
  [{ ...cell, is_sold: 1, order_id: 3, buyer_id: 8 }, {}, 'taken', '已售出'],
])('shows the cell %j with %j as %s', (shown, changes, state, note) => {
  expect(gridSlot(shown, { ...standing, ...changes })).toMatchObject({ state, note })
})

it('names hours, the end of the day and how many slots the member holds', () => {
  const own = { ...cell, is_sold: 1, order_id: 3, buyer_id: 7 }
  const grid = { time_arr: ['08:00', '21:00'], list: [{ site_info: [own, cell] }], site: [] }
  expect([rowHours('08:00'), gridEnd(grid), heldSlots(grid, 7), heldSlots(grid)]).toEqual([
    '08:00-09:00',
    '22:00',
    1,
    0,
  ])
})
