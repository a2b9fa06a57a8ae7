type Amount = number | string

/** An order of any kind, as the back end sends it. Amounts are in yuan. */
export interface OrderRecord {
  id: number
  no: string
  /** A value of `ORDER_TYPE`, or one of `OLDER_ORDER_TYPE`. */
  type: number
  typeName: string
  /** A value of `ORDER_STATUS`; the older kinds have further ones. */
  status: number
  statusName: string
  /** When it was placed, in seconds. */
  time: number
  createTime?: string
  payTime?: string
  deliverytime?: string
  remark?: string
  title: string
  image?: string
  /** What is due, or what was paid. */
  price: Amount
  originalPrice?: Amount
  coinPrice?: Amount
  coinNum?: Amount
  couponPrice?: Amount
  /** The share of the price that is left after the sports fund's discount. */
  fundDiscountRate?: Amount
  fundPrice?: Amount
  useFund?: number | boolean
  payType?: number
  /** Yuan or uses, by the card's type. */
  memberCardPrice?: Amount
  card?: { id: number; name: string; no?: string; type: number }
  refundinfo?: AfterSaleState | null
  refundid?: number
  addressInfo?: OrderAddress | null
  expressInfo?: Parcel
  /** Until when a ticket, a booking or a card counts. */
  endtime?: string
  goodsInfo: OrderedGoods

  /** What only the older kinds have. */
  shopdetailtype?: number
  payinfo?: {
    sumnum?: number
    evrytime?: number
    close_time?: string
    stock?: number
    venueinfo?: { name?: string }
  }
  completion?: number
  expresslogisticsinfo?: Parcel
  venue_id?: number
  cancel_time?: Amount
  canceltime?: string
}

/** Orders of different kinds may share an id; addresses carry both as texts. */
export const orderKey = ({ type, id }: { type?: number | string; id: number | string }) =>
  `${type} ${id}`

/** An order as it comes; what was bought can be gone. */
export type ReceivedOrder = Omit<OrderRecord, 'goodsInfo'> & Partial<Pick<OrderRecord, 'goodsInfo'>>

export const receivedOrder = (order: ReceivedOrder): OrderRecord => ({
  ...order,
  goodsInfo: order.goodsInfo ?? {},
})

/** What was bought. */
export interface OrderedGoods {
  id?: number
  /** The date, for a site booking. */
  name?: string
  image?: string
  num?: number
  venue_id?: number
  venue_type?: number
  /** Of a booking or a ticket: 2 for a school's ground. */
  type?: number
  age_type?: number
  effective_day?: number
  use_mins?: number
  day?: string
  start_time?: string
  end_time?: string
  slot?: BookedSlot[]
  time?: string
  /** 1: money, 2: a member card. */
  pay_type?: (number | string)[] | string
  /** How long before its start a booking can be refunded; always without it. */
  cancel_hour?: number
  coach_id?: number
  coach_member_id?: number
  order_qrcode_number?: number | string
}

export interface BookedSlot {
  name?: string
  /** As "18:00". */
  start: string
  end: string
  price: Amount
}

export interface AfterSaleState {
  status: number
  refundtime?: string
}

export interface OrderAddress {
  name: string
  phone: string
  provincename: string
  cityname: string
  areaname: string
  moreaddress: string
}

export interface Parcel {
  id?: number
  expressname?: string
  expresscode?: string
  /** The newest step comes first; a parcel without any has a message instead. */
  info?: { status: string; context: string }[] | { message?: string }
}

export const ORDER_STATUS = {
  unpaid: 0,
  paid: 1,
  /** Goods are under way; others can be used. */
  ready: 2,
  review: 3,
  finished: 4,
  cancelled: 5,
  /** Of the older kinds and of school grounds. */
  revoked: -1,
  refunded: 8,
} as const

export const isCancelled = ({ status }: Pick<OrderRecord, 'status'>): boolean =>
  status === ORDER_STATUS.cancelled || status === ORDER_STATUS.revoked

/** Kinds of orders from before `ORDER_TYPE`. */
export const OLDER_ORDER_TYPE = { mall: 1, course: 2, venue: 4 } as const
