import { listOf } from '@/common/answers'
import { config } from '@/common/config'
import { request } from '@/common/request'
import { isLoggedIn } from '@/common/tool/navigate'
import type { MemberCard } from './memberCard'

interface CardFilter {
  type?: number
  status?: number
}

/** The member's cards at a venue, none for a visitor; rejects with the back end's message, without showing it. */
export async function cardsHeldAt(
  venue_id: number | string | undefined,
  filter: CardFilter = {},
): Promise<MemberCard[]> {
  if (!isLoggedIn()) return []
  const params = { venue_id, is_all: 1, ...filter }
  return listOf(await request.read(config.getMembershipCardList, params))
}
