/*
 * Lets members without a connected phone answer what a phone has posted. `replyOf` and
 * `replyInGroup` choose who answers, and `later` waits and picks the line. The answer is posted
 * like any other message but does not pass through here again, so no answer brings out another.
 */
import { isOnline } from './chatDelivery.ts'
import { postToGroup, postToMember } from './chatPosting.ts'
import { GroupType, chatGroups } from './records/chat/chatGroups.ts'
import { seatsInGroup } from './records/chat/chatSeats.ts'
import { onReset } from './records/collection.ts'
import { type Member, members } from './records/members/members.ts'

const DELAY = 1500

/** What members who are nobody's phone answer, by the kind of message. */
const replies: Record<number, string[]> = {
  0: ['好的，没问题 👌', '哈哈，我也这么想', '晚点给你准信', '行，到时候见！'],
  1: ['拍得真好看！', '这是在哪儿？'],
  2: ['语音收到，稍后听'],
  3: ['知道了，我导航过去'],
  4: ['这段太精彩了'],
  5: ['看起来不错，我去了解一下'],
}

const waiting = new Set<NodeJS.Timeout>()
// Without this, an answer from before a reset would be posted into the fresh records.
onReset(() => waiting.forEach(clearTimeout))

/**
 * One counter for all chats and kinds of message. With four lines, turn 5 gives the line at index
 * 1.
 */
let turn = 0

function later(answer: (content: string) => void, message_type: number) {
  const lines = replies[message_type] ?? replies[0]!
  const timer = setTimeout(() => {
    waiting.delete(timer)
    answer(lines[turn++ % lines.length]!)
  }, DELAY)
  // `unref` keeps a pending answer from holding the process open.
  waiting.add(timer.unref())
}

export function replyOf(peer_id: number, sender: Member, message_type: number) {
  const peer = members.get(peer_id)
  // A member with a connected phone speaks for themselves.
  if (!peer || isOnline(peer_id)) return
  later((content) => postToMember(peer, sender.id, textOf(content)), message_type)
}

/** Somebody of a club's group answers; the other groups only hear the phones. */
export function replyInGroup(group_id: number, sender: Member, message_type: number) {
  if (chatGroups.get(group_id)?.type !== GroupType.club) return
  const others = seatsInGroup(group_id).filter(
    ({ member_id }) => member_id !== sender.id && !isOnline(member_id),
  )
  // With nobody to choose from, `turn % 0` is NaN, which finds no seat, and the id falls back to
  // 0.
  const peer = members.get(others[turn % others.length]?.member_id ?? 0)
  if (peer) later((content) => postToGroup(peer, group_id, textOf(content)), message_type)
}

const textOf = (content: string) => ({ message_type: 0, content, extra: [] })
