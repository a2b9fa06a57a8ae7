import type { Said } from '../../../src/packageA/gym/parts/board/message.ts'
import { refuse } from '../../answers.ts'
import { Collection, type Kept } from '../collection.ts'
import { heldCards } from '../orders/heldCards.ts'
import { type Member, members } from '../members/members.ts'
import { photo } from '../pictures.ts'
import { moment } from '../seeded.ts'
import { table } from '../table.ts'

/** What a member of a venue says on its board, or answers there. */
interface VenueMessage extends Kept<Said, 'userinfo'> {
  venue_id: number
  /** The message that is answered; 0 for a new one. */
  speak_id: number
  images: string[]
  liked_by: number[]
}

/** Numbers of a venue's members, of the message answered, and of pictures; the text. */
const MESSAGES = `
0|0|3|周三晚上的体能课氛围太好了，练完神清气爽！
1|0|0|请问周末可以带朋友一起来体验吗？
2|2|0|可以的，前台登记一下就行，体验票 39 元。
3|0|1|建议储物柜多装几个挂钩，冬天衣服多。
4|4|2|收到，本周内加装，谢谢建议。`

const PICTURES = [photo('gym', 71), photo('basketball', 72), photo('yoga', 73)]

export const venueMessages = new Collection<VenueMessage>(() =>
  [1, 4].flatMap((venue_id, venueIndex) => {
    const people = venueMembers(venue_id)
    return table(MESSAGES).map(([person, answered, pictures, content], index) => ({
      id: venueIndex * 10 + index + 1,
      venue_id,
      member_id: people[Number(person)].id,
      speak_id: Number(answered) && Number(answered) + venueIndex * 10,
      content,
      images: PICTURES.slice(0, Number(pictures)),
      liked_by: people.slice(0, index).map(({ id }) => id),
      create_time: moment(index - 6, '21:05'),
    }))
  }),
)

/** Those who hold a card of the venue. */
export const venueMembers = (venue_id: number): Member[] => {
  const ids = heldCards.filter((card) => card.venue_id === venue_id).map((card) => card.member_id)
  return members.filter(({ id }) => ids.includes(id))
}

export function checkMembership(venue_id: number, member: Member) {
  if (!venueMembers(venue_id).includes(member)) refuse('只有场馆会员才能留言')
}

const messageRecord = (message: VenueMessage, viewer?: Member) => {
  const { avatar, user_nickname, supervip } = members.get(message.member_id)!
  const { liked_by, ...record } = message
  return {
    ...record,
    userinfo: { avatar, user_nickname, supervip },
    like_count: liked_by.length,
    is_like: Number(liked_by.includes(viewer?.id ?? 0)),
  }
}

/** A venue's messages with their answers, newest first; pictures of answers are JSON text. */
export const messagesOf = (venue_id: number, viewer?: Member) =>
  venueMessages
    .filter((message) => message.venue_id === venue_id && !message.speak_id)
    .toReversed()
    .map((message) => {
      const replies = venueMessages
        .filter(({ speak_id }) => speak_id === message.id)
        .map((reply) => ({
          ...messageRecord(reply, viewer),
          images: JSON.stringify(reply.images),
        }))
      // The board and the services read the replies under different names.
      return { ...messageRecord(message, viewer), children: replies, piduserinfo: replies }
    })

export function removeMessage(message: VenueMessage) {
  venueMessages.remove(message.id)
  for (const { id } of venueMessages.filter(({ speak_id }) => speak_id === message.id)) {
    venueMessages.remove(id)
  }
}
