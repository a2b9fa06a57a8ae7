import { watch } from 'vue'
import { placings } from '@/common/memberPoint'
import type { FirstLoad } from './firstLoad'
import type { PagedList } from './PagedList'
import { readAgain } from './refresh'

// oxlint-disable-next-line typescript/no-explicit-any -- whatever has a distance
type Shown = FirstLoad<any> | PagedList<any>

const hasBegun = (shown: Shown) =>
  shown.loading || ('items' in shown ? shown.page > 0 : shown.content !== undefined)

/**
 * For what tells distances: it is read again when the phone's place becomes known.
 *
 *     data() { return { venues: fromHere(pagedList<Venue>((page) => this.readVenues(page))) } },
 */
export function fromHere<One extends Shown>(shown: One): One {
  watch(placings, () => {
    if (hasBegun(shown)) void readAgain(shown)
  })
  return shown
}
