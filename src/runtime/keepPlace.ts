interface Place {
  /** What stands at the scroller's upper edge. */
  shown: Element
  /** How far below that edge it begins, in px. */
  below: number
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
    if (target instanceof Element && target.matches('.page-frame__scroller, .scroll-pane'))
      note(target)
  }
  addEventListener('scroll', noteScrolled, { capture: true, passive: true })
  new MutationObserver(() => places.forEach(restore)).observe(document.body, {
    childList: true,
    subtree: true,
  })
}

function note(scroller: Element): void {
  const { scrollTop } = scroller
  const shown = scrollTop > 0 && atUpperEdge(scroller)
  if (shown) places.set(scroller, { shown, below: topOf(shown) - topOf(scroller), scrollTop })
  else places.delete(scroller)
}

/** The smallest part that begins at the edge or goes across it. */
function atUpperEdge(scroller: Element): Element | undefined {
  const edge = topOf(scroller)
  let shown: Element | undefined
  for (let next: Element | undefined = scroller; next;) {
    shown = next
    if (topOf(shown) > edge) break
    next = [...shown.children].find(
      (child) => child.getBoundingClientRect().bottom > edge && moves(child),
    )
  }
  return shown === scroller ? undefined : shown
}

const topOf = (element: Element) => element.getBoundingClientRect().top

const moves = (element: Element) => !/fixed|sticky/.test(getComputedStyle(element).position)

function restore({ shown, below, scrollTop }: Place, scroller: Element): void {
  if (!scroller.isConnected) return void places.delete(scroller)
  if (!scroller.clientHeight) return
  // Somebody else has chosen another place.
  if (scroller.scrollTop === scrollTop && shown.getClientRects().length) {
    const shift = topOf(shown) - topOf(scroller) - below
    // An iPhone ends the swing of a finger's push whenever the place is set.
    if (Math.abs(shift) >= 1) scroller.scrollTop += shift
  }
  note(scroller)
}
