/*
 * Lists the mall goods of one category as paged cards, the category coming from the call or fixed
 * to gift cards. The filter runs before the paging, so pages count only matching goods, and those
 * with no stock stay listed.
 */
import { answers } from '../answers.ts'
import type { Call } from '../call.ts'
import { type Goods, GoodsCategory, mallGoods } from '../records/orders/mallGoods.ts'

const GOODS = 3

/** Goods as cards of the information flow. */
const flowOf = (call: Call, category: number) =>
  call.dataPage(
    mallGoods
      .filter(({ category_id }) => category_id === category)
      .map(({ id, images, name, price, stock, sales }: Goods) => ({
        infotype: GOODS,
        id,
        images: images[0],
        name,
        price,
        stock,
        sales,
      })),
  )

export default answers({
  main: {
    '/mall/goods/GoodsClassificationlist': (call) =>
      flowOf(call, call.number('id', '请选择商品分类')),
    '/mall/goods/HeartCardList': (call) => flowOf(call, GoodsCategory.giftCards),
  },
})
