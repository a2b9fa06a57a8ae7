import { RunState, type RunProgress } from '@/domains/runs/progress'

const SECOND = 1000
/** No phone sleeps so long on a run: its clock was set forward. */
const LONGEST_SLEEP = 12 * 3600 * SECOND

/** Counts the seconds of a run by the clock, however late its ticks come. */
export class RunClock {
  #counted = Date.now()
  /** By the phone's uptime, which nobody sets, but which may rest while the phone sleeps. */
  #uptime = performance.now()

  /** What lies before this moment does not count. */
  restart(): void {
    this.#counted = Date.now()
    this.#uptime = performance.now()
  }

  /** Adds the whole seconds since the last time to what the runner did meanwhile. */
  advance(run: RunProgress): void {
    const awake = performance.now() - this.#uptime
    this.#uptime += awake
    // A clock that was set goes on from there.
    const passed = Date.now() - this.#counted
    if (passed < -SECOND || passed - awake > LONGEST_SLEEP) this.#counted = Date.now() - awake
    const seconds = Math.max(0, Math.round((Date.now() - this.#counted) / SECOND))
    this.#counted += seconds * SECOND
    if (run.state === RunState.running) {
      run.time += seconds
      run.currentMileTime += seconds
    } else if (run.state === RunState.paused) run.totalPauseTime += seconds
  }
}
