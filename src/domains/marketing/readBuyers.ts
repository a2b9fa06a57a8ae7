import { listOf } from '@/common/answers'
import type { BuyerRecord } from './offer'

/** The buyers of an offer; where they cannot be read, those that were known before. */
export const readBuyers = (
  asking: Promise<unknown>,
  known: BuyerRecord[] = [],
): Promise<BuyerRecord[]> => asking.then((answer) => listOf<BuyerRecord>(answer)).catch(() => known)
