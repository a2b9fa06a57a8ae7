import {
  type GroupBuyOrderRecord,
  type GroupBuyTeamRecord,
  roleOf,
  TeamStatus,
} from '@/domains/marketing/groupTeam'
import { isOrderPaid, ordersOfGroup, readTeam } from '@/domains/marketing/readGroup'
import type { GroupBuyRecord } from '@/domains/marketing/offer'

/** The member's live order of a group buy. */
export interface OwnGroupOrder {
  order: GroupBuyOrderRecord
  /** How many its team needs. */
  size?: number
  isPaid: boolean
  /** Known once the order is paid. */
  team?: GroupBuyTeamRecord
}

const CANCELLED = -1
export const UNDER_REVIEW = -2
const REFUNDED = -3

export async function findOwnOrder(
  activity: GroupBuyRecord,
  venue_id: number | string,
): Promise<OwnGroupOrder | undefined> {
  const [order] = await ordersOfGroup(activity, venue_id, [CANCELLED, UNDER_REVIEW, REFUNDED])
  if (!order) return undefined
  const size = roleOf(activity, order)?.number
  if (!(await isOrderPaid(order))) return { order, size, isPaid: false }
  const team = await readTeam(order.team_id).catch(() => undefined)
  return { order, size, isPaid: true, team }
}

/** An order that stands in the way of another one; one under review does, too. */
export async function findHindrance(activity: GroupBuyRecord, venue_id: number | string) {
  const [order] = await ordersOfGroup(activity, venue_id, [CANCELLED, REFUNDED])
  return order && { order, isPaid: await isOrderPaid(order) }
}

/** How many steps of a group buy the member has done. */
export function stepOf(own?: OwnGroupOrder): number {
  if (!own) return 0
  if (!own.isPaid) return 1
  return own.team?.status === TeamStatus.success ? 3 : 2
}
