/*
 * Shows the offer of a venue's experience card and lets a member claim it. Both handlers start
 * from the offer's id, and the offer names its card and venue; canClaim only informs the page,
 * while claim does the work.
 */
import { answers, refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { hasFacePhoto } from '../../records/members/facePhotos.ts'
import { canClaim, claim, experienceOffer } from '../../records/venues/experienceOffers.ts'
import { venueItem, venueOf, venues } from '../../records/venues/venues.ts'

function offerDetail(call: Call) {
  const { member } = call
  const offer = experienceOffer(call.text('id', '请选择体验卡'))
  const { name, address, type } = venueOf(offer.venue_id)
  const from = { lat: call.number('lat'), lng: call.number('lng') }
  // Other venues of the same type, without the one that makes the offer; the page gets six at
  // most.
  const similar = venues.filter((one) => one.type === type && one.id !== offer.venue_id)
  return {
    id: offer.id,
    cardid: offer.card.id,
    venueid: offer.venue_id,
    can: canClaim(offer, member),
    remark: offer.remark,
    venueinfo: { name, address },
    cardinfo: offer.card,
    revenuelist: similar.slice(0, 6).map((venue) => venueItem(venue, from)),
  }
}

/** Tells whether the venue's gate already knows the member's face. */
function claimCard(call: Call) {
  const { member } = call
  const offer = experienceOffer(call.text('SelfSupportExperienceCardid', '请选择体验卡'))
  // The card and venue that the app sends must both match the offer, or nothing is claimed.
  const isMeant = offer.card.id === call.number('id') && offer.venue_id === call.number('venueid')
  if (!isMeant) refuse('该体验卡活动已结束')
  claim(offer, member)
  return hasFacePhoto(member)
}

export default answers({
  main: {
    '/platform/app/CheckSelfSupportExperienceCardDetail': offerDetail,
    '/platform/app/GetSelfSupportExperienceCard': claimCard,
  },
})
