import { refuse } from '../../answers.ts'
import { clubs, membersOf } from '../clubs.ts'
import { Collection } from '../collection.ts'
import type { Member } from '../members/members.ts'

export const GroupType = { club: 1, hidden: 3 } as const

/** A chat group. */
export interface ChatGroup {
  id: number
  name: string
  image: string
  type: number
  /** What the group belongs to: the club's id for a club's group. */
  type_id: number
}

export const chatGroups = new Collection<ChatGroup>(() =>
  clubs.all.map((club) => ({
    id: Number(club.im_group_id),
    name: club.name,
    image: club.avatar,
    type: GroupType.club,
    type_id: club.id,
  })),
)

export const chatGroupOf = (id: number) => chatGroups.get(id) ?? refuse('该群聊不存在')

/** A club's group is for its members. */
export function checkAccess(group: ChatGroup, { id }: Member): void {
  if (group.type === GroupType.club && !firstMembersOf(group).includes(id))
    refuse('仅限社群成员加入群聊')
}

/** Members who belong to a group from its beginning. */
export function firstMembersOf({ type, type_id }: ChatGroup): number[] {
  const club = type === GroupType.club && clubs.get(type_id)
  return club ? membersOf(club).map(({ member_id }) => member_id) : []
}
