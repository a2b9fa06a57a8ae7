import { ORDER_TYPE } from '../../../src/common/enums.ts'
import type { GroupBuyRecord } from '../../../src/domains/marketing/offer.ts'
import { refuse } from '../../answers.ts'
import { members } from '../members/members.ts'
import { type Order, PayType, placeOrder } from '../orders/orders.ts'
import { CardType, venueCard, venueCards } from '../venues/venueCards.ts'
import { smallClasses } from '../venues/venueCourses.ts'
import { atVenue, classGoods, ticketGoods } from '../venues/venueSelling.ts'
import { venueTicket } from '../venues/venueTickets.ts'
import { venueOf } from '../venues/venues.ts'

/** What a venue's offers can sell, as the app numbers it. */
export const GoodsKind = { course: 1, card: 2, ticket: 3 } as const

/** One of a venue's courses, cards or tickets. */
export type Goods = Pick<GroupBuyRecord, 'good_type' | 'good_id'>

export const ticket = (good_id: number): Goods => ({ good_type: GoodsKind.ticket, good_id })
export const course = (good_id: number): Goods => ({ good_type: GoodsKind.course, good_id })

/** The venue's month card, or its card for ten lessons. */
export const card = (venue_id: number, kind: 'month' | 'lessons'): Goods => {
  const type = kind === 'month' ? CardType.timed : CardType.count
  const found = venueCards.find((one) => one.venue_id === venue_id && one.type === type)!
  return { good_type: GoodsKind.card, good_id: found.id }
}

const kinds = {
  [GoodsKind.course](id: number) {
    const course = smallClasses.get(id) ?? refuse('没有找到该课程')
    return { type: ORDER_TYPE.VENUE_GRADE.value, record: course, goodsInfo: classGoods(course) }
  },
  [GoodsKind.card](id: number) {
    const record = venueCard(id)
    const { name, type, times, day } = record
    const goodsInfo = { id, name, type, times, day }
    return { type: ORDER_TYPE.VENUE_CARD.value, record, goodsInfo }
  },
  [GoodsKind.ticket](id: number) {
    const record = venueTicket(id)
    return { type: ORDER_TYPE.VENUE_TICKET.value, record, goodsInfo: ticketGoods(record) }
  },
}

const found = ({ good_type, good_id }: Goods) => kinds[good_type as keyof typeof kinds](good_id)

/** Its name, and what it costs outside of offers. */
export function goodsRecord(goods: Goods): { name: string; price: number } {
  const { name, price } = found(goods).record
  return { name, price }
}

/** Gives a buyer what an offer has sold: an order of its own that is paid already. */
export function handOver(goods: Goods, { member_id }: Pick<Order, 'member_id'>) {
  const { type, record, goodsInfo } = found(goods)
  const offer = atVenue(venueOf(record.venue_id), { price: 0, goodsInfo })
  placeOrder(members.get(member_id)!, type, offer).payType = PayType.activity
}
