import { toRaw } from 'vue'
import { storedUserInfo } from '@/common/userInfo'
import { inTime } from '@/runtime/inTime'
import { storage } from '@/runtime/storage'
import { type RunProgress, type RunSession, RunState } from './progress'
import { changeRunner, OTHERS, RUN_KEYS, RUN_PARTS, savedRun, waitingWith } from './savedRun'

/** So long a runner waits for a phone that does not answer. */
const PATIENCE = 1000

/** Reads the run anew that is known here: another tab of the browser may have uploaded it, or given it up. */
export async function refreshRun(): Promise<void> {
  if (savedRun()) await inTime(storage.refresh(...RUN_KEYS), PATIENCE).catch(() => {})
}

/** A run that has ended and only waits for its upload. */
export const isStopped = ({ endTime }: Pick<RunProgress, 'endTime'>) => endTime > 0

export function hasUnsentRun(): boolean {
  const run = savedRun()
  return Boolean(run && isStopped(run))
}

/**
 * Keeps the run where a crash cannot reach it; one that is still going on comes back paused. The
 * track is long and is written only with a new point.
 */
export function saveRun(session: RunSession, trackChanged = true): void {
  const { stepFrequencies, ...run } = session.run
  const { id } = storedUserInfo()
  // Somebody else has logged in over the run, which waits as it was saved last.
  if (id && id !== run.member_id) return
  changeRunner()
  const stored = storage.get<RunProgress>(RUN_PARTS.base)
  // The phone may have read an earlier run only during the countdown: it waits, also if the login has ended. One that
  // ends may get another start.
  if (stored && stored.startTime !== run.startTime && !isStopped(run))
    storage.set(OTHERS, waitingWith(storage))
  storage.set(RUN_PARTS.base, { ...run, state: isStopped(run) ? RunState.idle : RunState.paused })
  storage.grow(RUN_PARTS.cadence, toRaw(stepFrequencies))
  if (!trackChanged) return
  storage.grow(RUN_PARTS.track, session.polylinePoints)
  storage.set(RUN_PARTS.route, session.routerlinePoints)
  storage.set(RUN_PARTS.markers, session.markerPoints)
  storage.set(RUN_PARTS.samples, session.antiSpamInfo)
}

/** Another run may have begun since this one was sent. */
export function clearSavedRun({ startTime }: Pick<RunProgress, 'startTime'>): void {
  if (savedRun()?.startTime === startTime)
    for (const key of Object.values(RUN_PARTS)) storage.remove(key)
}

/** The saved run; no distance is counted between its last point and the next one. */
export function restoreRun(): RunSession | undefined {
  const run = savedRun()
  if (!run) return undefined
  const track = storage.get<RunSession['polylinePoints']>(RUN_PARTS.track) ?? []
  if (track.length > 1 && !isStopped(run)) track.at(-1)!.state = RunState.paused
  return {
    run: { ...run, stepFrequencies: storage.get(RUN_PARTS.cadence) ?? run.stepFrequencies ?? [] },
    polylinePoints: track,
    routerlinePoints: storage.get(RUN_PARTS.route) ?? [],
    markerPoints: storage.get(RUN_PARTS.markers) ?? [],
    antiSpamInfo: storage.get(RUN_PARTS.samples) ?? {},
  }
}

/** Stored runs that the phone could not read until another one had begun wait for their runners, too. */
storage.onLate((replaced) => {
  storage.set(OTHERS, { ...(replaced.get(OTHERS) as object), ...waitingWith(replaced) })
})
