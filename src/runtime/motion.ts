import { bus } from './bus.ts'

/** Metres per second squared along the phone's axes, with gravity. */
export interface Acceleration {
  x: number
  y: number
  z: number
}

interface AskingEvent {
  requestPermission?(): Promise<PermissionState>
}

const SAMPLE = 200

/** Reports five samples a second until the returned function is called. */
export function watchAcceleration(moved: (acceleration: Acceleration) => void): () => void {
  let next = 0
  const hear = ({ accelerationIncludingGravity: measured }: DeviceMotionEvent) => {
    if (measured?.x == null || performance.now() < next) return
    next = performance.now() + SAMPLE
    moved({ x: measured.x, y: measured.y ?? 0, z: measured.z ?? 0 })
  }
  addEventListener('devicemotion', hear)
  const stopSimulated = bus.on('simulated_acceleration', moved)
  return () => {
    removeEventListener('devicemotion', hear)
    stopSimulated()
  }
}

/** Reports where the phone points, in degrees clockwise from north, until the function is called. */
export function watchHeading(turned: (degrees: number) => void): () => void {
  const hear = (event: DeviceOrientationEvent & { webkitCompassHeading?: number }) => {
    const { webkitCompassHeading, absolute, alpha } = event
    if (webkitCompassHeading !== undefined) turned(webkitCompassHeading)
    else if (absolute && alpha !== null) turned((360 - alpha) % 360)
  }
  const event =
    'ondeviceorientationabsolute' in window ? 'deviceorientationabsolute' : 'deviceorientation'
  addEventListener(event as 'deviceorientation', hear)
  const stopSimulated = bus.on('simulated_heading', turned)
  return () => {
    removeEventListener(event as 'deviceorientation', hear)
    stopSimulated()
  }
}

/** Some phones ask the user first, and only while a finger taps. */
export async function allowMotion(): Promise<void> {
  const events = [
    window.DeviceMotionEvent,
    window.DeviceOrientationEvent,
  ] as unknown as AskingEvent[]
  for (const event of events) await event?.requestPermission?.().catch(() => {})
}
