import { markRaw, shallowReactive, type Component } from 'vue'
import { loadOnTap } from './loadOnTap.ts'
import { currentPage } from './pages.ts'
import { holdTaps } from './tapHold.ts'

interface Overlay {
  component: Component
  props: Record<string, unknown>
  close(answer?: unknown): void
}

/** The views that lie over the page on top; `shell/Overlays.vue` draws them. */
export const overlays = shallowReactive<Overlay[]>([])

/**
 * Shows a full-screen view over the page until it emits `close`. Resolves what it sent along, or
 * undefined when the user left it by the back key or for another page. One that is a sheet of the control kit holds
 * taps by itself, as it comes and as it begins to go.
 */
export async function showOverlay<Answer = void>(
  load: () => Promise<{ default: Component }>,
  props: Record<string, unknown> = {},
  { isSheet = false } = {},
): Promise<Answer | undefined> {
  const page = currentPage()
  const view = await loadOnTap(load)
  if (!view || page !== currentPage()) return undefined
  // What is filmed or chosen there belongs to the page.
  if (page) page.touched = true
  return new Promise((resolve) => {
    const overlay: Overlay = {
      component: markRaw(view.default),
      props,
      close(answer) {
        const position = overlays.indexOf(overlay)
        if (position >= 0) {
          overlays.splice(position, 1)
          if (!isSheet) holdTaps()
        }
        resolve(answer as Answer | undefined)
      },
    }
    overlays.push(overlay)
    if (!isSheet) holdTaps()
  })
}

/** The page below has been left or covered. */
export function leaveOverlays(): void {
  while (overlays.length) overlays.at(-1)!.close()
}
