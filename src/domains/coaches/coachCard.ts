import { ORDER_TYPE } from '@/common/enums'
import { checkoutAddress } from '@/domains/paying/checkout'
import { CardType } from '@/service/memberCards'
import type { InstructorRecord } from './coach'

/** A card that a coach sells. */
export interface InstructorCardRecord {
  id: number
  instructor_id: number
  name: string
  type: number
  price: number | string
  original_price?: number | string
  /** Days of validity. */
  day?: number
  /** Uses of a count card; `use_count` comes first where there is one. */
  times?: number
  use_count?: number
  description?: string
  /** The member's own card of this kind. */
  user_card_info?: { expiration_short?: string } | null
}

type Seller = Pick<InstructorRecord, 'id' | 'avatar' | 'username'>

/** The earlier price, where the card has cost more. */
export const formerPrice = ({ original_price }: Pick<InstructorCardRecord, 'original_price'>) =>
  Number(original_price) ? original_price : undefined

/** The checkout for a coach's card, which is paid in money only. */
export function coachCardCheckout(card: InstructorCardRecord, coach?: Seller): string {
  const goods = {
    ...card,
    image: coach?.avatar,
    icon: coach?.avatar,
    title: coach?.username,
    original_price: formerPrice(card) ?? card.price,
    payWay: { 1: true, 2: true, 3: false, 4: false, 5: false },
  }
  return checkoutAddress(goods, {
    instructor_card_id: card.id,
    instructor_id: coach?.id ?? card.instructor_id,
    type: ORDER_TYPE.INSTRUCTOR_CARD.value,
    amount: card.price,
  })
}

/** What a card on sale is good for. */
export function cardTerms(card: InstructorCardRecord): string {
  const validity = `购买后${card.day ?? ''}天有效`
  if (card.type === CardType.timed) return validity
  if (card.type !== CardType.count) return ''
  const expiry = card.user_card_info?.expiration_short
  return `${card.use_count || card.times || ''}次 ${expiry ? `有效期至: ${expiry}` : validity}`
}
