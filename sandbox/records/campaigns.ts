import { Collection } from './collection.ts'
import { photo, type Scene } from './pictures.ts'
import { moment } from './seeded.ts'
import { table } from './table.ts'

export const CampaignType = { challenge: 1, target: 2, mileage: 3 } as const

/** An online campaign: a video challenge, or runs that are counted. */
export interface Campaign {
  id: number
  type: number
  name: string
  thumbnail: string
  background_image: string
  display_image: string
  images: string[]
  join_start_time: string
  join_end_time: string
  start_time: string
  end_time: string
  rule: { type: number; type_id: number; rule: Record<string, number> }
  /** Members who have joined. */
  joined: number[]
  guests: number
}

/** type|name|scene|rule type|target|guests */
const CAMPAIGNS = `
1|三十秒颠球挑战|stadium|1|0|286
1|全民跳绳不服来战|school|2|0|512
2|三十天晨跑达标赛|running|1|20|1348
3|环岛一百公里里程赛|cycling|1|100|876
3|万步有约健步走|park|2|60|2410`

export const campaigns = new Collection<Campaign>(() =>
  table(CAMPAIGNS).map(([type, name, scene, ruleType, target, guests], index) => {
    const picture = (number: number) => photo(scene as Scene, 800 + index * 10 + number)
    return {
      type: Number(type),
      name,
      thumbnail: picture(1),
      background_image: '',
      display_image: picture(2),
      images: [picture(3), picture(4)],
      join_start_time: moment(-20, '00:00'),
      join_end_time: moment(25, '23:59'),
      start_time: moment(-15, '00:00'),
      end_time: moment(30, '23:59'),
      rule: {
        type: Number(ruleType),
        type_id: index + 1,
        rule: { total_times: Number(target), total_distance: Number(target), pre_min_distance: 2 },
      },
      joined: index % 2 ? [2, 3, 5] : [1, 4, 6],
      guests: Number(guests),
    }
  }),
)

/** An online marathon: run anywhere, at the hour of the race. */
export interface Marathon {
  id: number
  name: string
  thumbnail: string
  join_start_time: string
  join_end_time: string
  start_time: string
  end_time: string
  distance: number
}

export const marathons = new Collection<Marathon>(() =>
  table(`
澄屿线上半程马拉松|21.1
海岛迷你马拉松|5
城市十公里线上跑|10`).map(([name, distance], index) => ({
    name,
    thumbnail: photo('running', 860 + index),
    join_start_time: moment(-10, '00:00'),
    join_end_time: moment(15 + index, '23:59'),
    start_time: moment(-1, '06:00'),
    end_time: moment(20 + index, '22:00'),
    distance: Number(distance),
  })),
)
