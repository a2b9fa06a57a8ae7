/*
 * Finds the address where the goods of a group buy can be bought singly, choosing the way by the
 * kind of goods. A course leads straight to its page, while cards and tickets first ask for the
 * cards that the member holds and then build a checkout. The result is undefined for other kinds
 * of goods and for a card that the venue does not list, so callers must expect to have nowhere to
 * go.
 */
import { listOf } from '@/common/answers'
import { ORDER_TYPE } from '@/common/enums'
import { GoodType, type GroupBuyRecord } from '@/domains/marketing/offer'
import type { OfferingVenue } from '@/domains/marketing/VenueBox.vue'
import { checkoutAddress } from '@/domains/paying/checkout'
import { cardsHeldAt } from '@/domains/paying/heldCards'
import { cardCheckout } from '@/domains/venues/cardCheckout'
import type { VenueCard } from '@/domains/venues/venueCard'
import { pageAddress } from '@/runtime/address'
import { MineService, VenueService } from '@/service'
import { CardType } from '@/service/memberCards'

type Id = number | string

interface Seller {
  venue_id: Id
  venue_name: string
  venue?: OfferingVenue
}

/** Where the goods of a group buy are bought alone, at the regular price. */
export async function aloneCheckout(offer: GroupBuyRecord, seller: Seller) {
  const { good_type, good_id: id } = offer
  const { venue_id } = seller
  if (good_type === GoodType.course)
    return pageAddress('/packageA/gym/course/group', { id, venue_id })
  if (good_type === GoodType.card) return gotoPayByCard(offer, seller)
  if (good_type === GoodType.ticket) return gotoPayByTicket(offer, seller)
}

async function gotoPayByCard({ good_id, thumbnail }: GroupBuyRecord, seller: Seller) {
  const { venue_id, venue_name, venue } = seller
  // Asked before the card is looked up, so a member who already holds it is stopped without the
  // search.
  const held = listOf<{ card_id?: Id }>(await MineService.CardList({ venue_id, is_all: 1 }))
  // Ids may be numbers or strings, so both sides are converted: '12' and 12 are the same card.
  // What is thrown is a bare string, not an Error.
  if (held.some(({ card_id }) => Number(card_id) === Number(good_id)))
    throw '您已拥有此卡，无法重复购买'
  const card = await findCardOnSale(good_id, venue_id)
  return card && cardCheckout(card, { name: venue?.name ?? venue_name, thumbnail })
}

/** Looks for a card among those of the venue that count time or uses. */
async function findCardOnSale(id: Id, venue_id: Id): Promise<VenueCard | undefined> {
  // The kinds are asked one after the other, and the second request is made only if the first list
  // lacks the card.
  for (const type of [CardType.timed, CardType.count]) {
    // A single page is read, so a card beyond its 999 entries counts as not found.
    const answer = await VenueService.CardList({ type, page: 1, size: 999, id: venue_id })
    const card = listOf<VenueCard>(answer).find((one) => Number(one.id) === Number(id))
    // The venue asked for overrides any venue_id in the record, and becomes a number.
    if (card) return { ...card, venue_id: Number(venue_id) }
  }
}

async function gotoPayByTicket(offer: GroupBuyRecord, { venue_id, venue_name, venue }: Seller) {
  const { good_id: id, thumbnail: image, name, original_price } = offer
  // Both prices are the original one, so the group price plays no part here. Without `venue`, icon
  // and title stay undefined; venue_name still goes into the address below.
  const goods = {
    image,
    name,
    price: original_price,
    original_price,
    icon: venue?.thumbnail,
    title: venue?.name,
    payWay: { 1: true, 2: true, 3: false, 4: true, 5: true },
    cardList: await cardsHeldAt(venue_id, { type: 1 }),
  }
  const type = ORDER_TYPE.VENUE_TICKET.value
  return checkoutAddress(goods, { type, id, ticket_id: id, venue_id, venue_name })
}
