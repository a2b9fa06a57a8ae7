/*
 * Lets an invited member read an invitation and answer it once, with 1 or 2.
 */
import { answers, refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { moment } from '../../records/seeded.ts'
import { type VenueInvitation, venueInvitations } from '../../records/venues/venueInvitations.ts'

/** The asked invitation; only the invited member sees it. */
function ownInvitation(call: Call): VenueInvitation {
  const { member } = call
  const invitation = venueInvitations.get(call.text('id', '缺少邀请编号'))
  return invitation?.touserid === member.id ? invitation : refuse('邀请不存在')
}

function answerInvitation(call: Call) {
  const invitation = ownInvitation(call)
  // The three checks rely on refuse throwing, as nothing else stops the change below. A status of
  // 0 means unanswered, and endtime is in seconds, hence the factor 1000 before it meets
  // Date.now().
  const status = call.number('status')
  if (status !== 1 && status !== 2) refuse('请选择同意或拒绝')
  if (invitation.status !== 0) refuse('您已处理过该邀请')
  if (invitation.endtime * 1000 < Date.now()) refuse('邀请已过期')
  Object.assign(invitation, { status, updatetime: moment() })
}

export default answers({
  main: {
    '/user/Interactive/CheckBindingDetail': ownInvitation,
    '/user/Interactive/OpBindingDetail': answerInvitation,
  },
})
