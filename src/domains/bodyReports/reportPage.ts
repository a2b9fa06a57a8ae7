import { defineComponent } from 'vue'
import { listOf } from '@/common/answers'
import { firstLoad } from '@/pageKit/firstLoad'
import { scrollPage } from '@/runtime/scroll'

/** The results of a body test; the list holds whole reports. */
export interface BodyReport {
  create_time: string
}

/**
 * What the pages of all body tests do: they read the member's reports, open one, and the back key leads
 * from there to the list. `BodyReports` shows it.
 *
 *     definePage({ mixins: [reportPage<GirthReportRecord>(AIVenueService.bodyReportGirth)], … })
 */
export const reportPage = <Report extends BodyReport>(
  read: (fields: Record<string, unknown>) => Promise<unknown>,
) =>
  defineComponent({
    data() {
      return {
        list: firstLoad<Report[]>(() => this.initData()),
        /** The report that is open. */
        bodyData: undefined as Report | undefined,
      }
    },
    load() {
      void this.list.reload()
    },
    backPress() {
      const wasOpen = Boolean(this.bodyData)
      this.bodyData = undefined
      return wasOpen
    },
    methods: {
      /** The page itself tells why they could not be read. */
      async initData(): Promise<Report[] | undefined> {
        const reports = listOf<Report>(await read({ page: 1, doNotTip: true }))
        return reports.length ? reports : undefined
      },
      select(report: Report) {
        this.bodyData = report as typeof this.bodyData
        scrollPage(0)
      },
    },
  })
