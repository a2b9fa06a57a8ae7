import { topages } from '@/common/tool/navigate'
import { pageAddress } from '@/runtime/address'
import { ownGym } from './ownGym'
import { type VenueRecord, VenueType } from './venueRecord'

/** Opens a venue, or the ground of a school, for members; the remembered smart gym gives way to it. */
export function openVenue({ id, type }: Pick<VenueRecord, 'id' | 'type'>): void {
  ownGym.forget()
  const page = type === VenueType.school ? '/packageA/school/detail' : '/packageA/gym/detail'
  topages(pageAddress(page, { id }), true)
}
