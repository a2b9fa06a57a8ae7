/*
 * Keeps search words in the device's storage; every change stores the whole new list and returns
 * it, so callers need not read again.
 */
import { storage } from '@/runtime/storage'

const KEY = 'search_history_new'

/** What was searched for on this device, newest first. */
export const searchHistory = {
  read: (): string[] => storage.get(KEY) ?? [],

  add(keyword: string): string[] {
    // A Set keeps the first of equal words, so a repeated one moves to the front: adding 'a' to
    // ['b', 'a'] gives ['a', 'b'].
    return keep([...new Set([keyword, ...searchHistory.read()])])
  },

  remove: (keyword: string) => keep(searchHistory.read().filter((one) => one !== keyword)),

  clear: () => keep([]),
}

function keep(history: string[]): string[] {
  storage.set(KEY, history)
  return history
}
