/*
 * Keeps which member has marked which object as a favourite. Reading and switching both go through
 * favouriteOf, which needs member, type and id together, since a competition and an activity can
 * have the same id.
 */
import { Collection } from './collection.ts'
import type { Member } from './members/members.ts'
import { moment } from './seeded.ts'

/** What can be a favourite; the numbers are the app's. */
export const FavouriteType = { competition: 3, activity: 4 } as const

interface Favourite {
  id: number
  member_id: number
  object_type: number
  object_id: number
  create_time: string
}

export const favourites = new Collection<Favourite>(() => [
  { member_id: 1, object_type: FavouriteType.competition, object_id: 1, create_time: moment(-3) },
  { member_id: 1, object_type: FavouriteType.activity, object_id: 2, create_time: moment(-1) },
])

const favouriteOf = (member: Member, type: number, id: number) =>
  favourites.find(
    (one) => one.member_id === member.id && one.object_type === type && one.object_id === id,
  )

/**
 * A viewer who is not known has no favourites, so the answer is false without a search.
 */
export const isFavourite = (viewer: Member | undefined, type: number, id: number): boolean =>
  Boolean(viewer && favouriteOf(viewer, type, id))

export function setFavourite(member: Member, object_type: number, object_id: number, on: boolean) {
  // Looked up first so that repeating a call changes nothing: switching on twice keeps one record
  // with its first create_time, and switching off what is not there does nothing.
  const favourite = favouriteOf(member, object_type, object_id)
  if (on && !favourite) {
    favourites.add({ member_id: member.id, object_type, object_id, create_time: moment() })
  }
  if (!on && favourite) favourites.remove(favourite.id)
}
