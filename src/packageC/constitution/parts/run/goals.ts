import type { RunProgress, RunPurpose } from '@/domains/runs/progress'

export const Goal = { none: 0, distance: 1, time: 2 } as const

export interface GoalChoice {
  label: string
  value: number
}

const choices = (entries: Record<string, number>): GoalChoice[] => [
  { label: '请选择', value: 0 },
  ...Object.entries(entries).map(([label, value]) => ({ label, value })),
]

export const goalDistance = choices({ '1km': 1, '2km': 2, '3km': 3, '5km': 5, '10km': 10 })
export const goalTime = choices({ '15min': 15, '30min': 30, '45min': 45, '1h': 60, '2h': 120 })

type GoalOf = Pick<RunPurpose, 'goalType' | 'goalNumber'>

/** A goal of nothing is none: it would end the run at its first step. */
export function readGoal(type: unknown, number: unknown): GoalOf {
  const [goalType, goalNumber] = [Number(type), Number(number)]
  const isGoal = (goalType === Goal.distance || goalType === Goal.time) && goalNumber > 0
  return isGoal ? { goalType, goalNumber } : { goalType: Goal.none, goalNumber: 0 }
}

/** The goal in words: "5公里", "30分钟"; empty without one. */
export const writeGoal = ({ goalType, goalNumber }: GoalOf) =>
  goalType ? `${Number(goalNumber.toFixed(2))}${goalType === Goal.time ? '分钟' : '公里'}` : ''

export const isGoalReached = ({ goalType, goalNumber, miles, time }: RunProgress) =>
  (goalType === Goal.distance && miles > goalNumber) ||
  (goalType === Goal.time && time / 60 >= goalNumber)
