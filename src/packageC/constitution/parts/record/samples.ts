import type { CadenceSample } from '@/domains/runs/progress'
import type { RunRecordDetail } from './runDetail'
import { ifKnown } from '@/values/writers'

export interface SampleSeries {
  categories: string[]
  values: number[]
}

/** More samples than these are thinned out. */
const SHOWN = 60

const secondsSince = (first: CadenceSample, { time }: CadenceSample) =>
  ifKnown`${Math.round((time - first.time) / 1000)}s`

/** What a chart shows of the samples: those for which there is a value above 0. */
function series(
  steplist: CadenceSample[],
  valueOf: (sample: CadenceSample, index: number) => number,
): SampleSeries {
  const step = Math.max(1, Math.floor(steplist.length / SHOWN))
  const points = steplist.flatMap((sample, index) => {
    const value = index % step ? 0 : valueOf(sample, index)
    return value > 0 ? { category: secondsSince(steplist[0]!, sample), value } : []
  })
  return {
    categories: points.map(({ category }) => category),
    values: points.map(({ value }) => Math.trunc(value)),
  }
}

/** What lies beyond twice the average was measured wrongly, and is drawn at the average. */
const tamed = (value: number, average: number) => (value > 2 * average ? average : value)

/** Steps a minute along the way. */
export const cadenceSeries = ({ steplist = [], avg_step }: RunRecordDetail) =>
  series(steplist, ({ frequency }) => 60 * tamed(Number(frequency), Number(avg_step ?? 0) / 60))

/** Centimetres a step along the way. */
export function strideSeries({ steplist = [], distance, step }: RunRecordDetail): SampleSeries {
  const average = Number(step) ? (1000 * Number(distance)) / Number(step) : 0
  return series(steplist, (sample, index) => {
    const before = steplist[index - 1]
    if (!before) return 0
    const metres = (sample.distance - before.distance) * 1000
    return 100 * tamed(metres / (sample.steps - before.steps), average)
  })
}

/** Every sample as it was measured. */
export const wholeCadence = (steplist: CadenceSample[] = []): SampleSeries => ({
  categories: steplist.map((sample) => secondsSince(steplist[0]!, sample)),
  values: steplist.map(({ frequency }) => Math.trunc(60 * Number(frequency))),
})
