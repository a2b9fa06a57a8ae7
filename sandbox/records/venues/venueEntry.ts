import { refuse } from '../../answers.ts'
import { Collection } from '../collection.ts'
import { verifiedCertificate } from '../members/certificates.ts'
import type { Member } from '../members/members.ts'
import { isPaused, type Venue, VenueType } from './venues.ts'

interface BarredMember {
  id: number
  venue_id: number
  member_id: number
}

/** Whom a school no longer lets onto its ground. */
const barredMembers = new Collection<BarredMember>(() => [{ venue_id: 6, member_id: 2 }])

export const isBarred = (venue: Venue, member?: Member) =>
  barredMembers.find(
    ({ venue_id, member_id }) => venue_id === venue.id && member_id === member?.id,
  ) !== undefined

/** A school takes members under their real name, and not everybody. */
export function checkEntry(venue: Venue, member: Member) {
  if (isPaused(venue)) refuse('该场馆暂停开放')
  if (venue.type !== VenueType.school) return
  verifiedCertificate(member)
  if (isBarred(venue, member)) refuse('您已被该场馆拉黑，无法预约')
}
