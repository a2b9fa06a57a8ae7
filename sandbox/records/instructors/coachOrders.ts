import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { refuse } from '../../answers.ts'
import { coachCards, coachClasses, type CoachOffer } from './coachOffers.ts'
import { type Offer, sell } from '../orders/orders.ts'
import { coachLesson, grantCoachCard, payFromCoachCard } from './coachLessons.ts'
import { venueCoaches } from '../venues/venueCoaches.ts'
import { isToCome } from '../venues/venueOrders.ts'

/** What a coach sells on the own page, as an order. */
function ofCoach(offer: Omit<CoachOffer, 'description' | 'times'> | undefined): Offer {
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
  paid: ({ member_id, goodsInfo }) =>
    grantCoachCard(member_id, coachCards.get(Number(goodsInfo.id))!),
})

sell(ORDER_TYPE.INSTRUCTOR_GRADE, {
  offer: (call) => ofCoach(coachClasses.get(call.text('grade_id', '请选择课程'))),
})

sell(ORDER_TYPE.INSTRUCTOR_PERSONAL, {
  offer(call) {
    const lesson = coachLesson(call.text('course_id', '请选择课程'))
    const time = call.text('start_time', '请选择预约时间')
    if (!isToCome(time)) refuse('请选择以后的时间')
    const offer = ofCoach(lesson)
    return { ...offer, goodsInfo: { ...offer.goodsInfo, time, pay_type: lesson.pay_type } }
  },
  payFromCard: payFromCoachCard,
})
