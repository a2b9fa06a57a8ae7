/*
 * Answers two questions about a venue's card by its id: whether the member holds it, and what its
 * record is while on sale.
 */
import { listOf } from '@/common/answers'
import type { VenueCard } from '@/domains/venues/venueCard'
import { MineService, VenueService } from '@/service'
import { CardType } from '@/service/memberCards'

type Id = number | string

/**
 * Compares as numbers, since ids come as either type; a missing id becomes NaN and matches
 * nothing.
 */
const isSame = (one: unknown, other: Id) => Number(one) === Number(other)

export async function holdsCard(id: Id, venue_id: Id): Promise<boolean> {
  const held = listOf<{ card_id?: Id }>(await MineService.CardList({ venue_id, is_all: 1 }))
  return held.some(({ card_id }) => isSame(card_id, id))
}

/** Looks for a card among those of the venue that count time or uses. */
export async function findCardOnSale(id: Id, venue_id: Id): Promise<VenueCard | undefined> {
  // Stops at the first kind that has the card; undefined when neither does.
  for (const type of [CardType.timed, CardType.count]) {
    const answer = await VenueService.CardList({ type, page: 1, size: 999, id: venue_id })
    const card = listOf<VenueCard>(answer).find((one) => isSame(one.id, id))
    if (card) return { ...card, venue_id: Number(venue_id) }
  }
}
