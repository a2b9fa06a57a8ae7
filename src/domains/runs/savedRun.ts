import { storedUserInfo } from '@/common/userInfo'
import { storage } from '@/runtime/storage'
import type { RunProgress } from './progress'

/** Where the parts of a run are stored. */
export const RUN_PARTS = {
  base: 'run_base',
  track: 'run_polyline',
  route: 'run_routerline',
  markers: 'run_markers',
  samples: 'run_anti_spam',
  cadence: 'run_cadence',
}
const PARTS = Object.values(RUN_PARTS)
/** Runs that wait for their runners. */
export const OTHERS = 'runs_of_others'

type Parts = Record<string, unknown>
type Waiting = Record<string, Parts>

/** What is read of a run again and again; only older versions kept the long list of its cadence in it. */
type SavedRun = Omit<RunProgress, 'stepFrequencies'> & Partial<RunProgress>

/** What must outlast a logout: the run waits for its runner. */
export const RUN_KEYS = [...PARTS, OTHERS]

const runIn = (values: { get(key: string): unknown }) =>
  values.get(RUN_PARTS.base) as SavedRun | undefined

const savedRunner = () => runIn(storage)?.member_id

/** The runs that wait, with the one among these values as the last. A member may have several. */
export function waitingWith(values: { get(key: string): unknown }): Waiting {
  const others = storage.get<Waiting>(OTHERS) ?? {}
  const run = runIn(values)
  if (!run) return others
  const parts = PARTS.map((key) => [key, values.get(key)])
  return { ...others, [`${run.member_id}-${run.startTime}`]: Object.fromEntries(parts) as Parts }
}

/** Lays the run of another member aside and brings back the member's own. */
export function changeRunner(): void {
  const { id } = storedUserInfo()
  if (!id || savedRunner() === id) return
  const others = waitingWith(storage)
  // The run that was under way last may still go on.
  const own = Object.keys(others).findLast(
    (key) => (others[key]![RUN_PARTS.base] as SavedRun | undefined)?.member_id === id,
  )
  if (!savedRunner() && !own) return
  for (const key of PARTS) storage.set(key, own && others[own]![key])
  if (own) delete others[own]
  storage.set(OTHERS, others)
}

/** The member's run that is neither uploaded nor given up. */
export function savedRun(): SavedRun | undefined {
  changeRunner()
  const run = storage.get<SavedRun>(RUN_PARTS.base)
  return run?.startTime && run.member_id === storedUserInfo().id ? run : undefined
}

/** Whether a run comes before any other. Until somebody has logged in, it may be theirs. */
export const hasPendingRun = () => Boolean(storedUserInfo().id ? savedRun() : savedRunner())
