import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { refuse } from '../../answers.ts'
import { coachCards, coachClasses, type CoachOffer } from './coachOffers.ts'
import { type Offer, sell } from '../orders/orders.ts'
import { venueCoaches } from '../venues/venueCoaches.ts'

/** What a coach sells on the own page, as an order. */
function ofCoach(offer: CoachOffer | undefined): Offer {
  const coach = offer && venueCoaches.get(offer.coach_id)
  if (!coach) return refuse('该课程已下架')
  const { id, name, image, price } = offer
  return {
    title: coach.name,
    image: coach.avatar,
    price,
    goodsInfo: { id, name, image, num: 1, coach_id: coach.id, coach_member_id: coach.member_id },
  }
}

sell(ORDER_TYPE.INSTRUCTOR_CARD, {
  offer: (call) => ofCoach(coachCards.get(call.text('instructor_card_id', '请选择会员卡'))),
})

sell(ORDER_TYPE.INSTRUCTOR_GRADE, {
  offer: (call) => ofCoach(coachClasses.get(call.text('grade_id', '请选择课程'))),
})
