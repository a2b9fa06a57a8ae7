/*
 * Lists votes, shows one in detail and takes ballots, for the public pages and for organisations,
 * clubs and matches. The public lists hold only votes on sale, while the detail routes of each
 * kind of owner go through openVote, which is told the owner to expect. Ballots for all kinds meet
 * in one handler, which adds a membership check for the votes of an organisation.
 */
import { answers, refuse } from '../answers.ts'
import type { Call } from '../call.ts'
import { managedBy } from '../records/organisations/organisations.ts'
import { organisationOf, ownOrganisation } from '../records/organisations/staff.ts'
import { castVote, openVote, type Vote, VoteOwner, voteRecord, votes } from '../records/votes.ts'

const shown = ({ visitor }: Call) =>
  votes.filter(({ is_sale }) => is_sale).map((vote) => voteRecord(vote, visitor))

const askedVote = (call: Call) => call.number('id', '请选择投票')

/** The managers of an organisation also see what they have withdrawn. */
function organisationVote(call: Call): Vote {
  const { id } = ownOrganisation(call)
  const vote = votes.get(askedVote(call))
  // With an unknown vote and a member who manages nothing, both sides are undefined and this is
  // true. The check of relate_type below then fails, and openVote decides.
  const isManaged = vote?.object_id === managedBy(call.member)?.id
  return isManaged && vote?.relate_type === VoteOwner.tenant
    ? vote
    : openVote(askedVote(call), VoteOwner.tenant, id)
}

function cast(call: Call) {
  const { member } = call
  const vote = openVote(call.number('vote_id', '请选择投票'))
  // Only an organisation's vote is tied to membership; ballots for other owners go straight on to
  // castVote.
  if (vote.relate_type === VoteOwner.tenant && organisationOf(member)?.id !== vote.object_id) {
    refuse('只有单位成员可以投票')
  }
  castVote(vote, member, call.list('option_ids', '请投出你的选票').map(Number))
}

export default answers({
  main: {
    '/home/vote/lists': (call) => {
      // A 0 in either field leaves that field out of the filter, so a request with neither lists
      // every vote on sale.
      const [kind, object] = [call.number('relate_type'), call.number('object_id')]
      return call.listPage(
        shown(call).filter(
          ({ relate_type, object_id }) =>
            (!kind || relate_type === kind) && (!object || object_id === object),
        ),
      )
    },
    '/home/vote/detail': (call) =>
      shown(call).find(({ id }) => id === call.number('id', '请选择投票')) ??
      refuse('投票不存在或已下架'),
  },
  new: {
    '/v1/gov/vote/detail': (call) => voteRecord(organisationVote(call), call.member),
    '/v1/club/vote/detail': (call) =>
      voteRecord(
        openVote(askedVote(call), VoteOwner.club, call.number('club_id', '请选择俱乐部')),
        call.visitor,
      ),
    '/v1/match/vote/detail': (call) =>
      voteRecord(openVote(askedVote(call), VoteOwner.competition), call.visitor),
    '/v1/vote/member/doVote': cast,
  },
})
