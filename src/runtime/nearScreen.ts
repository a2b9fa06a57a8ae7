import { loadLazily } from './lazyCode.ts'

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
  if (!('scrollMargin' in IntersectionObserver.prototype)) void lookFromScroller(element)
}

export function forgetNear(element: Element): void {
  waiting.delete(element)
  screen?.unobserve(element)
}

/** Older engines know a margin only for what they look from; where this code does not come, the screen will do. */
async function lookFromScroller(element: Element): Promise<void> {
  const code = await loadLazily(() => import('./scrollerLookout.ts')).catch(() => undefined)
  const observer = await code?.observerOfScroller(element, observerFrom)
  if (waiting.has(element)) observer?.observe(element)
}
