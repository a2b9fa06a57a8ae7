// @vitest-environment node
import { expect, it } from 'vitest'
import { testSandbox } from '../testSandbox.ts'

const { main, send } = testSandbox()

const submit = (member: number, values: object) =>
  send(member, '/new/api/v1/order/submit', { type: 36, ticket_id: 1, venue_id: 1, ...values })
const order = async (id: number) => (await send(1, `/new/api/v1/order/detail?order_id=${id}`)).data
const usable = async () =>
  (await main(1, '/v1/coupon/coupon/availableLists?price=25&venue_id=1')).data.length

it('takes a coupon once, and gives it back with a cancelled order', async () => {
  const before = await usable()
  const { data } = await submit(1, { member_coupon_id: 1 })
  expect(await order(data.order_id)).toMatchObject({ price: 20, couponPrice: 5, originalPrice: 25 })
  expect(await usable()).toBe(before - 1)
  expect(await submit(1, { member_coupon_id: 1 })).toMatchObject({ code: 0 })
  await send(1, '/new/api/v1/order/cancel', { order_id: data.order_id })
  expect(await usable()).toBe(before)
})

it.each([
  ['a coupon of somebody else', 2, { member_coupon_id: 1 }],
  ['a coupon below its threshold', 1, { member_coupon_id: 2 }],
  ['a coupon beside the fund', 1, { member_coupon_id: 1, use_fund: 1 }],
  ['more coins than allowed', 1, { coin: 2000 }],
])('refuses %s', async (_name, member, values) => {
  expect((await submit(member, values)).code).toBe(0)
})

it('takes the fund’s part from the member, and the order is paid', async () => {
  const { data } = await submit(1, { use_fund: 1 })
  expect(await order(data.order_id)).toMatchObject({ status: 1, price: 0, fundPrice: 22.5 })
  expect((await send(1, '/new/api/v1/member/info')).data.fund).toBe(237.5)
})
