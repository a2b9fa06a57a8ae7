import { ORDER_TYPE } from '@/common/enums'
import { type CheckoutGoods, checkoutAddress } from '@/domains/paying/checkout'
import { type ChosenSlot, totalOf } from './siteSlots'

interface SlotSale {
  venue_id: number
  image: string
  /** "2024-05-18" */
  day: string
  slots: ChosenSlot[]
}

/**
 * The checkout for slots of one day. The two pages that sell them name the venue in the order each in its
 * own way.
 */
export function siteCheckout(
  { venue_id, image, day, slots }: SlotSale,
  venue: { id: number } | { venue_id: number },
  offers: Pick<CheckoutGoods, 'payWay' | 'cardList'> = {},
): string {
  const site_ids = slots.map(({ site_id }) => site_id)
  const time_ids = slots.map(({ time_id }) => time_id)
  const goods = {
    id: venue_id,
    name: day,
    venue_id,
    price: totalOf(slots),
    image,
    quantity: 1,
    description: '订场',
    date: day,
    site_ids,
    time_ids,
    chooseList: slots,
    ...offers,
  }
  const type = ORDER_TYPE.VENUE_SITE.value
  return checkoutAddress(goods, { type, date: day, site_id: site_ids, time_id: time_ids, ...venue })
}
