/** A loading sign that comes and goes below the rows is no higher. */
const LOADING_SIGN = 120

/**
 * Tells when the end of a scroller's content comes near, again and again while the content does not
 * even fill the scroller. Call the returned function to stop.
 */
export function watchBottom(
  scroller: HTMLElement,
  distance: number,
  reached: () => void,
): () => void {
  let wasNear = false
  /** How high the content was when more was asked for; what only loads does not count as more. */
  let askedAt = 0

  const isNear = () =>
    scroller.clientHeight > 0 &&
    scroller.scrollHeight - scroller.clientHeight - scroller.scrollTop <= distance

  function ask(): void {
    askedAt = scroller.scrollHeight
    reached()
  }

  function scrolled(): void {
    const near = isNear()
    if (near && !wasNear) ask()
    wasNear = near
  }

  const resizes = new ResizeObserver(() => {
    if (scroller.scrollHeight < askedAt - LOADING_SIGN) askedAt = 0
    wasNear &&= isNear()
    if (isNear() && scroller.scrollHeight > askedAt) ask()
  })
  const children = new MutationObserver(observe)

  function observe(): void {
    resizes.disconnect()
    for (const child of scroller.children) resizes.observe(child)
  }

  observe()
  children.observe(scroller, { childList: true })
  scroller.addEventListener('scroll', scrolled, { passive: true })
  return () => {
    resizes.disconnect()
    children.disconnect()
    scroller.removeEventListener('scroll', scrolled)
  }
}
