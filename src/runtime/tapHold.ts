import { frameDrawn } from './frameDrawn.ts'
import { isHeardTap } from './heardTap.ts'

/** Nobody answers sooner to what has come, in ms. */
const REACTION = 200
/** Whoever taps on does so within this time, in ms, and at the same place, within so many px. */
const TAPPING_ON = 600
const SAME_PLACE = 40
/** Two taps on the arrow are one where they come faster, in ms. */
const DOUBLE_TAP = 300
/** Even a busy phone tells of a touch by then; one that has slept may give it a time of long ago. */
const LONGEST_WAIT = 5000

/** A finger that came down earlier means what lay there before: on the page, and everywhere. */
const begins = { onPage: 0, everywhere: 0 }
/** The page on top has been there before. */
let isBack = false

/**
 * Call it when something opens or closes over a page, or a button turns into another: a finger that taps on must
 * not hit what is there now.
 */
export const holdTaps = () => void beginWhenSeen('everywhere')

/** The same for a page that has come, or come back; the tab bar stays free. */
export function holdPageTaps(cameBack: boolean): void {
  isBack = cameBack
  void beginWhenSeen('onPage')
}

async function beginWhenSeen(where: keyof typeof begins): Promise<void> {
  begins[where] = Infinity
  await frameDrawn()
  begins[where] = performance.now() + REACTION
}

interface Place {
  x: number
  y: number
}

interface Finger extends Place {
  down: number
  /** When the first one came down of those that tap on here: all of them mean what lay there then. */
  since: number
  /** When it came down or left by the clock of touches, which may differ from the page's. */
  stamp: number
}

/** In the order they came down: a busy page hears of several before the first one clicks. */
let fingers: Finger[] = []
/** The one whose click was the last to count. */
let counted: Finger | undefined

const isNear = (one: Place, other: Place) =>
  Math.hypot(one.x - other.x, one.y - other.y) < SAME_PLACE

/** The last one at this place until then: a click of an iPhone may not say whose it is, nor when it was. */
function fingerOf(event: Event): Finger | undefined {
  const time = timeOf(event)
  // A click of much later came without one.
  fingers = fingers.filter(({ down }) => time < down + 2 * LONGEST_WAIT)
  return fingers.findLast(
    (finger) => finger.down <= time && (!(event instanceof MouseEvent) || isNear(finger, event)),
  )
}

/** Whether this was meant for what lay there before. */
export function isStray(event: Event): boolean {
  const target = event.target as Element
  const finger = fingerOf(event)
  // Whoever taps on there wants to go further back, seen or unseen, unless something lay over it.
  if (
    isBack &&
    target.closest('[aria-label="返回"]') &&
    finger &&
    finger.since >= begins.everywhere
  )
    return Boolean(counted && isNear(counted, finger) && finger.down < counted.down + DOUBLE_TAP)
  return (finger?.since ?? timeOf(event)) < beginOf(target)
}

/** For tests: whether a tap, wherever it comes, could be passed over now. */
export function holdsTaps(): boolean {
  const now = performance.now()
  const begin = Math.max(begins.onPage, begins.everywhere)
  const finger = fingers.at(-1)
  return now < begin || Boolean(finger && finger.since < begin && now < finger.stamp + TAPPING_ON)
}

const beginOf = (target: Element) =>
  target.closest('.tab-bar') ? begins.everywhere : Math.max(begins.onPage, begins.everywhere)

/** The time of the touch itself: a busy page hears of it late. */
function timeOf({ timeStamp }: Event): number {
  const now = performance.now()
  return timeStamp > now - LONGEST_WAIT ? Math.min(timeStamp, now) : now
}

function comesDown(event: PointerEvent): Finger {
  const { x, y, timeStamp: stamp } = event
  const down = timeOf(event)
  const before = fingers.at(-1)
  const tapsOn = before && isNear(before, event) && stamp < before.stamp + TAPPING_ON
  return { x, y, down, since: tapsOn ? before.since : down, stamp }
}

/** Stray taps reach nothing. It must hear them first. */
export function stopStrayTaps(): void {
  const hear = <Type extends keyof WindowEventMap>(
    type: Type,
    hearer: (event: WindowEventMap[Type]) => void,
  ) => addEventListener(type, hearer, { capture: true })

  hear('pointerdown', (event) => fingers.push(comesDown(event)))
  hear('pointerup', (event) => {
    const finger = fingerOf(event)
    if (finger) finger.stamp = event.timeStamp
  })
  // Whoever swipes means what is there now: no tap belongs to it, or goes on from one before it.
  hear('pointercancel', () => Object.assign(fingers.at(-1) ?? {}, { x: Infinity }))
  // Neither does a field take the focus, nor does another one lose it.
  hear('mousedown', (event) => isStray(event) && event.preventDefault())
  hear('click', (event) => {
    if (isHeardTap(event)) return
    if (isStray(event)) {
      event.preventDefault()
      event.stopImmediatePropagation()
    } else counted = fingerOf(event) ?? counted
  })
}
