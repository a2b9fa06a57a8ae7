import { showToast } from '@/runtime/prompts'
import type { FirstLoad } from './firstLoad'
import type { PagedList } from './PagedList'

/** Reads again all that is shown: a list as far as it was read, so that nobody loses their place in it. */
export const readAgain = <Shown>(shown: FirstLoad<Shown> | PagedList<Shown>): Promise<void> =>
  'items' in shown ? shown.renew() : shown.reload()

/**
 * Reads again what a page shows. Where that fails, what was there stays, and the user is told why; before
 * there is anything, `PageContent` and `ListState` say so in its place.
 */
export async function refresh<Shown>(shown: FirstLoad<Shown> | PagedList<Shown>): Promise<void> {
  await readAgain(shown)
  const isThere = 'items' in shown ? shown.items.length > 0 : shown.content !== undefined
  if (isThere && shown.failure) void showToast(shown.failure, 'none', 3000)
}
