import { HOUR } from '@/values/elapsed'
import { ORDER_TYPE } from '@/common/enums'
import { getcountDownFun } from '@/common/tool_time'
import { ORDER_STATUS, type OrderRecord, type Parcel } from './record'
import { cityMoment } from '@/values/cityTime'

const { VENUE_SITE, VENUE_TICKET } = ORDER_TYPE
const MEMBER_CARD = 3
const TIME_TO_PAY = 300_000
const NO_TIME_LEFT = '00分钟00秒'

const valuesOf = (kinds: { value: number }[]): readonly number[] => kinds.map(({ value }) => value)

/** Kinds that can be evaluated once they were used. */
export const COMMENT_ENABLE_LIST = valuesOf([
  ORDER_TYPE.VENUE_TEAM,
  ORDER_TYPE.VENUE_PERSONAL,
  ORDER_TYPE.VENUE_GRADE,
  VENUE_SITE,
  VENUE_TICKET,
  ORDER_TYPE.INSTRUCTOR_CARD,
  ORDER_TYPE.INSTRUCTOR_PERSONAL,
  ORDER_TYPE.INSTRUCTOR_TEAM,
  ORDER_TYPE.INTO_SCHOOL,
])

/** Kinds bought from a coach. */
export const COACH_ORDER_TYPE = valuesOf([
  ORDER_TYPE.INSTRUCTOR_CARD,
  ORDER_TYPE.INSTRUCTOR_GRADE,
  ORDER_TYPE.INSTRUCTOR_PERSONAL,
  ORDER_TYPE.INSTRUCTOR_TEAM,
])

/** Kinds that friends can be told of. */
export const ENABLE_SHARE_ORDER_TYPE = [ORDER_TYPE.VENUE_CARD.value, ...COACH_ORDER_TYPE]

const payNames: Record<number, string> = {
  1: '支付宝',
  2: '微信支付',
  3: '会员卡',
  4: '线下付款',
  5: '优惠券抵扣',
  6: '翎币余额',
  7: '运动基金',
  8: '营销活动获得',
  9: '教练会员卡',
}

/** How an order was paid, for the buyer to read. */
export const getPayName = ({ payType, price }: Pick<OrderRecord, 'payType' | 'price'>): string =>
  payNames[payType ?? 0] ?? (Number(price) ? '未付款' : '免支付')

/** Whether the buyer can have an order of a venue refunded. */
export function showRefund({
  useFund,
  type,
  payType,
  goodsInfo,
}: Pick<OrderRecord, 'useFund' | 'type' | 'payType' | 'goodsInfo'>): boolean {
  if (Number(useFund) || Number(payType) === MEMBER_CARD) return false
  if (type !== VENUE_SITE.value) return type === VENUE_TICKET.value
  const hours = Number(goodsInfo.cancel_hour)
  if (!hours) return true
  return Date.now() + hours * HOUR < cityMoment(`${goodsInfo.name} ${goodsInfo.slot?.[0]?.start}`)
}

/** What the venue scans at its door; nothing for orders that need no check-in. */
export function checkInCode({ type, goodsInfo }: OrderRecord): string | undefined {
  const { order_qrcode_number: number, venue_type } = goodsInfo
  if (!number || Number(venue_type) === 5) return undefined
  if (type === VENUE_TICKET.value) return `TicketOrderCode:${number}`
  return type === VENUE_SITE.value ? `gymOrderCode:${number}` : undefined
}

/** The first twelve characters of a check-in number, in groups of four. */
export const groupedNumber = (number: number | string = ''): string =>
  [0, 4, 8].map((start) => `${String(number).slice(start, start + 4)} `).join('')

/**
 * How long an unpaid order can still be paid, on a phone whose clock is ahead by so many milliseconds;
 * nothing when its time is over.
 */
export function timeToPay({ time }: Pick<OrderRecord, 'time'>, clockAhead = 0): string | undefined {
  const left = getcountDownFun(time * 1000 + TIME_TO_PAY + clockAhead)
  return left === NO_TIME_LEFT ? undefined : left
}

/** Only orders with which nothing more can happen are deleted. */
export const isDeletable = ({ status }: Pick<OrderRecord, 'status'>): boolean =>
  status >= ORDER_STATUS.finished || status === ORDER_STATUS.revoked

/** Where a parcel was last seen; the lists write it without a gap. */
export function parcelNews({ info }: Parcel, gap = ' '): string {
  if (!Array.isArray(info)) return `[暂无物流信息]${info?.message ?? ''}`
  const [step] = info
  return step ? `[${step.status}]${gap}${step.context ?? ''}` : '[暂无物流信息]'
}
