// @vitest-environment node
import { afterEach, expect, it, vi } from 'vitest'
import { testSandbox } from '../testSandbox.ts'

/**
 * One sandbox serves the whole file; requests name the member who sends them by number.
 */
const { main, send } = testSandbox()

// Puts the real clock back, or a test that follows would start at the time an earlier one moved
// to.
afterEach(() => void vi.useRealTimers())

const reason = { reasonname: '不想要了', reasonnameid: 1 }

/**
 * Gives the whole answer, so that a test can read its code, its message or the new after-sale's id
 * in data.
 */
const apply = async (orderid: number, refundtype: number, member = 1) =>
  main(member, '/mall/refund_order/ApplyRefundOrderSubmit', { orderid, refundtype, ...reason })
/**
 * Looks the order up by the name of its goods among member 1's orders, with a page size meant to
 * hold them all; without a match the test fails here with a TypeError.
 */
const orderOf = async (name: string): Promise<number> => {
  const { data } = await main(1, '/mall/order/new_checkorder', { statusnum: 0, size: 99 })
  return data.find((order: { name: string }) => order.name === name).id
}
const toShip = () => orderOf('澜翎保温运动水壶')
const underWay = () => orderOf('羽毛球 12 只装')
const merchant = (act: string) => send(0, '/sandbox/merchant', { act })
/**
 * Reads the status through a request, as the buyer would, so anything due by the current time is
 * done first.
 */
const state = async (id: number) =>
  (await main(1, '/mall/refund_order/CheckRefundOrderDetail', { id })).data.refunddetail.status
/**
 * Only Date is faked, so timers and promises run on as usual. Calls add up, because Date.now()
 * already gives the moved time: later(47) and then later(2) make 49 hours.
 */
const later = (hours: number) =>
  void vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + hours * 3_600_000 })

it('takes one after-sale at a time, of the buyer alone', async () => {
  const order = await toShip()
  expect((await apply(order, 1, 2)).code).toBe(0)
  // An order that has yet to be shipped takes refund type 1 but not type 2.
  expect((await apply(order, 2)).msg).toBe('该订单现在不能申请售后')
  const { data: id } = await apply(order, 1)
  expect((await apply(order, 1)).msg).toBe('该订单正在售后中，请勿重复申请')
  // Another member can't withdraw it; once the buyer has, the same order can be applied for again.
  expect((await main(2, '/mall/refund_order/CancelRefundOrder', { id })).code).toBe(0)
  await main(1, '/mall/refund_order/CancelRefundOrder', { id })
  expect((await apply(order, 1)).code).toBe(1)
})

it('refunds what the merchant does not answer within two days', async () => {
  const order = await toShip()
  const { data: id } = await apply(order, 1)
  later(47)
  expect(await state(id)).toBe(1)
  // 47 hours are still within the two days, 47 + 2 = 49 are past them.
  later(2)
  expect(await state(id)).toBe(2)
  const { data } = await main(1, '/mall/order/new_orderdetail', { id: order })
  expect(data).toMatchObject({ status: 8, refundinfo: { status: 2 } })
})

it('needs a courier and a number for a return, and ends it without a refund after three days', async () => {
  const order = await underWay()
  const { data: id } = await apply(order, 2)
  await merchant('agree')
  const sendBack = (parcel: object) =>
    main(1, '/mall/Refund_Order/RefundGoodsIssue', { id, ...parcel })
  expect((await sendBack({ expresscode: 'SF1' })).msg).toBe('请选择快递公司')
  expect((await sendBack({ expresscom: 'ems' })).msg).toBe('请输入快递单号')
  // One hour more than the three days (72 hours). After that even a complete parcel is refused,
  // and the order is back at status 2.
  later(73)
  expect(await state(id)).toBe(8)
  expect((await sendBack({ expresscom: 'ems', expresscode: 'SF1' })).code).toBe(0)
  const { data } = await main(1, '/mall/order/new_orderdetail', { id: order })
  expect(data.status).toBe(2)
})

it('gives back the coins that paid an order', async () => {
  const coins = async () => (await send(1, '/new/api/v1/member/info')).data.coin
  const before = await coins()
  const wanted = { type: 44, goods_type: 1, goods_id: 501, num: 1, address_id: 1 }
  const { data } = await send(1, '/new/api/v1/order/submit', wanted)
  // Submitting answers with order_id, but paying goes by payid, which only the order's detail
  // gives here.
  const { payid } = (await main(1, '/mall/order/new_orderdetail', { id: data.order_id })).data
  const paid = await main(1, '/mall/order/ContinuePay', { orderid: payid, pay_way: 3 })
  expect(paid.data).toEqual({ status: 1, orderid: data.order_id })
  expect(await coins()).toBe(before - 2500)
  await apply(data.order_id, 1)
  await merchant('agree')
  expect(await coins()).toBe(before)
  // The coin records and the after-sale have to outlast the order they came from.
  await send(1, '/new/api/v1/order/delete', { id: data.order_id })
  const records = (await main(1, '/user/wallet/UserWallectRecord', {})).data
  // Latest first: the 2500 coins given back (type 1), then the payment (type 2).
  expect(records.data.slice(0, 2)).toMatchObject([
    { type: 1, coin: 2500 },
    { type: 2, coin: 2500 },
  ])
  const refunds = (await main(1, '/mall/refund_order/CheckRefundOrderList', {})).data
  expect(refunds.data[0]).toMatchObject({ status: 2 })
})
