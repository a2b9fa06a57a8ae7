import { refuse } from '../../answers.ts'
import { Collection } from '../collection.ts'
import { verifiedCertificate } from '../members/certificates.ts'
import type { Member } from '../members/members.ts'
import { seconds } from '../seeded.ts'
import { isPaused, type Venue, VenueType } from './venues.ts'

interface BarredMember {
  id: number
  venue_id: number
  member_id: number
  /** For how long, in days, and until when. */
  day: number
  open_time: number
}

/** Whom a school no longer lets onto its ground. */
const barredMembers = new Collection<BarredMember>(() =>
  [
    { venue_id: 6, member_id: 2 },
    { venue_id: 14, member_id: 1 },
  ].map((one) => ({ ...one, day: 30, open_time: seconds(18, '00:00') })),
)

export function barOf(venue: Venue, member?: Member) {
  const bar = barredMembers.find(
    ({ venue_id, member_id }) => venue_id === venue.id && member_id === member?.id,
  )
  return bar && { day: bar.day, open_time: bar.open_time }
}

export const isBarred = (venue: Venue, member?: Member) => barOf(venue, member) !== undefined

/** During the term these schools are closed to citizens. */
const HOLIDAYS_ONLY = ['滨海小学运动场']

export const isOut = ({ name }: Venue) => HOLIDAYS_ONLY.includes(name)

/** A school takes members under their real name, and not everybody. */
export function checkEntry(venue: Venue, member: Member) {
  if (isPaused(venue)) refuse('该场馆暂停开放')
  if (venue.type !== VenueType.school) return
  if (isOut(venue)) refuse('教学时段，仅在寒暑假对外开放')
  verifiedCertificate(member)
  if (isBarred(venue, member)) refuse('您已被该场馆拉黑，无法预约')
}
