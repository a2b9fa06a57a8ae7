import { listOf } from '@/common/answers'
import type { BuyerRecord } from './offer'

/** The buyers of an offer; a list that cannot be read is empty. */
export const readBuyers = async (asking: Promise<unknown>): Promise<BuyerRecord[]> =>
  listOf<BuyerRecord>(await asking.catch(() => []))
