import { ORDER_TYPE } from '@/common/enums'
import { checkoutAddress } from '@/domains/paying/checkout'
import { CardType } from '@/service/memberCards'
import type { VenueCard } from './venueCard'

export interface CardSeller {
  name: string
  thumbnail: string
  /** The picture of what is bought, where it is not the venue's. */
  picture?: string
}

/** The checkout for a member card; the price of a stored-value card is what is paid in. */
export function cardCheckout(card: VenueCard, seller: CardSeller): string {
  const { name: title, thumbnail, picture = thumbnail } = seller
  const goods = {
    ...card,
    title,
    image: picture,
    icon: thumbnail,
    description: '',
    original_price: Number(card.original_price) ? card.original_price : card.price,
    payWay: { 1: true, 2: true, 3: false, 4: card.type !== CardType.recharge, 5: false },
  }
  return checkoutAddress(goods, {
    card_id: card.id,
    venue_id: card.venue_id,
    type: ORDER_TYPE.VENUE_CARD.value,
    amount: card.price,
  })
}
