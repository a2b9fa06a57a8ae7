/*
 * Keeps who has blocked whom, and refuses a block of oneself or a repeated one. A block runs one
 * way: the blocked member gets no row in return.
 */
import { refuse } from '../../answers.ts'
import { Collection } from '../collection.ts'
import type { Member } from './members.ts'
import { moment } from '../seeded.ts'

/** A member who wants to see nothing more of another one. */
interface Block {
  id: number
  member_id: number
  blocked_id: number
  create_time: string
}

export const blocks = new Collection<Block>()

export const blocksOf = (member: Member) => blocks.filter((one) => one.member_id === member.id)

export function addBlock(member: Member, blocked: Member) {
  if (blocked.id === member.id) refuse('不能拉黑自己')
  // Keeps each pair to one row.
  if (blocksOf(member).some((one) => one.blocked_id === blocked.id)) refuse('您已拉黑此用户')
  blocks.add({ member_id: member.id, blocked_id: blocked.id, create_time: moment() })
}
