// @vitest-environment node
import { expect, it } from 'vitest'
import { day } from '../records/seeded.ts'
import { testSandbox } from '../testSandbox.ts'

/**
 * One sandbox serves all the tests below, so orders, coupons and balances carry over from one to
 * the next.
 */
const { main, send } = testSandbox()

/**
 * The values come last and can replace the defaults, such as the type in the tables below.
 */
const submit = (member: number, values: object) =>
  send(member, '/new/api/v1/order/submit', { type: 36, ticket_id: 1, venue_id: 1, ...values })
const order = async (id: number) => (await send(1, `/new/api/v1/order/detail?order_id=${id}`)).data
/**
 * Asks with the ticket's price of 25, so that the list answers for the same purchase that submit
 * makes.
 */
const usable = async () =>
  (await main(1, '/v1/coupon/coupon/availableLists?price=25&venue_id=1')).data.length

it('takes a coupon once, and gives it back with a cancelled order', async () => {
  const before = await usable()
  const { data } = await submit(1, { member_coupon_id: 1 })
  expect(await order(data.order_id)).toMatchObject({ price: 20, couponPrice: 5, originalPrice: 25 })
  expect(await usable()).toBe(before - 1)
  // The coupon is held from the moment of submitting, although the first order has not been paid.
  expect(await submit(1, { member_coupon_id: 1 })).toMatchObject({ code: 0 })
  await send(1, '/new/api/v1/order/cancel', { order_id: data.order_id })
  // This also frees coupon 1 for the table below, where it must be refused for other reasons than
  // having been spent.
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
  // The fund pays at a lower price: 22.5 is nine tenths of 25, and nothing is left to pay. The
  // balance below must therefore have been 260, as 237.5 + 22.5 = 260.
  expect(await order(data.order_id)).toMatchObject({ status: 1, price: 0, fundPrice: 22.5 })
  expect((await send(1, '/new/api/v1/member/info')).data.fund).toBe(237.5)
})

const TICKET = 36
const CLASS = 28
const CARD = 53
const SITE = 49

/**
 * A class that takes cards alone, asked for with the fund.
 */
const onlyByCard = { grade_id: 3, use_fund: 1 }
const school = (venue_id: number) => ({ venue_id, date: day(1), time_id: [99999] })

it.each([
  ['tickets below none', 1, TICKET, { number: -3 }, '请选择正确的数量'],
  ['no tickets', 1, TICKET, { number: 0 }, '请选择正确的数量'],
  ['half a ticket', 1, TICKET, { number: 1.5 }, '请选择正确的数量'],
  ['all tickets', 1, TICKET, { number: 1e9 }, '每单限购 20 件'],
  ['a top-up of nothing', 1, CARD, { card_id: 1, amount: 0 }, '充值金额应在 1 到 10000 元之间'],
  ['the fund for a class by card', 1, CLASS, onlyByCard, '该课程仅支持会员卡支付'],
  ['a school ground without a real name', 8, SITE, school(6), '请先完成实名认证'],
  ['a school ground to who is barred', 2, SITE, school(6), '您已被该场馆拉黑，无法预约'],
])('refuses %s', async (_name, member, type, values, msg) => {
  // Compares the message and not just the code, since a refusal for another reason would have the
  // same code.
  expect(await submit(member, { type, ...values })).toMatchObject({ msg })
})

const pay = (order_id: number, pay_way: string) =>
  send(1, '/new/api/v1/order/pay', { order_id, pay_way })
const take = (provider: string, orderInfo: unknown) =>
  send(1, '/sandbox/pay', { provider, orderInfo })

it('takes money for an order once, and none for a cancelled one', async () => {
  // Starts a payment with both providers while the order is still open, so that each test half
  // holds orders to pay that were valid when given out.
  const begin = async () => {
    const { order_id } = (await submit(1, {})).data
    const [alipay, wxpay] = [await pay(order_id, 'alipay'), await pay(order_id, 'wxpay')]
    return { order_id, alipay: alipay.data, wxpay: wxpay.data }
  }
  const paid = await begin()
  expect(await take('alipay', paid.alipay)).toMatchObject({ code: 1 })
  // The second provider's payment was begun in time, but the state is checked again when the money
  // is taken.
  expect(await take('wxpay', paid.wxpay)).toMatchObject({ msg: '订单状态已变更，无法支付' })

  const cancelled = await begin()
  await send(1, '/new/api/v1/order/cancel', { order_id: cancelled.order_id })
  expect(await take('alipay', cancelled.alipay)).toMatchObject({ msg: '订单状态已变更，无法支付' })
  // The late payment must not bring the order back: it stays at 5, the status of a cancelled one.
  expect(await order(cancelled.order_id)).toMatchObject({ status: 5 })
})
