import type { TrendyPlayRecord } from '@/domains/activities/trendyPlay'
import type { NewsItem } from '@/domains/news/news'

interface Hours {
  start_time: string
  end_time: string
}

export interface NearbyVenue {
  id: number
  name: string
  thumbnail: string
  /** 5: a school that opens its grounds. */
  type: number
  work_time?: Hours
  business_time?: Hours
  /** In kilometres. */
  distance?: number | string
  address: string
}

export interface Instructor {
  id: number
  username: string
  avatar: string
  count_teach: number
}

export interface VenueActivity {
  id: number
  name: string
  thumbnail: string
  /** 1: a flash sale; 2: a group buy. */
  type: number
}

export interface Article {
  id: number
  title: string
  image: string
}

export interface Match {
  id: number
  title: string
  name: string
  thumbnail: string
}

export interface Topic {
  id: number
  name: string
}

export interface Card extends Topic {
  type: number
}

/** What one city's blocks show; each is filled by a request of its own. */
interface CityBlocks {
  news: NewsItem[]
  selected?: Article
  live?: Match
  tidePlay?: TrendyPlayRecord
  venueHotList: VenueActivity[]
  topics: Topic[]
  cards: Card[]
  venues: NearbyVenue[]
  instructors: Instructor[]
}

export const emptyBlocks = (): CityBlocks => ({
  news: [],
  venueHotList: [],
  topics: [],
  cards: [],
  venues: [],
  instructors: [],
})
