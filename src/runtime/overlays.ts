import { markRaw, shallowReactive, type Component } from 'vue'

interface Overlay {
  component: Component
  props: Record<string, unknown>
  close(answer?: unknown): void
}

/** The views that lie over the pages; `shell/Overlays.vue` draws them. */
export const overlays = shallowReactive<Overlay[]>([])

/**
 * Shows a full-screen view over the pages until it emits `close`. Resolves what it sent along,
 * or undefined when the user left it by the back key.
 */
export async function showOverlay<Answer = void>(
  load: () => Promise<{ default: Component }>,
  props: Record<string, unknown> = {},
): Promise<Answer | undefined> {
  const component = markRaw((await load()).default)
  return new Promise((resolve) => {
    const overlay: Overlay = {
      component,
      props,
      close(answer) {
        const position = overlays.indexOf(overlay)
        if (position >= 0) overlays.splice(position, 1)
        resolve(answer as Answer | undefined)
      },
    }
    overlays.push(overlay)
  })
}
