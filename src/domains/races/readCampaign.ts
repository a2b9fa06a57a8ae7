import { answerOf, dataOf, recordOf } from '@/common/answers'
import { clockAheadOf } from '@/common/clockAhead'
import { config } from '@/common/config'
import { request } from '@/common/request'
import { MINUTE } from '@/values/elapsed'
import type { CampaignRecord } from './campaign'

export async function readCampaign(id: number | string): Promise<CampaignRecord | undefined> {
  const response = await request.get(`${config.host}/campaign/campaign/detail`, { id })
  const campaign = recordOf<CampaignRecord>(dataOf(answerOf(response)))
  // Less is the time that the answer was on its way.
  const ahead = clockAheadOf(response)
  return campaign && { ...campaign, clockAhead: Math.abs(ahead) > MINUTE ? ahead : 0 }
}
