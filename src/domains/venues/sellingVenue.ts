import { recordOf } from '@/common/answers'
import { request } from '@/common/request'
import { storedUserInfo } from '@/common/userInfo'

/** A venue as the pages of its courses show it. */
export interface SellingVenue {
  id: number
  name: string
  thumbnail: string
  address: string
  /** Metres from the member. */
  distance?: number
  instructor?: { id: number; member_id: number }[]
}

export async function readSellingVenue(
  venueid?: number | string,
): Promise<SellingVenue | undefined> {
  const data = { venueid, userid: storedUserInfo().id, ...request.getLatLnt }
  const answer = await request.send('/venue/venue_detail/VenueDetailData', data)
  return recordOf<{ venuedata: SellingVenue }>(answer)?.venuedata
}
