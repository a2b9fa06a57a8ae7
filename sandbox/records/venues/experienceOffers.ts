/*
 * Gives away trial cards, each built from a card that the same venue sells. An offer is found by
 * its id, checked against the cards the member holds, and then granted as a held card.
 */
import { refuse } from '../../answers.ts'
import { Collection } from '../collection.ts'
import type { Member } from '../members/members.ts'
import { cardsOf, grantCard } from '../orders/heldCards.ts'
import { table } from '../table.ts'
import { type VenueCard, venueCards } from './venueCards.ts'

/** A trial card that a venue gives away through a code. */
interface ExperienceOffer {
  id: number
  venue_id: number
  /** The venue's words to the member. */
  remark: string
  card: VenueCard
}

/** Trial cards are not on sale, and numbered apart from those that are. */
const FIRST_CARD = 9001

/** venue|card|type|days|uses|former price|remark */
const OFFERS = `
8|七日体验卡|2|7|0|98|初次见面，来动一动吧！七天内不限次数入场，教练会带你熟悉器械。
2|三次体验卡|3|30|3|120|夏天到了，请你游三次。记得带上泳帽。`

const experienceOffers = new Collection<ExperienceOffer>(() =>
  table(OFFERS).map(([venue, name, type, days, uses, price, remark], index) => {
    const venue_id = Number(venue)
    // The card on sale supplies the fields that the row doesn't give. Each row needs one of the
    // same venue and type in venueCards.
    const sold = venueCards.find(
      (card) => card.venue_id === venue_id && card.type === Number(type),
    )!
    // Spread after the sold card, so these values replace its own; the new id comes last for the
    // same reason.
    const trial = { name, sub_name: name, price: 0, original_price: Number(price) }
    const length = { day: Number(days), expire_days: Number(days) }
    const count = { times: Number(uses), use_count: Number(uses) }
    return {
      venue_id,
      remark,
      card: { ...sold, ...trial, ...length, ...count, id: FIRST_CARD + index },
    }
  }),
)

export const experienceOffer = (id: string): ExperienceOffer =>
  experienceOffers.get(id) ?? refuse('该体验卡活动已结束')

export const canClaim = ({ card }: ExperienceOffer, member: Member): boolean =>
  !cardsOf(member).some(({ card_id }) => card_id === card.id)

/**
 * Checks again by itself, so a second claim is refused even if the caller didn't ask canClaim
 * first.
 */
export function claim(offer: ExperienceOffer, member: Member) {
  if (!canClaim(offer, member)) refuse('您已领取过该体验卡')
  grantCard(member.id, offer.card, 0)
}
