import { onBeforeUnmount, shallowRef, watch } from 'vue'
import { bus } from '@/runtime/bus'
import { type AnyComponent, type OpenPage, pageOf } from '@/runtime/pages'

/**
 * Reads again what a part of a page shows once the page is seen after something was sent from another one: the member
 * may have joined, paid or published there. For `created`.
 */
export function readAfterSending(part: AnyComponent, readAgain: () => unknown): void {
  const isDue = shallowRef(false)
  onBeforeUnmount(
    bus.on('submission_ended', (sender?: OpenPage) => {
      if (sender !== pageOf(part)) isDue.value = true
    }),
  )
  watch(
    () => isDue.value && pageOf(part)?.shown,
    (isSeen) => {
      if (!isSeen) return
      isDue.value = false
      readAgain()
    },
  )
}
