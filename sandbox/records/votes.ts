/*
 * Holds the sandbox's polls and applies their voting rules. Two seed tables become stored votes
 * through seedVote, with invented guest counts and an empty ballot list; voteRecord later turns a
 * stored vote into the shape that clients read. castVote checks a member's choice and appends a
 * ballot to the vote itself, and replaceOptions changes the same object, so both show up in the
 * next record. Totals are not stored but counted from guests and ballots at each reading.
 */
import type { VoteRecord } from '../../src/domains/votes/vote.ts'
import { refuse } from '../answers.ts'
import { Collection, type Kept, type NewRow } from './collection.ts'
import type { Member } from './members/members.ts'
import { photo, type Scene } from './pictures.ts'
import { day, moment } from './seeded.ts'
import { table } from './table.ts'

/** What a vote belongs to. */
export const VoteOwner = { competition: 1, activity: 2, youthMatch: 3, club: 4, tenant: 5 } as const

const [IN_ALL, EACH_DAY] = [1, 2]

interface Ballot {
  member_id: number
  option_ids: number[]
  /** "yyyy-MM-dd" */
  day: string
}

/**
 * vote_count and member_lave_num are left out because they depend on the ballots and on who is
 * looking; voteRecord works them out. The options are stored without their counts for the same
 * reason.
 */
export interface Vote extends Kept<VoteRecord, 'vote_count' | 'member_lave_num' | 'options'> {
  relate_type: number
  object_id: number
  imgs: string[]
  /** The vote's own web page. */
  relate_vote_url: string
  /**
   * Order matters here: guests[0] belongs to options[0], and so on. Ballots refer to options by id
   * instead, so reordering this list alone would move the guests' votes to other options.
   */
  options: { id: number; name: string; image: string }[]
  /** Votes of people the sandbox does not know, by option, and how many people cast them. */
  guests: number[]
  guest_voters: number
  ballots: Ballot[]
}

/** owner|object|name|scene|days until the end|options */
const VOTES = `
1|1|你心中的最佳球队|badminton|9|翎动一队,蓝湾联队,城西小将
1|2|最期待的赛道打卡点|running|14|海滨公园,跨海大桥,老码头
2|1|下次活动去哪里|park|6|海滨公园,环岛绿道,帆影基地
3|1|最佳精神风貌奖|school|11|城西学校,临港小学,海岛中学
4|1|俱乐部年度人物|stadium|20|阿凯,小鹿,陈教练
5|1|职工运动会项目征集|stadium|12|拔河,接力跑,羽毛球,飞盘
5|1|食堂夜跑补给投票|running|-2|香蕉,绿豆汤,盐汽水
4|1|新队服颜色|running|8|橙色,海蓝,墨绿
4|1|周日长跑路线|sea|4|滨海大道,环岛绿道,长岗山
4|1|年终聚会去哪里|food|30|烧烤,海鲜大排档,火锅
1|1|最佳混双搭档|badminton|9|小鹿与阿海,晚风与周周
1|1|最想看的表演赛|stadium|6|校队对老将,教练对学员
1|1|开幕式吉祥物|park|12|海豚,翠鸟,寄居蟹
2|3|骑行路上在哪里歇脚|cycling|10|老码头咖啡,灯塔驿站,湿地观鸟亭`

/** How somebody may vote; the plain votes take one option a day. */
interface VoteRules {
  /** Counted over the whole vote, not each day. */
  inAll?: true
  /**
   * Ballots a member may cast in the period, 1 when left out. A ballot with several options uses
   * up just one.
   */
  number?: number
  /** Of several options: how many at least and at most. */
  choices?: [least: number, most: number]
  repeat?: true
}

/** Written as those above, each with its rules. */
const RULED_VOTES: [seed: string, rules: VoteRules][] = [
  ['5|1|最想开设的健身课|yoga|15|瑜伽,搏击操,普拉提,动感单车', { inAll: true, choices: [2, 3] }],
  ['5|1|年度运动之星|stadium|18|叶海川,王国强,高远', { inAll: true, number: 3, repeat: true }],
  ['4|1|下一季的训练日|running|16|周二,周四,周六,周日', { number: 2, choices: [1, 2] }],
  ['1|1|最受欢迎的选手|badminton|9|小鹿,阿海,晚风,周周', { inAll: true, number: 2 }],
]

/**
 * Builds the sentence from the same rules that seedVote stores as fields, so text and behaviour
 * agree. With number 2 and choices [1, 2] it promises two ballots a day of one to two options
 * each, every option once.
 */
function ruleText({ inAll, number = 1, choices, repeat }: VoteRules): string {
  const several = choices ? `，每次选${choices[0]}至${choices[1]}项` : ''
  const same = repeat ? '可以重复投给同一选项' : '每个选项只能投一次'
  return `每人${inAll ? '总共' : '每天'}可投${number}次${several}，${same}，请勿刷票。`
}

const sum = (counts: number[]) => counts.reduce((total, count) => total + count, 0)

function seedVote(seed: string[], index: number, rules: VoteRules = {}): NewRow<Vote> {
  const [owner, object, name, scene, days, options] = seed as [string, string, ...string[]]
  const { inAll, number = 1, choices, repeat } = rules
  const names = options!.split(',')
  const isAmongFew = [VoteOwner.club, VoteOwner.tenant].some((few) => few === Number(owner))
  // Earlier options get more votes. A club or tenant vote with four options gets 4, 3, 2 and 1;
  // the first competition vote gets 36, 29 and 22. The lower bound of 0 keeps a long list from
  // going negative.
  const guests = names.map((_, place) =>
    Math.max(0, isAmongFew ? 4 - place : 36 - place * 7 + (index % 20)),
  )
  /** Each guest has cast what the rules allow. */
  const votesOfOne = repeat ? number : (choices?.[0] ?? 1)
  // Each index reserves twenty option ids: index 0 starts at 1, index 1 at 21. More than twenty
  // options in one vote would run into the next one's ids. Four options with 10 guest votes and at
  // least two choices per ballot give ceil(10 / 2) = 5 guest voters.
  return {
    relate_type: Number(owner),
    object_id: Number(object),
    name: name!,
    image: photo(scene as Scene, 1000 + index),
    description: '选出你最支持的一项，结果将在投票结束后公布。',
    rule_description: ruleText(rules),
    start_time: moment(-5, '08:00').slice(0, 16),
    end_time: moment(Number(days), '18:00').slice(0, 16),
    period_type: inAll ? IN_ALL : EACH_DAY,
    number,
    is_checkbox: Number(Boolean(choices)),
    checkbox_min: choices?.[0] ?? 1,
    checkbox_max: choices?.[1] ?? 1,
    is_repeat: Number(Boolean(repeat)),
    is_sale: 1,
    imgs: [],
    relate_vote_url: `/documents/votes/${index + 1}`,
    options: names.map((option, place) => ({
      id: index * 20 + place + 1,
      name: option,
      image: '',
    })),
    guests,
    guest_voters: Math.ceil(sum(guests) / votesOfOne),
    ballots: [],
  }
}

/**
 * The ruled votes carry explicit ids, so new rows in VOTES do not move them. Their index is the id
 * less one, which makes the address end in the id: 101 has index 100 and option ids from 2001.
 */
const FIRST_RULED = 101

export const votes = new Collection<Vote>(() => [
  ...table(VOTES).map((seed, index) => seedVote(seed, index)),
  ...RULED_VOTES.map(([seed, rules], place) => ({
    id: FIRST_RULED + place,
    ...seedVote(seed.split('|'), FIRST_RULED + place - 1, rules),
  })),
])

/** The vote as long as it is there for everybody. */
export function openVote(id: number, relate_type?: number, object_id?: number): Vote {
  // An omitted or zero owner type or object id is not compared. The dates are not looked at, so a
  // vote that has ended can still be opened; castVote is what enforces the period.
  const vote = votes.get(id)
  const isWanted =
    vote?.is_sale &&
    (!relate_type || vote.relate_type === relate_type) &&
    (!object_id || vote.object_id === object_id)
  return isWanted ? vote : refuse('投票不存在或已下架')
}

/**
 * In a daily vote only today's ballots use up the allowance, so it renews itself with the date and
 * nothing has to be reset.
 */
const countedBallots = (vote: Vote, member: Member) =>
  vote.ballots.filter(
    (ballot) =>
      ballot.member_id === member.id && (vote.period_type !== EACH_DAY || ballot.day === day()),
  )

const votesLeft = (vote: Vote, member?: Member) =>
  vote.number - (member ? countedBallots(vote, member).length : 0)

/** A vote as its card and its page read it. */
export function voteRecord(stored: Vote, viewer?: Member) {
  // The raw ballots and guest figures are taken out here so that they do not travel with the
  // record.
  const { ballots, guests, guest_voters, options, ...vote } = stored
  const voters = new Set(ballots.map(({ member_id }) => member_id)).size
  // After options have been removed, guest_voters may exceed the guest votes that remain. With 5
  // guest voters and just 4 votes left, the smaller figure counts, so there are never more guest
  // voters than guest votes.
  return {
    ...vote,
    vote_count: Math.min(guest_voters, sum(guests)) + voters,
    member_lave_num: votesLeft(stored, viewer),
    options: options.map((option, place) => ({
      ...option,
      vote_num:
        (guests[place] ?? 0) +
        ballots.flatMap(({ option_ids }) => option_ids).filter((id) => id === option.id).length,
    })),
  }
}

export type VoteOption = Vote['options'][number]

/** Replaces a vote's options: what one that goes has received goes with it, the others keep theirs. */
export function replaceOptions(vote: Vote, options: VoteOption[]): void {
  // Places are looked up in the old list, so this has to happen before Object.assign replaces it.
  // Guests 36, 29, 22 for ids 1, 2, 3 become 22, 36, 0 when the new ids are 3, 1, 50: an unknown
  // id gives place -1 and thus 0.
  const places = options.map(({ id }) => vote.options.findIndex((former) => former.id === id))
  const guests = places.map((place) => vote.guests[place] ?? 0)
  const isLeft = (id: number) => options.some((option) => option.id === id)
  // A ballot that loses all its options is dropped, which gives the member that vote back.
  const ballots = vote.ballots
    .map((ballot) => ({ ...ballot, option_ids: ballot.option_ids.filter(isLeft) }))
    .filter(({ option_ids }) => option_ids.length)
  Object.assign(vote, { options, guests, ballots })
}

/** Takes a member's ballot, as far as the vote's rules allow it. */
export function castVote(vote: Vote, member: Member, chosen: number[]): void {
  // Cut to the minute like the stored times, so that plain string comparison orders them and the
  // closing minute itself still counts.
  const now = moment().slice(0, 16)
  if (!vote.is_sale) refuse('投票已下架')
  if (now < vote.start_time) refuse('投票还未开始')
  if (now > vote.end_time) refuse('投票已结束')
  const [least, most] = vote.is_checkbox ? [vote.checkbox_min, vote.checkbox_max] : [1, 1]
  if (chosen.length < least || chosen.length > most) refuse(`请选择${least}至${most}项`)
  if (new Set(chosen).size < chosen.length) refuse('不能重复选择同一选项')
  if (chosen.some((id) => !vote.options.some((option) => option.id === id))) refuse('选项不存在')
  if (votesLeft(vote, member) < 1) refuse('您的票数已用完')
  // Looks at the member's ballots of all days, unlike votesLeft. Without is_repeat, an option
  // chosen yesterday is refused today even though a daily vote has a fresh allowance.
  const before = vote.ballots
    .filter(({ member_id }) => member_id === member.id)
    .flatMap(({ option_ids }) => option_ids)
  if (!vote.is_repeat && chosen.some((id) => before.includes(id))) refuse('不能重复投给同一选项')
  vote.ballots.push({ member_id: member.id, option_ids: chosen, day: day() })
}
