import type { GovActivityRecord } from './records'

const kinds: Record<number, string> = { 1: '里程', 2: '达标' }

/** By what an activity ranks the staff, in words. */
export const activityKind = (type: number) => `${kinds[type] ?? '目标'}排位赛`

/** A deleted activity stays in its manager's list. */
export const isDeleted = ({ delete_time }: Pick<GovActivityRecord, 'delete_time'>) =>
  Number(delete_time ?? 0) !== 0
