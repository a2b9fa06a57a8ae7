/*
 * Fills every challenge with videos and finds those that compete. The rows come from seeded
 * numbers, in the order of the challenges: first the demo member's, then the creator's example,
 * then entries by others if the challenge is running. The example is stored as a video like the
 * rest and is told apart only by sharing its address with the challenge, which is how entriesTo
 * leaves it out.
 */
import type { ChallengeVideoRecord } from '../../../src/domains/challenges/records.ts'
import { refuse } from '../../answers.ts'
import { Collection, type Kept, type NewRow } from '../collection.ts'
import { DEMO_MEMBER, members } from '../members/members.ts'
import { video } from '../pictures.ts'
import { moment, Seeded } from '../seeded.ts'
import { venues } from '../venues/venues.ts'
import {
  campaignOn,
  type Challenge,
  challenges,
  ChallengeStatus,
  hasEnded,
  SCORED,
} from './challenges.ts'

export const VideoCheck = { failed: -1, pending: 0, scored: 1 } as const

/** A member's answer to a challenge. */
export interface ChallengeVideo extends Kept<
  ChallengeVideoRecord,
  'username' | 'avatar' | 'like_count' | 'is_like' | 'evaluate_count' | 'venue'
> {
  member_id: number
  /** Seconds. */
  duration: number
  /** 0: nowhere that is known. */
  venue_id: number
  liked_by: number[]
  create_time: string
}

export const FAILED_BECAUSE = '器材中途出画，无法计数，本次挑战未通过。'
export const SCORED_BECAUSE = '动作连贯，落点稳定，计数有效。'

/** The demo member has a video in every state. */
const DEMO_CHECKS = [VideoCheck.scored, VideoCheck.pending, VideoCheck.failed]

/** A challenge whose flow takes more than one page. */
const CROWDED = '全城开合跳接力'
const CROWD = 640

export const challengeVideos = new Collection<ChallengeVideo>(() => {
  const rows: NewRow<ChallengeVideo>[] = []
  const everyone = members.all.map(({ id }) => id)
  const add = (challenge: Challenge, member_id: number, values: Partial<ChallengeVideo> = {}) => {
    // The seed is the row's position, so a row added in between changes the drawn values of all
    // rows after it.
    const seeded = new Seeded(`challenge video ${rows.length}`)
    const isScored = challenge.type === SCORED
    // Three of the five choices are 1, so about three in five entries are scored. Where likes
    // decide, no jury looks and the video stays pending.
    const check_status = isScored ? seeded.pick([1, 1, 1, 0, -1]) : VideoCheck.pending
    // Given values come last and override the drawn ones. In an ended challenge videos are 45 to
    // 50 days old, before even the earliest end, 40 days ago.
    const row = {
      subject_id: challenge.id,
      member_id,
      video_url: video(2000 + rows.length),
      duration: 12,
      venue_id: seeded.between(0, 2) ? 0 : seeded.pick(venues.all).id,
      look_count: seeded.between(0, 900),
      liked_by: seeded.some(everyone, seeded.between(0, everyone.length)),
      check_status,
      create_time: moment(-seeded.between(hasEnded(challenge) ? 45 : 1, 50)),
      ...values,
    }
    // Looked up by the final status, after overrides, so score and reason agree with it. A pending
    // video finds nothing and keeps the score 0 and empty reason.
    const judged = {
      [VideoCheck.scored]: { score: seeded.between(60, 99), check_desc: SCORED_BECAUSE },
      [VideoCheck.failed]: { score: 0, check_desc: FAILED_BECAUSE },
    }[row.check_status]
    rows.push({ score: 0, check_desc: '', ...judged, ...row })
  }

  for (const challenge of challenges.all) {
    const { creator_id, video_url, status } = challenge
    if (challenge.id === 1) {
      for (const check_status of DEMO_CHECKS) add(challenge, DEMO_MEMBER, { check_status })
    }
    // A challenge still waiting for its video has an empty address and gets no example.
    if (video_url) add(challenge, creator_id, { video_url, check_status: VideoCheck.pending })
    if (status !== ChallengeStatus.running) continue
    const seeded = new Seeded(challenge.name)
    // If a campaign runs on the challenge, only members who joined it take part. The demo member
    // is left out, so their videos are just those added above.
    const others = (campaignOn(challenge)?.joined ?? everyone).filter((id) => id !== DEMO_MEMBER)
    for (const member_id of seeded.some(others, seeded.between(2, 24))) add(challenge, member_id)
    if (challenge.name !== CROWDED) continue
    // The remainder starts again at the first member when the list is used up: with 40 others,
    // each would get 16 of the 640 videos.
    for (let number = 0; number < CROWD; number++) add(challenge, others[number % others.length]!)
  }
  return rows
})

export const videoOf = (id: number): ChallengeVideo =>
  challengeVideos.get(id) ?? refuse('该视频不存在')

/** The videos that take part; the challenge's own only shows how it is done. */
export const entriesTo = ({ id, video_url }: Challenge) =>
  challengeVideos.filter((one) => one.subject_id === id && one.video_url !== video_url)
