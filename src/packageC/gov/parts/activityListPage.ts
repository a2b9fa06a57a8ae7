/*
 * Builds a page around a growing list of activities that is read ten at a time from the given
 * address. The list lives in the page's data, where show refreshes it and render passes it on, so
 * such pages differ only in their address.
 */
import { h } from 'vue'
import { SimpleRequest } from '@/common/SimpleRequest'
import type { GovActivityRecord } from '@/domains/organisations/records'
import { definePage } from '@/pageKit/definePage'
import { pagedList } from '@/pageKit/PagedList'
import { refresh } from '@/pageKit/refresh'
import StaffActivityList from './StaffActivityList.vue'

const PAGE_SIZE = 10

/** Makes a page with the running activities that are read at `url`. */
export const activityListPage = (url: string) =>
  definePage({
    data: () => ({
      activities: pagedList<GovActivityRecord>(
        (page) => SimpleRequest.ask({ url, data: { page, size: PAGE_SIZE } }),
        { grows: true, growsAhead: true },
      ),
    }),
    show() {
      void refresh(this.activities)
    },
    render() {
      return h(StaffActivityList, { list: this.activities })
    },
  })
