// @vitest-environment happy-dom
import { expect, it } from 'vitest'
import { ORDER_TYPE } from '@/common/enums'
import type { OrderRecord } from '@/domains/orders/record'
import { waysToPay } from './payment'

const { INSTRUCTOR_PERSONAL, MALL, VENUE_SITE, VENUE_TEAM } = ORDER_TYPE
const order = ({ value: type }: { value: number }, further = {}) =>
  ({ type, coinNum: 0, couponPrice: '0.00', goodsInfo: {}, ...further }) as OrderRecord
const paidBy = (pay_type: unknown) => ({ goodsInfo: { pay_type } })

it.each([
  ['a court', order(VENUE_SITE), [1, 2, 5]],
  ['a court, less a coupon', order(VENUE_SITE, { couponPrice: 5 }), [1, 2]],
  ['a court, less the sports fund', order(VENUE_SITE, { fundPrice: '20.00' }), [1, 2]],
  ['a court, less coins', order(VENUE_SITE, { coinNum: 100 }), [1, 2]],
  ['goods', order(MALL), [1, 2]],
  ['a class for money', order(VENUE_TEAM, paidBy([1])), [1, 2]],
  ['a class for cards', order(VENUE_TEAM, paidBy('2')), [5]],
  ['a class without a word on it', order(VENUE_TEAM), [1, 2]],
  ['a coach’s lesson for cards', order(INSTRUCTOR_PERSONAL, paidBy(['2'])), [5]],
  ['a coach’s lesson', order(INSTRUCTOR_PERSONAL, paidBy([1, 2])), [1, 2, 5]],
])('offers the ways to pay %s', (_what, bought, ways) => {
  const offered = waysToPay(bought)
  expect([1, 2, 5].filter((way) => offered[way])).toEqual(ways)
})
