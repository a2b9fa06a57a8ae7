import type { CampaignRecord } from '../../src/domains/races/campaign.ts'
import { refuse } from '../answers.ts'
import { Collection, type Kept } from './collection.ts'
import { members } from './members/members.ts'
import { photo, type Scene } from './pictures.ts'
import { moment } from './seeded.ts'
import { table } from './table.ts'

export const CampaignType = { challenge: 1, target: 2, mileage: 3 } as const
/** What a contest of runs counts; any other rule counts walks. */
export const RUNNING = 1
/** A challenge in which teams take part. */
export const TEAMS = 2

/** An online campaign: a video challenge, or runs that are counted. */
export interface Campaign extends Kept<
  CampaignRecord,
  'count_join' | 'is_join' | 'battle' | 'run' | 'clockAhead'
> {
  /** Campaigns of one subject stand on a page of their own. */
  subject_id: number
  rule: { type: number; type_id: number; rule: Record<string, number> }
  /** Members who have joined. */
  joined: number[]
}

/** type|name|scene|rule type|target|sign-up from|to|from|to */
const CAMPAIGNS = `
1|三十秒颠球挑战|stadium|1|0|-20|25|-15|30
1|全民跳绳不服来战|school|2|0|-20|25|-15|30
2|三十天晨跑达标赛|running|1|20|-20|25|-15|30
3|环岛一百公里里程赛|cycling|1|100|-20|25|-15|30
3|万步有约健步走|park|2|60|-20|25|-15|30
2|新春七日晨跑达标赛|city|1|7|-5|12|15|40
3|金秋五十公里里程赛|hills|1|50|-70|-58|-55|-20`

export const campaigns = new Collection<Campaign>(() =>
  table(CAMPAIGNS).map((cells, index) => {
    const [type, name, scene, ruleType, target, joinFrom, joinTo, from, to] = cells
    const picture = (number: number) => photo(scene as Scene, 800 + index * 10 + number)
    return {
      subject_id: 1,
      type: Number(type),
      name,
      thumbnail: picture(1),
      background_image: '',
      display_image: picture(2),
      images: [picture(3), picture(4)],
      join_start_time: moment(Number(joinFrom), '00:00'),
      join_end_time: moment(Number(joinTo), '23:59'),
      start_time: moment(Number(from), '00:00'),
      end_time: moment(Number(to), '23:59'),
      rule: {
        type: Number(ruleType),
        type_id: index + 1,
        rule: { total_times: Number(target), total_distance: Number(target), pre_min_distance: 2 },
      },
      joined: members.all.map(({ id }) => id).filter((id) => id % 3 !== index % 2),
    }
  }),
)

export const campaignOf = (id: number | string): Campaign =>
  campaigns.get(id) ?? refuse('该活动不存在')
