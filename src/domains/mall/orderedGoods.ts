/*
 * Builds the `ShownGoods` that a list or an order's own page displays, choosing the fields by the
 * kind of order. `listedGoods` works mostly from the order's own name, picture and price, while
 * `orderedGoods` prefers the details in `payinfo`; both take their bookings from `bookingsOf`.
 * Nothing is fetched or stored: each call makes a new object from the record it is given.
 */
import { classLines, lessonLines } from '@/domains/orders/lessonLines'
import { ticketTerms } from '@/domains/orders/ticketTerms'
import { type BoughtGoods, MALL_ORDER_KIND, type MallOrderRecord } from './mallOrder'
import { venueItem } from './orderLabels'
import { ifKnown, writePeriod } from '@/values/writers'

const { goods, course, venue, activity, coach } = MALL_ORDER_KIND
/**
 * Matches the second entry of `venueItems`, 订场, so the two have to change together.
 */
const SITES = 2

export interface ShownGoods {
  /** Stands before the name. */
  tag?: string
  name?: string
  picture?: string
  price?: number | string
  /** What explains them. */
  lines: string[]
  /** The booked sites or hours, a line each. */
  bookings: string[]
}

/** The sites of a venue or the hours of a coach. */
function bookingsOf({ type, shopdetailtype, payinfo = {} }: MallOrderRecord): string[] {
  const { chooseList = [], slot = [], day = '' } = payinfo
  // A booked site becomes one line of place, time and price, such as "1号场|09:00|￥50".
  if (type === venue && shopdetailtype === SITES) {
    return chooseList.map(
      ({ site_name, time_name, price }) => `${site_name}|${time_name}|￥${price}`,
    )
  }
  // Orders without bookings get an empty list, never undefined, so callers can loop over it
  // unchecked.
  if (type !== coach || shopdetailtype !== 1) return []
  return slot.map(({ start, end }) => `${day} ${writePeriod(start, end)}`)
}

/** What a list shows of the goods. */
export function listedGoods(order: MallOrderRecord): ShownGoods {
  const { type, shopdetailtype, name, mainpic: picture, price, payinfo = {} } = order
  const titles: Record<number, Pick<ShownGoods, 'tag' | 'name'>> = {
    [goods]: { tag: '自营', name },
    [course]: { tag: '课程', name },
    [venue]: { tag: venueItem(order) ?? '场馆', name },
    [activity]: { name: payinfo.setMeal?.name },
    [coach]: { tag: shopdetailtype === 1 ? '约教练' : undefined, name: payinfo.name },
  }
  const lines = type === venue ? ticketTerms(payinfo) : lessonLines(order)
  // Spreading a missing entry adds nothing: a kind outside `titles`, such as membership, keeps its
  // picture, price and lines but has no tag or name.
  return { ...titles[type], picture, price, lines, bookings: bookingsOf(order) }
}

const courseTags: Record<number, string> = { 1: '私教优惠包', 2: '团课', 3: '班课' }

function courseTerms({ shopdetailtype }: MallOrderRecord, bought: BoughtGoods): string[] {
  const { sumnum, evrytime, validdays } = bought
  if (shopdetailtype === 1) {
    const terms = [
      ifKnown`总课时:${sumnum}节`,
      ifKnown`每节 ${evrytime} 分钟`,
      ifKnown`购买后有效 ${validdays} 天`,
    ]
    // The terms share a single line, and falsy ones go first so that no separator is left dangling
    // between them.
    return [terms.filter(Boolean).join('丨')]
  }
  return shopdetailtype === 2 ? classLines(bought) : []
}

/** What the order's own page shows of them. */
export function orderedGoods(order: MallOrderRecord): ShownGoods {
  const { type, shopdetailtype = 0, mainpic, payinfo = {} } = order
  const { images, image, name, price, setMeal = {} } = payinfo
  // Wrapping and flattening lets `images` be one value or a list: 'a' and ['a', 'b'] both give
  // 'a'. When it is absent or an empty list, `first` is undefined.
  const [first] = [images].flat()
  const bookings = bookingsOf(order)
  const shown: Record<number, Omit<ShownGoods, 'bookings'>> = {
    [goods]: { tag: '自营', name, price, picture: first, lines: [] },
    [course]: {
      tag: courseTags[shopdetailtype],
      name,
      price,
      picture: first,
      lines: courseTerms(order, payinfo),
    },
    [venue]: {
      tag: venueItem(order),
      name,
      price,
      picture: mainpic,
      lines: ticketTerms(payinfo),
    },
    [activity]: {
      tag: shopdetailtype === 1 ? '马拉松' : undefined,
      name: setMeal.name,
      price: setMeal.price,
      picture: setMeal.image,
      lines: [],
    },
    [coach]: {
      tag: shopdetailtype === 1 ? '约教练' : undefined,
      name,
      price,
      picture: image,
      lines: [],
    },
  }
  // A kind without an entry falls back to the order's own name, price and main picture; the
  // bookings are added in either case.
  return {
    ...(shown[type] ?? { name: order.name, price: order.price, picture: mainpic, lines: [] }),
    bookings,
  }
}
