import { frameDrawn } from './frameDrawn.ts'
import { isHeardTap } from './heardTap.ts'

/** Whoever taps on does so within this time. */
const TAPPING_ON = 400
/** Enough for the second tap of two quick ones. */
const SECOND_TAP = 300
/** Even a busy phone tells of a touch by then; one that has slept may give it a time of long ago. */
const LONGEST_WAIT = 5000

/** A finger that comes down before `end` means what lay there before; whoever taps on puts the end off by `pause`. */
const onPage = { end: 0, pause: 0 }
const everywhere = { end: 0, pause: 0 }

/**
 * Call it when something opens or closes over a page, or a button turns into another: a finger that taps on must
 * not hit what is there now.
 */
export const holdTaps = () => void untilSeen(everywhere)

/** The same for a page that has come; the tab bar stays free. */
export const holdPageTaps = () => void untilSeen(onPage)

/** Whoever taps on where a page has come back may want to go further back. */
export function holdSecondTap(): void {
  Object.assign(onPage, { end: performance.now() + SECOND_TAP, pause: 0 })
}

async function untilSeen(hold: typeof onPage): Promise<void> {
  Object.assign(hold, { end: Infinity, pause: TAPPING_ON })
  await frameDrawn()
  hold.end = performance.now() + TAPPING_ON
}

/** Whether a tap of now would be passed over. */
export const holdsTaps = () => performance.now() < Math.max(onPage.end, everywhere.end)

/** When the last finger came down, until it has clicked. */
let finger = Infinity

/** Whether this was meant for what lay there before. */
export function isStray(event: Event): boolean {
  const isFree = (event.target as Element).closest('.tab-bar')
  const end = isFree ? everywhere.end : Math.max(onPage.end, everywhere.end)
  // A busy page may have heard of the next finger before this one clicks.
  return Math.min(finger, timeOf(event)) < end
}

/** The time of the touch itself: a busy page hears of it late. */
function timeOf({ timeStamp }: Event): number {
  const now = performance.now()
  return timeStamp > now - LONGEST_WAIT ? Math.min(timeStamp, now) : now
}

/** Stray taps reach nothing. It must hear them first. */
export function stopStrayTaps(): void {
  const hear = <Type extends keyof WindowEventMap>(
    type: Type,
    hearer: (event: WindowEventMap[Type]) => void,
  ) => addEventListener(type, hearer, { capture: true })

  hear('pointerdown', (event) => (finger = timeOf(event)))
  // Whoever swipes means what is there now.
  hear('pointercancel', () => (finger = Infinity))
  hear('pointerup', (event) => {
    for (const hold of [onPage, everywhere]) {
      if (finger < hold.end) hold.end = Math.max(hold.end, timeOf(event) + hold.pause)
    }
  })
  // Neither does a field take the focus, nor does another one lose it.
  hear('mousedown', (event) => isStray(event) && event.preventDefault())
  hear('click', (event) => {
    if (isStray(event) && !isHeardTap(event)) {
      event.preventDefault()
      event.stopImmediatePropagation()
    }
    if (finger < timeOf(event)) finger = Infinity
  })
}
