import type { ChatGroup as ChatGroupRecord } from '../../../src/common/im/types.ts'
import { refuse } from '../../answers.ts'
import { clubs, membersOf } from '../clubs.ts'
import { Collection, type KeptOnly } from '../collection.ts'
import { liveGroupId, liveRooms } from '../live/rooms.ts'
import type { Member } from '../members/members.ts'
import { managesPlay, playerOf, playGroupId, trendyPlays } from '../trendyPlays.ts'

export const GroupType = { club: 1, meetUp: 2, hidden: 3 } as const

/** A chat group. */
export type ChatGroup = KeptOnly<ChatGroupRecord, 'id' | 'name' | 'image' | 'type' | 'type_id'>

export const chatGroups = new Collection<ChatGroup>(() =>
  clubs.all.map((club) => ({
    id: Number(club.im_group_id),
    name: club.name,
    image: club.avatar,
    type: GroupType.club,
    type_id: club.id,
  })),
)

export const chatGroupOf = (id: number) =>
  chatGroups.get(id) ?? groupOfMeetUp(id) ?? groupOfLiveRoom(id) ?? refuse('该群聊不存在')

/** A meet-up's group begins when somebody looks for it. */
function groupOfMeetUp(id: number): ChatGroup | undefined {
  const play = trendyPlays.find((one) => playGroupId(one) === id)
  if (!play) return undefined
  const { name, imgs } = play
  return chatGroups.add({
    id,
    name,
    image: imgs[0] ?? '',
    type: GroupType.meetUp,
    type_id: play.id,
  })
}

/** Nobody's list shows the group of a live room, and everybody may join it. */
function groupOfLiveRoom(id: number): ChatGroup | undefined {
  const room = liveRooms.find((one) => liveGroupId(one) === id)
  if (!room) return undefined
  const { title: name, thumbnail: image } = room
  return chatGroups.add({ id, name, image, type: GroupType.hidden, type_id: room.id })
}

/** A club's group is for its members, a meet-up's for those who have signed up. */
export function checkAccess(group: ChatGroup, member: Member): void {
  if (group.type === GroupType.club && !firstMembersOf(group).includes(member.id))
    refuse('仅限社群成员加入群聊')
  const play = group.type === GroupType.meetUp && trendyPlays.get(group.type_id)
  if (play && !playerOf(play, member) && !managesPlay(play, member))
    refuse('报名后才能加入活动群聊')
}

/** Members who belong to a group from its beginning. */
export function firstMembersOf({ type, type_id }: ChatGroup): number[] {
  const club = type === GroupType.club && clubs.get(type_id)
  return club ? membersOf(club).map(({ member_id }) => member_id) : []
}
