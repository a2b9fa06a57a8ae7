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
/** A phone that knows no place at all may say so at once, again and again. */
const REST = 1000
/** Where the watch is known by when the phone has ended the web view and loads it anew. */
const KEPT = 'position-watch'

const listeners = new Set<Listener>()
let latest: Position | undefined
let wasOld = false
let watch = sessionStorage.getItem(KEPT) ?? undefined
/** Each order waits until the one before it has been carried out. */
let orders: Promise<unknown> = Promise.resolve()

const order = (task: () => Promise<unknown>) => (orders = orders.then(task).catch(tellFailure))
if (watch) order(stop)

const isFresh = ({ timestamp }: Position) => Math.abs(Date.now() - timestamp) <= WAIT

/**
 * The positions of an iPhone. After a failure its plugin is silent for all, and begins anew only once it has
 * no watch left: so there is one for all who listen, and it is ended and started again.
 */
export const iPhonePositions: PositionSource = {
  async current() {
    if (latest && isFresh(latest)) return latest.coords
    // The time does not run while the member reads the phone's question.
    const { location } = await Geolocation.requestPermissions()
    if (location === 'denied') throw new Error('没有定位权限')
    return new Promise((resolve, reject) => {
      const stop = listen({ moved: resolve, failed: () => {} })
      // The phone measures on meanwhile: who asks again soon gets a better position.
      setTimeout(() => {
        stop()
        reject(new Error('定位超时'))
      }, WAIT)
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
    sessionStorage.setItem(KEPT, watch)
  } else if (!listeners.size) await stop()
}

async function stop(): Promise<void> {
  const id = watch
  watch = undefined
  if (id) await Geolocation.clearWatch({ id })
}

function hear(position: Position | null, error?: { code?: string }): void {
  if (position) return takePosition(position)
  tellFailure(error)
  if (error?.code !== NO_POSITION) return
  order(stop)
  setTimeout(() => order(startOrStop), REST)
}

/** A watch begins with the last place that the phone knew, however long ago, and then measures. */
function takePosition(position: Position): void {
  wasOld = !wasOld && !isFresh(position)
  if (wasOld) return
  latest = position
  for (const { moved } of listeners) moved(position.coords)
}

function tellFailure(error: unknown): void {
  for (const { failed } of listeners) failed(error)
}
