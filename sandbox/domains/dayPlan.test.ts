// @vitest-environment node
import { afterEach, expect, it, vi } from 'vitest'
import { day } from '../records/seeded.ts'
import { testSandbox } from '../testSandbox.ts'

const { main, send } = testSandbox()

afterEach(() => vi.useRealTimers())

it('cancels a treadmill booking for its member, once and before it is over', async () => {
  // The clock stands at noon in UTC+8, so that today's booking has reliably begun. Only Date is
  // faked; timers keep running, and whatever waits on them does not hang.
  vi.useFakeTimers({ now: new Date('2026-03-04T12:00:00+08:00'), toFake: ['Date'] })
  const bookings = async () =>
    (await send(1, `/new/api/v1/venue/treadmill/reserveList?day=${day(1)}`)).data.items
  const cancel = async (member: number, order_id: number) =>
    (await main(member, '/user/order_venue_treadmill/cancel', { order_id })).code
  const [{ id }] = await bookings()
  // Member 2 does not own the booking, so this is refused and the booking stays open for its owner
  // to cancel next.
  expect(await cancel(2, id)).toBe(0)
  expect(await cancel(1, id)).toBe(1)
  expect(await cancel(1, id)).toBe(0)
  // A cancelled booking stays in the list and only its status text changes.
  expect((await bookings())[0]).toMatchObject({ id, status_text: '已取消' })
  const [{ id: begun }] = (await send(1, `/new/api/v1/venue/treadmill/reserveList?day=${day()}`))
    .data.items
  // Today's booking has already begun by noon, which is too late to cancel.
  expect(await cancel(1, begun)).toBe(0)
})

it('counts on the coming days what their plans list, with a coach’s lessons and without cancelled treadmills', async () => {
  const counts = async () => (await send(1, '/new/api/v1/member/course/next3days')).data
  const lessons = async (offset: number) =>
    (await send(1, `/new/api/v1/member/course/list?day=${day(offset)}`)).data
  const treadmills = async (offset: number) =>
    (await send(1, `/new/api/v1/venue/treadmill/reserveList?day=${day(offset)}`)).data.items
  // Adds up the plain lengths of both lists. The treadmill list includes cancelled bookings, so
  // this matches the counts only while none is cancelled on those days.
  const planned = async (offset: number) =>
    (await lessons(offset)).length + (await treadmills(offset)).length
  const before = await counts()
  expect(before).toEqual([await planned(0), await planned(1), await planned(2)])
  // The coach has no venue.
  expect((await lessons(0)).map(({ type }: { type: number }) => type)).toEqual([4, 5])
  expect((await lessons(0))[0]).not.toHaveProperty('venue_id')

  const [{ id: order_id }] = await treadmills(1)
  await main(1, '/user/order_venue_treadmill/cancel', { order_id })
  // Only tomorrow's count drops, by one, as the cancelled booking was on day 1.
  expect(await counts()).toEqual([before[0], before[1] - 1, before[2]])
})
