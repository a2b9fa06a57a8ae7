/*
 * Seeds the demo member's appeals, one in each state that a jury's answer can leave it in except
 * pending. The rows name no video: each appeal is tied to the demo member's first one when the
 * collection is filled, so challengeVideos must hold at least one for that member.
 */
import type { ChallengeAppealRecord } from '../../../src/domains/challenges/records.ts'
import { Collection, type Kept } from '../collection.ts'
import { DEMO_MEMBER } from '../members/members.ts'
import { photo } from '../pictures.ts'
import { moment } from '../seeded.ts'
import { challengeVideos } from './videos.ts'

export const AppealStatus = { rejected: -1, pending: 0, accepted: 1, settled: 2 } as const

/** A member's doubt about the score of their video. */
interface Appeal extends Kept<ChallengeAppealRecord, 'subject_name'> {
  member_id: number
  video_id: number
}

/** content|pictures|status|result|days ago */
const APPEALS: [string, number, number, string, number][] = [
  ['最后十秒的动作没有计入成绩。', 2, AppealStatus.settled, '复核后补计 3 分。', 18],
  [
    '视频里一共完成了 42 次，评分说明只写了 30 次，请重新核对一遍。',
    4,
    -1,
    '复核后维持原评分。',
    9,
  ],
  ['第二个动作被判无效，附上慢放截图。', 1, AppealStatus.accepted, '已转交评委复核。', 2],
]

/**
 * Picture numbers step by ten a row, so the second row's four pictures are 1510 to 1513; more than
 * ten would run into the next row's.
 */
export const appeals = new Collection<Appeal>(() =>
  APPEALS.map(([content, pictures, status, handle_desc, age], index) => ({
    member_id: DEMO_MEMBER,
    video_id: challengeVideos.find(({ member_id }) => member_id === DEMO_MEMBER)!.id,
    content,
    images: Array.from({ length: pictures }, (_, number) =>
      photo('stadium', 1500 + index * 10 + number),
    ),
    status,
    handle_desc,
    create_time: moment(-age, '19:40'),
  })),
)
