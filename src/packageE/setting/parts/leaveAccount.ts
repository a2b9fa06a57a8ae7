import { isUnanswered } from '@/common/answers'
import { im } from '@/common/im'
import { withoutLoginDialog } from '@/common/request/loginDialog'
import { isStillLoggedIn } from '@/common/request/stillLoggedIn'
import { endWork } from '@/runtime/memberPages'
import { relaunch } from '@/runtime/pages'
import { storage } from '@/runtime/storage'
import { removeTabBadge } from '@/runtime/tabBadges'

const MESSAGE_TAB = 3

/**
 * Makes the request by which a member leaves. Where its answer is lost, the login tells whether the back end
 * has acted: another one would take a cancellation back.
 */
export function farewell(send: () => Promise<unknown>): () => Promise<void> {
  let isUnsettled = false
  return () =>
    withoutLoginDialog(async () => {
      try {
        await send()
      } catch (reason) {
        isUnsettled ||= isUnanswered(reason)
        if (!isUnsettled || (await isStillLoggedIn())) throw reason
      }
    })
}

/**
 * Ends a run and the chat, forgets everything stored but these values, and starts again with nobody logged
 * in. It waits a moment for the storage: who is seen to have left is not back after the app was ended.
 */
export async function leaveAccount(keptKeys: readonly string[] = []): Promise<void> {
  endWork()
  im.commit('logout')
  storage.clear(keptKeys)
  await storage.writtenSoon()
  removeTabBadge(MESSAGE_TAB)
  await relaunch('/pages/user/index')
}
