import { reactive } from 'vue'
import { needsLogin } from '@/common/answers'
import { request } from '@/common/request'
import { offerLogin } from '@/common/request/loginDialog'
import { memberPoint } from '@/common/memberPoint'
import { fromHere } from '@/pageKit/fromHere'
import { type PagedList, pagedList } from '@/pageKit/PagedList'
import { toFixed } from '@/values/numbers'

/** A venue with the goods of one kind that it sells. */
export interface VenueGoods<Goods = unknown> {
  id: number
  name: string
  type?: number
  /** Metres from the member. */
  distance?: number
  course?: Goods[] | null
}

interface Venue {
  id?: number | string
  name?: string
}

export interface GoodsByVenue<Goods = unknown> {
  /** The venue that the list is narrowed to; without an id, all of them. */
  venue: Venue
  list: PagedList<VenueGoods<Goods>>
  /** Shows what one venue sells, or all of them. */
  filterBy(venue?: Venue): Promise<void>
}

interface Options {
  size?: number
  /** What else is asked for, at the moment of asking. */
  further?: () => object
  /** What a visitor is asked who must log in first. */
  loginQuestion?: string
}

/**
 * What venues sell of one kind, the nearest venue first, for the `data` of a page; `VenueGoodsList` shows it.
 *
 *     data() { return { goods: goodsByVenue<ClassCourseRecord>(this.$config.gradeList) } },
 *     load({ id, name }) { void this.goods.filterBy({ id, name }) },
 *     reachBottom() { void this.goods.list.more() }
 */
export function goodsByVenue<Goods>(
  url: string,
  { size = 20, further = () => ({}), loginQuestion }: Options = {},
): GoodsByVenue<Goods> {
  async function read(page: number): Promise<unknown> {
    const params = {
      page,
      size,
      ...memberPoint(),
      ...(goods.venue.id && { venue_id: goods.venue.id }),
      ...further(),
    }
    try {
      return await request.read(url, params)
    } catch (reason) {
      if (needsLogin(reason)) void offerLogin(loginQuestion)
      throw reason
    }
  }

  const goods = reactive({
    venue: {} as Venue,
    list: fromHere(pagedList<VenueGoods<Goods>>(read)),
    filterBy(venue: Venue = {}) {
      goods.venue = venue
      return goods.list.restart()
    },
  }) as GoodsByVenue<Goods>
  return goods
}

/** "1.23km"; empty while nobody knows. */
export const kilometres = (metres?: number): string =>
  Number(metres) ? `${toFixed(Number(metres) / 1000)}km` : ''
