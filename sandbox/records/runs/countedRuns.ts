import { readSeconds } from '../../../src/values/dates.ts'
import { paceOf, type Run, RunKind } from './runs.ts'

/** What an activity asks of a run. */
export interface RunRule {
  /** Texts or Unix seconds. */
  start_time: string | number
  end_time: string | number
  /** Kilometres: the least of one run. */
  least?: number
  /** Seconds a kilometre; 0 or absent: no limit. */
  fastest?: number
  slowest?: number
  /** Absent: both count. */
  kind?: 'run' | 'walk'
}

/** Why a run does not count; empty when it does. */
export function faultOf(run: Run, rule: RunRule): string {
  const { start_time, end_time, least = 0, fastest = 0, slowest, kind } = rule
  const { begin_time } = run
  if (begin_time < readSeconds(start_time) || begin_time > readSeconds(end_time))
    return '不在活动时间内'
  if (!run.is_valid) return '配速异常'
  if (kind && (run.type === RunKind.walk) !== (kind === 'walk')) return '运动类型不符'
  const pace = paceOf(run)
  if (pace < fastest || pace > (slowest || Infinity)) return '配速不在有效范围内'
  return run.distance < least ? `单次不足${least}公里` : ''
}

export const counted = (list: Run[], rule: RunRule) => list.filter((run) => !faultOf(run, rule))
