import { Collection } from '../collection.ts'
import { photo } from '../pictures.ts'

/** A venue's offer that becomes cheap when enough members buy it together. */
export interface GroupBuy {
  id: number
  venue_id: number
  name: string
  thumbnail: string
}

export const groupBuys = new Collection<GroupBuy>(() => [
  { venue_id: 2, name: '四人团·游泳月卡', thumbnail: photo('pool', 311) },
  { venue_id: 3, name: '三人团·羽毛球畅打', thumbnail: photo('badminton', 312) },
  { venue_id: 11, name: '双人团·晨泳十次卡', thumbnail: photo('pool', 313) },
])
