/*
 * Keeps who follows whom, one row per direction, and lets a member start or stop following
 * another. Asking for the state that already holds changes nothing, so a repeated call adds no
 * second row.
 */
import { Collection } from '../collection.ts'
import { type Member, members } from './members.ts'
import { moment, Seeded } from '../seeded.ts'

/** A member who follows another one. */
interface Follow {
  id: number
  member_id: number
  followed_id: number
  create_time: string
}

export const follows = new Collection<Follow>(() =>
  members.all.flatMap(({ id: member_id }) => {
    // The draw is seeded by the member's id, so each member gets a selection of their own.
    const seeded = new Seeded(`follows of ${member_id}`)
    const others = members.all.filter(({ id }) => id !== member_id)
    return seeded.some(others, seeded.between(3, 9)).map(({ id }) => ({
      member_id,
      followed_id: id,
      create_time: moment(-seeded.between(1, 200)),
    }))
  }),
)

const followOf = (member: Member, followed_id: number) =>
  follows.find((one) => one.member_id === member.id && one.followed_id === followed_id)

/**
 * Without a viewer the answer is false.
 */
export const isFollowing = (viewer: Member | undefined, followed_id: number): boolean =>
  Boolean(viewer && followOf(viewer, followed_id))

export function setFollowing(member: Member, followed_id: number, on: boolean): void {
  const follow = followOf(member, followed_id)
  // Following oneself is passed over without a refusal.
  if (on && !follow && followed_id !== member.id) {
    follows.add({ member_id: member.id, followed_id, create_time: moment() })
  }
  if (!on && follow) follows.remove(follow.id)
}
