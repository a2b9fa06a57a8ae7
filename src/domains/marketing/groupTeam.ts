import type { GroupBuyRecord, GroupBuyRole } from './offer'

export interface TeamMemberRecord {
  /** 1: the viewer. */
  is_me?: number
  /** 1: who opened the team. */
  role?: number
  /** A value of `SeatStatus`; absent for an empty seat. */
  status?: number
  user_avatar?: string
}

export interface GroupBuyTeamRecord {
  id: number
  /** A value of `TeamStatus`. */
  status: number
  /** How many it needs. */
  limit_count: number
  /** One for each seat that is taken. */
  teams: TeamMemberRecord[]
  /** Seconds since 1970. */
  expire_time: number
  groupbuy_id: number
  groupbuy_rule_id: number
}

/** One of the member's orders of group buys. */
export interface GroupBuyOrderRecord {
  order_id: number
  groupbuy_id: number
  groupbuy_rule_id: number
  team_id: number
  /** 0 unpaid, -1 cancelled, -2 a refund is under review, -3 refunded; all others are live. */
  status: number
}

export const TeamStatus = { ended: 0, open: 1, success: 2 } as const
export const SeatStatus = { paid: 1, unpaid: 0, cancelled: -1, refunding: -2 } as const

export const roleOf = (
  { roles = [] }: GroupBuyRecord,
  { groupbuy_rule_id }: { groupbuy_rule_id: number },
): GroupBuyRole | undefined => roles.find(({ id }) => Number(id) === Number(groupbuy_rule_id))
