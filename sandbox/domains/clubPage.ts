/*
 * Gathers what a club's own page shows: details, notices, running figures, posts, members, votes,
 * meet-ups and matches. The handlers find the club through clubIn, which refuses a call without a
 * club id, and then filter the shared records down to that club. The week's figures are worked out
 * from the members' runs on every call and are not stored. Applying and liking are the two routes
 * that write.
 */
import { answers, succeed } from '../answers.ts'
import type { Call } from '../call.ts'
import {
  applyForClub,
  checkApplicant,
  type Club,
  clubDetail,
  clubOf,
  ClubRole,
  clubs,
  joinRow,
  membersOf,
} from '../records/clubs.ts'
import { competitionRow, competitions } from '../records/competitions.ts'
import { feedRow, postsOfClub } from '../records/posts.ts'
import { likePlace, ranking } from '../records/ranks.ts'
import { weekDistanceOf } from '../records/runs/runFigures.ts'
import { moment } from '../records/seeded.ts'
import { trendyPlays, trendyRecord, TrendyState, trendyState } from '../records/trendyPlays.ts'
import { VoteOwner, voteRecord, votes } from '../records/votes.ts'

/**
 * The code of a reply that tells the page to collect dues first; no application has been made by
 * then.
 */
const DUES_MISSING = 3

const clubIn = (call: Call, name = 'club_id') => clubOf(call.number(name, '请选择俱乐部'))

/** What a club has put on top of its page. */
const notices = ({ id, name }: Club) =>
  [
    `欢迎加入${name}，请先阅读入群须知和活动安全说明。`,
    '本月集体活动的报名已经开放，名额有限，先到先得。',
  ]
    .slice(0, 1 + (id % 2))
    .map((tips, index) => ({
      id: id * 10 + index,
      title: ['入群须知', '本月活动报名'][index],
      tips,
      create_time: moment(-3 - index * 8, '10:00'),
    }))

/** The kilometres that each member has run in this week. */
const weekOf = (club: Club) =>
  membersOf(club).map(({ member_id }) => weekDistanceOf({ id: member_id }))

/**
 * A club without members comes to 0.
 */
const kilometres = (club: Club) => weekOf(club).reduce((sum, distance) => sum + distance, 0)

/** How many of a hundred other clubs have run less. */
function standing(club: Club) {
  const others = clubs.filter((other) => other !== club)
  // A tie does not count as beaten. With 8 other clubs of which 3 have run less, 3 / 8 is 37.5
  // percent, told as 38.
  const beaten = others.filter((other) => kilometres(other) < kilometres(club))
  return { self: { title: Math.round((beaten.length / others.length) * 100) } }
}

function apply(call: Call) {
  const { member } = call
  const club = clubIn(call)
  // Checked before the dues, so that nobody is sent to pay for a club that would turn them down.
  checkApplicant(club, member)
  if (club.dues) return succeed('需要支付入会会费', null, DUES_MISSING)
  applyForClub(club, member.id, call.text('remark'))
  return succeed('申请已提交，请等待审核')
}

/** The meet-ups that those who run the club have called for. */
function plays(call: Call) {
  // Lower codes rank higher, so the comparison takes in the chairman and the vice-chairmen.
  const managers = membersOf(clubIn(call))
    .filter(({ manager_code }) => manager_code <= ClubRole.vice)
    .map(({ member_id }) => member_id)
  const found = trendyPlays.filter(
    (play) => managers.includes(play.owner_id) && trendyState(play) !== TrendyState.withdrawn,
  )
  return call.page(found.map((play) => trendyRecord(play, call.visitor)))
}

function weekRank(call: Call) {
  // The group's name and the fallback to measure 1 must stay the same as in the like route below,
  // or likes would go to another ranking than the one shown.
  const places = ranking(
    { group: `club ${clubIn(call).id}`, measure: call.number('type') || 1 },
    call.visitor,
  )
  // Renames the ranking's fields to those of this page; the remaining ones pass through unchanged.
  return call.dataPage(
    places.map(({ id: member_id, user_nickname: member_name, num: count, ...place }) => ({
      ...place,
      member_id,
      member_name,
      count,
    })),
  )
}

/** A club as its own page reads it. */
export default answers({
  main: {
    '/v1/home/club/details': (call) => {
      const club = clubIn(call, 'id')
      return clubDetail(club, call.visitor, postsOfClub(club.id, call.visitor).length)
    },
    '/v1/home/club/noticeLists': (call) => call.dataPage(notices(clubIn(call))),
    '/v1/home/club/motionData': (call) => {
      // The total is rounded to two decimals and turned back into a number, so 12.304 is told as
      // 12.3. Members who have run nothing are left out of the count.
      const club = clubIn(call)
      return {
        count_distance: Number(kilometres(club).toFixed(2)),
        count_member: weekOf(club).filter(Boolean).length,
      }
    },
    '/v1/home/club/rank': (call) => standing(clubIn(call)),
    '/v1/home/club/clubCircle': (call) =>
      call.dataPage(
        postsOfClub(clubIn(call).id, call.visitor).map((post) => feedRow(post, call.visitor)),
      ),
    '/v1/home/clubjoin/lists': (call) => call.dataPage(membersOf(clubIn(call)).map(joinRow)),
    '/v1/home/clubjoin/join': apply,
    '/v1/home/club_statistic/rank': weekRank,
    '/v1/home/club_statistic/like': (call) =>
      likePlace(call.member, {
        group: `club ${clubIn(call).id}`,
        measure: call.number('type') || 1,
        member: call.number('to_member_id', '请选择要点赞的人'),
        on: call.flag('status'),
      }),
  },
  new: {
    '/v1/club/vote/page': (call) => {
      const { id } = clubIn(call)
      // The owner's kind has to match as well, since an object_id by itself does not say that it
      // belongs to a club.
      const own = votes.filter(
        (vote) => vote.is_sale && vote.relate_type === VoteOwner.club && vote.object_id === id,
      )
      return call.page(own.map((vote) => voteRecord(vote, call.visitor)))
    },
    '/v1/club/tide-play/page': plays,
    '/v1/club/match/page': (call) => {
      const { id } = clubIn(call)
      const own = competitions.filter(({ club_id, is_sale }) => is_sale && club_id === id)
      return call.page(own.map((one) => competitionRow(one, call.visitor)))
    },
  },
})
