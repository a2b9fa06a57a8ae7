import type { Values } from '../../call.ts'
import { Collection } from '../collection.ts'

/** Whom a prize is handed to, and where: one record a member. */
interface PrizeProof {
  id: number
  member_id: number
  username: string
  mobile: string
  address: string
  /** The front and the back of the identity card. */
  card_images: string[]
  province: string
  city: string
  district: string
  province_code: string
  city_code: string
  district_code: string
  location: Values
}

export const prizeProofs = new Collection<PrizeProof>()
