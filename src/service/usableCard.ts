import { CardType } from './memberCards'
import { $converDataValueToTime } from './wrapper/dates'

/** Whether a member can still pay with a card; one that holds money never runs out of time. */
export function isUsableCard(type: unknown, expiry: unknown, usesLeft: unknown): boolean {
  if (type !== CardType.timed && type !== CardType.count) return true
  const isValid = $converDataValueToTime(expiry) > Date.now()
  return isValid && (type === CardType.timed || Number(usesLeft) > 0)
}
