import { MALL_ORDER_KIND, MALL_ORDER_STATUS, type MallOrderRecord } from '@/domains/mall/mallOrder'

/** What the door reads, by what the venue sold: a ticket, a site, a card. */
const prefixes: Record<number, string> = {
  1: 'TicketOrderCode:',
  2: 'gymOrderCode:',
  3: 'zqCard:',
}

export function entryCode({ type, status, shopdetailtype = 0, orderinfo }: MallOrderRecord) {
  const prefix = prefixes[shopdetailtype]
  const isToUse = type === MALL_ORDER_KIND.venue && status === MALL_ORDER_STATUS.ready
  return isToUse && prefix && orderinfo?.code ? prefix + orderinfo.code : undefined
}
