/*
 * Redeems card codes for a venue card or a super membership, and lists what a member has redeemed.
 * A code points to its gift by position, and its member_id doubles as the mark that it is spent,
 * so each code works once.
 */
import { refuse } from '../../answers.ts'
import { Collection } from '../collection.ts'
import { grantCard } from '../orders/heldCards.ts'
import { moment } from '../seeded.ts'
import { venueCards } from '../venues/venueCards.ts'
import type { Member } from './members.ts'
import { extendMembership, MembershipSource } from './superMembership.ts'

/** What a card code stands for. */
interface Gift {
  name: string
  price: number
  original_price: number
  day: number
  /** The venue card that it gives; without one it is a super membership. */
  venueCard?: string
}

/**
 * The codes take these in turn: the first, fourth and seventh give the month card, the third,
 * sixth and ninth the super membership. Reordering the list changes what a code gives.
 */
const gifts: Gift[] = [
  {
    name: '澜翎自营智能健身房月卡',
    price: 268,
    original_price: 358,
    day: 30,
    venueCard: '畅练月卡',
  },
  {
    name: '澜翎自营智能健身房年卡',
    price: 1980,
    original_price: 2680,
    day: 365,
    venueCard: '畅练年卡',
  },
  { name: '澜翎超级会员年卡', price: 169, original_price: 299, day: 365 },
]

interface GiftCode {
  id: number
  card_no: string
  /** Its position in `gifts`. */
  gift: number
  /** Who has redeemed it; 0: nobody yet. */
  member_id: number
  receive_time: string
}

/** The codes 202600000000000001 to …09; the first one has been redeemed. */
const giftCodes = new Collection<GiftCode>(() =>
  Array.from({ length: 9 }, (_, index) => ({
    card_no: `2026${String(index + 1).padStart(14, '0')}`,
    gift: index % gifts.length,
    member_id: index ? 0 : 1,
    receive_time: index ? '' : moment(-33, '15:20'),
  })),
)

export function redeem(member: Member, card_no: string): void {
  const code = giftCodes.find((one) => one.card_no === card_no) ?? refuse('卡密不正确，请核对')
  if (code.member_id) refuse('该卡密已被使用')
  Object.assign(code, { member_id: member.id, receive_time: moment() })
  const { venueCard } = gifts[code.gift]!
  // A gift without venueCard looks for undefined, matches no name and so goes on to the membership
  // below. A name that no venue card bears would end there too.
  const card = venueCards.find(({ name }) => name === venueCard)
  if (card) grantCard(member.id, card, 0)
  else extendMembership(member.id, MembershipSource.giftCard)
}

/**
 * Sorted newest first by comparing the times as text.
 */
export const redeemedBy = ({ id }: Member) =>
  giftCodes
    .filter(({ member_id }) => member_id === id)
    .toSorted((one, other) => other.receive_time.localeCompare(one.receive_time))
    .map(({ card_no, receive_time, gift }) => ({ card_no, receive_time, cardinfo: gifts[gift] }))
