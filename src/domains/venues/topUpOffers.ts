/*
 * Adds to stored-value cards the wording of their first top-up offer, with one request per such
 * card, all running at once; the order of the cards stays.
 */
import { recordOf } from '@/common/answers'
import { request } from '@/common/request'
import { CardType } from '@/service/memberCards'
import { ifKnown } from '@/values/writers'

interface Offer {
  activity?: { condition: number; give: number }[]
}

/** Says of each stored-value card what it gives on top of an amount paid in: "充200元送10元". */
export function withTopUpOffers<Card extends { id: number; type: number }>(
  venue_id: number | string,
  cards: Card[],
): Promise<(Card & { msg?: string })[]> {
  return Promise.all(
    cards.map(async (card) => {
      if (card.type !== CardType.recharge) return card
      const params = { venue_id, id: card.id }
      const answer = await request.getData('/home/Venue/getRechargeCard', { params })
      const offer = recordOf<Offer>(answer)?.activity?.[0]
      // A card without an offer is passed on as it is; one with an offer is copied, so the
      // caller's cards stay unchanged.
      return offer ? { ...card, msg: ifKnown`充${offer.condition}元送${offer.give}元` } : card
    }),
  )
}
