import type { RunProgress } from '@/domains/runs/progress'
import { RunKind } from '@/domains/runs/runKinds'
import { shortcomingOf } from '@/domains/schoolSport/runRule'
import type { Question } from './questions'

/**
 * What the runner is asked before a run ends; undefined where it ends at once. Whoever ends a school run
 * with the stop button confirms it.
 */
export function endingQuestion(
  run: RunProgress,
  isConfirmed: boolean,
  { goOn, end, drop }: Record<'goOn' | 'end' | 'drop', () => void>,
): Question | undefined {
  if (!run.miles || !run.time) {
    return {
      name: 'confirm_box',
      message: '本次运动时间/运动距离过短，无法保存记录，确定结束吗？',
      cancelText: '结束运动',
      confirmText: '继续运动',
      cancel: drop,
      confirm: goOn,
    }
  }
  const shortcoming = run.task && shortcomingOf(run, run.task)
  if (shortcoming) {
    return {
      name: 'invalid_box',
      message: shortcoming,
      cancelText: '上传成绩',
      confirmText: '继续跑步',
      cancel: end,
      confirm: goOn,
    }
  }
  const asks = run.activityType === RunKind.school && !isConfirmed
  return asks
    ? { name: 'end_box', message: '是否确定结束运动？', cancel: goOn, confirm: end }
    : undefined
}
