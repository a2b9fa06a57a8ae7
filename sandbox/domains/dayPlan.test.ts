// @vitest-environment node
import { expect, it } from 'vitest'
import { day } from '../records/seeded.ts'
import { testSandbox } from '../testSandbox.ts'

const { main, send } = testSandbox()

it('cancels a treadmill booking for its member, once and before it begins', async () => {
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
