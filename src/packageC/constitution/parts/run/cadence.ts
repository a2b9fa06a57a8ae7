import { toRaw } from 'vue'
import { RunState, type CadenceSample, type RunProgress } from '@/domains/runs/progress'
import type { LiveRecord } from '@/runtime/stepCounter'

/** Counts a run's steps from a counter that begins again at 0 after every pause. */
export class RunSteps {
  #last: number | undefined

  /** The counter has been started once more. */
  beginStretch(): void {
    if (this.#last !== undefined) this.#last = 0
  }

  /** The first report only tells where the counter stands. */
  take(run: RunProgress, { steps, currentCadence }: LiveRecord, now = Date.now()): void {
    const last = this.#last ?? steps
    const more = steps < last ? steps : steps - last
    this.#last = steps
    if (run.state !== RunState.running) return
    run.steps += more
    if (!currentCadence) return
    run.stepFrequencies.push({
      time: now,
      frequency: currentCadence,
      steps: run.steps,
      distance: run.miles,
    })
  }
}

const isUnknown = ({ frequency }: CadenceSample) => !Number.isFinite(frequency)

/**
 * Works out each cadence that the counter did not know from the steps around it. A stored list only grows:
 * what is repaired comes in a new one.
 */
export function fixFrequency(counted: CadenceSample[]): CadenceSample[] {
  if (!toRaw(counted).some(isUnknown)) return counted
  const samples = toRaw(counted).map((sample) => ({ ...sample }))
  for (let gap = 0; gap < samples.length; gap++) {
    if (!isUnknown(samples[gap]!)) continue
    const first = Math.max(0, gap - 1)
    let last = gap
    while (last < samples.length - 1 && isUnknown(samples[last]!)) last++
    const begin = samples[Math.max(0, gap - 2)]!.time
    const stretch = (samples[last]!.time - begin) / (last - first)
    for (let index = first; index <= last; index++) {
      const sample = samples[index]!
      const steps = sample.steps - (samples[index - 1]?.steps ?? 0)
      const hasLength = stretch > 0 && Number.isFinite(stretch)
      if (hasLength) sample.time = begin + (index - first + 1) * stretch
      if (hasLength) sample.frequency = steps / (stretch / 1000)
      else if (isUnknown(sample)) sample.frequency = 0
    }
  }
  return samples
}
