import { reactive } from 'vue'

export interface SubmitGuard {
  /** For the button to show. */
  busy: boolean
  /**
   * Runs a submission unless one is running or has succeeded; a refusal allows another try. Who asks while
   * one is running waits for its end.
   */
  run(submit: () => Promise<unknown>, refused?: (reason: unknown) => void): Promise<void>
  /** Allows another submission although the page stays open. */
  free(): void
}

/**
 * Keeps a second tap from submitting twice: busy until the answer refuses. What was accepted stays so,
 * also when the page shows again; a page that goes on after a success calls `free`.
 *
 *     data: () => ({ payment: submitGuard() }),
 *     pay() { return this.payment.run(async () => { await this.$R.postData(address, { data }); this.goBack() }) }
 */
export function submitGuard(): SubmitGuard {
  let running = Promise.resolve()

  const guard: SubmitGuard = reactive({
    busy: false,
    run(submit: () => Promise<unknown>, refused?: (reason: unknown) => void) {
      if (!guard.busy) running = send(submit, refused)
      return running
    },
    free() {
      guard.busy = false
    },
  })

  async function send(submit: () => Promise<unknown>, refused?: (reason: unknown) => void) {
    guard.busy = true
    try {
      await submit()
    } catch (reason) {
      guard.busy = false
      if (reason instanceof Error) console.error(reason)
      refused?.(reason)
    }
  }

  return guard
}
