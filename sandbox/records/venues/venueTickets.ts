/*
 * Builds the entry tickets from a table of text, one record per row, and looks them up for orders.
 * Rows name their venue by number, and venueOf refuses one that doesn't exist. The sold figure of
 * the table is only the start of buy_count, which paid orders raise through venueTicket.
 */
import type { TicketGoodsRecord } from '../../../src/packageA/gym/ticket/detail.vue'
import { refuse } from '../../answers.ts'
import { Collection } from '../collection.ts'
import { table } from '../table.ts'
import { venueOf } from './venues.ts'

/** An entry ticket. */
export interface VenueTicket extends Required<TicketGoodsRecord> {
  venue_id: number
  /** 1 children, 2 adults, 0 everyone. */
  age_type: number
  effective_day: number
}

/**
 * The place in this list is the age_type, so the order has to stay 0, 1, 2.
 */
const AGES = ['不限', '仅限儿童', '仅限成人']
const NOTICE =
  '<p>1. 购票后请在有效期内使用，过期作废。</p><p>2. 入场时向工作人员出示订单二维码。</p>'

/** venue|name|price|original price|minutes|age|days|sold|description */
const TICKETS = `
1|羽毛球散场入场券|25|35|120|0|7|326|<p>不指定场地，满场时请稍候。</p>
2|成人游泳单次票|48|60|120|2|15|1280|<p>含淋浴与储物柜，请自备泳帽。</p>
2|儿童游泳单次票|28|40|90|1|15|642|<p>身高 1.2 米以下需成人陪同。</p>
4|单次健身体验票|39|99|0|2|7|88|<p>含一次体测。</p>
5|运动场入校凭证|0|0|120|0|1|2104|<p>实名入校，请文明锻炼。</p>
6|运动场入校凭证|0|0|120|0|1|860|<p>实名入校，请文明锻炼。</p>
8|乒乓球单次票|10|15|90|0|30|415|<p>球拍可免费借用。</p>
9|桨板体验票|128|168|60|2|30|203|<p>含救生衣与教练讲解。</p>
13|运动场入校凭证|0|0|120|0|1|77|<p>实名入校，请文明锻炼。</p>
14|运动场入校凭证|0|0|120|0|1|1312|<p>实名入校，请文明锻炼。</p>`

export const venueTickets = new Collection<VenueTicket>(() =>
  table(TICKETS).map((cells) => {
    // The names follow the columns in order: in the second row 48 is the price, 60 the original
    // one, and age 2 becomes 仅限成人.
    const [venue, name, price, original, minutes, age, days, sold, description] = cells
    return {
      venue_id: Number(venue),
      name,
      images: venueOf(venue).imgs,
      price: Number(price),
      original_price: Number(original),
      use_mins: Number(minutes),
      reservate_hour: 0,
      buy_count: Number(sold),
      age_type: Number(age),
      age_type_name: AGES[Number(age)],
      effective_day: Number(days),
      notice: NOTICE,
      description,
    }
  }),
)

export const venueTicket = (id: number | string): VenueTicket =>
  venueTickets.get(id) ?? refuse('该入场券已下架')
