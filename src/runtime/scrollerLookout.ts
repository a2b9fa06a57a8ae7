type Maker = (root: Element) => IntersectionObserver

const scrollers = new WeakMap<Element, Promise<IntersectionObserver>>()

/**
 * For engines whose screen would see a thing only when it is there: its scroller looks out for it, too, as soon as
 * that is on the screen itself.
 */
export function observerOfScroller(
  element: Element,
  observerFrom: Maker,
): Promise<IntersectionObserver> | undefined {
  const scroller = scrollerOf(element)
  if (!scroller) return undefined
  if (!scrollers.has(scroller)) scrollers.set(scroller, observerOnceShown(scroller, observerFrom))
  return scrollers.get(scroller)
}

/** What scrolls up and down around it; a strip that is pushed sideways does not count. */
function scrollerOf({ parentElement }: Element): Element | null {
  if (!parentElement) return null
  const { overflowX, overflowY } = getComputedStyle(parentElement)
  return overflowX === 'hidden' && overflowY === 'auto' ? parentElement : scrollerOf(parentElement)
}

function observerOnceShown(scroller: Element, observerFrom: Maker): Promise<IntersectionObserver> {
  return new Promise((resolve) => {
    const look: IntersectionObserverCallback = (entries, observer) => {
      if (!entries.some(({ isIntersecting }) => isIntersecting)) return
      observer.disconnect()
      resolve(observerFrom(scroller))
    }
    // A pane that only touches the screen's edge is still beside it.
    new IntersectionObserver(look, { rootMargin: '0px -1px' }).observe(scroller)
  })
}
