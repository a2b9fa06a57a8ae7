import { toRaw } from 'vue'
import { storedUserInfo } from '@/common/userInfo'
import { inTime } from '@/runtime/inTime'
import { storage } from '@/runtime/storage'
import { type RunProgress, type RunSession, RunState } from './progress'

const BASE = 'run_base'
const TRACK = 'run_polyline'
const ROUTE = 'run_routerline'
const MARKERS = 'run_markers'
const SAMPLES = 'run_anti_spam'
const CADENCE = 'run_cadence'
const PARTS = [BASE, TRACK, ROUTE, MARKERS, SAMPLES, CADENCE]
/** Runs of members who used this phone before, by their ids. */
const OTHERS = 'runs_of_others'

/** So long a runner waits for a phone that does not answer. */
const PATIENCE = 1000

type Parts = Record<string, unknown>

/** What is read of a run again and again; only older versions kept the long list of its cadence in it. */
type SavedRun = Omit<RunProgress, 'stepFrequencies'> & Partial<RunProgress>

/** What must outlast a logout: the run waits for its runner. */
export const RUN_KEYS = [...PARTS, OTHERS]

const savedRunner = () => storage.get<SavedRun>(BASE)?.member_id

/** Lays the run of another member aside and brings back the member's own. */
function changeRunner(): void {
  const { id } = storedUserInfo()
  if (!id || savedRunner() === id) return
  const others = storage.get<Record<number, Parts>>(OTHERS) ?? {}
  const former = savedRunner()
  if (former) others[former] = Object.fromEntries(PARTS.map((key) => [key, storage.get(key)]))
  const own = others[id]
  delete others[id]
  if (!former && !own) return
  for (const key of PARTS) storage.set(key, own?.[key])
  storage.set(OTHERS, others)
}

/** The member's run that is neither uploaded nor given up. */
export function savedRun(): SavedRun | undefined {
  changeRunner()
  const run = storage.get<SavedRun>(BASE)
  return run?.startTime && run.member_id === storedUserInfo().id ? run : undefined
}

/** Reads the run anew that is known here: another tab of the browser may have uploaded it, or given it up. */
export async function refreshRun(): Promise<void> {
  if (savedRun()) await inTime(storage.refresh(...RUN_KEYS), PATIENCE).catch(() => {})
}

/** Whether a run comes before any other. Until somebody has logged in, it may be theirs. */
export const hasPendingRun = () => Boolean(storedUserInfo().id ? savedRun() : savedRunner())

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
  storage.set(BASE, { ...run, state: isStopped(run) ? RunState.idle : RunState.paused })
  storage.grow(CADENCE, toRaw(stepFrequencies))
  if (!trackChanged) return
  storage.grow(TRACK, session.polylinePoints)
  storage.set(ROUTE, session.routerlinePoints)
  storage.set(MARKERS, session.markerPoints)
  storage.set(SAMPLES, session.antiSpamInfo)
}

/** Another run may have begun since this one was sent. */
export function clearSavedRun({ startTime }: Pick<RunProgress, 'startTime'>): void {
  if (savedRun()?.startTime === startTime) for (const key of PARTS) storage.remove(key)
}

/** The saved run; no distance is counted between its last point and the next one. */
export function restoreRun(): RunSession | undefined {
  const run = savedRun()
  if (!run) return undefined
  const track = storage.get<RunSession['polylinePoints']>(TRACK) ?? []
  if (track.length > 1 && !isStopped(run)) track.at(-1)!.state = RunState.paused
  return {
    run: { ...run, stepFrequencies: storage.get(CADENCE) ?? run.stepFrequencies ?? [] },
    polylinePoints: track,
    routerlinePoints: storage.get(ROUTE) ?? [],
    markerPoints: storage.get(MARKERS) ?? [],
    antiSpamInfo: storage.get(SAMPLES) ?? {},
  }
}
