/*
 * Remembers which venues a member has marked as favourites. A row's existence is the whole state:
 * toggleCollected adds or removes it, and isCollected looks for it.
 */
import { Collection } from '../collection.ts'
import type { Member } from '../members/members.ts'

/** A venue that a member keeps among the favourites. */
interface VenueCollection {
  id: number
  member_id: number
  venue_id: number
}

export const venueCollections = new Collection<VenueCollection>(() => [
  { member_id: 1, venue_id: 2 },
  { member_id: 1, venue_id: 4 },
])

/**
 * Without a member the id is undefined and matches no row, so a visitor has no favourites.
 */
const collectionOf = (member: Member | undefined, venue_id: number) =>
  venueCollections.find((one) => one.member_id === member?.id && one.venue_id === venue_id)

export const isCollected = (member: Member | undefined, venue_id: number): boolean =>
  Boolean(collectionOf(member, venue_id))

/** Turns the collection over; gives the new state. */
export function toggleCollected(member: Member, venue_id: number): boolean {
  const known = collectionOf(member, venue_id)
  if (known) venueCollections.remove(known.id)
  else venueCollections.add({ member_id: member.id, venue_id })
  // known was read before the change, so its opposite is the new state.
  return !known
}
