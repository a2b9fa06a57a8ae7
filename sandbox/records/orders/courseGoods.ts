import { Collection } from '../collection.ts'
import { DEMO_MEMBER } from '../members/members.ts'
import { photo } from '../pictures.ts'

/** A team class that the mall sells as goods. */
export interface CourseGoods {
  id: number
  name: string
  images: string
  price: number
  /** Minutes of one lesson. */
  evrytime: number
  /** Day and hour of the lesson. */
  close_time: string
  venueinfo: { name: string }
  stock: number
  /** Members who keep it among their favourites. */
  collected_by: number[]
}

/** Far from the ids of the other goods: one address sells both. */
const FIRST_ID = 501

export const courseGoods = new Collection<CourseGoods>(() => [
  {
    id: FIRST_ID,
    name: '晚间动感单车',
    images: photo('gym', 970),
    price: 25,
    evrytime: 50,
    close_time: '周三 19',
    venueinfo: { name: '二楼单车房' },
    stock: 20,
    collected_by: [DEMO_MEMBER],
  },
  {
    id: FIRST_ID + 1,
    name: '清晨流瑜伽',
    images: photo('yoga', 971),
    price: 39,
    evrytime: 60,
    close_time: '周六 8',
    venueinfo: { name: '临海瑜伽室' },
    stock: 12,
    collected_by: [],
  },
])
