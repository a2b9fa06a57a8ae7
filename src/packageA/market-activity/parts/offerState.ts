import {
  cheapestRole,
  getMinPrice,
  type GroupBuyRecord,
  OfferStatus,
  type PricedOffer,
} from '@/domains/marketing/offer'
import { timeInWords } from '@/domains/marketing/timeLeft'
import { ifKnown } from '@/values/writers'

export const isGroupBuy = (offer: PricedOffer | GroupBuyRecord): offer is GroupBuyRecord =>
  'roles' in offer

const OVER = '下次早点来'

/** How an offer stands, in a row of a list; `now` in seconds. */
export function stateLine(offer: PricedOffer | GroupBuyRecord, now: number): string {
  if (isGroupBuy(offer)) {
    return `${cheapestRole(offer.roles)?.number ?? 0}人团 | 已拼${offer.sold ?? 0}团`
  }
  const { status, status_name, start_time, end_time } = offer
  const until = (moment: number) => (moment ? timeInWords(moment - now) : '')
  if (status === OfferStatus.running && now > end_time) return `已结束，${OVER}`
  const texts: Record<number, string> = {
    [OfferStatus.coming]: ifKnown`${until(start_time)}后开始`,
    [OfferStatus.running]: ifKnown`${until(end_time)}后结束`,
    [OfferStatus.ended]: OVER,
  }
  return [status_name, texts[status]].filter(Boolean).join('，')
}

/** What a row asks for; a group buy without teams has no price of its own. */
export const rowPrice = (offer: PricedOffer | GroupBuyRecord) =>
  isGroupBuy(offer) ? getMinPrice(offer.roles) : offer.price
