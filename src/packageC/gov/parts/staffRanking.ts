import { listOf, recordOf } from '@/common/answers'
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

export const readActivity = async (id: string) =>
  recordOf<GovActivityRecord>(await ask({ url: govActivityDetail, data: { id } }))

/** Everybody who takes part, the first place first. */
export async function readStaffRanking(id: string): Promise<GovActivityRankRecord[]> {
  const answer = await ask({ url: govActivityRank, data: { id } })
  return listOf<GovActivityRankRecord>(answer).map((row, index) => ({ ...row, rownum: index + 1 }))
}
