// @vitest-environment node
import { expect, it } from 'vitest'
import { day } from '../../records/seeded.ts'
import { testSandbox } from '../../testSandbox.ts'

const { main, send } = testSandbox()
const tomorrow = day(1)

const submit = (member: number, order: object) => send(member, '/new/api/v1/order/submit', order)

/**
 * Builds an order of one-hour slots: hours(9, 15) asks for 9:00 to 10:00 and 15:00 to 16:00. The
 * price of 0.01 sent here must not decide what is charged; a later test expects 270 for two such
 * hours.
 */
const hours = (...starts: number[]) => ({
  type: 50,
  instructor_id: 101,
  venue_id: 1,
  day: tomorrow,
  slot: starts.map((start) => ({ start: `${start}:00`, end: `${start + 1}:00`, price: 0.01 })),
})

// Each row breaks one condition of an otherwise sellable order. Hour 9 of tomorrow is bought with
// success further down, so a refusal here comes from what the row changes.
it.each([
  ['taken hours', hours(8)],
  ['closed hours', hours(12)],
  ['past hours', { ...hours(9), day: day(-1) }],
  ['hours too far ahead', { ...hours(9), day: day(30) }],
  ['the same hour twice', hours(9, 9)],
  ['a venue where the coach does not work', { ...hours(9), venue_id: 2 }],
])('refuses %s of a coach', async (_name, order) => {
  expect(await submit(1, order)).toMatchObject({ code: 0 })
})

it('sells free hours once, at their own price, and frees them when nobody pays', async () => {
  const { data } = await submit(1, hours(9, 15))
  const { data: order } = await send(1, `/new/api/v1/order/detail?order_id=${data.order_id}`)
  expect(order.price).toBe(270)
  expect(await submit(2, hours(9))).toMatchObject({ code: 0 })
  // Member 2 was refused this hour just above, so the success below shows that cancelling released
  // it.
  await send(1, '/new/api/v1/order/cancel', { order_id: data.order_id })
  expect(await submit(2, hours(9))).toMatchObject({ code: 1 })
})

it('gives a member one place in a class, and nobody one in a full class', async () => {
  const url = `/new/api/v1/instructor/team/list?instructor_id=101&date=${tomorrow}`
  // Relies on the order of the records: the first class has room and the second is full.
  const [open, full] = (await send(1, url)).data
  const place = (schedule_id: number) => ({ type: 57, schedule_id, times: 1 })
  expect(await submit(1, place(open.id))).toMatchObject({ code: 1 })
  expect(await submit(1, place(open.id))).toMatchObject({ code: 0 })
  expect(await submit(1, place(full.id))).toMatchObject({ code: 0, msg: '该课程已约满' })
})

it('checks nobody in to the lesson of another member', async () => {
  const { data: lessons } = await main(1, '/instructor/course/lists?instructor_id=101')
  const { id: order_id, type } = lessons[0]
  const sign = (member: number) => main(member, '/instructor/course/sign', { order_id, type })
  // Goes before the owner's check-in, because a lesson already signed is refused for that reason
  // alone.
  expect(await sign(2)).toMatchObject({ code: 0 })
  expect(await sign(1)).toMatchObject({ code: 1 })
})

it('takes a lesson from the package for each appointment', async () => {
  const records = { optype: 3, zqid: 1 }
  const list = async () => (await main(1, '/instructor/arrange/opsubscribe', records)).data.data
  const [{ orderinfo }] = await list()
  const days = (await main(1, '/instructor/arrange/opdate', { optype: 3, userid: 1 })).data
  // Skips today, whose hours may be over, and takes the first day with at least one priced hour.
  const free = days.slice(1).find(({ status }: { status: number }) => status)
  const slot = free.detailtimelist.find(({ price }: { price: unknown }) => price)
  const booking = {
    optype: 1,
    zqid: 1,
    orderid: orderinfo.id,
    instructor_id: 1,
    day: free.ymd,
    start_time: slot.time,
    end_time: slot.endtime,
  }
  const book = () => main(1, '/instructor/arrange/opsubscribe', booking)
  expect(await book()).toMatchObject({ code: 1, msg: '预约成功' })
  expect(await book()).toMatchObject({ code: 0 })
  // Two attempts but one success, so the count drops by one. Bookings are listed newest first, and
  // the new one belongs to the same package.
  expect((await list())[0].orderinfo.completion).toBe(orderinfo.completion - 1)
})
