// @vitest-environment node
import { afterEach, expect, it, vi } from 'vitest'
import { day } from '../records/seeded.ts'
import { testSandbox } from '../testSandbox.ts'

const { main, send } = testSandbox()

afterEach(() => vi.useRealTimers())

it('cancels a treadmill booking for its member, once and before it is over', async () => {
  vi.useFakeTimers({ now: new Date('2026-03-04T12:00:00+08:00'), toFake: ['Date'] })
  const bookings = async () =>
    (await send(1, `/new/api/v1/venue/treadmill/reserveList?day=${day(1)}`)).data.items
  const cancel = async (member: number, order_id: number) =>
    (await main(member, '/user/order_venue_treadmill/cancel', { order_id })).code
  const [{ id }] = await bookings()
  expect(await cancel(2, id)).toBe(0)
  expect(await cancel(1, id)).toBe(1)
  expect(await cancel(1, id)).toBe(0)
  expect((await bookings())[0]).toMatchObject({ id, status_text: '已取消' })
  const [{ id: begun }] = (await send(1, `/new/api/v1/venue/treadmill/reserveList?day=${day()}`))
    .data.items
  expect(await cancel(1, begun)).toBe(0)
})
