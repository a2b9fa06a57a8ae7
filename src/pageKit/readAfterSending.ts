import { watch } from 'vue'
import { type AnyComponent, pageOf } from '@/runtime/pages'
import { rememberSubmissions } from '@/runtime/unsent'

/**
 * Reads again what a part of a page shows when the page comes back and something was sent meanwhile: the member may
 * have joined, paid or published there. For `created`.
 */
export function readAfterSending(part: AnyComponent, readAgain: () => unknown): void {
  let hasSent = rememberSubmissions()
  watch(
    () => pageOf(part)?.shown && hasSent(),
    (isDue) => {
      if (!isDue) return
      hasSent = rememberSubmissions()
      readAgain()
    },
  )
}
