import { answers, refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import {
  checkMembership,
  messagesOf,
  removeMessage,
  venueMembers,
  venueMessages,
} from '../../records/venues/venueMessages.ts'
import { memberCard } from '../../records/members/members.ts'
import { isFollowing } from '../../records/members/follows.ts'
import { moment } from '../../records/seeded.ts'
import { venueOf } from '../../records/venues/venues.ts'

const venueIn = (call: Call) => venueOf(call.text('venue_id', '请选择场馆'))

function messageIn(call: Call) {
  const message = venueMessages.get(call.text('speak_id', '请选择留言内容'))
  return message?.venue_id === venueIn(call).id ? message : refuse('该留言已被删除')
}

function addMessage(call: Call) {
  const { member } = call
  const { id: venue_id } = venueIn(call)
  checkMembership(venue_id, member)
  const speak_id = call.text('speak_id') ? messageIn(call).id : 0
  const content = call.text('content', '请填写内容')
  if (content.length > 500) refuse('留言不能超过500字')
  const images = call.list<string>('images')
  const message = { venue_id, member_id: member.id, speak_id, content, images }
  return { id: venueMessages.add({ ...message, liked_by: [], create_time: moment() }).id }
}

export default answers({
  main: {
    '/business/speak/lists': (call) => call.listPage(messagesOf(venueIn(call).id, call.visitor)),
    '/business/speak/add': addMessage,
    '/business/speak/like': (call) => {
      const { id } = call.member
      const { liked_by } = messageIn(call)
      const position = liked_by.indexOf(id)
      if (position < 0) liked_by.push(id)
      else liked_by.splice(position, 1)
      return { is_like: Number(position < 0), like_count: liked_by.length }
    },
    '/business/speak/delete': (call) => {
      const { id } = call.member
      const message = messageIn(call)
      if (![message.member_id, venueIn(call).owner_id].includes(id)) refuse('只能删除自己的留言')
      removeMessage(message)
    },
    '/business/speak/memberList': (call) => {
      const found = venueMembers(venueIn(call).id).filter(({ user_nickname }) =>
        user_nickname.includes(call.text('keyword')),
      )
      const row = (member: (typeof found)[number]) => ({
        ...memberCard(member),
        supervip: member.supervip,
        follow: isFollowing(call.visitor, member.id),
      })
      return call.listPage(found.map(row), 20)
    },
  },
})
