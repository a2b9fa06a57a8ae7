/*
 * Checks which fields start a payment: type 9 and a second card id belong to a coach's lesson paid
 * by card, and to no other pairing here.
 */
import { expect, it } from 'vitest'
import { ORDER_TYPE } from '@/common/enums'
import { paymentFields } from './paymentFields'
import { cardPay, messengerPay } from './payWays'

const { INSTRUCTOR_PERSONAL, INSTRUCTOR_TEAM, VENUE_SITE } = ORDER_TYPE
const both = { member_card_id: 7, member_instructor_card_id: 7 }

// The card is given in all rows, also for the messenger: a chosen card's id is sent whichever way
// is taken, but the coach's field is not.
it.each([
  ['a court by card', VENUE_SITE, cardPay, { pay_type: 3, member_card_id: 7 }],
  ['a private lesson by card', INSTRUCTOR_PERSONAL, cardPay, { pay_type: 9, ...both }],
  ['a team lesson by card', INSTRUCTOR_TEAM, cardPay, { pay_type: 9, ...both }],
  ['a lesson by messenger', INSTRUCTOR_TEAM, messengerPay, { pay_type: 2, member_card_id: 7 }],
])('pays %s', (_name, { value: type }, way, expected) => {
  expect(paymentFields({ orderType: type, orderId: 5, way, card: { id: 7 } })).toEqual({
    type,
    order_id: 5,
    pay_way: way.key,
    method: 'app',
    ...expected,
  })
})
