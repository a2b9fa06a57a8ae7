import { formatDate } from '@/values/dates'
import { ifKnown, UNKNOWN } from '@/values/writers'

export interface VoucherVenue {
  venue_id: number
  venue_name: string
  /** 2: a shop, where the voucher is scanned. */
  venue_type?: number
}

/** What coupons and entry tickets have in common. */
interface VoucherRecord {
  id?: number
  /** 1: from a total on. */
  coupon_type?: number
  factor?: number
  coupon_type_text?: string
  venue_lists?: VoucherVenue[] | null
  venue?: VoucherVenue | null
}

export interface CouponRecord extends VoucherRecord {
  money: number
  coupon_name: string
  /** Unix seconds. */
  expire_time?: number
}

export interface EntryTicketRecord extends VoucherRecord {
  prize_name: string
  end_time_text?: string
}

/** A voucher as its row shows it. */
export interface Voucher {
  value: string
  condition: string
  name: string
  time: string
  /** The button is offered. */
  usable: boolean
  venue_lists?: VoucherVenue[] | null
  venue?: VoucherVenue | null
}

const THRESHOLD = 1

const conditionOf = ({ coupon_type, factor, coupon_type_text }: VoucherRecord) =>
  coupon_type === THRESHOLD ? ifKnown`满${factor}使用` : (coupon_type_text ?? '')

const until = (moment?: number | string) =>
  `有效期至 ${moment ? formatDate(moment, 'yyyy/MM/dd hh:mm') : ''}`

export const couponVoucher = (coupon: CouponRecord): Voucher => ({
  value: `￥${coupon.money ?? UNKNOWN}`,
  condition: conditionOf(coupon),
  name: coupon.coupon_name,
  time: until((coupon.expire_time ?? 0) * 1000),
  usable: Boolean(coupon.venue_lists),
  venue_lists: coupon.venue_lists,
  venue: coupon.venue,
})

export const ticketVoucher = (ticket: EntryTicketRecord): Voucher => ({
  value: '免费',
  condition: conditionOf(ticket),
  name: [ticket.prize_name, ticket.venue?.venue_name].filter(Boolean).join('·'),
  time: until(ticket.end_time_text),
  usable: true,
  venue_lists: ticket.venue_lists,
  venue: ticket.venue,
})

/** Where a voucher can be used: the venues that it names, else its own one. */
export function voucherVenues({ venue_lists, venue }: Voucher): VoucherVenue[] {
  if (venue_lists?.length) return venue_lists
  return venue ? [venue] : []
}
