/*
 * Holds the small classes and the cards that coaches sell, each read from a text table into a
 * collection. Both share the shape of CoachOffer, which lets the order code turn either into an
 * order in the same way.
 */
import type { InstructorCardRecord } from '../../../src/domains/coaches/coachCard.ts'
import type { CoachGoods } from '../../../src/packageE/parts/timeline/record.ts'
import { refuse } from '../../answers.ts'
import { Collection, type KeptOnly } from '../collection.ts'
import { photo, type Scene } from '../pictures.ts'
import { table } from '../table.ts'

/** A small class that a coach sells on the own page. */
export interface CoachOffer extends Required<CoachGoods> {
  coach_id: number
  price: number
}

/** coach|name|scene|price|lessons|description */
const CLASSES = `
1|少儿足球启蒙班|football|880|10|6 至 9 岁，每周六上午，十二人以内
1|成人体能小班课|stadium|560|8|下班后的四十五分钟，六人成班
2|羽毛球基础小班课|badminton|680|8|握拍、步法、高远球，四人一片场地
5|周末流瑜伽小班|yoga|720|8|八人以内，提供瑜伽垫`

/**
 * Here the number of lessons becomes times; on a card the same field holds its uses.
 */
export const coachClasses = new Collection<CoachOffer>(() =>
  table(CLASSES).map(([coach, name, scene, price, times, description], index) => ({
    coach_id: Number(coach),
    name,
    description,
    price: Number(price),
    times: Number(times),
    image: photo(scene as Scene, 400 + index),
  })),
)

/**
 * Decides how a bought card pays: a recharge card starts with its price as balance and loses the
 * price of each lesson, a timed one pays without being used up, and a count card loses one use per
 * lesson.
 */
export const CoachCardType = { recharge: 1, timed: 2, count: 3 } as const

/** A card that a coach sells; it pays the coach's lessons. */
export interface CoachCard
  extends CoachOffer, KeptOnly<InstructorCardRecord, 'type' | 'original_price' | 'day'> {
  /** 0: it never cost more. */
  original_price: number
}

/** coach|type|name|scene|price|earlier price|days|uses|description */
const CARDS = `
1|3|足球一对一|football|1680|0|365|10|
1|2|体能训练月卡|gym|1200|0|30|0|
2|3|羽毛球私教十次卡|badminton|1580|0|365|10|
3|3|自由泳私教八次卡|pool|1960|0|365|8|
5|3|瑜伽私教十次卡|yoga|2480|0|365|10|
101|3|太极私教十次卡|park|980|1200|180|10|每次抵扣一节私教课或团课，限本人使用，开卡后半年内有效。
101|2|晨练畅学月卡|sea|360|480|30|0|三十天内不限次数参加晨练团课和私教课。
101|1|太极储值卡|park|500|0|0|0|余额抵扣徐教练的全部课程，长期有效。
102|3|抱石五次卡|gym|800|900|90|5|每次抵扣一节攀岩私教课，含粉袋和攀岩鞋租借。
103|2|轮滑季卡|city|1280|0|90|0|九十天内不限次数参加轮滑团课。`

/**
 * The rows carry no id, while the demo member's cards are bought by the numbers 1, 3, 9 and 10, so
 * add rows at the end. Days of 0, as on the recharge card, mean that the bought card gets no
 * expiry date.
 */
export const coachCards = new Collection<CoachCard>(() =>
  table(CARDS).map((cells, index) => {
    // The type comes second here, unlike in CLASSES, so the two lists of names can't be exchanged.
    const [coach, type, name, scene, price, original, days, times, description] = cells
    return {
      coach_id: Number(coach),
      type: Number(type),
      name,
      description,
      price: Number(price),
      original_price: Number(original),
      day: Number(days),
      times: Number(times),
      image: photo(scene as Scene, 400 + index),
    }
  }),
)

/**
 * Refuses a number that isn't on sale. It is asked when ordering and again once the order is paid.
 */
export const coachCard = (id: number | string): CoachCard =>
  coachCards.get(id) ?? refuse('该会员卡已下架')
