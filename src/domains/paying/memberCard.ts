import { CardType } from '@/service/memberCards'
import { cityMoment } from '@/values/cityTime'

/** A member card as the pages find it: their sources name some fields differently. */
export interface MemberCard {
  id: number | string
  card_name?: string
  name?: string
  card_no?: string
  type?: number | string
  card_type?: number | string
  /** Yuan left. */
  balance?: number | string
  /** Spent: yuan or uses. */
  amount?: number | string
  /** Empty: the card never ends. */
  expiration?: string
  expiration_date?: string
  /** Empty: the card never ends. */
  expire_time?: string
  /** Uses left. */
  balance_count?: number | string
  times?: number | string
  /** -2 ended, -1 stopped, 2 paused; lists of cards that pay may leave it out. */
  status?: number
}

const REFUSED: unknown[] = [-2, -1, 2]

export const cardName = (card: MemberCard) => card.card_name || card.name || ''

const cardType = (card: MemberCard) => Number(card.type || card.card_type)
const cardEnd = (card: MemberCard) => card.expiration || card.expiration_date || card.expire_time
const usesLeft = (card: MemberCard) => card.balance_count ?? card.times

/** A card that ends on a day pays until the day is over. */
function endMoment(card: MemberCard): number {
  const end = cardEnd(card)
  const isDay = /^\d{4}[-/]\d{1,2}[-/]\d{1,2}$/.test(end ?? '')
  return cityMoment(isDay ? `${end} 23:59:59` : end)
}

/** Whether a card still pays; of its end the back end knows more than the phone's clock. */
export function stillPays(card: MemberCard): boolean {
  const type = cardType(card)
  if (type === CardType.count && usesLeft(card) !== undefined && !Number(usesLeft(card)))
    return false
  if (card.status !== undefined) return !REFUSED.includes(card.status)
  return type === CardType.recharge || !(endMoment(card) <= Date.now())
}

/** Whether a stored-value card holds less than a price. */
export const holdsTooLittle = (card: MemberCard, price: number | string) =>
  cardType(card) === CardType.recharge && Number(card.balance) < Number(price)

/** What a card is and what is left on it: "储值卡|余额80元|消费20元". */
export function cardSummary(card: MemberCard): string {
  const spent = (unit: string) => (Number(card.amount) ? `|消费${card.amount}${unit}` : '')
  switch (cardType(card)) {
    case CardType.recharge:
      return `储值卡|余额${card.balance ?? 0}元${spent('元')}`
    case CardType.timed:
      return `时效卡|过期时间${cardEnd(card) || '不限'}`
    case CardType.count:
      return `次卡|剩余${usesLeft(card) ?? 0}次${spent('次')}`
    default:
      return ''
  }
}
