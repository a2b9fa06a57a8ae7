/*
 * Builds the online marathons and their packages from two small text tables and tells at which
 * stage a marathon stands. Times in the table are offsets in days, so the races are dated relative
 * to the current day. The stage is not stored but worked out from the clock at each call, so
 * changing a marathon's times changes its stage.
 */
import type {
  MarathonActivityRecord,
  MarathonPackageRecord,
} from '../../../src/domains/races/marathon.ts'
import { refuse } from '../../answers.ts'
import { Collection, type Kept } from '../collection.ts'
import { members } from '../members/members.ts'
import { photo, type Scene } from '../pictures.ts'
import { seconds } from '../seeded.ts'
import { table } from '../table.ts'

/** Where a marathon stands; members sign up at `signUp` only. */
export const MarathonStatus = {
  withdrawn: 0,
  soon: 1,
  signUp: 2,
  closed: 3,
  running: 4,
  over: 5,
} as const

/** An online marathon: run anywhere, in as many runs as it takes. */
export interface Marathon extends Kept<
  MarathonActivityRecord,
  'status' | 'join_count' | 'rule' | 'packageRule' | 'banner' | 'order' | 'clockAhead'
> {
  /** Kilometres: the least of one run. */
  least: number
  is_real: number
  is_withdrawn: boolean
  /** Who signed up before there were orders for it. */
  runners: number[]
}

/** name|kind|kilometres|least|real name|scene|sign-up from|to|race from|to|withdrawn */
const MARATHONS = `
澄屿线上半程马拉松|2|21.1|1|1|running|-40|-13|-12|20|0
海岛迷你马拉松|1|5|0|0|sea|-40|-13|-11|21|0
城市十公里线上跑|1|10|0|0|city|-5|6|7|30|0
海岸线全程马拉松|3|42.195|2|1|sea|3|20|25|60|0
迎新线上三公里|1|3|0|0|school|-20|-2|4|20|0
秋日线上半马|2|21.1|1|0|park|-90|-60|-55|-20|0
梅雨季室内跑|1|5|0|0|gym|-9|6|7|30|1`

/**
 * Indexed by the kind in the table, which begins at 1, so the first place is only a filler.
 */
const TYPE_NAMES = ['', '迷你跑', '半程马拉松', '全程马拉松']

/**
 * Runners are picked by the remainder of their id by 7: the first marathon gets 2, 9, 16 and so
 * on. For the fourth the remainder is 1, yet member 1 is left out, as everywhere.
 */
export const marathons = new Collection<Marathon>(() =>
  table(MARATHONS).map((cells, index) => {
    const [name, type, distance, least, is_real, scene, joinFrom, joinTo, from, to, withdrawn] =
      cells
    // Each marathon has a block of ten picture numbers and uses three: index 2 takes 880, 881 and
    // 882.
    const picture = (number: number) => photo(scene as Scene, 860 + index * 10 + number)
    return {
      name,
      type: Number(type),
      type_name: TYPE_NAMES[Number(type)]!,
      thumbnail: picture(0),
      background_image: '',
      imgs: [picture(1), picture(2)],
      join_start_time: seconds(Number(joinFrom), '00:00'),
      join_end_time: seconds(Number(joinTo), '23:59'),
      start_time: seconds(Number(from), '06:00'),
      end_time: seconds(Number(to), '22:00'),
      distance: Number(distance),
      least: Number(least),
      is_real: Number(is_real),
      is_withdrawn: withdrawn === '1',
      runners: members.all
        .map(({ id }) => id)
        .filter((id) => id > 1 && id % 7 === (2 * index + 2) % 7),
    }
  }),
)

/**
 * Refuses an unknown id, so callers need not test for undefined.
 */
export const marathonOf = (id: number | string): Marathon =>
  marathons.get(id) ?? refuse('该赛事不存在')

/**
 * The order of the tests matters: withdrawal outweighs every date, and the race times come before
 * the sign-up times. At exactly end_time the race is still running. A marathon is closed between
 * the end of sign-up and the start, for the third one from 23:59 on day 6 to 06:00 on day 7.
 */
export function statusOf(marathon: Marathon): number {
  const now = seconds()
  const { join_start_time, join_end_time, start_time, end_time, is_withdrawn } = marathon
  if (is_withdrawn) return MarathonStatus.withdrawn
  if (now > end_time) return MarathonStatus.over
  if (now >= start_time) return MarathonStatus.running
  if (now < join_start_time) return MarathonStatus.soon
  return now <= join_end_time ? MarathonStatus.signUp : MarathonStatus.closed
}

/**
 * A sign-up compares marathon_id with the chosen marathon, so packages of equal name are not
 * interchangeable between races.
 */
interface MarathonPackage extends MarathonPackageRecord {
  marathon_id: number
  price: number
}

/** name|price|scene */
const PACKAGES = `
完赛电子证书|0|poster
奖牌套餐|29|goods
奖牌+速干T恤|69|goods
奖牌+跑步腰包|88|goods
全家福套餐|159|goods`

/** The first marathons have all packages; a later one offers the first three. */
export const marathonPackages = new Collection<MarathonPackage>(() =>
  marathons.all.flatMap(({ id: marathon_id }) =>
    table(PACKAGES)
      .slice(0, marathon_id < 4 ? undefined : 3)
      .map(([name, price, scene], index) => ({
        marathon_id,
        name,
        price: Number(price),
        image: photo(scene as Scene, 930 + index),
      })),
  ),
)
