import { bus } from './bus.ts'
import type { PushMessage } from './push.ts'

/**
 * What a desktop lacks, for development: the panel beside the phone and the browser tests feed it.
 * Production builds never read it.
 */
export const simulation = {
  /** Today's steps. */
  steps: 0,
  walk(steps: number): void {
    simulation.steps += steps
    bus.emit('simulated_steps', steps)
  },
  notice(event: 'click' | 'receive', message: PushMessage): void {
    bus.emit(`simulated_notice_${event}`, message)
  },
  miniProgramEvent(fromAppid: string, data: Record<string, unknown>): void {
    bus.emit('simulated_mini_program_event', { fromAppid, data })
  },
}
