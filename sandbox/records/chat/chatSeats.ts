import { refuse } from '../../answers.ts'
import { chatGroups, firstMembersOf } from './chatGroups.ts'
import { isBetween, messagesWith, type Peer, RECALLED } from './chatMessages.ts'
import { seedHabits, seedMessages } from './chatSeeds.ts'
import { Collection, type NewRow } from '../collection.ts'
import { follows } from '../members/follows.ts'
import { DEMO_MEMBER, type Member } from '../members/members.ts'

/** How one member keeps one conversation: a friend of theirs, or a group that they are in. */
export interface ChatSeat extends Peer {
  id: number
  member_id: number
  /** What the member calls the friend, or themselves in the group. */
  nickname: string
  /** 1: alerts are on, 0: muted. */
  is_disturb: number
  /** The last message that the member has read. */
  read_id: number
}

const newSeat = (member_id: number, { isGroup, peer_id }: Peer): NewRow<ChatSeat> => ({
  member_id,
  isGroup,
  peer_id,
  nickname: '',
  is_disturb: 1,
  read_id: 0,
})

/** Members know those whom they wrote with; the demo member also those whom they follow. */
function seedSeats(): NewRow<ChatSeat>[] {
  const written = seedMessages()
  const pairs = new Map<string, NewRow<ChatSeat>>()
  const seat = (member_id: number, peer: Peer) => {
    const {
      unread = 0,
      nickname = '',
      muted,
    } = (member_id === DEMO_MEMBER && seedHabits[peer.peer_id]) || {}
    pairs.set(`${member_id} ${peer.isGroup} ${peer.peer_id}`, {
      ...newSeat(member_id, peer),
      nickname,
      is_disturb: muted ? 0 : 1,
      read_id: written.filter((one) => isBetween(one, member_id, peer)).at(-1 - unread)?.id ?? 0,
    })
  }
  for (const { from_id, to_id } of written.filter((one) => !one.group_id)) {
    seat(from_id, { isGroup: false, peer_id: to_id })
    seat(to_id, { isGroup: false, peer_id: from_id })
  }
  for (const { followed_id } of follows.filter((one) => one.member_id === DEMO_MEMBER)) {
    seat(DEMO_MEMBER, { isGroup: false, peer_id: followed_id })
  }
  for (const group of chatGroups.all) {
    for (const id of firstMembersOf(group)) seat(id, { isGroup: true, peer_id: group.id })
  }
  return [...pairs.values()]
}

export const chatSeats = new Collection<ChatSeat>(seedSeats)

export const findSeat = (member_id: number, { isGroup, peer_id }: Peer) =>
  chatSeats.find(
    (seat) => seat.member_id === member_id && seat.isGroup === isGroup && seat.peer_id === peer_id,
  )

export const takeSeat = (member_id: number, peer: Peer): ChatSeat =>
  findSeat(member_id, peer) ?? chatSeats.add(newSeat(member_id, peer))

/** The seat of somebody who is in the group; others are refused. */
export const groupSeatOf = ({ id }: Member, peer_id: number): ChatSeat =>
  findSeat(id, { isGroup: true, peer_id }) ?? refuse('您不在该群聊中')

export const seatsInGroup = (peer_id: number) =>
  chatSeats.filter((seat) => seat.isGroup && seat.peer_id === peer_id)

export const unreadOf = (seat: ChatSeat): number =>
  messagesWith(seat.member_id, seat).filter(
    ({ id, from_id, message_type }) =>
      id > seat.read_id && from_id !== seat.member_id && message_type !== RECALLED,
  ).length
