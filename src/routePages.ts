import type { PageRow } from './pageTable.ts'

/** Pages that are opened by a route name only and stand beside the page table. */
export const routePages: Record<string, PageRow> = {
  ...(__DEVELOPMENT__ && {
    'development/trials/breakdown': { title: '会出错的页面' },
    'development/trials/sheets': { title: '分享与支付' },
  }),
}
