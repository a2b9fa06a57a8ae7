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
}

export const cardName = (card: MemberCard) => card.card_name || card.name || ''

/** What a card is and what is left on it: "储值卡|余额80元|消费20元". */
export function cardSummary(card: MemberCard): string {
  const spent = (unit: string) => (Number(card.amount) ? `|消费${card.amount}${unit}` : '')
  switch (Number(card.type || card.card_type)) {
    case 1:
      return `储值卡|余额${card.balance ?? 0}元${spent('元')}`
    case 2:
      return `时效卡|过期时间${card.expiration || card.expiration_date || card.expire_time || '不限'}`
    case 3:
      return `次卡|剩余${card.balance_count ?? card.times ?? 0}次${spent('次')}`
    default:
      return ''
  }
}
