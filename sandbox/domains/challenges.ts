/*
 * Resolves the subject of a challenge video to the first challenge campaign whose rule names it in
 * type_id; campaigns of other types are skipped, and no match is refused.
 */
import { answers, refuse } from '../answers.ts'
import { campaigns, CampaignType } from '../records/campaigns.ts'

export default answers({
  main: {
    /** What the videos of a campaign are about. */
    '/battle/subject/detail': (call) => {
      const id = call.number('id', '请选择挑战')
      const campaign = campaigns.find(
        ({ type, rule }) => type === CampaignType.challenge && rule.type_id === id,
      )
      if (!campaign) return refuse('该挑战不存在')
      return { id, name: campaign.name, image: campaign.thumbnail, campaign_id: campaign.id }
    },
  },
})
