import { listOf, recordOf } from '@/common/answers'
import { api } from '@/common/api'
import { config } from '@/common/config'
import { request } from '@/common/request'
import type { HandOff } from '@/domains/paying/checkout'
import type { FundTerms } from './amounts'
import type { CoinDiscount } from './coins'
import type { CouponRecord } from '@/domains/paying/coupon'

export interface CouponTab {
  name: string
  list: CouponRecord[]
}

/** The member's coupons: those that count for the order, then those that do not. */
export async function askCoupons(
  { orderInfo }: HandOff,
  price: string,
): Promise<[CouponTab, CouponTab]> {
  const ask = async (list: string) => {
    const params = { ...orderInfo, price, is_all: 1 }
    const url = `/v1/coupon/coupon/${list}`
    return listOf<CouponRecord>(await request.read(url, params))
  }
  const [usable, unusable] = await Promise.all([ask('availableLists'), ask('unavailableList')])
  return [
    { name: `可用优惠券(${usable.length})`, list: usable },
    { name: `不可用优惠券(${unusable.length})`, list: unusable },
  ]
}

/** What the member's coins are worth for an order; nothing where they are worth nothing. */
export async function askCoins({ orderInfo, goodsInfo }: HandOff) {
  const params = { type: orderInfo.type, goods_id: goodsInfo.id }
  const answer = await request.getData('/user/order/getCoinDiscount', { params })
  const discount = recordOf<CoinDiscount>(answer)
  return Number(discount?.rate) ? discount : undefined
}

/** What the member's sports fund pays at the seller; nothing where it pays nothing. */
export async function askFund({ orderInfo, goodsInfo }: HandOff): Promise<FundTerms | undefined> {
  const venue_id = orderInfo.venue_id || goodsInfo.venue_id
  const terms = await api.get(config.orderFundDiscount, { venue_id })
  const { discount, use_fund } = recordOf<{ discount: number; use_fund: number }>(terms) ?? {}
  if (!Number(use_fund)) return undefined
  const balance = Number(recordOf<{ fund: number }>(await api.get(config.memberInfo))?.fund)
  return balance > 0 ? { balance, rate: Number(discount) } : undefined
}
