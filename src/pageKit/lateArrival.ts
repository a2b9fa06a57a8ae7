import { isUnanswered, recordOf } from '@/common/answers'
import { inTime } from '@/runtime/inTime'
import { pause } from '@/runtime/pause'

/*
 * When the connection breaks under a request, or somebody gives up waiting for its answer, it may have got through:
 * the back end may act on it only some seconds later. Until then nobody sends the same again.
 */

/** Whether a client rejected because the connection broke. */
export const isCutOff = (reason: unknown) => isUnanswered(reason) && reason.unanswered === 'cut off'

/** Whether a client rejected because the phone has given up waiting. */
export const isTimedOut = (reason: unknown) =>
  isUnanswered(reason) && reason.unanswered === 'timed out'

const GATEWAY_TIMEOUT = 504

/** Whether a client rejected because the connection broke, or the phone or a gateway gave up waiting. */
export const mayStillCount = (reason: unknown) =>
  isCutOff(reason) || isTimedOut(reason) || recordOf(reason)?.statusCode === GATEWAY_TIMEOUT

const ARRIVAL_TIME = 10_000
const LOOKING_PAUSE = 1000

/** Goes on evenly while the app runs, whoever sets the phone's clock. */
export const steadyNow = () => performance.timeOrigin + performance.now()

/** Whether a request may still count that was given up at this time; undefined where it was not. */
export const mayStillArrive = (cutOff: number | undefined) =>
  cutOff !== undefined && Math.abs(steadyNow() - cutOff) < ARRIVAL_TIME

/** Looks for what became of a request, once a second for as long as it may still arrive. */
export async function lookUntilKnown<Known extends { state: string }>(
  look: () => Promise<Known>,
): Promise<Exclude<Known, { state: 'just cut off' }>> {
  for (;;) {
    const known = await look()
    if (known.state !== 'just cut off') return known as Exclude<Known, { state: 'just cut off' }>
    await pause(LOOKING_PAUSE)
  }
}

/** Whether a request that was just given up counts after all; asks for as long as it may still do so. */
export async function countsLate(hasCounted: () => Promise<boolean | undefined>): Promise<boolean> {
  const givenUp = steadyNow()
  const looking = lookUntilKnown(async () => {
    if (await hasCounted()) return { state: 'counted' }
    return { state: mayStillArrive(givenUp) ? 'just cut off' : 'none' }
  })
  const known = await inTime(looking, ARRIVAL_TIME).catch(() => undefined)
  return known?.state === 'counted'
}
