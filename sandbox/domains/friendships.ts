/*
 * Shows the friendship activities open to the member's own organisation, signs members up and
 * ranks the results. An activity lists the organisations it is for and the members who joined;
 * joining changes that second list, which the later check for a repeated sign-up reads.
 */
import { answers, refuse, succeed } from '../answers.ts'
import type { Call } from '../call.ts'
import { setMark } from '../records/marks.ts'
import {
  friendshipActivities,
  friendshipNamed,
  friendshipRecord,
} from '../records/organisations/friendships.ts'
import { friendshipRanking } from '../records/organisations/friendshipRanking.ts'
import { ownOrganisation } from '../records/organisations/staff.ts'
import { moment } from '../records/seeded.ts'

function join(call: Call) {
  const { member } = call
  const { join_start_time, join_end_time, joined } = friendshipNamed(call)
  if (joined.includes(member.id)) refuse('您已报名该活动')
  // The times are compared as text, which is right only while both sides have the same fixed-width
  // format with the largest unit first. Both limits are inclusive: joining at exactly
  // join_end_time still works.
  if (moment() < join_start_time) refuse('报名尚未开始')
  if (moment() > join_end_time) refuse('报名已结束')
  setMark(joined, member, true)
  return succeed('报名成功')
}

export default answers({
  main: {
    '/v1/gov/friendship/lists': (call) => {
      const { id } = ownOrganisation(call)
      const found = friendshipActivities.filter(({ tenant_ids }) => tenant_ids.includes(id))
      return call.listPage(found.map((activity) => friendshipRecord(activity, call.member)))
    },
    '/v1/gov/friendship/detail': (call) => friendshipRecord(friendshipNamed(call), call.member),
    '/v1/gov/friendship/join': join,
    '/v1/gov/friendship/rank': (call) =>
      call.listPage(friendshipRanking(friendshipNamed(call), call.number('type'))),
  },
})
