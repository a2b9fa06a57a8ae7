/*
 * Stores chat messages and passes them on to the connected phones. Both ways of posting settle the
 * seats first, then store the message, mark it as read for its sender and deliver it, with one
 * frame type for the sender's phones and another for the receivers'. The refusals of a private
 * message stand before its first change, so a refused one is neither stored nor sent.
 */
import { refuse } from './answers.ts'
import { deliver } from './chatDelivery.ts'
import { type ChatMessage, chatMessages } from './records/chat/chatMessages.ts'
import { groupSeatOf, seatsInGroup, takeSeat } from './records/chat/chatSeats.ts'
import { hasBlocked, messageView } from './records/chat/chatViews.ts'
import { type Member, members } from './records/members/members.ts'

type Content = Pick<ChatMessage, 'message_type' | 'content' | 'extra'>

/** Sends a message to another member, and back to the phones of the sender. */
export function postToMember(sender: Member, to_id: number, content: Content) {
  const receiver = members.get(to_id) ?? refuse('用户不存在')
  if (to_id === sender.id) refuse('不能给自己发消息')
  if (hasBlocked(sender, to_id)) refuse('您已将对方加入黑名单，请先移出')
  if (hasBlocked(receiver, sender.id)) refuse('对方拒收了您的消息')
  takeSeat(to_id, { isGroup: false, peer_id: sender.id })
  const seat = takeSeat(sender.id, { isGroup: false, peer_id: to_id })
  const message = record({ ...content, from_id: sender.id, to_id, group_id: 0 })
  // Nobody has unread messages of their own: the sender's seat moves on to the new message, the
  // receiver's stays behind.
  seat.read_id = message.id
  deliver([sender.id], { ...messageView(message), type: 'mysay' })
  deliver([to_id], { ...messageView(message), type: 'say' })
}

export function postToGroup(sender: Member, group_id: number, content: Content) {
  const seat = groupSeatOf(sender, group_id)
  const message = record({ ...content, from_id: sender.id, to_id: 0, group_id })
  seat.read_id = message.id
  // The sender's seat is left out by identity, so `groupSeatOf` and `seatsInGroup` must hand out
  // the same object, or the sender's phones would get both frames.
  const others = seatsInGroup(group_id).flatMap((one) => (one === seat ? [] : [one.member_id]))
  deliver([sender.id], { ...messageView(message), type: 'mygroupsay' })
  deliver(others, { ...messageView(message), type: 'group' })
}

/**
 * Times are seconds with a fraction: 1,700,000,000,500 ms become 1700000000.5.
 */
const record = (message: Omit<ChatMessage, 'id' | 'create_time'>) =>
  chatMessages.add({ ...message, create_time: Date.now() / 1000 })
