import settings from '@settings'
import { bus } from './bus.ts'
import { pedometer } from './pedometer.ts'
import { permissionState } from './permissions.ts'
import { simulation } from './simulation.ts'
import { isPhone } from './system.ts'

export interface DayReport {
  steps: number
}

export interface LiveRecord {
  /** Steps since the count was started. */
  steps: number
  currentCadence?: number
}

interface StepCounter {
  /** The steps between two local times, "yyyy-MM-dd hh:mm:ss" each. */
  query(window: { date: string; start: string; end: string }): Promise<DayReport | undefined>
  start(listener: (record: LiveRecord) => void): void
  pause(): void
  stop(): void
}

const phoneCounter: StepCounter = {
  async query({ start, end }) {
    // Asking for steps would ask the member, who has not begun to count any yet.
    if ((await permissionState('steps')) !== 'granted') return undefined
    const time = (text: string) => new Date(text.replaceAll('-', '/')).getTime()
    const { numberOfSteps } = await pedometer.getMeasurement({
      start: time(start),
      end: Math.min(time(end), Date.now()),
    })
    return numberOfSteps === undefined ? undefined : { steps: numberOfSteps }
  },
  async start(listener) {
    const { activityRecognition } = await pedometer.requestPermissions()
    if (activityRecognition !== 'granted') return
    await pedometer.removeAllListeners()
    await pedometer.addListener('measurement', ({ numberOfSteps = 0, currentCadence }) =>
      listener({ steps: numberOfSteps, currentCadence }),
    )
    await pedometer.startMeasurementUpdates()
  },
  pause: () => void pedometer.stopMeasurementUpdates(),
  stop: () => void pedometer.stopMeasurementUpdates(),
}

let stopWalking = () => {}

const simulatedCounter: StepCounter = {
  query: async () => ({ steps: simulation.steps }),
  start(listener) {
    stopWalking()
    let steps = 0
    stopWalking = bus.on('simulated_steps', (more: number) => listener({ steps: (steps += more) }))
  },
  pause: () => stopWalking(),
  stop: () => stopWalking(),
}

/** The phone's step counter; a browser has one in development only. */
export const stepCounter = isPhone ? phoneCounter : settings.DEBUG ? simulatedCounter : undefined
