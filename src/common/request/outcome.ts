import type { HttpFailure } from '@/runtime/http'

export interface OutcomeHandlers<Response> {
  /** An answer arrived, whatever it says. */
  success?(response: Response): void
  /** No answer arrived. */
  fail?(failure: HttpFailure): void
  /** Called last, in every case. */
  complete?(outcome: Response | HttpFailure): void
}

/** Waits for a request and tells its outcome to the caller's handlers as well. */
export async function tellOutcome<Response>(
  sending: Promise<Response>,
  handlers: OutcomeHandlers<Response>,
): Promise<Response> {
  let outcome: Response | HttpFailure | undefined
  try {
    const response = await sending.catch((failure: HttpFailure) => {
      outcome = failure
      handlers.fail?.(failure)
      throw failure
    })
    outcome = response
    handlers.success?.(response)
    return response
  } finally {
    handlers.complete?.(outcome!)
  }
}
