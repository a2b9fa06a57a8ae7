import { formatDate } from '@/values/dates'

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

export const couponCondition = ({ coupon_type, factor, coupon_type_text }: CouponRecord) =>
  Number(coupon_type) === 1 ? `满${factor}使用` : (coupon_type_text ?? '')

export const couponEnd = ({ expire_time }: CouponRecord) =>
  `有效期至 ${formatDate(expire_time, 'yyyy/MM/dd hh:mm')}`
