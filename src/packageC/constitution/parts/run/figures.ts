import type { RunProgress } from '@/domains/runs/progress'
import { toFixed } from '@/values/numbers'
import { seconds2Pace, seconds2TimeString } from '@/values/runTimes'

/** Kilocalories for each kilometre and kilogram. */
const ENERGY = 1.036

export const caloriesOf = (weight: number, { miles }: Pick<RunProgress, 'miles'>) =>
  weight * miles * ENERGY

/** The figures of a run as its screen shows them. */
export const runFigures = (run: RunProgress, weight: number) => ({
  distance: toFixed(run.miles),
  time: seconds2TimeString(run.time),
  pace: run.miles ? seconds2Pace(run.time / run.miles) : `0'00"`,
  kcal: toFixed(caloriesOf(weight, run)),
})
