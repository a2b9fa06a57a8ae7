// @vitest-environment node
import { afterEach, expect, it, vi } from 'vitest'
import { testSandbox } from '../testSandbox.ts'

/**
 * The tests share one sandbox, and each names by number the member who sends a request.
 */
const { main, send } = testSandbox()

// `later` replaces the clock, so the real one must come back or the next test would start in the
// future.
afterEach(() => void vi.useRealTimers())

/**
 * The order types these tests submit; a plain payment, 38, appears only in the table of refusals.
 */
const GRADE = 28
const GROUP_BUY = 37
const FLASH_SALE = 39
const REBATE = 40

const submit = (member: number, type: number, values: object) =>
  send(member, '/new/api/v1/order/submit', { type, ...values })

const order = async (member: number, id: number) =>
  (await send(member, `/new/api/v1/order/detail?order_id=${id}`)).data

/**
 * Paying takes two requests: the order's own, which yields the payment data, and the provider's,
 * which settles it. If the first is refused its answer is returned, so a test can read the message
 * either way.
 */
async function pay(member: number, order_id: number) {
  const begun = await send(member, '/new/api/v1/order/pay', { order_id, pay_way: 'wxpay' })
  if (begun.code !== 1) return begun
  return send(member, '/sandbox/pay', { provider: 'wxpay', orderInfo: begun.data })
}

/** The sandbox's clock goes on by so much; its connections keep their own time. */
const later = (seconds: number) =>
  vi.useFakeTimers({ now: Date.now() + seconds * 1000, toFake: ['Date'] })

/**
 * Opening a team is itself an order, and the answer's `data` is the number of that order, not of
 * the team.
 */
const open = (member: number, groupbuy_rule_id = 1) =>
  main(member, '/user/order_groupbuy/open', { groupbuy_id: 1, groupbuy_rule_id, venue_id: 2 })
/**
 * Joining submits the same type of order as opening, told apart by naming a team instead of an
 * offer and its rule.
 */
const join = (member: number, team_id: number) => submit(member, GROUP_BUY, { team_id })
const team = async (member: number, id: number) =>
  (await main(member, '/user/order_groupbuy/getTeamInfo', { id })).data
/**
 * The team's number is found only through the order's goods, hence the extra request after `open`.
 */
const teamOf = async (member: number, order_id: number): Promise<number> =>
  (await order(member, order_id)).goodsInfo.team_id
const cards = async (member: number) =>
  (await main(member, '/user/Index/cardList?venue_id=2&is_all=1')).data.list.length

// Follows a team of two. Member 2 cannot join until the opener has paid; then the unpaid order of
// member 2 already takes the last place, so member 3 is turned away. Only the second payment
// completes the team and hands out the cards.
it('gives a team its cards when the last one has paid, at the price of its size', async () => {
  const before = await cards(2)
  const { data: own } = await open(1)
  const id = await teamOf(1, own)
  expect(await join(2, id)).toMatchObject({ msg: '团长还未支付，请稍候' })
  await pay(1, own)

  const { order_id } = (await join(2, id)).data
  expect(await order(2, order_id)).toMatchObject({ price: 228, status: 0 })
  // The team is full although still pending (status 1). After completion the same attempt gets
  // another message, which shows that the state is checked apart from the size.
  expect(await join(3, id)).toMatchObject({ msg: '团员已满' })
  expect(await team(2, id)).toMatchObject({ status: 1, limit_count: 2 })
  await pay(2, order_id)
  expect(await team(2, id)).toMatchObject({ status: 2 })
  expect(await cards(2)).toBe(before + 1)
  expect(await join(3, id)).toMatchObject({ msg: '拼团已成功' })
})

// Buying the rebate also creates a ticket order at price 0. It is the first in the member's list
// and cannot be refunded by itself.
it('gives no money back for what an offer has handed over', async () => {
  const { order_id } = (await submit(1, REBATE, { rebate_id: 1 })).data
  await pay(1, order_id)
  const [ticket] = (await send(1, '/new/api/v1/order/list')).data.items
  expect(ticket).toMatchObject({ price: 0, payType: 8, status: 1 })
  expect(await send(1, '/new/api/v1/order/refund', { order_id: ticket.id })).toMatchObject({
    code: 0,
    msg: '购买后不能退款',
  })
})

// Member 2 begins to pay in time but settles too late, so the check has to happen at settlement
// and not just when payment begins.
it('returns the money of a team that ran out of time, and takes none for it any more', async () => {
  const { data: own } = await open(1, 2)
  const id = await teamOf(1, own)
  await pay(1, own)
  // 86,300 seconds stop 100 short of a day; the 120 added below go 20 past it. The steps add up
  // because `later` reads the clock it has already moved.
  later(86_300)
  const { order_id } = (await join(2, id)).data
  const begun = await send(2, '/new/api/v1/order/pay', { order_id, pay_way: 'wxpay' })
  later(120)
  const paying = { provider: 'wxpay', orderInfo: begun.data }
  expect((await send(2, '/sandbox/pay', paying)).code).toBe(0)
  expect(await team(1, id)).toMatchObject({ status: 0 })
  // The opener had paid, so the failed team leaves the order refunded. Opening once more then
  // succeeds, so the expired team does not count as a current one.
  expect(await order(1, own)).toMatchObject({ status: 5, refundinfo: { status: 2 } })
  expect((await open(1)).code).toBe(1)
})

// Here the team is joined through an order for a course instead of a group buy order. The seat
// must match what the team buys: course 4 is refused, course 1 goes through at 480.
it('sells a seat in a team for a course at the team’s price, and the course with it', async () => {
  const seat = { grade_id: 1, team_id: 5, venue_id: 1 }
  expect(await submit(1, GRADE, { ...seat, grade_id: 4 })).toMatchObject({
    msg: '该团购买的不是此商品',
  })
  const { order_id } = (await submit(1, GRADE, seat)).data
  expect(await order(1, order_id)).toMatchObject({ price: 480, type: GRADE })
  // `status=0` has to work as a filter of its own and not as no filter.
  const rows = await main(1, '/user/order_groupbuy/lists?venue_id=1&status=0')
  expect(rows.data.list).toMatchObject([{ order_id, team_id: 5, groupbuy_id: 4 }])
  const byCard = { order_id, pay_way: 'card', member_card_id: 3 }
  expect(await send(1, '/new/api/v1/order/pay', byCard)).toMatchObject({
    msg: '该课程不支持会员卡支付',
  })
  // This payment fills team 5 and also books the course, so ordering the same course without a
  // team is then refused.
  await pay(1, order_id)
  expect(await team(1, 5)).toMatchObject({ status: 2 })
  expect(await submit(1, GRADE, { grade_id: 1 })).toMatchObject({ msg: '您已预约该课程' })
})

/**
 * The answer's `code` carries the state of the race: 3 for none, 2 while pending, 1 for won and 0
 * for lost.
 */
const race = (member: number, id: number) =>
  main(member, `/user/order_flash_sale/checkOrder?flash_sale_id=${id}`)

// Each row gives the outcome, the sale, the code once decided, and the message on paying. Sale 1
// ends in a win that can be paid, sale 3 in a loss that cannot.
it.each([
  ['won', 1, 1, '支付成功'],
  ['lost', 3, 0, '订单状态已变更，无法支付'],
])('a flash sale is pending for some seconds, then %s', async (_name, id, code, paid) => {
  expect((await race(1, id)).code).toBe(3)
  const { order_id } = (await submit(1, FLASH_SALE, { flash_sale_id: id })).data
  expect((await race(1, id)).code).toBe(2)
  // Payment is refused while the race is pending, even for the sale that will be won.
  expect(await pay(1, order_id)).toMatchObject({ msg: '正在秒杀中，请稍等' })
  later(5)
  expect(await race(1, id)).toMatchObject({ code, data: order_id })
  expect(await pay(1, order_id)).toMatchObject({ msg: paid })
  // 75 seconds after the order, neither the won race nor the lost one is reported any more.
  later(70)
  expect((await race(1, id)).code).toBe(3)
})

const balance = async (member: number) =>
  (await send(member, '/new/api/v1/member/info')).data.balance

// Member 1 buys twice at 18, first invited by member 2 and then by themselves. Only the first
// purchase pays a reward, so member 2 gains 3 and member 1 nothing.
it('rewards who has invited a buyer, but nobody for an own purchase', async () => {
  const before = [await balance(2), await balance(1)]
  for (const invite_id of [2, 1]) {
    const { order_id } = (await submit(1, REBATE, { rebate_id: 1, invite_id })).data
    expect(await order(1, order_id)).toMatchObject({ price: 18 })
    // Paying within the loop matters: a second rebate order is refused while the first is unpaid,
    // as the table below shows.
    await pay(1, order_id)
  }
  expect([await balance(2), await balance(1)]).toEqual([before[0] + 3, before[1]])
})

// The last column tells which attempt is refused. With 2 the first order must succeed, so the
// codes are 1 and 0; with 1 the very first attempt fails.
it.each([
  ['a second order of a group buy', 1, GROUP_BUY, { groupbuy_id: 1, groupbuy_rule_id: 1 }, 2],
  ['a second order of a sale', 1, FLASH_SALE, { flash_sale_id: 1 }, 2],
  ['a second order of a rebate', 1, REBATE, { rebate_id: 1 }, 2],
  ['a seat in an ended team', 1, GROUP_BUY, { team_id: 4 }, 1],
  ['a seat in a complete team', 1, GROUP_BUY, { team_id: 3 }, 1],
  ['members’ offers to others', 25, FLASH_SALE, { flash_sale_id: 2 }, 1],
  ['what has not begun', 1, FLASH_SALE, { flash_sale_id: 4 }, 1],
  ['payments of less than a cent', 1, 38, { venue_id: 1, amount: '1.001' }, 1],
  ['payments below nothing', 1, 38, { venue_id: 1, amount: '-5' }, 1],
])('refuses %s', async (_name, member, type, values, refusedAt) => {
  const codes = []
  for (let time = 1; time <= refusedAt; time++)
    codes.push((await submit(member, type, values)).code)
  expect(codes).toEqual([...Array(refusedAt - 1).fill(1), 0])
})

const chances = async (lottery_id: number) =>
  (await main(1, `/user/lottery/getNum?lottery_id=${lottery_id}`)).data
/**
 * The default position is 0, 0, which suits lotteries not tied to a place; others override it
 * through `values`.
 */
const draw = (lottery_id: number, values = {}) =>
  main(1, '/home/lottery/toDraw', { lottery_id, latitude: 0, longitude: 0, ...values })

// The count runs 3, 2, 1 and the fourth draw is refused.
it('lets a member draw as often as there are chances; an invitation adds one', async () => {
  for (let left = 3; left; left--) {
    expect(await chances(101)).toBe(left)
    expect((await draw(101)).code).toBe(1)
  }
  expect(await draw(101)).toMatchObject({ msg: '没有抽奖次数了' })
  const invitation = { form_id: 1, lottery_id: 101, p_key: 'phone' }
  // Three invitation requests, a repeated one from guest 0 and one from member 1, who does the
  // drawing, leave a single extra chance.
  for (const guest of [0, 0, 1]) await main(guest, '/user/lottery/invite', invitation)
  expect(await chances(101)).toBe(1)
})

const here = { latitude: 29.9782, longitude: 122.2246 }

// The first draw is sent from elsewhere and refused without using up the chance; the second, from
// the right coordinates, succeeds.
it('draws at a place for those who are there, whatever the app says of it', async () => {
  expect((await draw(104, { location: 0, latitude: 30.01, longitude: 122.1 })).code).toBe(0)
  expect(await chances(104)).toBe(1)
  expect((await draw(104, { location: 1, ...here })).code).toBe(1)
})

// Child 5 is not bound to member 1 and is refused first, which must not spend the coupon: child 1
// receives it straight afterwards.
it('gives a child’s coupon for the member’s own child only', async () => {
  const receive = (member_child_id: number) =>
    main(1, '/home/lottery/toReceive', { lottery_id: 105, lottery_good_id: 1021, member_child_id })
  expect((await receive(5)).msg).toBe('您没有绑定该学生')
  expect(await receive(1)).toMatchObject({ data: { lottery_good_id: 1021 } })
  const won = await main(1, '/user/lottery/lists?tag_id=5&is_all=1')
  expect(won.data).toMatchObject([{ lottery_good_id: 1021, good_name: '免费游泳券' }])
})
