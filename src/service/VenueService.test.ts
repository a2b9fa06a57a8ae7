// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { BusinessService, VenueService } from '.'
import { answerWith, sentRequests } from './sentRequests'

vi.mock('@/runtime/http', async (original) => ({
  ...(await original<object>()),
  sendRequest: vi.fn(),
}))

beforeEach(() => answerWith())

// Each row gives a title, a call, the request line and the exact fields. `CardList` supplies page
// 1 and size 20 itself. `CardByGroupCourse` picks out two ids, so page 3 is dropped; the cast gets
// that extra key past the type check.
it.each([
  [
    'cards on sale',
    () => VenueService.CardList({ id: 12 }),
    'GET /home/venue/getCardList',
    { id: 12, type: 0, page: 1, size: 20 },
  ],
  [
    'courses of a card',
    () => VenueService.CardByGroupCourse({ venue_id: 1, card_id: 2, page: 3 } as object),
    'GET /home/venue_course/getTeamByCard',
    { venue_id: 1, card_id: 2 },
  ],
  [
    'the payment of a small class',
    () => VenueService.CourseClassPay({ order_id: 3, payment_type: 1 }),
    'POST /user/order_venue_grade/pay',
    { order_id: 3, payment_type: 1 },
  ],
  [
    "a venue's orders",
    () => BusinessService.order({ venue_id: 1 }),
    'GET /venue/order/flash/lists',
    { venue_id: 1, page: 1, size: 15 },
  ],
])('sends %s', async (_what, call, request, fields) => {
  await call()
  expect(sentRequests()).toEqual([[request, fields]])
})

// The booking is passed on as the same object, so the caller sees `times: 1` appear in it.
// `CourseClass` copies its filter first, so the defaults reach the request alone.
it('writes defaults into a booking, but not into the filter of small classes', async () => {
  const [booking, filter] = [{ course_id: 1, card_id: 2 }, { venue_id: 3 }]
  await VenueService.CourseGroupClassAppointment(booking)
  await VenueService.CourseClass(filter)
  expect(booking).toEqual({ course_id: 1, card_id: 2, times: 1 })
  expect(filter).toEqual({ venue_id: 3 })
  expect(sentRequests()[1][1]).toMatchObject({ venue_id: 3, size: 100, club_id: 0 })
})

// Card 1 has a date ahead but no uses left, and card 4 has uses but no date; both are dropped.
// Cards 2, 3 and 5 share a past date, yet only the numeric type 2 is dropped: type 1 and the text
// '2' stay.
it('keeps the cards that pay for a course', async () => {
  const ahead = '2999-01-01'
  const card_list = [
    { id: 1, type: 3, times: 0, expiration_date: ahead },
    { id: 2, type: 2, expiration_date: '2020-01-01' },
    { id: 3, type: 1, expiration_date: '2020-01-01' },
    { id: 4, type: 3, times: 2 },
    { id: 5, type: '2', expiration_date: '2020-01-01' },
  ]
  answerWith({ '/home/venue_course/getcards': { card_list, need_vip_cards: [] } })
  const cards = await VenueService.CourseCard({ id: 7 })
  expect(cards.card_list!.map(({ id }) => id)).toEqual([3, 5])
  expect(sentRequests()[0][1]).toEqual({ course_id: 7, type: 1 })
  await expect(VenueService.CourseCard()).rejects.toMatchObject({ data: { msg: '请选择场馆' } })
})

// The first reply holds valid JSON, the second is text that fails to parse and the third has no
// pictures, so only the first gains `imageList`. The list entry without `children` must not break
// the walk.
it('reads the pictures of replies', async () => {
  const children = [{ images: '["a.jpg"]' }, { images: 'a.jpg' }, {}]
  answerWith({ '/business/speak/lists': { list: [{ children }, {}] } })
  const { list } = await VenueService.MembersSaidList({ id: 1 })
  expect(list![0].children).toEqual([
    { images: '["a.jpg"]', imageList: ['a.jpg'] },
    { images: 'a.jpg' },
    {},
  ])
})

it('lists the ways of a payout', async () => {
  // Integer-like keys are enumerated in ascending order, so 1 comes before 2 although the answer
  // is written the other way round.
  answerWith({ '/venue/cash/getWay': { 2: '微信', 1: '支付宝' } })
  expect(await BusinessService.getWay(1)).toEqual([
    { value: '1', label: '支付宝' },
    { value: '2', label: '微信' },
  ])
})
