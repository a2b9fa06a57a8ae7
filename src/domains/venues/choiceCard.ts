import { CardType } from '@/service/memberCards'
import { ToFixed } from '@/values/filters'
import { ifKnown, UNKNOWN } from '@/values/writers'

type Amount = number | string

/** A member card in a list of choices: the member's own, or one on sale. */
export interface ChoiceCard {
  type: number
  name: string
  /** Of the member's own. */
  card_name?: string
  card_no?: string
  expiration_date?: string
  expiration?: string
  balance?: Amount
  balance_count?: Amount
  times?: Amount
  /** Of one on sale. */
  price?: Amount
  original_price?: Amount
  /** The member owns one already. */
  is_buy?: unknown
  mine_card_balance?: Amount
  expire_days?: Amount
  use_count?: Amount
}

const typeNames: Record<number, string> = {
  [CardType.recharge]: '充值卡',
  [CardType.timed]: '时效卡',
  [CardType.count]: '次卡',
}

export const typeName = ({ type }: ChoiceCard) => typeNames[type] ?? ''

/** What is left on the member's own card. */
export function cardRest(card: ChoiceCard): string {
  const end = card.expiration_date || card.expiration || ''
  const uses = card.times || card.balance_count
  if (card.type === CardType.recharge) return `余额: ${ToFixed(card.balance)}`
  if (card.type === CardType.timed) return `有效期到 : ${end}`
  return card.type === CardType.count ? `剩余次数: ${uses ?? UNKNOWN} 有效期到: ${end}` : ''
}

/** What a card on sale holds; of a stored-value card that the member owns, what is left on it. */
export function cardOffer(card: ChoiceCard): string {
  const { type, is_buy, mine_card_balance, expire_days, use_count, times } = card
  if (type === CardType.recharge)
    return is_buy && mine_card_balance !== undefined ? `我的余额 ￥${mine_card_balance}` : ''
  if (type === CardType.timed) return expire_days ? `${expire_days}天` : ''
  return type === CardType.count ? ifKnown`${use_count || times}次` : ''
}
