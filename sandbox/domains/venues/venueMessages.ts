/*
 * Runs the message board of a venue: reading, writing, answering, liking and deleting, plus the
 * list of its members. Two families of paths share the same messages but name their fields
 * differently, so helpers take the field name or read the venue under its other name. Messages and
 * their likes are changed in place in the shared records.
 */
import { answers, refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import {
  checkMembership,
  messagesOf,
  removeMessage,
  venueMembers,
  venueMessages,
} from '../../records/venues/venueMessages.ts'
import { type Member, memberCard } from '../../records/members/members.ts'
import { cardsOf, heldCardRecord } from '../../records/orders/heldCards.ts'
import { isFollowing } from '../../records/members/follows.ts'
import { moment } from '../../records/seeded.ts'
import { venueOf } from '../../records/venues/venues.ts'

const venueIn = (call: Call) => venueOf(call.text('venue_id', '请选择场馆'))

/** The venue by the name that the board's own page has for it. */
const boardOf = (call: Call) => venueOf(call.text('venueid', '请选择场馆')).id

/** The message that a field of this name means. */
function messageIn(call: Call, name = 'speak_id') {
  // The message must also belong to the venue in the call. One from another venue is refused just
  // like one that does not exist.
  const message = venueMessages.get(call.text(name, '请选择留言内容'))
  return message?.venue_id === venueIn(call).id ? message : refuse('该留言已被删除')
}

/** Adds a message, or the answer to the one that a field of this name means. */
function addMessage(call: Call, answered: string) {
  const { member } = call
  const { id: venue_id } = venueIn(call)
  // Membership is checked before the content is read, so someone who may not write hears that
  // first.
  checkMembership(venue_id, member)
  // A speak_id of 0 marks a message that answers no other. Otherwise the answered message has to
  // be on the same venue's board.
  const speak_id = call.number(answered) ? messageIn(call, answered).id : 0
  const content = call.text('content', '请填写内容')
  // Counts UTF-16 units, so exactly 500 passes and many emoji count as two.
  if (content.length > 500) refuse('留言不能超过500字')
  const images = call.list<string>('images')
  const message = { venue_id, member_id: member.id, speak_id, content, images }
  return { id: venueMessages.add({ ...message, liked_by: [], create_time: moment() }).id }
}

function removeOwn(call: Call) {
  // Reading the member comes first, before the message is looked up. No venue is needed on this
  // path, since only the author may delete here.
  const { id } = call.member
  const message = venueMessages.get(call.text('id', '请选择留言内容')) ?? refuse('该留言已被删除')
  if (message.member_id !== id) refuse('只能删除自己的留言')
  removeMessage(message)
}

function summary(call: Call) {
  const venue_id = boardOf(call)
  // The first card found stands for the membership; with none, the answer holds null instead of a
  // card.
  const [card] = cardsOf(call.visitor, venue_id)
  return {
    mumberinfo: card ? heldCardRecord(card) : null,
    venuemumbernum: venueMembers(venue_id).length,
    memberspeaknum: messagesOf(venue_id).length,
  }
}

const memberRow = (member: Member, viewer?: Member) => ({
  ...memberCard(member),
  supervip: member.supervip,
  follow: isFollowing(viewer, member.id),
})

export default answers({
  main: {
    '/business/speak/lists': (call) => call.listPage(messagesOf(venueIn(call).id, call.visitor)),
    '/business/speak/add': (call) => addMessage(call, 'speak_id'),
    '/business/speak/like': (call) => {
      const { id } = call.member
      const { liked_by } = messageIn(call)
      // Calling again takes the like back. The position is taken before the list changes, so it
      // still tells which way it went: -1 means the member was added and is_like is 1.
      const position = liked_by.indexOf(id)
      if (position < 0) liked_by.push(id)
      else liked_by.splice(position, 1)
      // The count is read after the change and so includes it.
      return { is_like: Number(position < 0), like_count: liked_by.length }
    },
    '/business/speak/delete': (call) => {
      const { id } = call.member
      const message = messageIn(call)
      // Here the venue's owner may delete too, not just the author.
      if (![message.member_id, venueIn(call).owner_id].includes(id)) refuse('只能删除自己的留言')
      removeMessage(message)
    },
    '/business/speak/memberList': (call) => {
      // An empty keyword matches each name, so the full list comes back.
      const found = venueMembers(venueIn(call).id).filter(({ user_nickname }) =>
        user_nickname.includes(call.text('keyword')),
      )
      return call.listPage(
        found.map((member) => memberRow(member, call.visitor)),
        20,
      )
    },

    '/venue/member_said/MemberSaidinfo': summary,
    '/venue/member_said/MemberSaidList': (call) =>
      call.dataPage(messagesOf(boardOf(call), call.visitor)),
    '/venue/member_said/SendMemberSaid': (call) => addMessage(call, 'pid'),
    '/venue/member_said/DeleteMemberSaid': removeOwn,
    '/venue/member_said/VenueMumberList': (call) =>
      call.dataPage(venueMembers(boardOf(call)).map((member) => memberRow(member, call.visitor))),
  },
})
