import type { PageRow } from './pageTable.ts'

/** Pages that are opened by a route name only and stand beside the page table. */
export const routePages: Record<string, PageRow> = {
  'packageA/activity/activity-signup': { title: '活动报名' },
  'packageA/activity/signup-code': { title: '签到码' },
  'packageA/activity/signup-confirm': { title: '活动签到' },
  'packageA/activity/signup-members': { title: '报名成员' },
  'packageE/order/complaint': { title: '投诉' },
  'packageE/settled/success': { title: '提交成功' },
  ...(__DEVELOPMENT__ && {
    'development/trials/breakdown': { title: '会出错的页面' },
    'development/trials/sheets': { title: '分享与支付' },
  }),
}
