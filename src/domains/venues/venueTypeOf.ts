import { listOf } from '@/common/answers'
import { config } from '@/common/config'
import { request } from '@/common/request'
import type { VenueGoods } from './goodsByVenue'

/** A value of `VenueType`, from the list of what a ticket's venue sells; visitors may read it too. */
export async function venueTypeOf(venue_id: number | string): Promise<number | undefined> {
  const params = { page: 1, size: 1, venue_id }
  const venues = listOf<VenueGoods>(await request.read(config.ticketList, params))
  return venues.find(({ id }) => id === Number(venue_id))?.type
}
