/*
 * Sells goods from vending machines and water from shower rooms through the venue's order flow.
 * Each of the two passes its handlers to sellAtVenue when the module loads: offer checks the
 * request and sets the price, and paid finishes the order at once. Stock is counted from the
 * orders, while a shower remembers its last run, which offer, checkPayable and paid all read.
 */
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { refuse } from '../../answers.ts'
import { Collection } from '../collection.ts'
import { OrderStatus, ordersFor } from '../orders/orders.ts'
import { articlePhoto } from '../pictures.ts'
import { moment } from '../seeded.ts'
import { atVenue, sellAtVenue } from './venueSelling.ts'
import { venueOf } from './venues.ts'

interface MachineGoods {
  id: number
  vending_id: number
  venue_id: number
  name: string
  image: string
  price: number
  /** What the machine was filled with. */
  filled: number
}

/**
 * The fills include one item that a single order sells out and one that is empty from the start.
 */
const filling: [name: string, price: number, filled: number, sign: string][] = [
  ['天然矿泉水 550ml', 2, 24, 'bottle'],
  ['电解质饮料 500ml', 5.5, 1, 'droplet-bolt'],
  ['无糖乌龙茶 500ml', 4.5, 16, 'teapot'],
  ['高蛋白能量棒', 8, 0, 'chocolate'],
  ['一次性运动毛巾', 12, 6, 'towel'],
]

const machineGoods = new Collection<MachineGoods>(() =>
  filling.map(([name, price, filled, sign]) => ({
    vending_id: 1,
    venue_id: 7,
    name,
    image: articlePhoto(sign),
    price,
    filled,
  })),
)

/** An unpaid order keeps its item back. */
const leftOf = ({ id, filled }: MachineGoods) =>
  Math.max(0, filled - ordersFor(ORDER_TYPE.VENUE_VENDING_GOODS, id).length)

/**
 * An unknown machine and one without goods are refused alike. The original fill is left out of the
 * answer and replaced by what is left, which needs the stored row again because the copy has lost
 * its fill.
 */
export function goodsIn(vending_id: number) {
  const goods = machineGoods.filter((one) => one.vending_id === vending_id)
  if (!goods.length) refuse('没有找到该售货机')
  return goods.map(({ filled: _filled, ...one }) => ({
    ...one,
    quantity: leftOf(machineGoods.get(one.id)!),
  }))
}

/** The machine hands the goods out as soon as they are paid. */
sellAtVenue(ORDER_TYPE.VENUE_VENDING_GOODS, {
  offer(call) {
    const goods = machineGoods.get(call.number('goods_id', '请选择商品'))
    // The goods must belong to the venue named in the call, since the order is placed at that
    // venue.
    if (!goods || goods.venue_id !== call.number('venue_id')) return refuse('没有找到该商品')
    if (!leftOf(goods)) refuse('该商品已售罄')
    const { id, name, image, price } = goods
    return atVenue(venueOf(goods.venue_id), { price, goodsInfo: { id, name, image } })
  },
  paid(order) {
    order.status = OrderStatus.finished
  },
})

interface Shower {
  id: number
  venue_id: number
  name: string
  /** In minutes. */
  duration: number
  price: number
  description: string
  /** Whose payment opened the water last, and until when. */
  runs?: { member_id: number; until: number }
}

const MINUTE = 60_000

/** The second one's venue takes the sports fund. */
export const showers = new Collection<Shower>(() =>
  [7, 1].map((venue_id, index) => ({
    venue_id,
    name: `${index + 1} 号淋浴间`,
    duration: 10,
    price: 3,
    description:
      '1、支付成功后立即出水，请先进入淋浴间再支付。\n2、到时自动停水，需要继续使用时请再次扫码支付。\n3、中途停用不退还剩余时长。',
  })),
)

/**
 * A run blocks other members until it ends; the one who paid for it may pay again to go on.
 */
function checkFree({ runs }: Shower, member_id: number) {
  const isTaken = runs && runs.member_id !== member_id && runs.until > Date.now()
  if (isTaken) refuse('该淋浴间正在使用中，请稍后再试')
}

/** The water runs from the payment on. */
sellAtVenue(ORDER_TYPE.VENUE_WATER, {
  offer(call, member) {
    const shower = showers.get(call.number('water_id', '请选择淋浴间'))
    if (!shower || shower.venue_id !== call.number('venue_id')) return refuse('没有找到该淋浴间')
    checkFree(shower, member.id)
    const { id, name, duration, price } = shower
    return atVenue(venueOf(shower.venue_id), {
      price,
      goodsInfo: { id, name: `${name} ${duration}分钟` },
    })
  },
  /** Somebody else may have paid first. */
  checkPayable: ({ goodsInfo, member_id }) =>
    checkFree(showers.get(Number(goodsInfo.id))!, member_id),
  paid(order) {
    const shower = showers.get(Number(order.goodsInfo.id))!
    // Paying again adds to a run that is still going: with 4 minutes left, a new 10 minutes end 14
    // minutes from now. After a finished run, or with none, the time counts from now.
    const from = Math.max(Date.now(), shower.runs?.until ?? 0)
    const until = from + shower.duration * MINUTE
    shower.runs = { member_id: order.member_id, until }
    // The offset of moment is in days, so the remaining milliseconds are divided by those of a
    // day; 10 minutes become about 0.0069.
    order.endtime = moment((until - Date.now()) / (24 * 60 * MINUTE))
    order.status = OrderStatus.finished
  },
})
