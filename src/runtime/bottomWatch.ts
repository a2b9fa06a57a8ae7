import { nextTick } from 'vue'

/** A finger that moves up so far wants to see more. */
const PULL = 30

/** The scrollers in use; each asks for more when its end is near. */
const watched = new Set<() => void>()

/**
 * Tells when the end of a scroller's content comes near, and when somebody pulls on there. Call the
 * returned function to stop.
 */
export function watchBottom(
  scroller: HTMLElement,
  distance: number,
  reached: () => void,
): () => void {
  /** A scroll tells only once that the end is near. */
  let wasNear = false
  /** Where the finger came down; absent once its pull has counted. */
  let startY: number | undefined

  /** A hidden scroller has no height. */
  const isNear = () =>
    scroller.clientHeight > 0 &&
    scroller.scrollHeight - scroller.clientHeight - scroller.scrollTop <= distance

  function ask(): void {
    wasNear = isNear()
    if (wasNear) reached()
  }

  const listeners = {
    scroll() {
      if (!wasNear) ask()
      else wasNear = isNear()
    },
    touchstart({ touches }: TouchEvent) {
      startY = touches[0].clientY
    },
    touchmove({ touches }: TouchEvent) {
      if (startY === undefined || startY - touches[0].clientY < PULL) return
      startY = undefined
      ask()
    },
  }

  watched.add(ask)
  for (const [event, listener] of Object.entries(listeners)) {
    scroller.addEventListener(event, listener as EventListener, { passive: true })
  }
  return () => {
    watched.delete(ask)
    for (const [event, listener] of Object.entries(listeners)) {
      scroller.removeEventListener(event, listener as EventListener)
    }
  }
}

/** Call it when rows have come: where they do not fill the screen, more are asked for. */
export function fillScreen(): void {
  void nextTick(() => watched.forEach((ask) => ask()))
}
