/*
 * Reads group-buy teams, orders and payment states from `MarketActivityService` and brings the
 * answers into typed shape. Failed requests are not caught here, so they reject to the caller.
 */
import { listOf, recordOf } from '@/common/answers'
import { MarketActivityService } from '@/service'
import type { GroupBuyOrderRecord, GroupBuyTeamRecord } from './groupTeam'
import type { GroupBuyRecord } from './offer'

export async function readTeam(id: number | string): Promise<GroupBuyTeamRecord | undefined> {
  const team = recordOf<GroupBuyTeamRecord>(await MarketActivityService.groupBuyTeamState({ id }))
  // The members pass through `listOf` too, in a copy of the team; a missing team stays undefined.
  return team && { ...team, teams: listOf(team.teams) }
}

/** The member's orders of one group buy, without those that have the left-out states. */
export async function ordersOfGroup(
  { id }: GroupBuyRecord,
  venue_id: number | string,
  leftOut: number[],
): Promise<GroupBuyOrderRecord[]> {
  const answer = await MarketActivityService.groupBuyOrderList({ venue_id })
  // The request narrows by venue only, so the group buy and the unwanted states are sorted out
  // here.
  return listOf<GroupBuyOrderRecord>(answer).filter(
    ({ groupbuy_id, status }) => groupbuy_id === id && !leftOut.includes(status),
  )
}

export const isOrderPaid = async ({ order_id: id }: GroupBuyOrderRecord) =>
  Number(await MarketActivityService.groupBuyCheckPayState({ id })) === 1
