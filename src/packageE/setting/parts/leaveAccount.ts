import { im } from '@/common/im'
import { relaunch } from '@/runtime/pages'
import { storage } from '@/runtime/storage'
import { removeTabBadge } from '@/runtime/tabBadges'

const MESSAGE_TAB = 3

/** Ends the chat, forgets everything stored but these values, and starts again with nobody logged in. */
export async function leaveAccount(keptKeys: readonly string[] = []): Promise<void> {
  im.commit('logout')
  const kept = keptKeys.map((key) => [key, storage.get(key)] as const)
  storage.clear()
  for (const [key, value] of kept) if (value) storage.set(key, value)
  void storage.written()
  removeTabBadge(MESSAGE_TAB)
  await relaunch('/pages/user/index')
}
