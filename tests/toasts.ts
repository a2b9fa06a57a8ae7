import type { Page } from '@playwright/test'

/**
 * Short texts are gone before a busy machine looks again. Here each leaves a copy that stays for longer:
 * until the next one comes, or a tap.
 */
export async function keepToasts(page: Page): Promise<void> {
  await page.addInitScript(() => {
    const LONGEST = 3000
    let copy: HTMLElement | undefined
    let isTapped = false
    const forget = () => copy?.remove()
    const toastIn = (nodes: NodeList) =>
      [...nodes].find(
        (node): node is HTMLElement =>
          node instanceof HTMLElement && node.matches('.prompt-mask:has(> [role="alert"])'),
      )
    addEventListener(
      'click',
      () => {
        forget()
        isTapped = true
        setTimeout(() => (isTapped = false))
      },
      true,
    )
    new MutationObserver((changes) => {
      for (const { addedNodes, removedNodes } of changes) {
        const added = toastIn(addedNodes)
        const removed = toastIn(removedNodes)
        if (added && added !== copy) forget()
        if (!removed || removed === copy || isTapped) continue
        copy = removed.cloneNode(true) as HTMLElement
        document.body.append(copy)
        setTimeout(forget, LONGEST)
      }
    }).observe(document, { childList: true, subtree: true })
  })
}
