import { registerPlugin } from '@capacitor/core'
import { CapacitorPedometer, type CapacitorPedometerPlugin } from '@capgo/capacitor-pedometer'
import { platform } from './system.ts'

/** The phone's pedometer; Android has it under the name that our shell gives it. */
export const pedometer =
  platform === 'android'
    ? registerPlugin<CapacitorPedometerPlugin>('StepCounter')
    : CapacitorPedometer
