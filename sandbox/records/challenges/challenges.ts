/*
 * Holds the video challenges and decides who may see them. The table's rows become records whose
 * dates are counted from today, so some are still open and others have already ended. Status and
 * end are separate: a challenge can be running by status and yet be over by hasEnded. Code that
 * serves a single challenge to a viewer goes through challengeOf, which applies seesChallenge,
 * while the collection itself hides nothing.
 */
import type { ChallengeRecord } from '../../../src/domains/challenges/records.ts'
import { refuse } from '../../answers.ts'
import { campaigns, CampaignType } from '../campaigns.ts'
import { Collection, type Kept } from '../collection.ts'
import { type Member } from '../members/members.ts'
import { photo, type Scene, video } from '../pictures.ts'
import { moment, seconds } from '../seeded.ts'
import { type SportName, sportsNamed } from '../sports.ts'
import { table } from '../table.ts'

export const ChallengeStatus = {
  /** Its creator has yet to upload its video. */
  waiting: -3,
  withdrawn: -2,
  refused: -1,
  pending: 0,
  approved: 1,
  running: 2,
} as const

/** A jury scores the videos; in all other challenges likes count. */
export const SCORED = 1
export const LIKED = 2

/**
 * The left-out fields are not stored, because challengeRecord derives them from videos, campaigns
 * and members on each reading.
 */
export interface Challenge extends Kept<
  ChallengeRecord,
  'members' | 'is_expire' | 'campaign_id' | 'sponsor' | 'sponsor_avatar'
> {
  /**
   * Decides who sees a challenge before approval; challengeRecord takes the sponsor's name and
   * picture from it and does not pass it on.
   */
  creator_id: number
  create_time: string
}

/** name|scene|sport|creator|status|type|sources|shortest|longest|days left */
const CHALLENGES = `
三十秒颠球挑战|football|足球|2|2|1|1,2|2|30|30
全民跳绳不服来战|school|健身|3|2|2||0|0|30
五公里最后冲刺|running|跑步|9|2|1|1|5|60|12
一镜到底太极拳|park|太极拳|28|2|2|2|0|0|45
全城开合跳接力|city|健身|4|2|2|1,2|0|15|20
三分球十投挑战|basketball|篮球|4|2|1|1,2|10|60|-3
夏日跳水姿势大赛|pool|游泳|6|2|2||0|0|-40
我家阳台平板支撑|yoga|健身|1|-3|2||0|60|15
单手骑行过弯|cycling|骑行|1|-1|2||0|60|15
沙滩排球鱼跃救球|volleyball|排球|1|0|2||0|60|15
倒立喝水挑战|gym|健身|1|-2|2||0|60|15
羽毛球网前扑杀|badminton|羽毛球|7|1|1|1,2|3|30|25
乒乓球掌上颠球|table-tennis|乒乓球|16|2|2||0|30|18
瑜伽树式看海|sea|瑜伽|11|2|2|1|0|30|22
飞盘穿越呼啦圈|park|飞盘|13|2|1|1,2|3|45|9
轮滑过桩竞速|city|轮滑|27|2|1|1,2|3|45|16
攀岩馆六十秒登顶|gym|攀岩|14|2|1|1|5|60|28
广场舞齐舞大比拼|park|广场舞|21|2|2|2|10|180|33
网球对墙百拍|tennis|网球|20|2|2||0|0|14
匹克球网前截击|tennis|匹克球|19|2|2||0|30|7
守门员扑点球|football|足球|24|2|1|1,2|2|20|11
蛙泳五十米|pool|游泳|29|2|1|1,2|20|120|19
晨跑遇见日出|sea|跑步|17|2|2||0|30|24
单车环岛最美一段|hills|骑行|10|2|2||0|60|40
跆拳道连环踢|school|跆拳道|15|2|1|1|3|30|13
挑战一分钟波比跳|gym|健身|12|2|1|1|30|70|-12`

const RULES = `视频需一镜到底，不得剪辑或加速。
画面中能看清全身和器材。
注意安全，热身后再开始。`

/**
 * The order of rows matters: campaigns refer to the first two challenges by the numbers 1 and 2,
 * and the demo member's videos are tied to number 1.
 */
export const challenges = new Collection<Challenge>(() =>
  table(CHALLENGES).map((cells, index) => {
    // The cells follow the order of the table's heading. Empty sources need their own case below,
    // since splitting an empty text gives one empty part, which Number would turn into 0. Creation
    // is set 60 days before the end: 15 days left means created 45 days ago.
    const [name, scene, sport, creator, status, type, sources, shortest, longest, left] = cells
    // The sport must be known by exactly this name, or reading the first match throws.
    const { id: sport_id, name: sport_name } = sportsNamed(sport as SportName)[0]!
    return {
      creator_id: Number(creator),
      name: name!,
      image: photo(scene as Scene, 1400 + index),
      sport_id,
      sport_name,
      status: Number(status),
      type: Number(type),
      upload_type: sources ? sources.split(',').map(Number) : [],
      min_duration: Number(shortest),
      max_duration: Number(longest),
      expire_time: seconds(Number(left), '23:59'),
      rule: RULES,
      award: '第一名得运动券 200 元，第二、三名各得 100 元，所有参与者有机会抽取运动毛巾。',
      video_url: Number(status) === ChallengeStatus.waiting ? '' : video(1400 + index),
      create_time: moment(Number(left) - 60, '10:00'),
    }
  }),
)

/**
 * The end is kept in seconds and the clock runs in milliseconds. The very moment of the end
 * already counts as ended.
 */
export const hasEnded = ({ expire_time }: Challenge) => expire_time * 1000 <= Date.now()

const PUBLIC: number[] = [ChallengeStatus.approved, ChallengeStatus.running]

/** Until it is approved, only its creator sees a challenge. */
export const seesChallenge = ({ status, creator_id }: Challenge, viewer?: Member) =>
  PUBLIC.includes(status) || creator_id === viewer?.id

export function challengeOf(id: number, viewer?: Member): Challenge {
  const challenge = challenges.get(id)
  // A hidden challenge gets the same refusal as one that does not exist, so the answer does not
  // reveal it.
  return challenge && seesChallenge(challenge, viewer) ? challenge : refuse('该挑战不存在')
}

/** The campaign that runs on a challenge, if any. */
export const campaignOn = ({ id }: Challenge) =>
  campaigns.find(({ type, rule }) => type === CampaignType.challenge && rule.type_id === id)
