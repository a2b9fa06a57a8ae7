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

interface Finger {
  x: number
  y: number
  /** When it came down, and when it left. */
  down: number
  up: number
  /** It follows one that meant what lay there before. */
  tapsOn: boolean
  /** It makes one tap with the one before. */
  isSecond: boolean
}

/** The last one that came down, until it has clicked. */
let finger: Finger | undefined
/** The last one that has left. */
let former: Finger | undefined

/** Whether this was meant for what lay there before. */
export function isStray(event: Event): boolean {
  const target = event.target as Element
  // Whoever taps on there wants to go further back, seen or unseen.
  if (isBack && finger && target.closest('[aria-label="返回"]')) return finger.isSecond
  return Boolean(finger?.tapsOn) || (finger?.down ?? timeOf(event)) < beginOf(target)
}

/** For tests: whether a tap, wherever it comes, could be passed over now. */
export function holdsTaps(): boolean {
  const now = performance.now()
  const begin = Math.max(begins.onPage, begins.everywhere)
  return now < begin || Boolean(former && mayTapOn(former, now, begin))
}

const beginOf = (target: Element) =>
  target.closest('.tab-bar') ? begins.everywhere : Math.max(begins.onPage, begins.everywhere)

const mayTapOn = ({ up, down, tapsOn }: Finger, time: number, begin: number) =>
  time < up + TAPPING_ON && (tapsOn || down < begin)

/** The time of the touch itself: a busy page hears of it late. */
function timeOf({ timeStamp }: Event): number {
  const now = performance.now()
  return timeStamp > now - LONGEST_WAIT ? Math.min(timeStamp, now) : now
}

function comesDown(event: PointerEvent): Finger {
  const { x, y, target } = event
  const down = timeOf(event)
  const before = former && Math.hypot(x - former.x, y - former.y) < SAME_PLACE ? former : undefined
  return {
    x,
    y,
    down,
    up: Infinity,
    tapsOn: Boolean(before && mayTapOn(before, down, beginOf(target as Element))),
    isSecond: Boolean(before && down < before.down + DOUBLE_TAP),
  }
}

/** Stray taps reach nothing. It must hear them first. */
export function stopStrayTaps(): void {
  const hear = <Type extends keyof WindowEventMap>(
    type: Type,
    hearer: (event: WindowEventMap[Type]) => void,
  ) => addEventListener(type, hearer, { capture: true })

  hear('pointerdown', (event) => (finger = comesDown(event)))
  hear('pointerup', (event) => {
    if (finger) former = Object.assign(finger, { up: timeOf(event) })
  })
  // Whoever swipes means what is there now.
  hear('pointercancel', () => (finger = former = undefined))
  // Neither does a field take the focus, nor does another one lose it.
  hear('mousedown', (event) => isStray(event) && event.preventDefault())
  hear('click', (event) => {
    if (isStray(event) && !isHeardTap(event)) {
      event.preventDefault()
      event.stopImmediatePropagation()
    }
    // A busy page may have heard of the next finger already.
    if (finger && finger.down < timeOf(event)) finger = undefined
  })
}
