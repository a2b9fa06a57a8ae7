import { TrendyState } from '@/domains/activities/trendyPlay'

export type ManageEntry =
  '标记签到' | '活动集锦' | '再次发起' | '取消活动' | '编辑活动' | '重新发布'

/** What those who manage a meet-up can do, by its status. */
export function manageEntries(status: number): ManageEntry[] {
  const always: ManageEntry[] = ['标记签到', '活动集锦', '再次发起']
  if (status === TrendyState.soon) return ['取消活动']
  if (status === TrendyState.open) return [...always, '取消活动']
  return status === TrendyState.withdrawn ? [...always, '编辑活动', '重新发布'] : always
}
