import type { MemberCard } from '../../../src/domains/paying/memberCard.ts'
import { refuse } from '../../answers.ts'
import { Collection, type Kept } from '../collection.ts'
import { DEMO_MEMBER, type Member, members } from '../members/members.ts'
import { cents } from '../money.ts'
import type { Order } from './orders.ts'
import { day, Seeded } from '../seeded.ts'
import { CardType, type VenueCard, venueCards } from '../venues/venueCards.ts'

/** A card that a member has bought. */
export interface HeldCard extends Kept<
  MemberCard,
  'card_name' | 'card_type' | 'expiration_date' | 'expire_time' | 'times'
> {
  id: number
  member_id: number
  /** The card on sale that it was bought as. */
  card_id: number
  venue_id: number
  type: number
  /** Yuan left, and yuan spent. */
  balance: number
  amount: number
  /** Uses left. */
  balance_count: number
  status: number
}

/** A paused card counts again when its holder's leave is over. */
export const CardStatus = { ended: -2, stopped: -1, valid: 1, paused: 2 } as const

function heldCard(member_id: number, card: VenueCard, paidIn = 0, days = card.day) {
  const bonus = card.activity.findLast(({ condition }) => paidIn >= condition)?.give ?? 0
  return {
    member_id,
    card_id: card.id,
    venue_id: card.venue_id,
    type: card.type,
    name: card.name,
    card_no: `88${String(member_id).padStart(4, '0')}${String(card.id).padStart(4, '0')}`,
    balance: paidIn + bonus,
    amount: 0,
    balance_count: card.times,
    expiration: days ? day(days) : '',
    status: CardStatus.valid as number,
  }
}

/** Each venue has members of its own. */
const regulars = (card: VenueCard) =>
  new Seeded(`members of ${card.venue_id}`)
    .some(
      members.filter(({ id }) => id !== DEMO_MEMBER),
      9,
    )
    .map(({ id }) => heldCard(id, card))

/** The demo member holds cards of each type, two of them used up. */
export const heldCards = new Collection<HeldCard>(() => {
  const [recharge, month, year, count] = venueCards.filter(({ venue_id }) => venue_id === 1)
  const atVenue = (id: number) => venueCards.filter(({ venue_id }) => venue_id === id)
  return [
    heldCard(1, recharge, 500),
    heldCard(1, year, 0, 210),
    // It never ends.
    heldCard(1, count, 0, 0),
    heldCard(1, month, 0, -12),
    heldCard(1, atVenue(4)[0], 200),
    { ...heldCard(1, atVenue(4)[3], 0, 20), balance_count: 0 },
    { ...heldCard(1, atVenue(3)[1], 0, 60), status: CardStatus.stopped },
    { ...heldCard(1, atVenue(2)[1], 0, 90), status: CardStatus.paused },
    ...venueCards.filter(({ name }) => name === month.name).flatMap(regulars),
  ]
})

export const cardsOf = (member: Member | undefined, venue_id?: number): HeldCard[] =>
  heldCards.filter(
    (card) => card.member_id === member?.id && (!venue_id || card.venue_id === venue_id),
  )

const hasEnded = ({ expiration }: HeldCard) => expiration !== '' && expiration < day()

export const heldCardRecord = (card: HeldCard) => ({
  ...card,
  card_name: card.name,
  expiration_date: card.expiration,
  times: card.balance_count,
  status: hasEnded(card) ? CardStatus.ended : card.status,
})

export const canPay = (card: HeldCard): boolean =>
  !hasEnded(card) &&
  card.status === CardStatus.valid &&
  (card.type !== CardType.count || card.balance_count > 0)

/** Pays an order of the card's venue; gives what the order keeps of the card. */
export function payFromCard(order: Order, id: number | string) {
  const card = heldCards.find((one) => one.id === Number(id) && one.member_id === order.member_id)
  if (!card || card.venue_id !== order.goodsInfo.venue_id) return refuse('该会员卡不能用于此订单')
  if (!canPay(card)) refuse('会员卡已失效或次数不足')
  const { name, card_no: no, type } = card
  const kept = { id: card.id, name, no, type }
  if (type === CardType.timed) return { card: kept, memberCardPrice: 0 }
  if (type === CardType.count) {
    card.balance_count -= 1
    return { card: kept, memberCardPrice: 1 }
  }
  if (card.balance < order.price) refuse('会员卡余额不足')
  card.balance = cents(card.balance - order.price)
  card.amount = cents(card.amount + order.price)
  return { card: kept, memberCardPrice: order.price }
}

/** Hands over a bought card; an amount paid in for a stored-value card is added to the one held. */
export function grantCard(member_id: number, card: VenueCard, paidIn: number) {
  const bought = heldCard(member_id, card, card.type === CardType.recharge ? paidIn : 0)
  const held = heldCards.find((one) => one.member_id === member_id && one.card_id === card.id)
  if (held && card.type === CardType.recharge) held.balance = cents(held.balance + bought.balance)
  else heldCards.add(bought)
}
