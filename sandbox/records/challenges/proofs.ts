import type { ChallengeProveRecord } from '../../../src/domains/challenges/records.ts'
import type { Values } from '../../call.ts'
import { Collection } from '../collection.ts'

/** Whom a prize is handed to, and where: one record a member. */
interface PrizeProof extends Required<ChallengeProveRecord> {
  id: number
  member_id: number
  province_code: string
  city_code: string
  district_code: string
  location: Values
}

export const prizeProofs = new Collection<PrizeProof>()
