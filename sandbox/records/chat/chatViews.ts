/*
 * Builds the plain objects that chat answers carry from stored messages, seats and groups. A
 * friend's or a group's row starts from the member's seat, and both share the step that adds the
 * unread count and the last message. Nothing is stored here: names, counts and settings are looked
 * up anew on each call.
 */
import { blocksOf } from '../members/blocks.ts'
import { chatGroups, type ChatGroup } from './chatGroups.ts'
import { type ChatMessage, messagesWith } from './chatMessages.ts'
import { type ChatSeat, findSeat, seatsInGroup, unreadOf } from './chatSeats.ts'
import { type Member, memberCard, members } from '../members/members.ts'

/** A message as the app gets it. */
export function messageView(message: ChatMessage) {
  const { id, from_id, to_id, group_id } = message
  const view = { ...message, message_id: id, from_member: memberCard(members.get(from_id)!) }
  // Must come before the recipient is looked up: group messages are stored with `to_id` 0, so
  // there is no member to show for them.
  const group = chatGroups.get(group_id)
  if (!group) return { ...view, to_member: memberCard(members.get(to_id)!) }
  // A sender without a seat in the group gets an empty nickname.
  const { nickname = '' } = findSeat(from_id, { isGroup: true, peer_id: group_id }) ?? {}
  const { name, image } = group
  return { ...view, group: { id: group_id, name, image }, group_member: { nickname } }
}

const keptAs = (seat: ChatSeat) => {
  // Undefined in a chat without messages, which leaves `last_msg` undefined.
  const last = messagesWith(seat.member_id, seat).at(-1)
  const { nickname, is_disturb } = seat
  return { nickname, is_disturb, count: unreadOf(seat), last_msg: last && messageView(last) }
}

export const hasBlocked = (member: Member, other: number) =>
  blocksOf(member).some(({ blocked_id }) => blocked_id === other)

/** How a member keeps another one. */
export function peerSettings(member: Member, peer_id: number) {
  const seat = findSeat(member.id, { isGroup: false, peer_id })
  return {
    is_block: hasBlocked(member, peer_id) ? 1 : 0,
    is_disturb: seat?.is_disturb ?? 1,
    nickname: seat?.nickname ?? '',
  }
}

export function friendRow(member: Member, seat: ChatSeat) {
  // The member's own name goes out as `member_name`, since `nickname` holds what the viewer calls
  // them.
  const { user_nickname, ...card } = memberCard(members.get(seat.peer_id)!)
  return {
    ...card,
    friend_id: card.id,
    member_name: user_nickname,
    ...peerSettings(member, seat.peer_id),
    ...keptAs(seat),
  }
}

export const groupDetail = (group: ChatGroup, seat?: ChatSeat) => ({
  ...group,
  count_people: seatsInGroup(group.id).length,
  nickname: seat?.nickname ?? '',
  is_disturb: seat?.is_disturb ?? 1,
})

export const groupRow = (seat: ChatSeat) => ({
  ...groupDetail(chatGroups.get(seat.peer_id)!, seat),
  ...keptAs(seat),
})
