import { type MatchProject, MatchStatus } from '@/domains/competitions/match'

interface EntryButton {
  label: string
  /** What a tap says; without it the project can be entered. */
  message?: string
}

interface EntryState {
  isSale: number
  status: number
  /** 1: the member has entered the competition. */
  isPlay: number
  project: Pick<MatchProject, 'join_count' | 'max_count'>
}

/** Counts that are equal, or more entries than places. */
const isFull = ({ join_count, max_count }: EntryState['project']) =>
  join_count === max_count || (max_count > 0 && join_count > max_count)

/** Whether a project can be entered, and what its button says otherwise. */
export function entryButton({ isSale, status, isPlay, project }: EntryState): EntryButton {
  const entered = isPlay === 1 && '已报名'
  if (isSale === 0) return { label: '已下架', message: '该赛事已下架' }
  if (status < MatchStatus.signUp) return { label: '未到报名时间', message: '未到报名时间' }
  if (status > MatchStatus.signUp)
    return { label: entered || '报名结束', message: '报名时间已结束' }
  if (entered) return { label: entered, message: '您已报名' }
  return isFull(project) ? { label: '满员', message: '队伍人数已满' } : { label: '入队' }
}
