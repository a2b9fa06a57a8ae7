import { pageAddress } from '@/runtime/address'
import { hasPendingRun } from './savedRun'

/** What the run page is opened for; without it, it starts with the last kind of run. */
export interface RunPageQuery {
  /** 0 run, 1 school run, 2 marathon, 4 walk. */
  activityType?: number | string
  /** The campaign, marathon or friendship activity that the run counts for. */
  id?: number | string
  /** 1 kilometres, 2 minutes. */
  goalType?: number | string
  goalNumber?: number | string
  /** The child whose homework the run is. */
  adolescentId?: number | string
}

/**
 * The address of the run page, for every page that leads there. A pending run comes first: the page
 * then opens without the query and offers it.
 *
 *     this.$tool.topages(runPage({ activityType: 2, id }), true)
 */
export const runPage = (query: RunPageQuery = {}) =>
  pageAddress('/packageC/constitution/run', hasPendingRun() ? {} : { ...query })
