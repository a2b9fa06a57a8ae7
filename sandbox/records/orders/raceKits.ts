/*
 * Tracks the race kit of each marathon order, from being under way to being received. Kits are
 * kept apart from the orders and found by order_id; seeded marathon orders get theirs from the
 * collection's starting rows, later ones through sendKit. Reading or receiving a kit goes through
 * kitOf, which refuses an order that has none.
 */
import { ORDER_TYPE } from '../../../src/common/enums.ts'
import { refuse } from '../../answers.ts'
import { Collection } from '../collection.ts'
import { type Order, orders } from './orders.ts'
import { photo } from '../pictures.ts'
import { moment } from '../seeded.ts'

const KitStatus = { underWay: 1, received: 2 } as const

/** The parcel that comes with a marathon's sign-up. */
interface RaceKit {
  id: number
  order_id: number
  shipping_status: number
}

const isMarathon = ({ type }: Order) => type === ORDER_TYPE.MARATHON.value

/**
 * One kit for each marathon order, whatever its status. Their sequence matters, because seededKit
 * takes the first.
 */
const raceKits = new Collection<RaceKit>(() =>
  orders
    .filter(isMarathon)
    .map(({ id: order_id }) => ({ order_id, shipping_status: KitStatus.underWay })),
)

/** The order whose kit a banner leads to. */
export const seededKit = () => raceKits.all[0]?.order_id ?? 0

const kitOf = ({ id }: Order): RaceKit =>
  raceKits.find(({ order_id }) => order_id === id) ?? refuse('该订单没有参赛包')

/** A paid sign-up is sent its parcel. */
export const sendKit = ({ id: order_id }: Order) =>
  void raceKits.add({ order_id, shipping_status: KitStatus.underWay })

/**
 * A kit stores only its status, so the parcel's steps are made anew on each reading, newest first.
 * Once the kit is received, the signing step joins in front, dated at the moment of reading.
 */
export function kitRecord(order: Order) {
  const { shipping_status } = kitOf(order)
  const step = (days: number, status: string, context: string) => ({
    ftime: moment(days),
    status,
    context,
  })
  // The id is the order's, not the kit's. An address kept with the sign-up goes before the
  // built-in one.
  return {
    id: order.id,
    address: order.goodsInfo.address ?? {
      address: '浙江省澄屿市临港区滨海路 88 号 3 幢 602 室',
      consignee: '林晓翎',
      mobile: '13800000001',
    },
    express_logistics: [
      ...(shipping_status === KitStatus.received ? [step(0, '签收', '已签收，祝您比赛顺利')] : []),
      step(-1, '派件', '快件正在派送途中，请保持电话畅通'),
      step(-2, '在途', '快件已到达澄屿临港营业点'),
    ],
    shipping_name: '顺丰速运',
    invoice_no: 'SF1390088260417',
    shipping_status,
    marathon_name: order.title,
    marathon_thumbnail: order.image,
    package_name: `参赛包 ${order.goodsInfo.name}`,
    package_image: photo('running', 691),
    package_price: order.price,
  }
}

/**
 * Works once per kit: the second call finds it received and is refused.
 */
export function receiveKit(order: Order): void {
  const kit = kitOf(order)
  if (kit.shipping_status !== KitStatus.underWay) refuse('该参赛包已确认收货')
  kit.shipping_status = KitStatus.received
}
