import { Geolocation, type Position } from '@capacitor/geolocation'
import type { PositionSource, RawPosition } from './positionSource.ts'

interface Listener {
  moved(position: RawPosition): void
  failed(error: unknown): void
}

/** A position that is no older serves who asks for the current one; who gets none by then is told so. */
const WAIT = 10_000
/** What the plugin says when it has no position: with that, its watch has ended. */
const NO_POSITION = 'OS-PLUG-GLOC-0002'

const listeners = new Set<Listener>()
let latest: Position | undefined
let watch: string | undefined
/** Each order waits until the one before it has been carried out. */
let orders: Promise<unknown> = Promise.resolve()

const order = (task: () => Promise<unknown>) => (orders = orders.then(task).catch(tellFailure))

/**
 * The positions of an iPhone. After a failure its plugin is silent for all, and begins anew only once it has
 * no watch left: so there is one for all who listen, and it is ended and started again.
 */
export const iPhonePositions: PositionSource = {
  async current() {
    const isFresh = latest && Math.abs(Date.now() - latest.timestamp) <= WAIT
    if (isFresh) return latest!.coords
    // The time does not run while the member reads the phone's question.
    const { location } = await Geolocation.requestPermissions()
    if (location === 'denied') throw new Error('没有定位权限')
    return new Promise((resolve, reject) => {
      const stop = listen({ moved: (position) => end(() => resolve(position)), failed: () => {} })
      const timer = setTimeout(() => end(() => reject(new Error('定位超时'))), WAIT)
      function end(tell: () => void) {
        clearTimeout(timer)
        stop()
        tell()
      }
    })
  },
  watch: (moved, failed) => listen({ moved, failed }),
}

function listen(listener: Listener): () => void {
  listeners.add(listener)
  order(startOrStop)
  return () => {
    listeners.delete(listener)
    order(startOrStop)
  }
}

async function startOrStop(): Promise<void> {
  if (listeners.size && !watch) {
    watch = await Geolocation.watchPosition({ enableHighAccuracy: true }, hear)
  } else if (!listeners.size) await stop()
}

async function stop(): Promise<void> {
  if (watch) await Geolocation.clearWatch({ id: watch })
  watch = undefined
}

function hear(position: Position | null, error?: { code?: string }): void {
  if (position) {
    latest = position
    for (const { moved } of listeners) moved(position.coords)
    return
  }
  tellFailure(error)
  if (error?.code !== NO_POSITION) return
  order(stop)
  order(startOrStop)
}

function tellFailure(error: unknown): void {
  for (const { failed } of listeners) failed(error)
}
