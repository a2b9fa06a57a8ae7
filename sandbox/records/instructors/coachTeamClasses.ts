import { ORDER_TYPE } from '../../../src/common/enums.ts'
import type { TeamClassRecord } from '../../../src/packageA/coach/parts/classButton.ts'
import { refuse } from '../../answers.ts'
import { Collection, type KeptOnly } from '../collection.ts'
import { ordersFor } from '../orders/orders.ts'
import { photo, type Scene } from '../pictures.ts'
import { table } from '../table.ts'

/** A class that an independent coach holds every day. */
interface CoachTeamClass extends KeptOnly<
  TeamClassRecord,
  'id' | 'name' | 'image' | 'strength' | 'max_user' | 'pay_type'
> {
  coach_id: number
  price: number
  start: string
  end: string
  /** Places that were taken outside the app. */
  guests: number
  /** 1 money, 2 the coach's cards. */
  pay_type: number[]
}

/** Far from the numbers of the private lessons: cards are asked for by both. */
const FIRST_ID = 501

/** coach|name|scene|price|difficulty|start-end|places|guests|ways to pay */
const CLASSES = `
101|晨光太极|park|20|1|06:30-07:30|20|11|1,2
101|午间舒展|yoga|25|1|12:10-12:50|12|12|1
101|傍晚推手班|park|30|3|18:30-19:30|16|5|1,2
102|新手抱石夜|gym|68|2|20:00-21:30|8|3|1,2
103|广场轮滑|city|40|2|19:00-20:00|15|6|2`

const coachTeamClasses = new Collection<CoachTeamClass>(() =>
  table(CLASSES).map(
    ([coach, name, scene, price, strength, period, places, guests, ways], index) => {
      const [start, end] = period.split('-')
      return {
        id: FIRST_ID + index,
        coach_id: Number(coach),
        name,
        image: photo(scene as Scene, 450 + index),
        price: Number(price),
        strength: Number(strength),
        start,
        end,
        max_user: Number(places),
        guests: Number(guests),
        pay_type: ways.split(',').map(Number),
      }
    },
  ),
)

const DAY_FACTOR = 100_000_000

/** A class on one day; its number holds the class and the day. */
export interface CoachTeamSession {
  id: number
  day: string
  lesson: CoachTeamClass
}

export const coachTeamSessions = (coach_id: number, date: string): CoachTeamSession[] =>
  coachTeamClasses
    .filter((lesson) => lesson.coach_id === coach_id)
    .map((lesson) => ({
      id: lesson.id * DAY_FACTOR + Number(date.replaceAll('-', '')),
      day: date,
      lesson,
    }))

export function coachTeamSession(id: number): CoachTeamSession {
  const lesson = coachTeamClasses.get(Math.floor(id / DAY_FACTOR)) ?? refuse('没有找到该课程')
  const day = String(id % DAY_FACTOR).replace(/(\d{4})(\d\d)(\d\d)/, '$1-$2-$3')
  return { id, day, lesson }
}

export const placesTakenIn = ({ id, lesson }: CoachTeamSession) =>
  lesson.guests + ordersFor(ORDER_TYPE.INSTRUCTOR_TEAM, id).length

/** The coach of a class that is named by itself or by one of its days. */
export const coachOfTeamClass = (id: number): number | undefined =>
  (id > DAY_FACTOR ? coachTeamSession(id).lesson : coachTeamClasses.get(id))?.coach_id
