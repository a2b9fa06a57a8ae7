/*
 * Builds a fixed list of badges from short seeds and tells, group by group, which of them a member
 * holds. Holders are drawn once, when the module loads; a lookup only tests the member's id
 * against them and leaves the holders out of its answer.
 */
import type { BadgeRecord } from '../../../src/packageE/entrancearea/achievement/parts/badges.ts'
import type { KeptOnly } from '../collection.ts'
import { Seeded } from '../seeded.ts'

interface Badge extends KeptOnly<BadgeRecord, 'id' | 'name' | 'pic' | 'tips'> {
  /** The key of its group in `badgeGroups`. */
  group: number
  /** Members who have earned it. */
  holders: number[]
}

/**
 * badgesOf walks these keys, so a badge whose group is missing here would show up nowhere.
 */
export const badgeGroups: Record<number, string> = { 1: '运动里程', 2: '城市足迹', 3: '社区达人' }

type BadgeSeed = [group: number, name: string, picture: string, tips: string]

const BADGES: BadgeSeed[] = [
  [1, '初次开跑', 'run-orange', '完成第一次跑步'],
  [1, '十公里', 'shoe-teal', '单次跑步达到 10 公里'],
  [1, '半程马拉松', 'trophy-gold', '单次跑步达到 21.1 公里'],
  [1, '百里骑行', 'bike-blue', '累计骑行 100 公里'],
  [2, '环岛探索者', 'map-2-green', '在三个区县各运动一次'],
  [2, '场馆常客', 'building-stadium-purple', '到访 10 家场馆'],
  [2, '山海之间', 'mountain-teal', '完成一条登山路线'],
  [3, '初次发声', 'message-circle-rose', '发布第一条动态'],
  [3, '人气之星', 'star-gold', '动态累计获得 100 个赞'],
  [3, '热心队友', 'heart-handshake-orange', '加入 3 家俱乐部'],
]

/**
 * The number of holders asked for falls from 14 at index 0 to 5 at index 9. Member 1 is added at
 * indexes 0, 4 and 8; being drawn as well does no harm, as the list is only searched.
 */
export const badges: Badge[] = BADGES.map(([group, name, picture, tips], index) => ({
  id: index + 1,
  group,
  name,
  tips,
  pic: `/pictures/badge/${picture}.png`,
  holders: new Seeded(name)
    .some(
      Array.from({ length: 30 }, (_value, position) => position + 1),
      14 - index,
    )
    .concat(index % 4 ? [] : 1),
}))

/** The badges by group, each with whether a member has it. */
export const badgesOf = (memberId: number) =>
  Object.fromEntries(
    Object.keys(badgeGroups).map((key) => [
      key,
      badges
        .filter(({ group }) => group === Number(key))
        .map(({ holders, ...badge }) => ({ ...badge, hadstatus: holders.includes(memberId) })),
    ]),
  )
