import { RUN_KEYS } from '@/domains/runs/savedRun'
import { storage } from '@/runtime/storage'

/** What belongs to the phone, runs that wait for their runner, and purchases that wait for their member. */
export const KEPT_AFTER_LOGOUT = [
  'sportList',
  'ZIR_Region',
  'login_pic_local',
  'loading_pic_local',
  'unseen_orders',
  ...RUN_KEYS,
]

/** Forgets everything stored but these values. */
export function forgetStored(keptKeys: readonly string[]): void {
  const kept = keptKeys.map((key) => [key, storage.get(key)] as const)
  storage.clear()
  for (const [key, value] of kept) if (value) storage.set(key, value)
}
