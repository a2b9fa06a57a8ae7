import type { SchoolSite as SchoolSiteRecord } from '../../../src/domains/schoolGrounds/schoolVenue.ts'
import { Collection } from '../collection.ts'
import { refuse } from '../../answers.ts'
import { table } from '../table.ts'
import { type Venue, venueOf, VenueType, venues } from '../venues/venues.ts'

/** The kinds of sites that schools have. */
export const siteTypes = ['跑道', '篮球场', '足球场', '排球场', '乒乓球台'].map((name, index) => ({
  id: index + 1,
  name,
}))

/** One sports site of a school, which citizens book by the period. */
export interface SchoolSite extends Required<SchoolSiteRecord> {
  venue_id: number
  light: number
  outside: number
  /** One order may take several people, up to `buy_limit`. */
  is_site: number
  buy_limit: number
  /** The places that are booked by number. */
  nums: string[]
  /** People who fit in at once. */
  places: number
  price: number
}

/** venue|type|light|outside|several people, up to|numbers|places|price */
const SITES = `
澄屿中学运动场|1|1|1|6||40|0
澄屿中学运动场|2|1|1|10|1号场,2号场,3号场|30|10
澄屿中学运动场|5|1|0|0|1号台,2号台|2|5
海鸥小学运动场|2|0|1|8||20|0
滨海小学运动场|1|0|1|6||30|0
临港三中运动场|1|1|1|6||60|0
临港三中运动场|3|1|1|10||22|20`

export const schoolSites = new Collection<SchoolSite>(() =>
  table(SITES).map(([school, type, light, outside, people, nums, places, price]) => {
    const { id: venue_id, worktime } = venues.find(({ name }) => name === school)!
    const { id: type_id, name: type_name } = siteTypes.find(({ id }) => id === Number(type))!
    return {
      venue_id,
      type_id,
      type_name,
      light: Number(light),
      outside: Number(outside),
      open_time: worktime,
      is_site: Number(Number(people) > 0),
      buy_limit: Number(people),
      nums: nums ? nums.split(',') : [],
      places: Number(places),
      price: Number(price),
    }
  }),
)

export const schoolSite = (id: number | string): SchoolSite =>
  schoolSites.get(id) ?? refuse('没有找到该场地')

export const sitesOf = (venue: Venue) => schoolSites.filter(({ venue_id }) => venue_id === venue.id)

export const schools = () => venues.filter(({ type }) => type === VenueType.school)

export function schoolOf(id: number | string): Venue {
  const venue = venueOf(id)
  return venue.type === VenueType.school ? venue : refuse('没有找到该学校')
}
