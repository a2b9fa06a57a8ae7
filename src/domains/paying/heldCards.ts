import { listOf } from '@/common/answers'
import { config } from '@/common/config'
import { request } from '@/common/request'
import type { MemberCard } from './memberCard'

interface CardFilter {
  type?: number
  status?: number
}

/** The member's cards at a venue; rejects with the back end's message, without showing it. */
export async function cardsHeldAt(
  venue_id: number | string | undefined,
  filter: CardFilter = {},
): Promise<MemberCard[]> {
  const params = { venue_id, is_all: 1, ...filter }
  return listOf(await request.read(config.getMembershipCardList, params))
}
