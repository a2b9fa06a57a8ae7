import { recordOf } from '@/common/answers'
import { request } from '@/common/request'
import { storedUserInfo } from '@/common/userInfo'
import { storage } from '@/runtime/storage'
import type { VenueDetail } from './venue'

/** Reads a venue, if it still exists; a visitor who has to log in for it goes on to the given page. */
export async function readVenue(
  venueid: number | string,
  jumpUrl: string,
): Promise<VenueDetail | undefined> {
  const data = {
    venueid,
    userid: storedUserInfo().id,
    lat: storage.get('lat'),
    lng: storage.get('lng'),
  }
  const url = '/venue/venue_detail/VenueDetailData'
  const answer = await request.postData(url, { data, jumpUrl, autoAlert: false })
  return recordOf<{ venuedata?: VenueDetail }>(answer)?.venuedata
}
