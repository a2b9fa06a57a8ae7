import { reactive } from 'vue'
import { listOf } from '@/common/answers'
import { config } from '@/common/config'
import { request } from '@/common/request'
import { showFailure } from '@/common/showFailure'
import type { Option, VenueApplyRecord } from '@/domains/applications/records'

type Lists = Pick<VenueApplyRecord, 'facility_list' | 'service_list'>

/** The facilities and services that a venue can have, and those that it has. */
export interface VenueOffers {
  /** Undefined until they have come. */
  options?: { facilities: Option[]; services: Option[] }
  /** By their names: a stored application holds no others. */
  facilities: string[]
  services: string[]
  read(): Promise<void>
  fill(found: Lists): void
  /** The chosen ones as they are sent. While the options are missing, a correction leaves the lists out. */
  lists(isNew: boolean): Lists
}

export function venueOffers(): VenueOffers {
  const offers: VenueOffers = reactive({
    options: undefined,
    facilities: [],
    services: [],
    async read() {
      try {
        const found = await request.read(config.getSettledVenueInit)
        offers.options = {
          facilities: listOf<Option>(found, 'facility_list'),
          services: listOf<Option>(found, 'service_list'),
        }
      } catch (reason) {
        showFailure(reason, '网络错误,请刷新重试。')
      }
    },
    fill({ facility_list, service_list }: Lists) {
      offers.facilities = listOf<string>(facility_list)
      offers.services = listOf<string>(service_list)
    },
    lists(isNew: boolean) {
      const { options, facilities, services } = offers
      if (!options) return isNew ? { facility_list: [], service_list: [] } : {}
      return {
        facility_list: idsOf(options.facilities, facilities),
        service_list: idsOf(options.services, services),
      }
    },
  })
  return offers
}

/** The ids of the options with these names, in the order of the list. */
export const idsOf = (options: Option[], names: string[]) =>
  options.filter(({ name }) => names.includes(name)).map(({ id }) => id)
