import { reactive, watch } from 'vue'
import { currentPage } from '@/runtime/pages'

export interface SubmitGuard {
  /** For the button to show. */
  busy: boolean
  /** Runs a submission unless one is running or has succeeded; a refusal allows another try. */
  run(submit: () => Promise<unknown>, refused?: (reason: unknown) => void): Promise<void>
  /** Allows another submission although the page stays open. */
  free(): void
}

/**
 * Keeps a second tap from submitting twice: busy until the page is left, or until the answer refuses.
 *
 *     data: () => ({ payment: submitGuard() }),
 *     pay() { return this.payment.run(async () => { await this.$R.postData(address, { data }); this.goBack() }) }
 */
export function submitGuard(): SubmitGuard {
  const guard: SubmitGuard = reactive({
    busy: false,
    async run(submit: () => Promise<unknown>, refused?: (reason: unknown) => void) {
      if (guard.busy) return
      guard.busy = true
      const page = currentPage()
      try {
        await submit()
      } catch (reason) {
        guard.busy = false
        if (reason instanceof Error) console.error(reason)
        refused?.(reason)
        return
      }
      if (guard.busy) whenLeft(page, guard.free)
    },
    free() {
      guard.busy = false
    },
  })
  return guard
}

function whenLeft(page: ReturnType<typeof currentPage>, act: () => void): void {
  const stop = watch(
    () => currentPage() !== page,
    (left) => {
      if (!left) return
      act()
      queueMicrotask(() => stop())
    },
    { immediate: true },
  )
}
