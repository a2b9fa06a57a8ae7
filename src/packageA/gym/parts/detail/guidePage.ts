import { pageAddress } from '@/runtime/address'
import type { VenueDetail } from './venue'

/** What the page that leads to a venue's door shows of it. */
export const guidedVenue = ({
  id,
  name,
  address,
  thumbnail: logo,
  contact_tel: phone,
}: VenueDetail) => ({ id: String(id), name, address, logo, phone })

export type GuidedVenue = ReturnType<typeof guidedVenue>

export const guidePage = (venue: VenueDetail) =>
  pageAddress('/packageA/gym/guide', guidedVenue(venue))
