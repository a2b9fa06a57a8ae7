// @vitest-environment node
import { afterEach, expect, it, vi } from 'vitest'
import { periodStart } from '../../records/venues/treadmillFigures.ts'
import { testSandbox } from '../../testSandbox.ts'

const { main } = testSandbox()

/** Noon of a day on which nobody trains in the seeds. */
const NOON = new Date('2026-03-04T12:00:00+08:00').getTime()
// Runs after failed tests too, so a faked clock cannot leak into the next one.
afterEach(() => vi.useRealTimers())

const RESERVE = '/user/order_venue_treadmill/reserve'
/**
 * The base request runs from 13:00 to 13:30, an hour after NOON. Each refusal below changes one
 * value of it.
 */
const wish = { venue_id: 7, treadmill_id: 1, start_time: '2026-03-04 13:00', duration: 30 }

it('lends a treadmill once, for a span that is offered and still to come', async () => {
  // Only Date is faked. Real timers go on, so anything awaited that depends on them can still
  // finish.
  vi.useFakeTimers({ now: NOON, toFake: ['Date'] })
  const ask = async (member: number, change = {}) =>
    (await main(member, RESERVE, { ...wish, ...change })).msg
  expect(await ask(0)).toBe('请先登录')
  expect(await ask(1, { start_time: '2026-03-04 11:00' })).toBe('开始时间已过，请重新选择')
  expect(await ask(1, { start_time: '2026-03-05 08:00' })).toBe('只能预约今天的跑步机')
  expect(await ask(1, { duration: 45 })).toBe('请选择可预约的时长')
  expect(await ask(1, { venue_id: 15 })).toBe('没有找到该跑步机')
  // Now the span is taken. 13:15 falls inside it, and member 1 cannot hold a second treadmill
  // then, but 13:30 is free: the end does not belong to the span.
  expect(await ask(1)).toBe('预约成功')
  expect(await ask(2, { start_time: '2026-03-04 13:15' })).toBe('该时段已被预约，请重新选择')
  expect(await ask(1, { treadmill_id: 2 })).toBe('您在该时段已有预约')
  expect(await ask(2, { start_time: '2026-03-04 13:30' })).toBe('预约成功')
})

it('turns a reservation into a run, whose figures count for its member alone', async () => {
  vi.useFakeTimers({ now: NOON, toFake: ['Date'] })
  // The figures are asked for with userid 1, yet member 30 gets their own.
  const totals = async (member: number) =>
    (await main(member, '/business/treadmill/getVenueRunbasedata', { venueid: 7, userid: 1 })).data
  const newest = async () => (await main(30, '/user/order_venue_treadmill/lists', {})).data.list[0]
  expect(await totals(30)).toEqual({ cal: 0, distance: 0, run_time: 0 })
  await main(30, RESERVE, wish)
  expect(await newest()).toMatchObject({ status: 1, is_miss: false })

  // 100 minutes after noon is 13:40, ten minutes past the end of the run.
  vi.setSystemTime(NOON + 100 * 60_000)
  const { id, status, is_miss } = await newest()
  expect(status).toBe(3)
  const { distance } = await totals(30)
  // The run may turn out as missed, so the test accepts both outcomes: distance counts only if the
  // member came.
  expect(distance > 0).toBe(!is_miss)
  const cancelled = await main(30, '/user/order_venue_treadmill/cancel', { order_id: id })
  expect(cancelled.code).toBe(0)
  const detail = await main(1, '/business/Treadmill/CheckTreadmillDetail', { id })
  expect(detail.code).toBe(0)
})

// 4 March 2026 is a Wednesday. Range 2 goes back to the Sunday before, which happens to be the
// first of the month, where range 3 begins too.
it.each([
  [1, '2026-03-04'],
  [2, '2026-03-01'],
  [3, '2026-03-01'],
  [4, '2026-01-01'],
])('the ladder of range %i begins on %s', (range, start) => {
  const date = new Date(periodStart(range, new Date('2026/03/04 12:00')))
  // The 'sv' locale writes dates as 2026-03-04, which makes them comparable with the table.
  expect(date.toLocaleDateString('sv')).toBe(start)
})
