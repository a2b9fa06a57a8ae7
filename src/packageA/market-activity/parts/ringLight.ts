import { RING } from './lottery'

const STEP = 125
const SLOWING = 4
const REST = 1000
const LAPS = 4 * RING.length

/**
 * The light that runs round the grid: it goes on until it is told where to stop, makes some more laps
 * and slows down.
 */
export class RingLight {
  running = false
  /** The cell that is lit; -1: none. */
  currentOn = -1
  private tagert = -1
  private step = 0
  private totalStep = 0
  private timer: ReturnType<typeof setTimeout> | undefined

  constructor(private readonly settled: () => void) {}

  start() {
    Object.assign(this, { running: true, tagert: -1, step: 0, totalStep: RING.length })
    this.wait(STEP, () => this.update())
  }

  /** Ends the run at a place of the ring; at any other it just stops. */
  setResult(place: number) {
    const cell = RING[place]
    if (cell === undefined) return this.stop()
    this.tagert = cell
    this.totalStep = LAPS + place + 1
    this.step %= RING.length
  }

  stop() {
    clearTimeout(this.timer)
    Object.assign(this, { running: false, currentOn: -1, tagert: -1 })
  }

  private wait(time: number, next: () => void) {
    clearTimeout(this.timer)
    this.timer = setTimeout(next, time)
  }

  private update() {
    const left = this.totalStep - this.step
    const isAimed = this.tagert >= 0
    if (isAimed && left <= 0) {
      this.currentOn = this.tagert
      this.tagert = -1
      this.wait(REST, () => (this.running = false))
      return this.settled()
    }
    this.currentOn = RING[this.step % RING.length]!
    const isSlowing = isAimed && left < SLOWING
    this.wait(isSlowing ? STEP + 1000 * (1 - left / SLOWING) : STEP, () => this.update())
    this.step += 1
  }
}
