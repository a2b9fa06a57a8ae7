/*
 * Wraps sell for orders whose money goes to a venue, and shapes what such orders keep. Offers are
 * built with atVenue, which writes venue_id into goodsInfo; the paid hook reads it there to find
 * whose balance to raise, before the seller's own hook runs. An offer built without it would have
 * no venue to pay.
 */
import type { Values } from '../../call.ts'
import { type Offer, PayType, sell, type Seller } from '../orders/orders.ts'
import { venueCoaches } from './venueCoaches.ts'
import type { SmallClass } from './venueCourses.ts'
import { type Venue, venueOf } from './venues.ts'
import type { VenueTicket } from './venueTickets.ts'

/** A seller whose money goes to a venue. */
export const sellAtVenue = (kind: { value: number }, { paid, ...seller }: Seller) =>
  sell(kind, {
    ...seller,
    paid(order) {
      const venue = venueOf(Number(order.goodsInfo.venue_id))
      // Paying by card brings in no new money; the sale of a card is itself an order that raises
      // the balance.
      if (order.payType !== PayType.card) venue.balance += order.price
      paid?.(order)
    },
    cancelled({ goodsInfo, payTime, price }) {
      if (payTime) venueOf(Number(goodsInfo.venue_id)).balance -= price
    },
  })

/**
 * The offer's goodsInfo is spread last, so an order for 3 tickets replaces the num of 1.
 */
export const atVenue = (
  { id, name, type, thumbnail }: Venue,
  offer: Omit<Offer, 'title' | 'image'>,
) => ({
  title: name,
  image: thumbnail,
  ...offer,
  goodsInfo: { venue_id: id, venue_type: type, num: 1, ...offer.goodsInfo },
})

/** The coach as the evaluation of a lesson shows him. */
export const coachOf = (coach_id: number) => {
  // The coach must exist: an unknown coach_id throws here.
  const { avatar: coach_avatar, name: coach_username } = venueCoaches.get(coach_id)!
  return { coach_id, coach_avatar, coach_username }
}

/**
 * Milliseconds have 13 digits nowadays, so the first is cut off: 1700000000123 gives 700000000123.
 */
export const entryCode = () => String(Date.now()).slice(-12).padStart(12, '6')

/** Tickets as an order keeps them. */
export const ticketGoods = (ticket: VenueTicket, num = 1): Values => {
  const { id, name, images, age_type, effective_day, use_mins } = ticket
  const order_qrcode_number = entryCode()
  return { id, name, image: images[0], num, age_type, effective_day, use_mins, order_qrcode_number }
}

/** A class for a small group as an order keeps it. */
export const classGoods = (course: SmallClass): Values => ({
  id: course.id,
  name: course.name,
  image: course.thumbnail,
  time: course.begin_time.slice(0, 16),
  pay_type: course.pay_type,
  ...coachOf(course.coach_id),
})
