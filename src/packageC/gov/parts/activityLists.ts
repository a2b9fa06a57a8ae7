import { SimpleRequest } from '@/common/SimpleRequest'
import type { GovActivityRecord } from '@/domains/organisations/records'
import { pagedList } from '@/pageKit/PagedList'

const { simpleConfig, ask } = SimpleRequest
const PAGE_SIZE = 10

const listAt = (url: string) => () =>
  pagedList<GovActivityRecord>((page) => ask({ url, data: { page, size: PAGE_SIZE } }), {
    grows: true,
  })

/** The activities of the member's organisation. */
export const allActivities = listAt(simpleConfig.govActivityList)
/** Those that the member takes part in. */
export const ownActivities = listAt(simpleConfig.govActivityJoinList)
