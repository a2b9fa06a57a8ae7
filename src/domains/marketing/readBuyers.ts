import { listOf } from '@/common/answers'
import type { BuyerRecord } from './offer'

/** The buyers of an offer; where they cannot be read, those that were known before. */
export const readBuyers = <Known extends BuyerRecord[] | undefined>(
  asking: Promise<unknown>,
  known: Known,
): Promise<BuyerRecord[] | Known> =>
  asking.then((answer) => listOf<BuyerRecord>(answer)).catch(() => known)
