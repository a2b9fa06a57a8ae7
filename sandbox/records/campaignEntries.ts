import { Collection } from './collection.ts'
import { HOME_DISTRICTS } from './regions.ts'

/** The districts that teams stand for. */
export const organizes = HOME_DISTRICTS.map(({ value, label }) => ({
  id: Number(value),
  name: label,
}))

/** A team that takes part in challenges; its member has called it together. */
interface CampaignTeam {
  id: number
  member_id: number
  name: string
  organize_id: number
}

export const campaignTeams = new Collection<CampaignTeam>(() => [
  { member_id: 3, name: '追风队', organize_id: organizes[1]!.id },
])

export const teamRecord = ({ member_id: _member, ...team }: CampaignTeam) => ({
  ...team,
  organize_name: organizes.find(({ id }) => id === team.organize_id)!.name,
})

/** Where a member's prize of a campaign goes. */
interface PrizeDelivery {
  id: number
  campaign_id: number
  member_id: number
  address_id: number
  remark: string
}

export const prizeDeliveries = new Collection<PrizeDelivery>()
