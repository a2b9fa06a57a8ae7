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
/** Runs that wait for their runners, by the members' ids. */
export const OTHERS = 'runs_of_others'

type Parts = Record<string, unknown>

export const partsOf = (values: { get(key: string): unknown }): Parts =>
  Object.fromEntries(PARTS.map((key) => [key, values.get(key)]))

/** What is read of a run again and again; only older versions kept the long list of its cadence in it. */
type SavedRun = Omit<RunProgress, 'stepFrequencies'> & Partial<RunProgress>

/** What must outlast a logout: the run waits for its runner. */
export const RUN_KEYS = [...PARTS, OTHERS]

const savedRunner = () => storage.get<SavedRun>(RUN_PARTS.base)?.member_id

/** Lays the run of another member aside and brings back the member's own. */
export function changeRunner(): void {
  const { id } = storedUserInfo()
  if (!id || savedRunner() === id) return
  const others = storage.get<Record<number, Parts>>(OTHERS) ?? {}
  const former = savedRunner()
  if (former) others[former] = partsOf(storage)
  const own = others[id]
  delete others[id]
  if (!former && !own) return
  for (const key of PARTS) storage.set(key, own?.[key])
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
