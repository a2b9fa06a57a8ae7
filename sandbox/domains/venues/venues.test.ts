// @vitest-environment node
import { expect, it } from 'vitest'
import { day } from '../../records/seeded.ts'
import { testSandbox } from '../../testSandbox.ts'

/**
 * The first argument of both helpers is the number of the member who acts: 1 is the customer in
 * these tests, and 2 is the stranger or the other side.
 */
const { main, send } = testSandbox()

/** A day whose classes have not begun. */
const soon = day(2)

// Each path is a test of its own, and vitest puts the path into the title in place of %s.
it.each([
  '/home/venue/getCardList?id=1&type=2',
  '/home/venue/getInstructor?venue_id=4',
  '/home/venue/announceList?venue_id=1',
  '/home/venue_course/personal?venue_id=1',
  '/home/venue_course/group?venue_id=1',
  '/business/speak/lists?venue_id=1',
  '/business/speak/memberList?venue_id=1',
  '/user/Index/cardList?venue_id=1',
  '/user/index/commonVenue',
  '/user/Follow/fansList',
  '/user/cash/lists',
  '/user/address/lists',
  '/mall/coin/lists',
  '/mall/order/lists',
  '/social/instructor/lists?latitude=30&longitude=122.1',
  '/social/area/lists?instructor_id=1&is_join=1',
  '/social/evaluate/lists?instructor_id=1',
])('has believable rows for %s', async (path) => {
  const { code, data } = await main(1, path)
  expect(code).toBe(1)
  expect(data.list.length).toBeGreaterThan(0)
  // The total may count rows beyond the page that came back, so the length of the page is only its
  // lower bound.
  expect(data.total).toBeGreaterThanOrEqual(data.list.length)
})

it('books a site once, at its own price', async () => {
  const grid = async () => (await main(1, `/home/Venue/getSiteData?id=3&date=${soon}`)).data
  // The grid nests cells under hours, so flattening it gives one list in which the first open cell
  // belongs to the earliest hour that has one.
  const cells = (await grid()).list.flatMap((row: { site_info: object[] }) => row.site_info)
  const free = cells.find((cell: { is_open: number }) => cell.is_open)
  // The price of 0.01 is a bait: the order read back must carry the price of the cell, not the one
  // the client sent.
  const order = { type: 49, venue_id: 3, date: soon, time_id: [free.time_id], price: 0.01 }
  const { data } = await send(1, '/new/api/v1/order/submit', order)
  const { data: kept } = await send(1, `/new/api/v1/order/detail?order_id=${data.order_id}`)
  expect(kept).toMatchObject({ status: 0, price: free.price, goodsInfo: { name: soon } })
  // The first order still has status 0 here, so a slot is held from the moment it is ordered.
  expect(await send(2, '/new/api/v1/order/submit', order)).toMatchObject({ code: 0 })
  expect(await send(2, `/new/api/v1/order/detail?order_id=${data.order_id}`)).toMatchObject({
    code: 0,
  })
  // Cancelling must release the slot, or the second member's repeated order below would be refused
  // again.
  await send(1, '/new/api/v1/order/cancel', { order_id: data.order_id })
  expect((await send(2, '/new/api/v1/order/submit', order)).code).toBe(1)
})

it('books a team class with a count card, which loses a use', async () => {
  const cards = async () => (await main(1, '/user/Index/cardList?venue_id=1&type=3')).data.list
  // The count on this card is the baseline for the check after the booking.
  const [card] = await cards()
  const schedule = await main(1, `/home/venue_course/schedule?venue_id=1&date=${soon}`)
  const lesson = schedule.data.find(({ can_reserve }: { can_reserve: number }) => can_reserve)
  const booking = { course_id: lesson.id, card_id: card.id, times: 1 }
  // The stranger tries before the owner books, so the refusal can only be about the card and not
  // about a place already taken.
  const stranger = await main(2, '/user/order_venue_team/reservate', booking)
  expect(stranger).toMatchObject({ code: 0, msg: '该会员卡不能用于此订单' })
  const booked = await main(1, '/user/order_venue_team/reservate', booking)
  expect(booked.data).toMatchObject({ status: 1, payType: 3 })
  // The cards are fetched again, since the booking happened after the first reading; a card with
  // 10 uses must now show 9.
  expect((await cards())[0].balance_count).toBe(card.balance_count - 1)
  expect(await main(1, '/user/order_venue_team/reservate', booking)).toMatchObject({ code: 0 })
})

it('pays out no more than there is, to a payee who is named, and only after the code from the phone', async () => {
  const form = { money: 100, mode: 1, captcha: '000000', account: '13800000001' }
  // The rows fix the order of the checks: a missing payee is reported before a wrong code. A QR
  // code makes up for an empty account, and the last row changes nothing in the form, so it fails
  // on the code alone.
  for (const [payee, msg] of [
    [{ account: '' }, '请填写收款账号或上传收款码'],
    [{ account: '', qrcode: 'a' }, '验证码错误或已过期'],
    [{}, '验证码错误或已过期'],
  ] as const) {
    expect(await main(1, '/user/cash/addCash', { ...form, ...payee })).toMatchObject({ msg })
  }
  // Each call asks for a new code and takes the first message of the list, which relies on the
  // latest message standing at the head.
  const ask = async () => {
    await main(1, '/user/Verification_Code/send', { phone: '13800000001', type: 9 })
    const [{ code: captcha }] = await send(0, '/sandbox/sms')
    return main(1, '/user/cash/addCash', { ...form, captcha })
  }
  const frozen = async () => (await main(1, '/user/Index/index')).data.freeze_amount
  const { data } = await ask()
  // This much is frozen before the test asks for anything, so one request of 100 brings the figure
  // to 150 and cancelling it brings it back to 50.
  const waitsForClub = 50
  expect(await frozen()).toBe(waitsForClub + 100)
  // The second request has a valid code of its own, so what stops it is the balance, of which the
  // first request has already frozen 100.
  expect(await ask()).toMatchObject({ code: 0, msg: '可提现余额不足' })
  await main(1, '/user/cash/cancel', { cash_id: data.cash_id })
  expect(await frozen()).toBe(waitsForClub)
})

it("keeps a venue's money from everyone but its owner", async () => {
  expect((await main(1, '/venue/venue/balance?venue_id=1')).data.balance).toBeGreaterThan(0)
  expect(await main(2, '/venue/venue/balance?venue_id=1')).toMatchObject({ code: 0 })
})

it('takes an invitation to its instructor and back as an evaluation', async () => {
  const invited = await main(1, '/social/reserve/add', { instructor_id: 6 })
  const { id } = invited.data
  // The inviter may not accept on the instructor's behalf. The same call succeeds for member 2, to
  // whom the invitation to instructor 6 went.
  expect(await main(1, '/social/task/check', { id, status: 1 })).toMatchObject({ code: 0 })
  expect(await main(2, '/social/task/check', { id, status: 1 })).toMatchObject({ code: 1 })
  const scores = { score: 5, major_score: 5, service_score: 5, content: '很耐心', imgs: [] }
  await main(1, '/social/reserve/evaluate', { id, ...scores })
  const { data } = await main(1, '/social/evaluate/lists?instructor_id=6')
  // A new evaluation has to come first in the list, under the member who wrote it.
  expect(data.list[0]).toMatchObject({ member_id: 1, content: '很耐心' })
})
