/** Above and below the screen by about one height; what lies beside it, in another pane, waits. */
const margin = '800px 0px'

const waiting = new WeakMap<Element, () => void>()
let observer: IntersectionObserver | undefined

function observe(entries: IntersectionObserverEntry[]): void {
  for (const { isIntersecting, target } of entries) {
    if (!isIntersecting) continue
    waiting.get(target)?.()
    forgetNear(target)
  }
}

/** Calls once, when the element has come near the screen, in whatever it scrolls. */
export function whenNear(element: Element, arrived: () => void): void {
  if (!('IntersectionObserver' in window)) return arrived()
  const options = { rootMargin: margin, scrollMargin: margin }
  observer ??= new IntersectionObserver(observe, options)
  waiting.set(element, arrived)
  observer.observe(element)
}

export function forgetNear(element: Element): void {
  waiting.delete(element)
  observer?.unobserve(element)
}
