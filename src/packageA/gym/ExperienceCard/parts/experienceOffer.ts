import { answerOf, type ApiResponse, LOGIN_NEEDED, refusalOf } from '@/common/answers'
import { config } from '@/common/config'
import { request } from '@/common/request'
import type { VenueCard } from '@/domains/venues/venueCard'
import type { InfoItem } from '@/domains/feed/items'

/** A trial card that a venue gives away. */
export interface ExperienceCardOffer {
  id: number
  cardid: number
  venueid: number
  /** The viewer may still claim it. */
  can: boolean
  /** The venue's words to the member. */
  remark?: string
  venueinfo?: { name: string; address: string }
  cardinfo?: Pick<VenueCard, 'name' | 'type' | 'day' | 'original_price'>
  revenuelist?: InfoItem[]
}

/** Resolves what the platform decided: code 0 refuses, any other code accepts. */
export async function askPlatform<Data>(
  path: string,
  data: Record<string, unknown>,
): Promise<ApiResponse<Data>> {
  const url = `${config.host}/platform/app/${path}`
  const response = await request.post<Data>(url, data)
  const answer = answerOf(response)
  const isDecided = response.statusCode === 200 && typeof answer?.code === 'number'
  if (!isDecided || answer.code === LOGIN_NEEDED) throw refusalOf(answer)
  return answer
}
