import { Collection } from '../collection.ts'
import { photo } from '../pictures.ts'

/** A venue's offer at a low price for a short time. */
export interface FlashSale {
  id: number
  venue_id: number
  name: string
  thumbnail: string
}

export const flashSales = new Collection<FlashSale>(() => [
  { venue_id: 1, name: '双人羽毛球畅打', thumbnail: photo('badminton', 301) },
  { venue_id: 1, name: '体能循环训练五次卡', thumbnail: photo('stadium', 302) },
  { venue_id: 4, name: '流瑜伽体验课', thumbnail: photo('yoga', 303) },
  { venue_id: 10, name: '江边篮球夜场', thumbnail: photo('basketball', 304) },
])
