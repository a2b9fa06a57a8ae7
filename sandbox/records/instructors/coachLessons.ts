/*
 * Builds the private lessons on sale from a text table and looks one up by its number. Coaches
 * refer to venue coaches by low numbers and to independent ones from 101 on; the order code takes
 * price, duration and ways to pay from here.
 */
import type { PersonalCourseRecord } from '../../../src/domains/coaches/personalCourse.ts'
import { refuse } from '../../answers.ts'
import { Collection, type Kept } from '../collection.ts'
import { photo, type Scene } from '../pictures.ts'
import { table } from '../table.ts'

/** A private lesson that a coach sells on the own account. */
export interface CoachLesson extends Kept<
  PersonalCourseRecord,
  'buy_count' | 'cards' | 'areas' | 'instructor_id' | 'instructor_name' | 'venue_id'
> {
  coach_id: number
  price: number
  /**
   * 0 when there is no earlier price to show.
   */
  original_price: number
  /** Minutes. */
  duration: number
  /** 1 to 5. */
  strength: number
  address: string
  /** 1 money, 2 the coach's cards. */
  pay_type: number[]
}

/** coach|name|scene|price|earlier price|ways to pay|minutes|difficulty|places|address|description */
const LESSONS = `
1|一对一足球技术课|football|180|0|1,2|60|3|0|澄屿市体育中心|停球、传球和射门，按你的位置练。
1|体能评估与训练|gym|160|0|2|60|3|0|澄屿市体育中心|先测再练，给出四周计划。
2|羽毛球单打陪练|badminton|200|0|1|60|4|0|澄屿市体育中心|多球与实战各半小时。
101|太极拳入门私教|park|120|150|1,2|60|1|0|海滨公园东门草坪|<p>从<b>站桩</b>和呼吸开始，四节课学完前八式。</p><p>穿宽松衣服和平底鞋即可。</p>
101|站桩与呼吸|yoga|60|0|1|30|1|10|海滨公园东门草坪|<p>半小时，适合久坐和睡不好的人。</p>
102|抱石技术私教|gym|180|220|1,2|90|4|0||<p>脚法、重心和读线，自带攀岩鞋或现场租借。</p>
103|轮滑零基础私教|city|150|0|2|60|2|0|市民广场|<p>护具免费借用，先学会摔倒。</p>`

/**
 * The rows carry no id, and the picture number is 430 plus the position, so new rows belong at the
 * end.
 */
export const coachLessons = new Collection<CoachLesson>(() =>
  table(LESSONS).map((cells, index) => {
    // The names must follow the order of the cells in LESSONS; a swap would go unnoticed where
    // both cells are text. An empty address, as in the row of coach 102, stays an empty string.
    const [coach, name, scene, price, original, ways, minutes, strength, places, address, text] =
      cells
    return {
      coach_id: Number(coach),
      name,
      image: photo(scene as Scene, 430 + index),
      price: Number(price),
      original_price: Number(original),
      duration: Number(minutes),
      strength: Number(strength),
      quantity: Number(places),
      address,
      description: text,
      pay_type: ways.split(',').map(Number),
    }
  }),
)

/**
 * Never gives undefined: an unknown number ends in refuse, so callers can use the result straight
 * away.
 */
export const coachLesson = (id: number | string): CoachLesson =>
  coachLessons.get(id) ?? refuse('没有找到该课程')
