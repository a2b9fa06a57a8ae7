import type { BoughtGoods } from '../../../src/domains/mall/mallOrder.ts'
import { Collection, type KeptOnly } from '../collection.ts'
import { DEMO_MEMBER } from '../members/members.ts'
import { photo } from '../pictures.ts'

/** A team class that the mall sells as goods. */
export interface CourseGoods extends KeptOnly<
  BoughtGoods,
  'id' | 'name' | 'images' | 'price' | 'evrytime' | 'close_time' | 'venueinfo' | 'stock'
> {
  images: string
  price: number
  venueinfo: { name: string }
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
