/*
 * Builds the offers for the demo member's seeded lesson orders, each paired with the order kind it
 * is to be placed under. The inner lesson and offer helpers merge the goods, the coach and the
 * time into one goodsInfo, whose time and duration hoursOn in memberLessons.ts later reads back.
 */
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import type { Offer } from '../orders/orders.ts'
import { day } from '../seeded.ts'
import { independentCoaches } from './coaches.ts'
import { coachLesson } from './coachLessons.ts'
import { coachTeamSessions } from './coachTeamClasses.ts'

/** What the demo member has booked with one independent coach: two lessons today, two tomorrow. */
export function lessonSeedOrders(): { kind: { value: number }; offer: Offer }[] {
  const coach = independentCoaches.all[0]
  // The last team session of today; the coach needs at least one, or the evening fields below
  // cannot be read.
  const evening = coachTeamSessions(coach.id, day()).at(-1)!
  const offer = (
    goods: { id: number; name: string; image: string; price: number },
    particulars: object,
  ): Offer => ({
    title: coach.name,
    image: coach.avatar,
    price: goods.price,
    goodsInfo: {
      id: goods.id,
      name: goods.name,
      image: goods.image,
      num: 1,
      coach_id: coach.id,
      coach_member_id: coach.member_id,
      ...particulars,
    },
  })
  const lesson = (id: number, time: string) => {
    // The duration leaves the goods and goes in with the particulars, since offer copies only
    // named fields of the goods.
    const { duration, ...goods } = coachLesson(id)
    return { kind: ORDER_TYPE.INSTRUCTOR_PERSONAL, offer: offer(goods, { time, duration }) }
  }
  return [
    lesson(4, `${day()} 16:00`),
    {
      kind: ORDER_TYPE.INSTRUCTOR_TEAM,
      offer: offer(
        { ...evening.lesson, id: evening.id },
        {
          course_id: evening.lesson.id,
          time: `${day()} ${evening.lesson.start}-${evening.lesson.end}`,
        },
      ),
    },
    lesson(5, `${day(1)} 10:00`),
    lesson(5, `${day(1)} 10:30`),
  ]
}
