import { markRaw, shallowReactive, type Component } from 'vue'
import { loadLazily } from './lazyCode.ts'
import { currentPage } from './pages.ts'
import { hideLoading, prompts, showLoading, showToast } from './prompts.ts'

interface Overlay {
  component: Component
  props: Record<string, unknown>
  close(answer?: unknown): void
}

/** The views that lie over the page on top; `shell/Overlays.vue` draws them. */
export const overlays = shallowReactive<Overlay[]>([])

/**
 * Shows a full-screen view over the page until it emits `close`. Resolves what it sent along, or
 * undefined when the user left it by the back key or for another page.
 */
export async function showOverlay<Answer = void>(
  load: () => Promise<{ default: Component }>,
  props: Record<string, unknown> = {},
): Promise<Answer | undefined> {
  const page = currentPage()
  const component = await loadView(load)
  if (!component || page !== currentPage()) return undefined
  // What is filmed or chosen there belongs to the page.
  if (page) page.touched = true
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

async function loadView(load: () => Promise<{ default: Component }>) {
  const isFirstToWait = !prompts.loading
  if (isFirstToWait) showLoading()
  try {
    return markRaw((await loadLazily(load)).default)
  } catch (error) {
    console.error('A view could not be loaded', error)
    void showToast('加载失败，请检查网络')
    return undefined
  } finally {
    if (isFirstToWait) hideLoading()
  }
}

/** The page below has been left or covered. */
export function leaveOverlays(): void {
  while (overlays.length) overlays.at(-1)!.close()
}
