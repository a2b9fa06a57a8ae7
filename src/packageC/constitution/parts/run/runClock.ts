import { RunState, type RunProgress } from '@/domains/runs/progress'

const SECOND = 1000

/** Counts the seconds of a run by the clock, however late its ticks come. */
export class RunClock {
  #counted = Date.now()

  /** What lies before this moment does not count. */
  restart(): void {
    this.#counted = Date.now()
  }

  /** Adds the whole seconds since the last time to what the runner did meanwhile. */
  advance(run: RunProgress): void {
    // A clock that was set back goes on from there.
    if (this.#counted - Date.now() > SECOND) this.restart()
    const seconds = Math.max(0, Math.round((Date.now() - this.#counted) / SECOND))
    this.#counted += seconds * SECOND
    if (run.state === RunState.running) {
      run.time += seconds
      run.currentMileTime += seconds
    } else if (run.state === RunState.paused) run.totalPauseTime += seconds
  }
}
