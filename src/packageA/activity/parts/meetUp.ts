import {
  isSignedUp,
  type TidePlayProjectRecord,
  type TidePlayRecord,
  type TrendyPlayRecord,
  TrendyState,
  UNPAID,
} from '@/domains/activities/trendyPlay'
import { formatDate } from '@/values/dates'
import { writePeriod } from '@/values/writers'

/** "2026/05/18 09:00-11:30", with the day of the end where it is another one. */
export function playTime({ start_time, end_time }: TrendyPlayRecord): string {
  const day = (time?: string) => formatDate(time, 'yyyy/MM/dd')
  const end = formatDate(end_time, day(start_time) === day(end_time) ? 'hh:mm' : WITH_DAY)
  return writePeriod(formatDate(start_time, WITH_DAY), end)
}

const WITH_DAY = 'yyyy/MM/dd hh:mm'

export const placesIn = ({ max_count, players }: TidePlayProjectRecord) =>
  (max_count ?? Infinity) - (players?.length ?? 0)

export const placesLeft = (groups: TidePlayProjectRecord[]) =>
  groups.reduce((places, group) => places + placesIn(group), 0)

/** What the main button of a meet-up's page says, and what it does. */
export function playButton(
  { order, status, status_name }: TidePlayRecord,
  places?: number,
): { label: string; act?: 'pay' | 'signUp' | 'readPlaces' } {
  if (order?.status === UNPAID) return { label: '待支付', act: 'pay' }
  if (isSignedUp(order)) return { label: '已报名' }
  if (status === TrendyState.withdrawn) return { label: status_name }
  if (places === undefined) return { label: '重新加载名额', act: 'readPlaces' }
  if (places <= 0) return { label: '已满员' }
  return status === TrendyState.ended ? { label: '已结束' } : { label: '报名', act: 'signUp' }
}

export type ManageEntry =
  '标记签到' | '活动集锦' | '再次发起' | '取消活动' | '编辑活动' | '重新发布'

/** What those who manage a meet-up can do, by its status. */
export function manageEntries(status: number): ManageEntry[] {
  const always: ManageEntry[] = ['标记签到', '活动集锦', '再次发起']
  if (status === TrendyState.soon) return ['取消活动']
  if (status === TrendyState.open) return [...always, '取消活动']
  return status === TrendyState.withdrawn ? [...always, '编辑活动', '重新发布'] : always
}
