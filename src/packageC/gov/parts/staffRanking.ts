import { listOf, recordOf, withNumbers } from '@/common/answers'
import { SimpleRequest } from '@/common/SimpleRequest'
import type { GovActivityRecord } from '@/domains/organisations/records'
import type { UserRankRecord } from '@/domains/races/marathon'

const { simpleConfig, ask } = SimpleRequest

/** A place in an activity's ranking. */
export interface GovActivityRankRecord extends UserRankRecord {
  /** The number of the staff record. */
  id: number
}

const { govActivityDetail, govActivityRank } = simpleConfig

export async function readActivity(id: string): Promise<GovActivityRecord | undefined> {
  const found = recordOf<GovActivityRecord>(await ask({ url: govActivityDetail, data: { id } }))
  const codes = ['type', 'status', 'is_join', 'join_type', 'can_join_type', 'rank_type'] as const
  return found && withNumbers(found, ...codes)
}

/** Everybody who takes part, the first place first. */
export async function readStaffRanking(id: string): Promise<GovActivityRankRecord[]> {
  const answer = await ask({ url: govActivityRank, data: { id } })
  return listOf<GovActivityRankRecord>(answer).map((row, index) => ({ ...row, rownum: index + 1 }))
}
