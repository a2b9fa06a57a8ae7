import { RunState } from '@/domains/runs/progress'
import type { LocationFix } from '@/runtime/map/location'
import { type Acceleration, watchAcceleration } from '@/runtime/motion'
import type { Recorder } from './recorder'
import { kilometresBetween } from './track'

/** A smaller change between two samples means that the phone lies still. */
const STILL = 2
const ENOUGH = 15

/** Tells from the phone's motion when a runner has stopped, or runs again. */
export class AutoPause {
  #sum = 0
  #counter = 0
  /** Where the runner stands still. */
  #place: LocationFix | undefined

  stop = () => {}

  /** Pauses and resumes the recorder's run until `stop`. */
  watch(recorder: Pick<Recorder, 'run' | 'pause' | 'resume'>): void {
    this.stop()
    this.stop = watchAcceleration((sample) => {
      const wanted = this.take(sample, recorder.run.state)
      if (wanted === 'resume') recorder.resume()
      if (wanted !== 'pause') return
      this.#place = undefined
      recorder.pause(true)
    })
  }

  /**
   * A phone with a dark screen feels no motion: there a runner who stood still runs again once a position
   * lies clearly elsewhere.
   */
  moved(recorder: Pick<Recorder, 'standsStill' | 'resume'>, fix: LocationFix): void {
    if (!recorder.standsStill) return
    this.#place ??= fix
    const metres = kilometresBetween(this.#place, fix) * 1000
    if (document.hidden && metres > this.#place.accuracy + fix.accuracy) recorder.resume()
  }

  /** What the run should do after this sample, if anything. */
  take({ x, y, z }: Acceleration, state: number): 'pause' | 'resume' | undefined {
    const sum = Math.abs(x) + Math.abs(y) + Math.abs(z)
    const isStill = Math.abs(sum - this.#sum) < STILL
    this.#sum = sum
    const disagrees = state === (isStill ? RunState.running : RunState.paused)
    this.#counter = disagrees ? this.#counter + 1 : Math.max(0, this.#counter - 1)
    if (this.#counter <= ENOUGH) return undefined
    this.#counter = 0
    return isStill ? 'pause' : 'resume'
  }
}
