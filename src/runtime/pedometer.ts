import { registerPlugin } from '@capacitor/core'
import { CapacitorPedometer, type CapacitorPedometerPlugin } from '@capgo/capacitor-pedometer'
import { platform } from './system.ts'

/** The phone's pedometer; on Android our shell has its own, which knows the steps of the day. */
export const pedometer =
  platform === 'android'
    ? registerPlugin<CapacitorPedometerPlugin>('StepCounter')
    : CapacitorPedometer
