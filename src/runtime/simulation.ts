import { bus } from './bus.ts'
import type { LocationFix } from './map/location.ts'
import type { PushMessage } from './push.ts'

const RealDate = Date

/**
 * What a desktop lacks, for development: the panel beside the phone and the browser tests feed it.
 * Nothing else writes to it.
 */
export const simulation = {
  /** Today's steps. */
  steps: 0,
  /** Where the phone is, instead of where the computer stands. */
  position: undefined as LocationFix | undefined,
  offline: false,

  walk(steps: number): void {
    simulation.steps += steps
    bus.emit('simulated_steps', steps)
  },

  moveTo(latitude: number, longitude: number, speed = 0, accuracy = 5): void {
    simulation.position = { latitude, longitude, accuracy, altitude: 4, speed }
    bus.emit('simulated_position', simulation.position)
  },

  /** Sets the phone's clock, in milliseconds; it goes on from there. Without a moment it is right again. */
  setClock(moment = RealDate.now()): void {
    const ahead = moment - RealDate.now()
    window.Date = class extends RealDate {
      constructor(...given: [number]) {
        super(...(given.length ? given : ([RealDate.now() + ahead] as const)))
      }
      static now = () => RealDate.now() + ahead
      static [Symbol.hasInstance] = (value: unknown) => value instanceof RealDate
    } as unknown as DateConstructor
  },

  /** Where the phone points, in degrees from north. */
  turnTo(degrees: number): void {
    bus.emit('simulated_heading', degrees)
  },

  /** One sample of the accelerometer. */
  accelerate(x: number, y = 0, z = 9.8): void {
    bus.emit('simulated_acceleration', { x, y, z })
  },

  notice(event: 'click' | 'receive', payload: unknown): void {
    bus.emit(`simulated_notice_${event}`, { payload } satisfies PushMessage)
  },

  miniProgramEvent(fromAppid: string, data: Record<string, unknown>): void {
    bus.emit('simulated_mini_program_event', { fromAppid, data })
  },

  /** Cuts or restores the network. */
  network(connected: boolean): void {
    simulation.offline = !connected
    window.dispatchEvent(new Event(connected ? 'online' : 'offline'))
  },
}
