import { reactive } from 'vue'
import { SECOND } from '@/values/elapsed'

interface SecondClock {
  /** Seconds since 1970. */
  now: number
  start(): void
  stop(): void
}

/**
 * The time for all that a page counts down, second by second, while the page is seen.
 *
 *     data: () => ({ clock: secondClock() }),
 *     show() { this.clock.start() }, hide() { this.clock.stop() }, unload() { this.clock.stop() }
 */
export function secondClock(): SecondClock {
  let timer: number | undefined
  const seconds = () => Math.round(Date.now() / SECOND)
  const clock = reactive({
    now: seconds(),
    start() {
      clock.stop()
      clock.now = seconds()
      timer = window.setInterval(() => (clock.now = seconds()), SECOND)
    },
    stop: () => window.clearInterval(timer),
  })
  return clock
}
