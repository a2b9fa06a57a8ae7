import type { MemberCard } from '../../../src/domains/paying/memberCard.ts'
import { refuse } from '../../answers.ts'
import { Collection, type Kept } from '../collection.ts'
import { DEMO_MEMBER } from '../members/members.ts'
import { cents } from '../money.ts'
import { CardStatus } from '../orders/heldCards.ts'
import type { Order } from '../orders/orders.ts'
import { day } from '../seeded.ts'
import { type CoachCard, coachCard, CoachCardType } from './coachOffers.ts'

/** A coach's card that a member has bought. */
interface HeldCoachCard extends Kept<
  MemberCard,
  'card_name' | 'type' | 'amount' | 'expiration' | 'expiration_date' | 'balance_count'
> {
  id: number
  member_id: number
  /** The card on sale that it was bought as. */
  card_id: number
  coach_id: number
  card_type: number
  /** Uses left. */
  times: number
  /** Yuan left. */
  balance: number
  status: number
}

const bought = (member_id: number, card: CoachCard, days = card.day) => ({
  member_id,
  card_id: card.id,
  coach_id: card.coach_id,
  name: card.name,
  card_no: `66${String(member_id).padStart(4, '0')}${String(card.id).padStart(4, '0')}`,
  card_type: card.type,
  times: card.times,
  balance: card.type === CoachCardType.recharge ? card.price : 0,
  expire_time: days ? day(days) : '',
  status: CardStatus.valid as number,
})

/** The demo member holds a card of each status. */
const heldCoachCards = new Collection<HeldCoachCard>(() => [
  bought(DEMO_MEMBER, coachCard(1)),
  bought(DEMO_MEMBER, coachCard(9), -20),
  { ...bought(DEMO_MEMBER, coachCard(3)), status: CardStatus.stopped },
  { ...bought(DEMO_MEMBER, coachCard(10)), status: CardStatus.paused },
])

export const grantCoachCard = (member_id: number, card: CoachCard) =>
  void heldCoachCards.add(bought(member_id, card))

const statusOf = ({ expire_time, status }: HeldCoachCard) =>
  expire_time && expire_time < day() ? CardStatus.ended : status

/** The member's cards, newest first; those of one coach when asked for. */
export const coachCardsOf = (member_id: number, coach_id?: number): HeldCoachCard[] =>
  heldCoachCards
    .filter((card) => card.member_id === member_id && (!coach_id || card.coach_id === coach_id))
    .map((card) => ({ ...card, status: statusOf(card) }))
    .toReversed()

const canPay = (card: HeldCoachCard) =>
  card.status === CardStatus.valid && (card.card_type !== CoachCardType.count || card.times > 0)

/** The member's cards that pay a lesson of the coach. */
export const coachCardsFor = (member_id: number, coach_id: number) =>
  coachCardsOf(member_id, coach_id).filter(canPay)

/** Pays a lesson of the card's coach; gives what the order keeps of the card. */
export function payFromCoachCard({ member_id, goodsInfo, price }: Order, id: number | string) {
  const usable = coachCardsFor(member_id, Number(goodsInfo.coach_id))
  if (!usable.some((one) => one.id === Number(id))) refuse('该会员卡不能用于此订单')
  const card = heldCoachCards.get(id)!
  const { name, card_no: no, card_type: type } = card
  const kept = { id: card.id, name, no, type }
  if (type === CoachCardType.timed) return { card: kept, memberCardPrice: 0 }
  if (type === CoachCardType.count) {
    card.times -= 1
    return { card: kept, memberCardPrice: 1 }
  }
  if (card.balance < price) refuse('会员卡余额不足')
  card.balance = cents(card.balance - price)
  return { card: kept, memberCardPrice: price }
}
