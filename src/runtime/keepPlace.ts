interface Place {
  /** What stands at the scroller's upper edge. */
  shown: HTMLElement
  /** Where that begins. */
  top: number
  scrollTop: number
}

/** Where the reader is in each page and pane that was scrolled. */
const places = new Map<Element, Place>()

/**
 * Holds what the reader sees when something comes or goes above it, new posts for instance. Chromium does so by
 * itself.
 */
export function keepPlaces(): void {
  if (CSS.supports('overflow-anchor', 'auto')) return
  const noteScrolled = ({ target }: Event) => {
    const isOurs = (target as Element).matches?.('.page-frame__scroller, .scroll-pane')
    if (isOurs) note(target as Element)
  }
  addEventListener('scroll', noteScrolled, { capture: true, passive: true })
  const restoreAll = () => places.forEach(restore)
  new MutationObserver(restoreAll).observe(document.body, { childList: true, subtree: true })
  // A picture takes its room only now.
  addEventListener('load', restoreAll, { capture: true })
}

function note(scroller: Element): void {
  const { scrollTop } = scroller
  const shown = scrollTop > 0 && atUpperEdge(scroller)
  if (shown) places.set(scroller, { shown, top: topOf(shown), scrollTop })
  else places.delete(scroller)
}

/** The smallest part that begins at the edge or goes across it. */
function atUpperEdge(scroller: Element): HTMLElement | undefined {
  const edge = scroller.getBoundingClientRect().top
  const reachesIn = (part: Element): part is HTMLElement =>
    part instanceof HTMLElement &&
    part.getBoundingClientRect().bottom > edge &&
    !/fixed|sticky/.test(getComputedStyle(part).position)

  let shown: HTMLElement | undefined
  let next = [...scroller.children].find(reachesIn)
  while (next) {
    shown = next
    const isWithin = shown.getBoundingClientRect().top > edge
    next = isWithin ? undefined : [...shown.children].find(reachesIn)
  }
  return shown
}

/** Counts neither what is scrolled nor what an animation moves. */
function topOf({ offsetTop, offsetParent }: HTMLElement): number {
  return offsetTop + (offsetParent ? topOf(offsetParent as HTMLElement) : 0)
}

function restore({ shown, top, scrollTop }: Place, scroller: Element): void {
  if (!scroller.isConnected) return void places.delete(scroller)
  if (!scroller.clientHeight) return
  // Where the app itself has scrolled meanwhile, that counts.
  if (scroller.scrollTop === scrollTop && shown.getClientRects().length) {
    const shift = topOf(shown) - top
    // An iPhone ends the swing of a finger's push whenever the place is set.
    if (shift) scroller.scrollTop += shift
  }
  note(scroller)
}
