/*
 * Settles the prizes of activities that are over: the ranking names the winners, each prize goes
 * into a winner's fund, and the organisation's fund pays the sum in one go.
 */
import { moment } from '../seeded.ts'
import { members } from '../members/members.ts'
import { moveFund } from './fundRecords.ts'
import { type StaffActivity, staffActivities } from './staffActivities.ts'
import { staffRanking } from './staffRanking.ts'
import { payFromTenantFund } from './tenantFunds.ts'

const isDue = ({ is_published, delete_time, end_time, are_prizes_paid }: StaffActivity) =>
  !are_prizes_paid && is_published && !delete_time && end_time < moment()

/** Pays the prizes of activities that have ended since the last time. Who has not run wins none. */
export function payPrizes(): void {
  for (const activity of staffActivities.filter(isDue)) {
    // Marked even when there are no awards or no runners, so that later calls pass over the
    // activity.
    activity.are_prizes_paid = true
    const { name, awards, tenant_id } = activity
    const runners = awards.length
      ? staffRanking(activity).filter(({ total_distance }) => total_distance > 0)
      : []
    // Ranks start at 1, indexes at 0. With two runners and prizes of 300, 200 and 100, the third
    // prize is dropped and the total is 500.
    const won = awards.filter(({ rank }) => runners[rank - 1])
    for (const { rank, balance } of won) {
      const winner = members.get(runners[rank - 1]!.member_id)!
      moveFund(winner, balance, `${name}第${rank}名奖金`, 0, '活动')
    }
    const total = won.reduce((sum, { balance }) => sum + balance, 0)
    if (total) payFromTenantFund(tenant_id, total, `${name}奖金`)
  }
}
