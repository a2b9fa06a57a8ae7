import type { VenueCard } from '@/domains/venues/venueCard'
import type { MemberCard } from '@/domains/paying/memberCard'

/** A card that pays for the course, on sale. */
export interface CardOffer extends VenueCard {
  use_count?: number
  expire_days?: number
}

/** The same card in the member's hands. */
export interface HeldCard extends MemberCard {
  card_id: number
}

export interface OfferedCard extends CardOffer {
  held?: HeldCard
}

/** What is on sale with what the member has of it, which comes first. */
export const offersFor = (cards: CardOffer[], held: HeldCard[]): OfferedCard[] =>
  cards
    .map((card) => ({ ...card, held: held.find(({ card_id }) => card_id === card.id) }))
    .sort((one, other) => Number(Boolean(other.held)) - Number(Boolean(one.held)))
