import { pageAddress } from '@/runtime/address'
import type { VenueDetail } from './venue'

/** The address of the page that leads to a venue's door. */
export const guidePage = ({
  id,
  name,
  address,
  thumbnail: logo,
  contact_tel: phone,
}: VenueDetail) => pageAddress('/packageA/gym/guide', { id, name, address, logo, phone })
