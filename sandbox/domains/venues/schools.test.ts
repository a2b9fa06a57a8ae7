// @vitest-environment node
import { expect, it } from 'vitest'
import { day } from '../../records/seeded.ts'
import { testSandbox } from '../../testSandbox.ts'

const { send } = testSandbox()

/**
 * Routes registered under "new" are reached with /new/api in front.
 */
const ask = (member: number, path: string, body?: object) => send(member, `/new/api${path}`, body)

/** A day on which schools are open. */
const soon = [2, 3].map(day).find((date) => new Date(`${date}T00:00`).getDay() !== 1)!

const INTO_SCHOOL = 58
const TICKET = 36

/** Site 2 is a basketball court of school 5, with numbered places. */
async function visit(changes = {}) {
  // Builds a valid order from the first period and its first free place, then lets the changes
  // override it. It asks anew each time, because an earlier booking may have taken a place.
  const { data: times } = await ask(1, `/v1/smrx/site/times?site_id=2&day=${soon}`)
  const free = times[0].nums.find(({ is_order }: { is_order: number }) => !is_order)
  const order = { type: INTO_SCHOOL, site_id: 2, day: soon, time_id: times[0].id }
  return { ...order, site_num_id: free.id, contacts: [1, 3], ...changes }
}

const submit = (member: number, order: object) => ask(member, '/v1/order/submit', order)

it('books only for verified members, with their own contacts, where there is room', async () => {
  // Member 4 is not verified. Member 2 gets past that check but fails on the contacts, which
  // belong to member 1.
  expect(await submit(4, await visit())).toMatchObject({ code: 10002 })
  expect(await submit(2, await visit())).toMatchObject({ msg: '请选择您的常用联系人' })
  // These four each spoil one value: a contact named twice, a place that does not exist, a day
  // gone by, and a site that does not go with the period and place of site 2.
  expect(await submit(1, await visit({ contacts: [1, 1] }))).toMatchObject({ code: 0 })
  expect(await submit(1, await visit({ site_num_id: 0 }))).toMatchObject({ code: 0 })
  expect(await submit(1, await visit({ day: day(-1) }))).toMatchObject({ code: 0 })
  expect(await submit(1, await visit({ site_id: 3 }))).toMatchObject({ code: 0 })
  // Kept in a variable so that the same place is asked for twice; calling visit again would pick
  // another free one.
  const order = await visit()
  expect(await submit(1, order)).toMatchObject({ code: 1 })
  expect(await submit(1, order)).toMatchObject({ msg: '请选择可约的场地' })
})

it('keeps out whom a school has barred, and everybody during the term', async () => {
  const { data: barring } = await ask(1, '/v1/smrx/detail?venue_id=14')
  expect(barring.black).toMatchObject({ day: 30 })
  // The keys are venue ids, each with the message that its school must give.
  const refusals = { 13: '教学时段，仅在寒暑假对外开放', 14: '您已被该场馆拉黑，无法预约' }
  for (const [venue_id, msg] of Object.entries(refusals)) {
    const { data } = await ask(1, `/v1/smrx/detail?venue_id=${venue_id}`)
    const [{ id: site_id }] = data.sites
    // Only the site is exchanged. Period and place still come from site 2, and the school's own
    // refusal is expected all the same.
    expect(await submit(1, await visit({ site_id }))).toMatchObject({ msg })
  }
})

it('shows a booking to those it names, and lets the buyer alone cancel it, before the entry', async () => {
  const { data: bookings } = await ask(1, '/v1/order/venue-school/scanList?venue_id=5')
  const [{ id: order_id }] = bookings
  // Member 3 is among the contacts of this booking and may read it, with the identity number
  // masked, but may not refund it. Member 2 is not named and sees nothing.
  const detail = `/v1/order/venue-school/detail?order_id=${order_id}`
  expect((await ask(3, detail)).data.contacts[0].id_card).toBe('3309**********0020')
  expect(await ask(2, detail)).toMatchObject({ code: 0 })
  expect(await ask(3, '/v1/order/refund', { order_id })).toMatchObject({ code: 0 })
  // Without a flag, the first scan counts as the entry and the second as the last one allowed; a
  // third is refused. Flag 2 is refused as long as nobody has entered.
  const scan = (flag?: number) => ask(1, '/v1/order/venue-school/scan', { order_id, flag })
  expect(await scan(2)).toMatchObject({ msg: '您还未入校' })
  expect((await scan()).code).toBe(1)
  // The buyer could have cancelled until the scan above; after the entry it is too late.
  expect(await ask(1, '/v1/order/refund', { order_id })).toMatchObject({ code: 0 })
  expect((await scan()).code).toBe(1)
  expect(await scan()).toMatchObject({ msg: '该预约已不可核销' })
})

it('sells an entry ticket for a period while there are places', async () => {
  const periods = async () => (await ask(1, `/v1/venue/ticket/times?id=1&day=${soon}`)).data
  const period = (await periods()).find(
    ({ count, quota }: { count: number; quota: number }) => count < quota,
  )
  // With a quota of 10 and 4 sold, 6 are left: 7 are refused, 6 fill the period, and then even 1
  // is too many.
  const left = period.quota - period.count
  const order = { type: TICKET, ticket_id: 1, time_id: period.id, day: soon }
  expect(await submit(1, { ...order, number: left + 1 })).toMatchObject({ code: 0 })
  expect((await submit(1, { ...order, number: left })).code).toBe(1)
  expect(await submit(1, { ...order, number: 1 })).toMatchObject({ code: 0 })
  expect(await submit(1, { ...order, day: day(-1) })).toMatchObject({ code: 0 })
})
