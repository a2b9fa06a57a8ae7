/*
 * Keeps what buyers wrote about mall goods and team classes, and shapes it for a reader. The seeds
 * come from three sources: generated filler, the `SEEDS` table and one entry with a video. Both
 * lookups filter the same collection, by goods or by order, and `evaluationRecord` then joins an
 * entry with its author and with the goods, which may be in either of two collections.
 */
import type { GoodsEvaluationRecord } from '../../../src/domains/mall/evaluation.ts'
import { Collection, type Kept } from '../collection.ts'
import { type Member, members } from '../members/members.ts'
import { video } from '../pictures.ts'
import { moment, newestFirst } from '../seeded.ts'
import { courseGoods } from './courseGoods.ts'
import { mallGoods } from './mallGoods.ts'

const COURSE = 2
const TEAM_CLASS = 2

/** What a buyer thinks of goods. */
interface GoodsEvaluation extends Kept<
  GoodsEvaluationRecord,
  'memberinfo' | 'goodstype' | 'goodsdetailtype' | 'orderinfo'
> {
  /** 0: of a time before orders were kept. */
  order_id: number
}

/** goods|member|score|anonymous|pictures|text */
const SEEDS: [number, number, number, number, number[], string][] = [
  [1, 6, 5, 0, [1, 2], '保冷效果很好，早上装的冰块晚上还在。游完泳喝一口太爽了！'],
  [1, 11, 4, 0, [], '颜色和图片一致，杯盖稍微有点紧，用几天就好了。'],
  [1, 9, 5, 1, [0], '第二次回购，送给跑团的朋友。'],
  [2, 4, 5, 0, [2], '吸汗快，挂在包上也不占地方。'],
  [3, 20, 4, 0, [], '耐打，打了三场才换。'],
  [7, 27, 5, 0, [0, 1, 2], '完全不起雾，孩子也很喜欢。'],
  [501, 12, 5, 0, [], '教练带得很有节奏，一节课下来浑身湿透。'],
]

/**
 * Used twice below: as the video's path and, with a frame query added, as its poster picture.
 */
const film = video(2)

/**
 * Picture numbers are indexes into the goods' three images, so 0 to 2. The seed for 501 is a
 * course, which `mallGoods` does not hold; it works because its picture list is empty and the
 * lookup inside `map` is never run.
 */
export const goodsEvaluations = new Collection<GoodsEvaluation>(() => [
  ...Array.from({ length: 12 }, (_, index) => ({
    goods_id: 1,
    order_id: 0,
    member_id: 10 + index,
    content: ['用着不错', '物流很快，包装完好', '容量刚好，推荐', '做工扎实'][index % 4]!,
    imgs: [],
    video_path: '',
    videopic: '',
    score: 4 + (index % 2),
    is_anonymous: Number(index % 5 === 0),
    create_time: moment(-60 + index, '12:30'),
  })),
  ...SEEDS.map(([goods_id, member_id, score, is_anonymous, pictures, content], index) => ({
    goods_id,
    order_id: 0,
    member_id,
    content,
    imgs: pictures.map((number) => mallGoods.get(goods_id)!.images[number]!),
    video_path: '',
    videopic: '',
    score,
    is_anonymous,
    create_time: moment(-30 + index * 2, '20:15'),
  })),
  {
    goods_id: 1,
    order_id: 0,
    member_id: 13,
    content: '拍了一段视频，大家看看实物。',
    imgs: [],
    video_path: film,
    videopic: `${film}?vframe/jpg/offset/1`,
    score: 5,
    is_anonymous: 0,
    create_time: moment(-2, '19:40'),
  },
])

export const evaluationsOf = (goods_id: number) =>
  newestFirst(goodsEvaluations.filter((one) => one.goods_id === goods_id))

/**
 * Expects the id of a real order: the seeds all carry 0, so 0 would find the first of them.
 */
export const evaluationOf = (order_id: number) =>
  goodsEvaluations.find((one) => one.order_id === order_id)

/** Only its author learns who wrote an anonymous one. */
export function evaluationRecord(one: GoodsEvaluation, viewer?: Member) {
  // The author's id is taken out of the spread here, so that it reaches the reader only through
  // the `isShown` branch below.
  const { member_id, order_id: _order, ...evaluation } = one
  // Without a viewer the comparison fails, so an anonymous entry stays anonymous for guests.
  const isShown = !one.is_anonymous || viewer?.id === member_id
  const { avatar, user_nickname } = members.get(member_id)!
  // Courses are looked up first; an id found there sets the name, the type and the detail type.
  const course = courseGoods.get(one.goods_id)
  const name = course?.name ?? mallGoods.get(one.goods_id)?.name ?? ''
  return {
    ...evaluation,
    ...(isShown && { member_id, memberinfo: { avatar, user_nickname } }),
    goodstype: course ? COURSE : mallGoods.get(one.goods_id)?.type,
    ...(course && { goodsdetailtype: TEAM_CLASS }),
    orderinfo: { name },
  }
}
