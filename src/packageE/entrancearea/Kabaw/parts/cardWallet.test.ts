import { expect, it } from 'vitest'
import { cardContent, cardName, type OwnedCard, venueLink } from './memberCards'
import { couponVoucher, ticketVoucher, voucherVenues } from './vouchers'

const [one, other] = [1, 2].map((id) => ({ id, name: `场馆${id}` }))
const card = (values: Partial<OwnedCard>): OwnedCard => ({
  id: 1,
  card_type: 1,
  status: 1,
  card: { name: '畅练卡' },
  ...values,
})

it.each([
  [{ balance: 60 }, '畅练卡', '类型：储值卡丨余额：¥60', ''],
  [
    { card_type: 2, day: 30, status: '-1', support_venue: [one!] },
    '畅练卡(停卡)',
    '类型：时效卡丨30天',
    '查看适用场馆落地页',
  ],
  [
    { card_type: 3, status: 0, support_venue: [one!, other!] },
    '畅练卡(未开卡)',
    '类型：次数卡丨次',
    '查看适用多个场馆',
  ],
  [{ card: undefined, status: -2 }, '(过期)', '类型：储值卡丨余额：¥', ''],
])('writes the card %o', (values, name, content, link) => {
  const written = card(values)
  expect([cardName(written), cardContent(written), venueLink(written)]).toEqual([
    name,
    content,
    link,
  ])
})

const venue = { venue_id: 4, venue_name: '健身房' }
const coupon = { money: 20, coupon_name: '满减券', coupon_type: 1, factor: 60 }

it('offers a coupon only where it names its venues, a ticket always', () => {
  expect(couponVoucher(coupon)).toMatchObject({ condition: '满60使用', usable: false })
  expect(couponVoucher({ ...coupon, expire_time: 0, venue_lists: [] })).toMatchObject({
    time: '有效期至 ',
    usable: true,
  })
  const ticket = ticketVoucher({
    prize_name: '体验券',
    venue,
    end_time_text: '2024-05-18 22:00:00',
  })
  expect(ticket).toMatchObject({
    name: '体验券·健身房',
    time: '有效期至 2024/05/18 22:00',
    usable: true,
  })
  expect(voucherVenues(ticket)).toEqual([venue])
})
