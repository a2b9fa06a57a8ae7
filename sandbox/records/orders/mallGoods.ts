/*
 * Builds the mall's goods from a text table and looks after their stock. `wantedGoods` reads a
 * call and settles on goods, make and number, but only checks the stock; `takeFromStock` is what
 * changes it, later, when mallOrders.ts learns of a payment. The stock is held twice, per make and
 * as a total, and the two must move together.
 */
import type { MallGoodsRecord } from '../../../src/domains/mall/goods.ts'
import { refuse } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { Collection, type Kept } from '../collection.ts'
import { articlePhoto } from '../pictures.ts'
import { table } from '../table.ts'
import { wantedNumber } from './quantity.ts'

/** One make of the goods, such as a size. */
interface GoodsItem {
  id: number
  name: string
  stock: number
  price: number
  /** What it costs in coins. */
  coin: number
}

export interface Goods extends Kept<
  MallGoodsRecord,
  'follow' | 'evaluatelistnum' | 'evaluatelist' | 'zqid'
> {
  /** A value of `GoodsCategory`. */
  category_id: number
  images: string[]
  price: number
  original_price: number
  /**
   * Price in coins; the table's 0 marks goods that are not sold for coins.
   */
  coin: number
  /** The most that one order can hold. */
  limit_num: number
  items: GoodsItem[]
  /** Members who keep it among their favourites. */
  collected_by: number[]
}

export const GoodsType = { shop: 1, course: 2, single: 3 } as const
export const GoodsCategory = { equipment: 1, clothing: 2, giftCards: 3 } as const

/** name|remark|price|original price|coins (0: not for coins)|sales|items with their stock|category|sign */
const GOODS = `
澜翎保温运动水壶|316 不锈钢，24 小时保冷|89|129|1780|236|750ml 海盐蓝:120,750ml 雾白:86,1L 石墨黑:40|1|bottle
速干运动毛巾|超细纤维，三分钟速干|35|49|700|512|浅灰:300,湖蓝:260|1|towel
羽毛球 12 只装|鹅毛一级，耐打稳定|108|138|2160|184|77 速:60,78 速:24|1|shuttlecock
轻量跑步腰包|防泼水，双仓收纳|59|79|1180|97|黑色:80,荧光橙:35|1|waist-bag
瑜伽垫 6mm|天然橡胶，防滑回弹|168|218|3360|65|雾紫:18,墨绿:22|1|mat
澄屿马拉松纪念 T 恤|2024 赛事限定|99|159|1500|310|M:0,L:6,XL:12|2|shirt-sport
防雾泳镜|宽视野，高清镀膜|78|108|1560|143|透明:75,烟灰:66|1|goggles
手工护腕一对|吸汗透气|25|39|500|420|藏青:0|2|wristbands
运动心意卡 100 元|送给爱运动的人，全城场馆通用|100|100|0|86|电子卡:500|3|gift-card
运动心意卡 300 元|送给爱运动的人，全城场馆通用|300|300|0|41|电子卡:500|3|gift-card`

export const mallGoods = new Collection<Goods>(() =>
  table(GOODS).map((cells, index) => {
    const [name, remark, price, original, coin, sales, makes, category, sign] = cells
    // Each make is `label:stock`, and all makes of a row share its price and coins. The water
    // bottle's three makes hold 120, 86 and 40, which gives a total stock of 246.
    const items = makes.split(',').map((make, number) => {
      const [label, stock] = make.split(':')
      // Ids follow the row's position: the T-shirt, at index 5, has makes 60, 61 and 62. They stay
      // unique for up to ten makes a row, and a row put in the middle shifts the ids of those
      // after it.
      const id = (index + 1) * 10 + number
      return { id, name: label, stock: Number(stock), price: Number(price), coin: Number(coin) }
    })
    // Each row uses five picture numbers, three for `images` and two for `content`: 1 to 5 for the
    // first row, 6 to 10 for the second, so no two rows overlap.
    return {
      category_id: Number(category),
      type: Number(category) === GoodsCategory.giftCards ? GoodsType.single : GoodsType.shop,
      name,
      remark,
      images: [1, 2, 3].map((number) => articlePhoto(sign, index * 5 + number)),
      content: [4, 5].map((number) => articlePhoto(sign, index * 5 + number)),
      price: Number(price),
      original_price: Number(original),
      coin: Number(coin),
      stock: items.reduce((total, { stock }) => total + stock, 0),
      sales: Number(sales),
      limit_num: 5,
      items,
      collected_by: [],
    }
  }),
)

/** The goods that a member wants, of which make and how many, as long as there are enough of it. */
export function wantedGoods(call: Call) {
  const goods = mallGoods.get(call.text('goods_id', '请选择商品')) ?? refuse('该商品已下架')
  const item_id = call.number('item_id')
  const number = wantedNumber(call, goods.limit_num)
  // Without a chosen make, the first with enough stock is taken: for the T-shirt, M has 0, so L
  // with 6 is picked. If none has enough, the first make stands in and the stock check below
  // refuses it.
  const item = item_id
    ? goods.items.find((one) => one.id === item_id)
    : (goods.items.find(({ stock }) => stock >= number) ?? goods.items[0])
  if (!item) return refuse('请选择商品规格')
  if (item.stock < number) refuse('库存不足')
  return { goods, item, number }
}

/**
 * Doesn't check that there is enough; `wantedGoods` does that beforehand. A negative number puts
 * goods back and lowers the sales again.
 */
export function takeFromStock(goods: Goods, item: GoodsItem, number: number) {
  item.stock -= number
  goods.stock -= number
  goods.sales += number
}

/** Without the members who keep it. */
export const goodsRecord = ({ collected_by: _members, ...goods }: Goods) => goods
