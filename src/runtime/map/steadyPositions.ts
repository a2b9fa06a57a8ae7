import type {
  BackgroundGeolocationPlugin,
  CallbackError,
  Location,
} from '@capgo/background-geolocation'
import { registerPlugin } from '@capacitor/core'
import { isPhone, platform } from '../system.ts'

/** The plugin tells of refusals at once, but not that it has begun. */
const BEGINS_WITHIN = 1000
const TRY_AGAIN = 10_000

interface Listener {
  moved(position: Location): void
  ended(): void
}

const plugin = registerPlugin<BackgroundGeolocationPlugin>('BackgroundGeolocation')
const listeners = new Set<Listener>()

/** What the phone's notice says while the positions are wanted. */
let notice = ''
let begun = false
let refusedAt = -TRY_AGAIN
/** Each order waits until the one before it has been carried out. */
let orders: Promise<unknown> = Promise.resolve()

const order = (task: () => Promise<unknown>) => (orders = orders.then(task).catch(console.log))

/**
 * Has the phone go on locating while the screen is dark or another app is in front. It grants that only
 * to an app that says so in a notice. All who listen share its one watch.
 */
export function locateSteadily(text: string): void {
  notice = text
  beginSteadyPositions()
}

export function locateAsUsual(): void {
  notice = ''
  if (!begun) return
  begun = false
  order(stop)
  tellEnd()
}

/** Hears the steady positions, whenever there are some, until the returned function is called. */
export function hearSteadyPositions(listener: Listener): () => void {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

/**
 * Begins where that is wanted and has not succeeded yet: the phone refuses while it does not locate at all,
 * and ends an app that tries it from behind another one.
 */
export function beginSteadyPositions(): void {
  if (!isPhone || !notice || begun || document.hidden) return
  if (performance.now() - refusedAt < TRY_AGAIN) return
  begun = true
  order(start)
}

/**
 * Whether the plugin has a watch that is to be stopped: stopping none would end the app on Android. On iOS
 * one may be left from before the web view was loaded anew.
 */
let runs = platform === 'ios'
if (runs) order(stop)

async function start(): Promise<void> {
  if (!begun) return
  await stop()
  runs = true
  const options = {
    backgroundTitle: notice,
    backgroundMessage: '点击返回应用',
    requestPermissions: false,
    stale: false,
    distanceFilter: 0,
  }
  await new Promise<void>((resolve) => {
    setTimeout(resolve, BEGINS_WITHIN)
    void plugin.start(options, (position, error) => {
      if (error) refused(error)
      else if (position && begun) for (const { moved } of listeners) moved(position)
      resolve()
    })
  })
}

async function stop(): Promise<void> {
  if (runs) await plugin.stop()
  runs = false
}

/** iOS also reports passing troubles here, and keeps a refused watch until it is stopped. */
function refused({ code }: CallbackError): void {
  if (code !== 'NOT_AUTHORIZED') return
  refusedAt = performance.now()
  if (platform === 'android') runs = false
  if (!begun) return
  begun = false
  order(stop)
  tellEnd()
}

function tellEnd(): void {
  for (const { ended } of listeners) ended()
}
