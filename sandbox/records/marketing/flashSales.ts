/*
 * Sells a venue's goods at a low price for a short time and makes a buyer race for the slot before
 * paying. sellAtVenue gets three hooks: offer checks the member and prices the order, checkPayable
 * refuses payment while the race is open or lost, and paid hands over the goods. No timer decides
 * a race: outcomeOf does so when raceOf or checkPayable asks after the wait, and keeps the result
 * in races. A lost race closes the order, and the slots that rivals took are added to the sale's
 * sold_before.
 */
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { refuse } from '../../answers.ts'
import { Collection } from '../collection.ts'
import type { Member } from '../members/members.ts'
import {
  closeOrder,
  everyOrderOf,
  isPaid,
  type Order,
  ordersFor,
  OrderStatus,
} from '../orders/orders.ts'
import { photo } from '../pictures.ts'
import { seconds } from '../seeded.ts'
import { atVenue, sellAtVenue } from '../venues/venueSelling.ts'
import { venueOf } from '../venues/venues.ts'
import { card, handOver, ticket } from './goods.ts'
import {
  buyersOf,
  checkPromotion,
  now,
  type Promotion,
  promotionRecord,
  stockOf,
} from './promotions.ts'

/** A venue's offer at a low price for a short time. */
interface FlashSale extends Promotion {
  price: number
  /** How many others ask whenever somebody does, and are faster. */
  rivals: number
}

const { FLASH_SALE } = ORDER_TYPE

export const flashSales = new Collection<FlashSale>(() => [
  {
    venue_id: 1,
    name: '双人羽毛球畅打',
    thumbnail: photo('badminton', 301),
    ...ticket(1),
    price: 9.9,
    description: '工作日与周末通用，入场后不限场地打满两小时。\n球拍可在前台免费借用。',
    is_exclusive: 0,
    total: 100,
    sold_before: 64,
    rivals: 0,
    start_time: seconds(-1, '10:00'),
    end_time: seconds(2, '22:00'),
  },
  {
    venue_id: 1,
    name: '体能循环训练五次卡',
    thumbnail: photo('stadium', 302),
    ...card(1, 'lessons'),
    price: 199,
    description: '九十天内可用于本馆所有团课。',
    is_exclusive: 1,
    total: 30,
    sold_before: 11,
    rivals: 0,
    start_time: seconds(-2, '10:00'),
    end_time: seconds(1, '20:00'),
  },
  {
    venue_id: 4,
    name: '流瑜伽体验课',
    thumbnail: photo('yoga', 303),
    ...ticket(4),
    price: 19.9,
    description: '含一次体测，垫子由场馆提供。',
    is_exclusive: 0,
    total: 50,
    sold_before: 48,
    rivals: 5,
    start_time: seconds(-1, '10:00'),
    end_time: seconds(1, '22:00'),
  },
  {
    venue_id: 10,
    name: '江边篮球夜场',
    thumbnail: photo('basketball', 304),
    ...card(10, 'month'),
    price: 99,
    description: '每晚七点到十点，三片灯光球场。',
    is_exclusive: 0,
    total: 80,
    sold_before: 0,
    rivals: 0,
    start_time: seconds(1, '10:00'),
    end_time: seconds(5, '22:00'),
  },
])

export const flashSaleOf = (id: number): FlashSale =>
  flashSales.get(id) ?? refuse('没有找到该秒杀活动')

const liveOrders = ({ id }: FlashSale) => ordersFor(FLASH_SALE, id)

/**
 * Leaves rivals out of what the app reads and gives the price as text, so 9.9 becomes 9.90.
 */
export const flashSaleRecord = ({ rivals: _rivals, ...sale }: FlashSale) => ({
  ...promotionRecord(sale, ordersFor(FLASH_SALE, sale.id)),
  price: sale.price.toFixed(2),
})

export const flashSaleBuyers = (sale: FlashSale) => buyersOf(sale, liveOrders(sale))

/** How an order's race for its slot has ended, by the order's number. */
const races = new Collection<{ id: number; isWon: boolean }>()

/** Seconds until the race for a slot is decided. */
const RACE = 4

type Outcome = 'pending' | 'won' | 'lost'

/**
 * Asking for the outcome can also settle it: the first call from RACE seconds after the order's
 * time decides, changes the sale and may close the order; later calls read the stored result. For
 * an order placed at second 100, a call at 103 gives pending and one at 104 decides.
 */
function outcomeOf(order: Order): Outcome {
  const decided = races.get(order.id)
  if (decided) return decided.isWon ? 'won' : 'lost'
  if (isPaid(order)) return 'won'
  if (now() < order.time + RACE) return 'pending'
  const sale = flashSaleOf(Number(order.goodsInfo.id))
  // The order being decided takes up a slot itself, so 1 is added back. With free at 2 and 5
  // rivals, 5 < 2 is false: the order loses and sold_before grows by 2, not by 5. With no rivals,
  // one free slot is enough to win.
  const free = stockOf(sale, liveOrders(sale)) + 1
  const isWon = sale.rivals < free
  sale.sold_before += Math.min(sale.rivals, free)
  // Without this entry a later call would decide again and add the rivals to sold_before a second
  // time.
  races.add({ id: order.id, isWon })
  if (!isWon) closeOrder(order)
  return isWon ? 'won' : 'lost'
}

/** For so many seconds a member is told of a lost race. */
const NEWS = 60

/** What became of the member's last order of a sale: its outcome while that is news. */
export function raceOf(member: Member, sale: FlashSale): { outcome?: Outcome; order_id?: number } {
  const [order] = everyOrderOf(
    member,
    ({ type, goodsInfo }) => type === FLASH_SALE.value && goodsInfo.id === sale.id,
  )
  if (!order) return {}
  const { id: order_id, status, time } = order
  if (status === OrderStatus.unpaid) return { outcome: outcomeOf(order), order_id }
  // The minute runs from the order's time, not from the loss. An order cancelled before its race
  // was decided has no entry in races, so it comes back with its number alone.
  const isLost = races.get(order_id)?.isWon === false && now() < time + NEWS
  return isLost ? { outcome: 'lost', order_id } : { order_id }
}

sellAtVenue(FLASH_SALE, {
  offer(call, member) {
    const sale = flashSaleOf(call.number('flash_sale_id', '请选择秒杀活动'))
    const live = liveOrders(sale)
    if (live.some((order) => order.member_id === member.id && !isPaid(order)))
      refuse('您有未支付的秒杀订单，请先完成支付')
    checkPromotion(sale, live, member)
    const { goods } = promotionRecord(sale, live)
    // outcomeOf and paid find the sale again by this goodsInfo.id.
    return atVenue(venueOf(sale.venue_id), {
      price: sale.price,
      goodsInfo: { id: sale.id, name: goods.name, image: sale.thumbnail },
    })
  },
  checkPayable(order) {
    const outcome = outcomeOf(order)
    if (outcome === 'pending') refuse('正在秒杀中，请稍等')
    if (outcome === 'lost') refuse('很遗憾，秒杀失败')
  },
  paid: (order) => handOver(flashSaleOf(Number(order.goodsInfo.id)), order),
})
