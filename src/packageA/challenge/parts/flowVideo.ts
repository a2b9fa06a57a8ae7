import {
  type ChallengeRecord,
  type ChallengeVideoRecord,
  VideoCheck,
} from '@/domains/challenges/records'

/** What a cell of the flow shows: a member's video or, first of all, the challenge's own. */
export interface FlowVideo extends ChallengeVideoRecord {
  /** The challenge's own. */
  main?: boolean
  sponsor?: string
  sponsor_avatar?: string
  /** Where it was paused, in seconds. */
  second?: number
}

export interface FlowChallenge extends ChallengeRecord {
  /** What holds for all challenges. */
  tips?: string
}

/** The challenge as the first video of its flow; no video of a member has such an id. */
export const introOf = (challenge: ChallengeRecord): FlowVideo => ({
  ...challenge,
  id: Math.random(),
  main: true,
  subject_id: challenge.id,
  video_url: challenge.video_url ?? '',
})

/** What stands under the name of whoever a video is from. */
export function roleOf({ main, look_count }: FlowVideo): string {
  if (main) return '发起者'
  return look_count ? `${look_count}人看过` : '挑战者'
}

export function resultOf({ check_status, score }: ChallengeVideoRecord): string {
  if (check_status === VideoCheck.scored) return `成绩：${score ?? '-'}`
  return check_status === VideoCheck.failed ? '挑战失败' : '挑战者'
}
