import { reactive } from 'vue'
import { listOf } from '@/common/answers'
import { fillScreen } from '@/runtime/bottomWatch'
import { latestOnly } from '@/runtime/latestOnly'
import { noFailure, type ReadingFailure, watchReading } from './readingFailure'

/** A list that is read page by page. */
export interface PagedList<Row> extends ReadingFailure {
  items: Row[]
  /** The last page that was answered; 0 before the first. */
  page: number
  loading: boolean
  /** There are no further pages. */
  finished: boolean
  /** The last page asked for did not come; `more` asks for it again, a refresh too. */
  readonly failed: boolean
  /** Everything was answered and there is nothing to show. */
  readonly empty: boolean
  /** Reads page 1 again; the rows stay until it comes. */
  reload(): Promise<void>
  /** Reads all pages again that are there; the rows stay until they have come, so nobody loses their place. */
  renew(): Promise<void>
  /** Starts anew for another tab, filter or city: what was asked before no longer counts. */
  restart(): Promise<void>
  /** Reads on, once the list has begun. */
  more(): Promise<void>
  /** Takes away rows that the back end no longer has; those that move up in their place come with `more`. */
  remove(isGone: (row: Row) => boolean): void
  /** The back end no longer has a row here that stays on screen; those behind it move up with `more`. */
  outlive(): void
}

// oxlint-disable typescript/no-explicit-any -- each list knows its answers

interface PagedListOptions<Row> {
  /** Finds the rows in an answer. */
  rowsOf?(answer: any): Row[]
  /** Leaves out rows; where a page holds no others, the next one is asked for. */
  shows?(row: Row): boolean
  /** Whether a page is the last one; an empty one is, unless the list says otherwise. */
  isLast?(rows: Row[], answer: any): boolean
  /** The end may grow while the list is open: an empty page is asked for again. */
  grows?: boolean
  /** Newer rows come in front while the list is open: one that has moved to the next page is there once. */
  growsAhead?: boolean
  /**
   * Tells rows apart where some can be removed or move; by their `id`, or without one by all that they hold,
   * unless the list says otherwise.
   */
  keyOf?(row: Row): unknown
}

/**
 * Makes a paged list for the `data` of a page. Reading never rejects: the list says that it failed.
 *
 *     data() { return { venues: pagedList<Venue>((page) => this.$R.read(address, { page })) } },
 *     load() { void this.venues.reload() },
 */
export function pagedList<Row = any>(
  read: (page: number) => Promise<any>,
  {
    rowsOf = listOf,
    shows = () => true,
    grows = false,
    growsAhead = false,
    isLast = (rows) => !rows.length && !grows,
    keyOf = (row) => (row as { id?: unknown }).id ?? JSON.stringify(row),
  }: PagedListOptions<Row> = {},
): PagedList<Row> {
  const reading = latestOnly()
  /** The rows of the page before: a back end that repeats them has no more. */
  let before = ''
  /** Rows that the back end has lost since the last page was read. */
  let removed = 0
  /** How many rows a page has. */
  let size = 1

  const list = reactive({
    items: [],
    page: 0,
    loading: false,
    finished: false,
    ...noFailure,
    get failed(): boolean {
      return Boolean(list.failure)
    },
    get empty(): boolean {
      return list.page > 0 && !list.items.length && !list.loading && !list.failed
    },
    reload: () => ask(1),
    renew: () => ask(1, list.page),
    restart() {
      Object.assign(list, { items: [], page: 0, finished: false })
      return ask(1)
    },
    async more() {
      if (waiting || !list.page) return
      if (missed) await ask(1, missed)
      else if (!list.finished) await readOn()
    },
    remove(isGone: (row: Row) => boolean) {
      const left = list.items.filter((row) => !isGone(row))
      lose(list.items.length - left.length)
      list.items = left
      fillScreen()
    },
    outlive: () => lose(1),
  }) as PagedList<Row>

  /** The pages up to this one were asked for again and did not come: the rows are old. */
  let missed = 0

  /** Unlike `loading`, which list controls set by themselves. */
  let waiting = false

  function lose(rows: number) {
    removed += rows
    if (removed) before = ''
  }

  /** What has moved up in the place of lost rows lies on a page that was read before. */
  function readOn(): Promise<void> {
    const next = Math.max(1, list.page + 1 - Math.ceil(removed / size))
    return ask(next, next, true)
  }

  /**
   * Asks for a page, or for all from the first one to another: their rows change places with the old ones at once,
   * or come behind them when the list goes on.
   */
  async function ask(page: number, last = page, isFurther = false): Promise<void> {
    const isLatest = reading.begin()
    waiting = true
    const failureOf = watchReading()
    Object.assign(list, { loading: true, ...noFailure })
    try {
      let [items, reached]: [Row[], number] = [[], 0]
      for (let next = page, goesOn = true; goesOn; next++) {
        const removedBefore = removed
        const answer = await read(next)
        if (!isLatest()) return
        // Nobody knows whether this page was counted with the rows that were lost meanwhile.
        if (isFurther && removed > removedBefore) return await readOn()
        if (next === page && isFurther) [items, reached] = [list.items, list.page]
        const rows = rowsOf(answer)
        // After a removal, and behind newer rows, a page brings some that are there already.
        const known = new Set(removedBefore || growsAhead ? items.map(keyOf) : [])
        removed -= removedBefore
        if (next === 1) size = rows.length || 1
        const text = JSON.stringify(rows)
        const isRepeated = next > 1 && rows.length > 0 && text === before
        before = text
        if (next === 1 || rows.length || !grows) reached = next
        const shown = rows.filter((row) => shows(row) && !(known.size && known.has(keyOf(row))))
        if (!isRepeated) items = [...items, ...shown]
        const finished = isRepeated || isLast(rows, answer)
        goesOn = next < last && rows.length > 0 && !finished
        if (goesOn) continue
        Object.assign(list, { items, page: reached, finished })
        if (rows.length) fillScreen()
      }
      missed = 0
    } catch (reason) {
      const failure = failureOf(reason)
      if (!isLatest()) return
      Object.assign(list, failure)
      if (!isFurther) missed = Math.max(missed, last, 1)
    } finally {
      if (isLatest()) list.loading = waiting = false
    }
  }

  return list
}
