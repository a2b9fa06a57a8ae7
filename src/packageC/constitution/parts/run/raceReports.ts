import type { RunSession } from '@/domains/runs/progress'
import { RunKind } from '@/domains/runs/runKinds'
import { sendProgress } from './activities'

/** Ticks of the run's clock between two reports. */
const INTERVAL = 5

/**
 * Tells a race how far its runner is. Each report holds the whole way: on a weak network the next one waits
 * until the last has arrived or failed.
 */
export class RaceReports {
  #ticks = 0
  #isUnderWay = false

  tick({ run, polylinePoints }: RunSession): void {
    const isDue = ++this.#ticks % INTERVAL === 0 && run.activityType === RunKind.marathon
    if (!isDue || this.#isUnderWay) return
    this.#isUnderWay = true
    sendProgress(run.activityId, run.startTime, polylinePoints)
      .catch(console.log)
      .finally(() => (this.#isUnderWay = false))
  }
}
