import { refuse } from '../../answers.ts'
import { Collection } from '../collection.ts'
import { DEMO_MEMBER } from '../members/members.ts'
import type { Order } from '../orders/orders.ts'
import { photo, type Scene } from '../pictures.ts'
import { day } from '../seeded.ts'
import { table } from '../table.ts'
import { coachCards, type CoachOffer } from './coachOffers.ts'

/** A private lesson that an independent coach sells. */
export interface CoachLesson {
  id: number
  coach_id: number
  name: string
  image: string
  price: number
  /** 1 money, 2 the coach's cards. */
  pay_type: number[]
}

/** coach|name|scene|price|ways to pay */
const LESSONS = `
1|一对一足球技术课|football|180|1,2
1|体能评估与训练|gym|160|2
2|羽毛球单打陪练|badminton|200|1`

export const coachLessons = new Collection<CoachLesson>(() =>
  table(LESSONS).map(([coach, name, scene, price, ways], index) => ({
    coach_id: Number(coach),
    name,
    image: photo(scene as Scene, 430 + index),
    price: Number(price),
    pay_type: ways.split(',').map(Number),
  })),
)

export const coachLesson = (id: number | string): CoachLesson =>
  coachLessons.get(id) ?? refuse('没有找到该课程')

/** A coach's card that a member has bought; it counts uses, or days. */
interface HeldCoachCard {
  id: number
  member_id: number
  coach_id: number
  name: string
  card_no: string
  card_type: number
  times: number
  expire_time: string
}

const COUNT = 3
const TIMED = 2

const bought = (member_id: number, card: CoachOffer) => ({
  member_id,
  coach_id: card.coach_id,
  name: card.name,
  card_no: `66${String(member_id).padStart(4, '0')}${String(card.id).padStart(4, '0')}`,
  card_type: card.times ? COUNT : TIMED,
  times: card.times,
  expire_time: day(card.times ? 365 : 30),
})

const heldCoachCards = new Collection<HeldCoachCard>(() => [
  bought(DEMO_MEMBER, coachCards.get(1)!),
])

export const grantCoachCard = (member_id: number, card: CoachOffer) =>
  void heldCoachCards.add(bought(member_id, card))

const isValid = ({ card_type, times, expire_time }: HeldCoachCard) =>
  expire_time >= day() && (card_type !== COUNT || times > 0)

/** The member's cards that pay a lesson of the coach. */
export const coachCardsFor = (member_id: number, coach_id: number): HeldCoachCard[] =>
  heldCoachCards.filter(
    (card) => card.member_id === member_id && card.coach_id === coach_id && isValid(card),
  )

/** Pays a lesson of the card's coach; gives what the order keeps of the card. */
export function payFromCoachCard({ member_id, goodsInfo }: Order, id: number | string) {
  const card =
    coachCardsFor(member_id, Number(goodsInfo.coach_id)).find((one) => one.id === Number(id)) ??
    refuse('该会员卡不能用于此订单')
  if (card.card_type === COUNT) card.times -= 1
  return {
    card: { id: card.id, name: card.name, no: card.card_no, type: card.card_type },
    memberCardPrice: card.card_type === COUNT ? 1 : 0,
  }
}
