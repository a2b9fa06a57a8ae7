// @vitest-environment happy-dom
import { afterEach, expect, it, vi } from 'vitest'
import { api } from '@/common/api'
import { config } from '@/common/config'
import { request } from '@/common/request'
import { purchase } from './purchase'

/**
 * Costs 100 and allows four ways of paying; way 5 is the one that the last test sees withdrawn.
 */
const ticket = {
  goodsInfo: { price: 100, payWay: { 1: true, 2: true, 4: true, 5: true } },
  orderInfo: { type: 36, ticket_id: 1, venue_id: 1 },
}
const coupon = { member_coupon_id: 7, coupon_name: '立减券', money: 30, coupon_type: 2 }

/** The back end as one member finds it; the fund's answer waits for `answerFund`. */
function backEnd(fund = { use_fund: 1, discount: 0.9 }) {
  // Does nothing until the fund's terms are asked for. Each such request puts its own resolver
  // here, so every load needs an answer of its own.
  let answerFund = () => {}
  vi.spyOn(request, 'read').mockResolvedValue([coupon])
  vi.spyOn(request, 'getData').mockResolvedValue([])
  vi.spyOn(api, 'get').mockImplementation(async (url) => {
    // Any other address gets this answer, the member's record among them, which is where the
    // balance of 50 comes from.
    if (url !== config.orderFundDiscount) return { fund: 50 }
    return new Promise((resolve) => (answerFund = () => resolve(fund)))
  })
  // Looks the variable up when called. Handing out the function itself would pass on the one that
  // does nothing.
  return { answerFund: () => answerFund() }
}

afterEach(() => void vi.restoreAllMocks())

it('leaves a coupon that was taken before the fund was known, and sends one of the two', async () => {
  const { answerFund } = backEnd()
  const order = purchase(ticket)
  const loading = order.load()
  // The coupons are in while the fund still waits, so the choice below falls between the two
  // answers.
  await vi.waitFor(() => expect(order.couponTabs[0]!.list).toHaveLength(1))
  order.currentCoupon = order.couponTabs[0]!.list[0]
  answerFund()
  await loading
  expect(order.fund).toEqual({ balance: 50, rate: 0.9 })
  // The fund is known by now but was not switched on: 100 less the coupon's 30 leaves 70.
  expect(order.amounts.price).toBe('70.00')
  expect(order.submission()).toMatchObject({ use_fund: 0, member_coupon_id: 7 })

  order.useStaffType = 1
  // 100 at the rate 0.9 is 90, less the balance of 50 leaves 40; the coupon's 30 takes no part.
  expect(order.amounts.price).toBe('40.00')
  expect(order.submission()).toMatchObject({ use_fund: 1 })
  expect(order.submission()).not.toHaveProperty('member_coupon_id')
  // The coupon stayed chosen while the fund paid, so switching back sends it again.
  order.useStaffType = 0
  expect(order.submission()).toMatchObject({ use_fund: 0, member_coupon_id: 7 })
})

it('leaves the fund alone once the member has said so, also when the offers are read again', async () => {
  const { answerFund } = backEnd()
  const order = purchase(ticket)
  // In the first round the fund is new and load switches it on. In the second it is already held,
  // so the 0 set below survives. Answering right after load works because load asks for the terms
  // before it first waits.
  for (const chosen of [1, 0]) {
    const loading = order.load()
    answerFund()
    await loading
    expect(order.useStaffType).toBe(chosen)
    order.useStaffType = 0
  }
})

it('takes nothing from the fund for what costs nothing here', async () => {
  const { answerFund } = backEnd()
  // Load still switches the fund on, but use_fund follows the amount that the fund pays, which is
  // nothing at a price of 0.
  const order = purchase({ ...ticket, goodsInfo: { ...ticket.goodsInfo, price: 0 } })
  const loading = order.load()
  answerFund()
  await loading
  expect(order.fund).toBeDefined()
  expect(order.submission()).toMatchObject({ use_fund: 0 })
})

it('offers a member card only for an order from which nothing was taken', async () => {
  backEnd()
  const order = purchase(ticket)
  expect(order.waysLeft[5]).toBe(true)
  order.currentCoupon = { ...coupon, expire_time: 0 }
  expect(order.waysLeft[5]).toBe(false)
  order.currentCoupon = undefined
  // No load has run, so the fund's terms are undefined; the member's choice alone withdraws the
  // card.
  order.useStaffType = 1
  expect(order.waysLeft[5]).toBe(false)
})
