/*
 * Turns stored challenges, videos and comments into what pages read, and ranks the participants.
 * Stored rows keep member ids and lists of likers; the records replace them with names, pictures,
 * counts and whether the viewer is among the likers. Rankings rest on judgementOf, which sums up
 * one member's entries, and authorsOf, which lists who has any. Nothing is cached, so a new video
 * or like shows at the next reading.
 */
import { countElapsed, DAY, HOUR, MINUTE } from '../../../src/values/elapsed.ts'
import { readSeconds } from '../../../src/values/dates.ts'
import { type Comment, CommentKind, commentsOn, repliesTo } from '../comments.ts'
import { isMarked } from '../marks.ts'
import { type Member, members } from '../members/members.ts'
import { newestFirst } from '../seeded.ts'
import { venues } from '../venues/venues.ts'
import { campaignOn, type Challenge, hasEnded, SCORED } from './challenges.ts'
import { type ChallengeVideo, entriesTo } from './videos.ts'

/**
 * The id must belong to a member; an unknown one throws here.
 */
const face = (member_id: number) => members.get(member_id)!.avatar

export function challengeRecord(challenge: Challenge) {
  const { creator_id, create_time: _created, ...record } = challenge
  return {
    ...record,
    members: authorsOf(challenge).map((id) => ({ avatar: face(id) })),
    is_expire: Number(hasEnded(challenge)),
    campaign_id: campaignOn(challenge)?.id ?? 0,
    sponsor: members.get(creator_id)!.user_nickname,
    sponsor_avatar: face(creator_id),
  }
}

export function videoRecord(video: ChallengeVideo, viewer?: Member) {
  const { member_id, venue_id, liked_by, duration: _duration, ...record } = video
  // A video without a known place has venue_id 0, which finds no venue, and the record's venue is
  // then undefined.
  const venue = venues.get(venue_id)
  return {
    ...record,
    username: members.get(member_id)!.user_nickname,
    avatar: face(member_id),
    like_count: liked_by.length,
    is_like: isMarked(liked_by, viewer),
    evaluate_count: commentsOn(CommentKind.challengeVideo, video.id).length,
    venue: venue && { id: venue.id, name: venue.name, thumbnail: venue.thumbnail },
  }
}

function ago(time: string): string {
  const units: [number, string][] = [
    [DAY, '天前'],
    [HOUR, '小时前'],
    [MINUTE, '分钟前'],
  ]
  // readSeconds gives seconds, hence the factor. When no unit yields a count, the text says "just
  // now".
  return countElapsed(Date.now() - readSeconds(time) * 1000, units) ?? '刚刚'
}

function commentRecord(comment: Comment, viewer?: Member) {
  const { id, member_id, content, create_time, liked_by } = comment
  return {
    id,
    member_id,
    username: members.get(member_id)!.user_nickname,
    avatar: face(member_id),
    content,
    create_time: ago(create_time),
    count_like: liked_by.length,
    is_like: isMarked(liked_by, viewer),
  }
}

/** A comment with its answers. */
export const threadRecord = (comment: Comment, viewer?: Member) => ({
  ...commentRecord(comment, viewer),
  children: newestFirst(repliesTo(comment)).map((reply) => ({
    ...commentRecord(reply, viewer),
    children: [],
  })),
})

/**
 * Each member once, in the order of their first entry, however many videos they have sent.
 */
const authorsOf = (challenge: Challenge) => [
  ...new Set(entriesTo(challenge).map(({ member_id }) => member_id)),
]

/** A member's best score in a challenge, and the likes of all their videos. */
export function judgementOf(member_id: number, challenge: Challenge) {
  // Scores of 72 and 88 with 3 and 5 likes give a score of 88 and 8 likes. The 0 in Math.max
  // matters for a member without entries, where the maximum of nothing would be -Infinity.
  const own = entriesTo(challenge).filter((one) => one.member_id === member_id)
  return {
    score: Math.max(0, ...own.map(({ score }) => score)),
    like_count: own.reduce((sum, { liked_by }) => sum + liked_by.length, 0),
  }
}

/** Everybody who takes part, the best first. */
export function challengeRanking(challenge: Challenge) {
  const counted = challenge.type === SCORED ? 'score' : 'like_count'
  // Only members with an entry appear, unlike in campaignRanking, which also lists those who
  // joined and sent nothing. Equal figures keep the order of authorsOf.
  return authorsOf(challenge)
    .map((id) => {
      const { avatar, user_nickname: username, cityname: tag } = members.get(id)!
      return { avatar, username, tag, ...judgementOf(id, challenge) }
    })
    .sort((one, other) => other[counted] - one[counted])
}
