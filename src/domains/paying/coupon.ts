import { formatDate } from '@/values/dates'
import { ifKnown } from '@/values/writers'

/** One of the member's coupons. */
export interface CouponRecord {
  member_coupon_id: number
  coupon_name: string
  /** What it takes off, in yuan. */
  money: number | string
  /** 1: for totals from `factor` yuan on. */
  coupon_type: number
  factor?: number | string
  coupon_type_text?: string
  /** Seconds since 1970. */
  expire_time: number
}

const THRESHOLD = 1

export const hasThreshold = (type: number | string) => Number(type) === THRESHOLD

/** From which total on a coupon counts; the back end may have words for those without a threshold. */
export const couponCondition = (
  type: number | string,
  factor?: number | string,
  otherwise = '无门槛',
) => (hasThreshold(type) ? ifKnown`满${factor}使用` : otherwise)

/** The last moment of a coupon, given in seconds. */
export const couponEnd = (time?: number) => ifKnown`有效期至${formatDate(time, 'yyyy/MM/dd hh:mm')}`
