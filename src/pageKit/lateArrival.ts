import { isUnanswered, recordOf } from '@/common/answers'
import { TIMED_OUT } from '@/runtime/http'

/*
 * When the connection breaks under a request, it may have got through: the back end may act on it only some
 * seconds later. Until then nobody sends the same again.
 */

/**
 * Whether a client rejected because the connection broke. That is not so where the phone has given up waiting, or
 * where a server said in `noAnswer` that it failed.
 */
export const isCutOff = (reason: unknown) =>
  isUnanswered(reason) && recordOf(reason)!.errMsg !== TIMED_OUT && !('msg' in recordOf(reason)!)

const ARRIVAL_TIME = 10_000
const LOOKING_PAUSE = 1000

/** Goes on evenly while the app runs, whoever sets the phone's clock. */
export const steadyNow = () => performance.timeOrigin + performance.now()

/** Whether a request may still arrive whose connection broke at this time; undefined where it did not break. */
export const mayStillArrive = (cutOff: number | undefined) =>
  cutOff !== undefined && Math.abs(steadyNow() - cutOff) < ARRIVAL_TIME

/** Looks for what became of a request, once a second for as long as it may still arrive. */
export async function lookUntilKnown<Known extends { state: string }>(
  look: () => Promise<Known>,
): Promise<Exclude<Known, { state: 'just cut off' }>> {
  for (;;) {
    const known = await look()
    if (known.state !== 'just cut off') return known as Exclude<Known, { state: 'just cut off' }>
    await new Promise((resolve) => setTimeout(resolve, LOOKING_PAUSE))
  }
}
