/*
 * Serves the detail page of goods, with its reviews, further suggestions and the collect mark. An
 * id is looked up among the mall goods first and then among the courses, so a mall item hides a
 * course with the same id. Reading works with a visitor, who may be absent, while collecting needs
 * the member.
 */
import { answers, refuse } from '../answers.ts'
import type { Call } from '../call.ts'
import { isMarked, setMark } from '../records/marks.ts'
import { officialAccount } from '../records/members/officialAccount.ts'
import { courseGoods } from '../records/orders/courseGoods.ts'
import { evaluationRecord, evaluationsOf } from '../records/orders/goodsEvaluations.ts'
import { goodsRecord, GoodsType, mallGoods } from '../records/orders/mallGoods.ts'

const SHOP = 1
const PREVIEWED = 2
const GOODS_ITEM = 3

const goodsFor = (id: number) => mallGoods.get(id) ?? courseGoods.get(id)

/** Shop goods have several pictures, the others one; a course has no further ones. */
function shownGoods(id: number) {
  const goods = mallGoods.get(id)
  if (goods) {
    // The pictures are taken out of the record because their shape depends on the type: a list for
    // shop goods, a single picture for the others.
    const { images, ...record } = goodsRecord(goods)
    return { ...record, images: goods.type === GoodsType.shop ? images : images[0] }
  }
  // The members who collected the course are dropped here so that their ids do not go out with the
  // answer.
  const { collected_by: _members, ...course } = courseGoods.get(id) ?? refuse('该商品已下架')
  return { ...course, type: GoodsType.course, sales: 0 }
}

function detail(call: Call) {
  const id = call.number('id', '请选择商品')
  const evaluations = evaluationsOf(id)
  // The order matters: shownGoods comes first and refuses an id that neither collection has, which
  // is why the lookup for follow can rely on finding the goods.
  return {
    ...shownGoods(id),
    follow: Boolean(isMarked(goodsFor(id)!.collected_by, call.visitor)),
    evaluatelistnum: evaluations.length,
    evaluatelist: evaluations.slice(0, PREVIEWED).map((one) => evaluationRecord(one, call.visitor)),
    zqid: SHOP,
  }
}

/** Goods that the page does not list yet. */
function furtherGoods(call: Call) {
  // The ids may arrive as text, and includes compares strictly, so '5' would not match 5 without
  // the conversion. The goods on the page itself are left out as well.
  const shown = [...call.list('goodsdata').map(Number), call.number('id')]
  // At most six, and only goods still in stock.
  const rows = mallGoods.filter(({ id, stock }) => stock > 0 && !shown.includes(id)).slice(0, 6)
  return {
    data: rows.map((goods) => ({
      ...goodsRecord(goods),
      infotype: GOODS_ITEM,
      images: goods.images[0],
    })),
  }
}

export default answers({
  main: {
    '/mall/goods/GoodsDetail': detail,
    '/mall/goods/MoreGoodsList': furtherGoods,
    '/mall/goods/GetGoodsEvaluateList': (call) => {
      const evaluations = evaluationsOf(call.number('id', '请选择商品'))
      return call.dataPage(evaluations.map((one) => evaluationRecord(one, call.visitor)))
    },
    /** Turns the mark over and answers its new state. */
    '/mall/interactive/CollectionGoods': (call) => {
      const { member } = call
      const goods = goodsFor(call.number('goodsid', '请选择商品')) ?? refuse('该商品不能收藏')
      // Worked out before the change, so that the same value is both stored and answered: a
      // collected item gives false and is released.
      const on = !isMarked(goods.collected_by, member)
      setMark(goods.collected_by, member, on)
      return on
    },
    '/chat/chat/OfficialCcustomerServiceUserinfo': ({ member: _member }) => {
      const { id, user_nickname, avatar } = officialAccount()
      return { id, user_nickname, avatar }
    },
  },
})
