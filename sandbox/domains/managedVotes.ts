/*
 * Lets the administrator of an organisation list, create, edit and publish its votes. A request is
 * first narrowed to the organisation the member manages, then to a vote among that organisation's
 * own, so the id of another owner's vote is answered as not existing. Creating and editing share
 * the same checks for form, options and choice bounds, and these run before the vote store is
 * written to.
 */
import { answers, refuse, succeed } from '../answers.ts'
import type { Call, Values } from '../call.ts'
import { managedBy } from '../records/organisations/organisations.ts'
import {
  replaceOptions,
  type Vote,
  type VoteOption,
  VoteOwner,
  voteRecord,
  votes,
} from '../records/votes.ts'

/**
 * A member who manages no organisation is refused here, before a vote is looked up.
 */
const managed = ({ member }: Call) => managedBy(member) ?? refuse('您还不是单位管理员')

/**
 * Both the owner's kind and its id must match, since `object_id` alone does not say which kind of
 * owner it numbers.
 */
const managedVotes = (call: Call): Vote[] => {
  const { id } = managed(call)
  return votes.filter((vote) => vote.relate_type === VoteOwner.tenant && vote.object_id === id)
}

const managedVote = (call: Call): Vote =>
  managedVotes(call).find(({ id }) => id === call.number('id', '请选择投票')) ??
  refuse('投票不存在')

/**
 * The text is demanded first because a missing `is_sale` would otherwise have to be read as a
 * flag, and could take the vote off by omission.
 */
function publish(call: Call) {
  const vote = managedVote(call)
  call.text('is_sale', '请选择上架或下架')
  vote.is_sale = Number(call.flag('is_sale'))
}

/** Between 2 and 20; one without the number of a present option is new. */
function optionsOf(call: Call, former: VoteOption[] = []): VoteOption[] {
  const options = call.list<Values>('options')
  if (options.length < 2) refuse('请至少添加两项投票选项')
  if (options.length > 20) refuse('选项最多添加20项')
  // Counts on from the highest option number of all votes, not just this one, so a new number is
  // unique across the store; the 0 covers a store without options. If 12 is the highest, two new
  // options get 13 and 14, while a present option keeps its number.
  let lastId = Math.max(0, ...votes.all.flatMap((vote) => vote.options.map(({ id }) => id)))
  return options.map(({ id, name, image }, index) => ({
    id: former.find((option) => option.id === Number(id))?.id ?? ++lastId,
    name: String(name ?? '').trim() || refuse(`请填写第${index + 1}个选项`),
    image: String(image ?? ''),
  }))
}

/**
 * Fractions are refused like numbers out of range, with the prompt for a missing value; both ends
 * of the range are allowed.
 */
function inRange(call: Call, name: string, [first, last]: [number, number], missing: string) {
  const number = call.number(name, missing)
  return Number.isInteger(number) && number >= first && number <= last ? number : refuse(missing)
}

/** Without multiple choice its bounds are kept, but do not count. */
function choiceOf(call: Call, options: number) {
  // A bound that is missing or 0 becomes 1.
  const choice = {
    is_checkbox: Number(call.flag('is_checkbox')),
    checkbox_min: call.number('checkbox_min') || 1,
    checkbox_max: call.number('checkbox_max') || 1,
  }
  // Leaving here skips the comparisons below, so bounds left over from an earlier multiple choice
  // cannot block saving. With it, a vote of 4 options accepts bounds of 2 and 4, but not 2 and 5.
  if (!choice.is_checkbox) return choice
  if (choice.checkbox_min > choice.checkbox_max) refuse('最少投票项数不能大于最多投票项数')
  if (choice.checkbox_max > options) refuse('最多投票项数不能超过选项数')
  return choice
}

/**
 * 16 characters, the length to which times are cut so that seconds are dropped.
 */
const MINUTE = 'yyyy-MM-dd hh:mm'.length
const LONGEST_TITLE = 30

function voteForm(call: Call) {
  const name = call.text('name', '请填写投票标题')
  if (name.length > LONGEST_TITLE) refuse(`投票标题不能超过${LONGEST_TITLE}字`)
  const start_time = call.text('start_time', '请选择开始时间').slice(0, MINUTE)
  const end_time = call.text('end_time', '请选择结束时间').slice(0, MINUTE)
  // Times are compared as text, which follows the order of time because the format runs from year
  // to minute with fixed widths. Two times within the same minute are equal after the cut and are
  // refused.
  if (end_time <= start_time) refuse('投票结束时间应晚于开始时间')
  return {
    name,
    start_time,
    end_time,
    image: call.text('image', '请上传封面'),
    description: call.text('description', '请填写投票说明'),
    rule_description: call.text('rule_description', '请填写投票规则'),
    period_type: inRange(call, 'period_type', [1, 2], '请选择投票次数'),
    number: inRange(call, 'number', [1, 10], '请选择投票次数'),
    is_repeat: Number(call.flag('is_repeat')),
    imgs: call.list<string>('imgs'),
  }
}

/**
 * The vote starts out published, with no ballots and a guest count of 0 for each option; `guests`
 * runs parallel to `options` by position.
 */
function create(call: Call) {
  const { id: object_id } = managed(call)
  const options = optionsOf(call)
  votes.add({
    ...voteForm(call),
    ...choiceOf(call, options.length),
    relate_type: VoteOwner.tenant,
    object_id,
    is_sale: 1,
    relate_vote_url: '',
    options,
    guests: options.map(() => 0),
    guest_voters: 0,
    ballots: [],
  })
  return succeed('发布成功')
}

function change(call: Call) {
  const vote = managedVote(call)
  const options = optionsOf(call, vote.options)
  // The form and the choice are worked out as arguments before anything is assigned, so a refusal
  // in either leaves the vote as it was. The options go in last and separately, through
  // `replaceOptions`, which gets the vote with its former options still in place.
  Object.assign(vote, voteForm(call), choiceOf(call, options.length))
  replaceOptions(vote, options)
  return succeed('编辑成功')
}

export default answers({
  new: {
    '/v1/gov/manage/vote/page': (call) =>
      call.page(
        managedVotes(call)
          .toReversed()
          .map((vote) => voteRecord(vote, call.member)),
      ),
    '/v1/gov/manage/vote/create': create,
    '/v1/gov/manage/vote/update/:id': change,
    '/v1/gov/manage/vote/upSale/:id': publish,
  },
})
