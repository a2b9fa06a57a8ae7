import { request } from '@/common/request'
import { storedUserInfo } from '@/common/userInfo'
import { storage } from '@/runtime/storage'
import type { VenueDetail } from './venue'

/** Reads a venue; a visitor who has to log in for it goes on to the given page. */
export async function readVenue(venueid: number | string, jumpUrl: string): Promise<VenueDetail> {
  const data = {
    venueid,
    userid: storedUserInfo().id,
    lat: storage.get('lat'),
    lng: storage.get('lng'),
  }
  const { venuedata } = await request.postData<{ venuedata: VenueDetail }>(
    '/venue/venue_detail/VenueDetailData',
    { data, jumpUrl, autoAlert: false },
  )
  return venuedata
}
