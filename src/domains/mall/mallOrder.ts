import type { AfterSaleState, OrderAddress, Parcel } from '@/domains/orders/record'
import type { GoodsEvaluationRecord } from './evaluation'

type Amount = number | string

/** An order of the older order service. Amounts are in yuan. */
export interface MallOrderRecord {
  id: number
  /** A value of `MALL_ORDER_KIND`. */
  type: number
  /** Tells apart what one kind sells. */
  shopdetailtype?: number
  /** A value of `MALL_ORDER_STATUS`. */
  status: number
  status_name?: string
  /** Of an open after-sale: 1 refund only, 2 return of goods. */
  refundtype?: number
  /** Seconds in a list, a text on the order's own page. */
  creatime: Amount
  name: string
  mainpic?: string
  price: Amount
  num: number
  /** Until when it can be used. */
  endtime?: string
  /** Lessons that are left. */
  completion?: number
  venueinfo?: { id: number; name: string; thumbnail?: string }
  expresslogisticsinfo?: Parcel
  payinfo?: BoughtGoods

  /** What only the order's own page gets. */
  payid?: string
  order_sn?: string
  zqid?: number
  remark?: string
  paytime?: string
  deliverytime?: string
  canceltime?: string
  cancel_time?: Amount
  paytype?: number
  refundid?: number
  refundinfo?: AfterSaleState | null
  useraddress?: OrderAddress | null
  venue_id?: number
  orderinfo?: { code?: Amount }
  evaluateinfo?: GoodsEvaluationRecord | null
}

/** What was bought; each kind has fields of its own. */
export interface BoughtGoods {
  id?: number
  name?: string
  price?: Amount
  /** One picture, or several of shop goods. */
  images?: string | string[]
  image?: string
  thumbnail?: string
  /** Lessons in all, minutes of each, days in which they can be taken. */
  sumnum?: number
  /** Minutes of one lesson. */
  evrytime?: number
  validdays?: number
  /** Day and hour of the lesson. */
  close_time?: string
  stock?: number
  coachinfo?: { avatar?: string; username?: string }
  venueinfo?: { id?: number; name?: string }
  age_type?: number
  effective_day?: number
  use_mins?: number
  chooseList?: { site_name: string; time_name: string; price: Amount }[]
  setMeal?: { name?: string; price?: Amount; image?: string }
  day?: string
  slot?: { start: string; end: string }[]
}

export const MALL_ORDER_KIND = {
  goods: 1,
  course: 2,
  membership: 3,
  venue: 4,
  activity: 5,
  coach: 6,
} as const

export const MALL_ORDER_STATUS = {
  revoked: -1,
  unpaid: 0,
  paid: 1,
  /** Goods are under way; others can be used. */
  ready: 2,
  review: 3,
  finished: 4,
  cancelled: 5,
  expired: 6,
  afterSale: 7,
  refunded: 8,
} as const
