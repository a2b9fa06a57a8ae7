/*
 * Serves the private and group chats of a member: lists, history, read marks, recalls, blocks and
 * group membership. Much of it turns on the seat, a member's own record of one chat, which holds
 * the nickname, the mute setting and the last message read. Private and group routes share the
 * same functions and differ in the peer or seat that they pass in. Being in a group means having a
 * seat there, so joining takes one and leaving removes it.
 */
import { answers, refuse, succeed } from '../answers.ts'
import type { Call } from '../call.ts'
import { deliver } from '../chatDelivery.ts'
import { addBlock, blocks, blocksOf } from '../records/members/blocks.ts'
import { chatGroupOf, checkAccess } from '../records/chat/chatGroups.ts'
import { chatMessages, messagesWith, type Peer, RECALLED } from '../records/chat/chatMessages.ts'
import {
  type ChatSeat,
  chatSeats,
  findSeat,
  groupSeatOf,
  seatsInGroup,
  takeSeat,
} from '../records/chat/chatSeats.ts'
import {
  friendRow,
  groupDetail,
  groupRow,
  messageView,
  peerSettings,
} from '../records/chat/chatViews.ts'
import { memberCard, members } from '../records/members/members.ts'

const LONGEST_NAME = 8
/** Seconds in which a message can be taken back. */
const RECALL_TIME = 120

const friendOf = (call: Call) =>
  members.get(call.number('friend_id', '请选择好友')) ?? refuse('用户不存在')

/**
 * Muting and renaming need a seat to write to, so they use takeSeat; marking as read uses
 * findSeat, which may come back with none.
 */
const friendSeat = (call: Call) =>
  takeSeat(call.member.id, { isGroup: false, peer_id: friendOf(call).id })

const groupId = (call: Call) => call.number('group_id', '请选择群聊')
const groupSeat = (call: Call) => groupSeatOf(call.member, groupId(call))

const seatsOf = ({ member }: Call, isGroup: boolean) =>
  chatSeats.filter((seat) => seat.member_id === member.id && seat.isGroup === isGroup)

/** The newest messages are on page 1; each page runs from old to new. */
function history(call: Call, peer: Peer) {
  // messagesWith runs from old to new. With messages 1 to 5 and two on a page, page 1 is cut as 5,
  // 4 and handed out as 4, 5. Paging has to come between the two reversals, or page 1 would hold
  // the oldest.
  const newestFirst = messagesWith(call.member.id, peer).toReversed()
  const page = call.dataPage(newestFirst)
  return { ...page, data: page.data.map(messageView).reverse() }
}

function markRead(call: Call, seat?: ChatSeat) {
  // Without a seat, or in a chat without messages, nothing is marked.
  const last = seat && messagesWith(call.member.id, seat).at(-1)
  if (last) seat.read_id = last.id
}

function mute(call: Call, seat: ChatSeat) {
  // Going by the replies, 1 means that the chat may disturb and 0 that it is muted.
  seat.is_disturb = call.flag('status') ? 1 : 0
  return succeed(seat.is_disturb ? '已解除免打扰' : '已开启免打扰')
}

function rename(call: Call, seat: ChatSeat) {
  const nickname = call.text('nickname')
  // Spreading counts code points, so an emoji that takes two units of length still counts as one
  // character.
  if ([...nickname].length > LONGEST_NAME) refuse(`最多可输入${LONGEST_NAME}个字符`)
  seat.nickname = nickname
}

function setBlock(call: Call) {
  const { member } = call
  const friend = friendOf(call)
  if (call.flag('status')) {
    addBlock(member, friend)
    return succeed('已加入黑名单')
  }
  // Lifting a block that does not exist gives the same reply and changes nothing.
  const block = blocksOf(member).find(({ blocked_id }) => blocked_id === friend.id)
  if (block) blocks.remove(block.id)
  return succeed('已移出黑名单')
}

function recall(call: Call) {
  const message = chatMessages.get(call.number('id', '请选择消息'))
  // An unknown id gives undefined here, which matches no member, so it is refused like a message
  // of somebody else.
  if (message?.from_id !== call.member.id) return refuse('只能撤回自己发送的消息')
  // Both times are in seconds. At exactly 120 a recall still works; at 120.5 it is refused.
  if (Date.now() / 1000 - message.create_time > RECALL_TIME) refuse('消息发送超过2分钟，无法撤回')
  // The record stays in place under a new type and loses its content, so the history keeps its
  // order and its ids.
  Object.assign(message, { message_type: RECALLED, content: '', extra: [] })
  const { id: message_id, to_id, group_id } = message
  // A message without group_id is a private one, with a single receiver.
  const others = group_id ? seatsInGroup(group_id).map(({ member_id }) => member_id) : [to_id]
  deliver(others, { type: 'recall', message_id })
}

function joinGroup(call: Call) {
  const group = chatGroupOf(groupId(call))
  // Has to come before the seat is taken, since the seat alone makes the caller a member of the
  // group.
  checkAccess(group, call.member)
  const seat = takeSeat(call.member.id, { isGroup: true, peer_id: group.id })
  // Starts the newcomer at the latest message, so that earlier ones do not count as unread.
  markRead(call, seat)
  return { group_id: group.id }
}

function groupMembers(call: Call) {
  const seats = seatsInGroup(chatGroupOf(groupId(call)).id)
  const rows = seats.map(({ member_id, nickname }) => ({
    ...memberCard(members.get(member_id)!),
    nickname,
  }))
  // The count covers the whole group, while the data holds one page of it.
  return { ...call.dataPage(rows), count: rows.length }
}

export default answers({
  chat: {
    '/v1/friend/lists': (call) => seatsOf(call, false).map((seat) => friendRow(call.member, seat)),
    '/v1/group/lists': (call) => seatsOf(call, true).map(groupRow),

    '/v1/user/detail': (call) => {
      const { member } = call
      const friend = memberCard(friendOf(call))
      return { ...friend, member_name: friend.user_nickname, im: peerSettings(member, friend.id) }
    },
    '/v1/group/detail': (call) => {
      const group = chatGroupOf(call.number('id', '请选择群聊'))
      return groupDetail(group, findSeat(call.member.id, { isGroup: true, peer_id: group.id }))
    },

    '/v1/msg/lists': (call) => history(call, { isGroup: false, peer_id: friendOf(call).id }),
    '/v1/groupMsg/lists': (call) => history(call, groupSeat(call)),
    '/v1/msg/read': (call) =>
      markRead(call, findSeat(call.member.id, { isGroup: false, peer_id: friendOf(call).id })),
    '/v1/groupMsg/read': (call) =>
      markRead(call, findSeat(call.member.id, { isGroup: true, peer_id: groupId(call) })),
    '/v1/msg/recall': recall,

    '/v1/user/setDisturb': (call) => mute(call, friendSeat(call)),
    '/v1/group/setDisturb': (call) => mute(call, groupSeat(call)),
    '/v1/user/updateNickname': (call) => rename(call, friendSeat(call)),
    '/v1/group/updateNickname': (call) => rename(call, groupSeat(call)),
    '/v1/user/setBlock': setBlock,

    '/v1/group/isJoin': (call) => {
      const peer_id = chatGroupOf(groupId(call)).id
      return { is_join: Boolean(findSeat(call.member.id, { isGroup: true, peer_id })) }
    },
    '/v1/group/join': joinGroup,
    '/v1/group/logout': (call) => {
      chatSeats.remove(groupSeat(call).id)
      return succeed('您已退出群聊')
    },
    '/v1/group/memberList': groupMembers,
  },
})
