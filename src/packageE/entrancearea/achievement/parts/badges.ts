export interface BadgeRecord {
  id: number
  name: string
  pic: string
  is_show: number | string
  /** The member holds it. */
  has_status?: number | boolean
  userinfo?: { createtime?: string } | false | null
  /** How to earn it. */
  tips?: string
  /** How many members hold it. */
  count?: number
}

export interface BadgeWall {
  badge_list?: Record<string, BadgeRecord[]>
  statistics?: Record<string, { num?: number } | null>
}

export interface BadgeGroup {
  name: string
  list: BadgeRecord[]
}

/** The groups with their shown badges; empty ones are left out. */
export const badgeGroups = ({ badge_list = {} }: BadgeWall): BadgeGroup[] =>
  Object.entries(badge_list)
    .map(([name, badges]) => ({ name, list: badges.filter((one) => Number(one.is_show) === 1) }))
    .filter(({ list }) => list.length)

export const badgeTotals = ({ statistics = {} }: BadgeWall): { name: string; value: number }[] =>
  Object.entries(statistics).map(([name, total]) => ({ name, value: total?.num ?? 0 }))

export const SHARED_TEXT = '点亮澜翎运动成就墙，享受运动带来的快乐！'
