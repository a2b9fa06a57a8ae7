import { Collection } from '../collection.ts'

/** A buyer's wish to have money back, with or without a return of goods. */
export interface AfterSale {
  id: number
  order_id: number
  member_id: number
  /** 1 refund only, 2 return and refund. */
  refundtype: number
  /** 1 to 4 of a refund, 5 to 10 of a return, as `refundState.ts` names them. */
  status: number
  price: number
  userremark: string
  createtime: string
  refundtime?: string
}

export const afterSales = new Collection<AfterSale>()

/** The last one of an order. */
export const afterSaleOf = (order_id: number): AfterSale | undefined =>
  afterSales.all.findLast((one) => one.order_id === order_id)
