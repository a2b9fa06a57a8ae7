/** Above and below the screen by about one height; what lies beside it, in another pane, waits. */
const margin = '800px 0px'

const waiting = new WeakMap<Element, () => void>()
let screen: IntersectionObserver | undefined

/** Without a root it looks from the screen. */
function observerFrom(root: Element | null): IntersectionObserver {
  return new IntersectionObserver(observe, { root, rootMargin: margin, scrollMargin: margin })
}

function observe(entries: IntersectionObserverEntry[], observer: IntersectionObserver): void {
  for (const { isIntersecting, target } of entries) {
    if (!isIntersecting) continue
    observer.unobserve(target)
    waiting.get(target)?.()
    waiting.delete(target)
  }
}

/** Calls once, when the element has come near the screen, in whatever it scrolls. */
export function whenNear(element: Element, arrived: () => void): void {
  if (!('IntersectionObserver' in window)) return arrived()
  waiting.set(element, arrived)
  screen ??= observerFrom(null)
  screen.observe(element)
  if (!('scrollMargin' in IntersectionObserver.prototype)) void observeFromScroller(element)
}

export function forgetNear(element: Element): void {
  waiting.delete(element)
  screen?.unobserve(element)
}

/**
 * Older engines know a margin only for what they look from. The screen alone would see a thing when it is
 * there, and so its scroller looks out for it, too, as soon as that is on the screen itself.
 */
async function observeFromScroller(element: Element): Promise<void> {
  const scroller = scrollerOf(element)
  if (!scroller) return
  if (!scrollers.has(scroller)) scrollers.set(scroller, observerOnceShown(scroller))
  const observer = await scrollers.get(scroller)!
  if (waiting.has(element)) observer.observe(element)
}

const scrollers = new WeakMap<Element, Promise<IntersectionObserver>>()

/** What scrolls up and down around it; a strip that is pushed sideways does not count. */
function scrollerOf({ parentElement }: Element): Element | null {
  if (!parentElement) return null
  const { overflowX, overflowY } = getComputedStyle(parentElement)
  return overflowX === 'hidden' && overflowY === 'auto' ? parentElement : scrollerOf(parentElement)
}

function observerOnceShown(scroller: Element): Promise<IntersectionObserver> {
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
