import { reactive } from 'vue'
import { listOf } from '@/common/answers'
import { fillScreen } from '@/runtime/bottomWatch'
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
  /** Tells rows apart where some can be removed; by their `id`, unless the list says otherwise. */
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
    isLast = (rows) => !rows.length && !grows,
    keyOf = (row) => (row as { id?: unknown }).id,
  }: PagedListOptions<Row> = {},
): PagedList<Row> {
  let latest = 0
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
    restart() {
      Object.assign(list, { items: [], page: 0, finished: false })
      return ask(1)
    },
    async more() {
      if (waiting || !list.page) return
      if (missesFirst) await ask(1)
      else if (!list.finished) await ask(nextPage())
    },
    remove(isGone: (row: Row) => boolean) {
      const left = list.items.filter((row) => !isGone(row))
      lose(list.items.length - left.length)
      list.items = left
      fillScreen()
    },
    outlive: () => lose(1),
  }) as PagedList<Row>

  /** Page 1 was asked for again and did not come: the rows are old. */
  let missesFirst = false

  /** Unlike `loading`, which list controls set by themselves. */
  let waiting = false

  function lose(rows: number) {
    removed += rows
    if (removed) before = ''
  }

  /** What has moved up in the place of lost rows lies on a page that was read before. */
  const nextPage = () => Math.max(1, list.page + 1 - Math.ceil(removed / size))

  async function ask(page: number): Promise<void> {
    const asked = ++latest
    waiting = true
    const failureOf = watchReading()
    const removedBefore = removed
    Object.assign(list, { loading: true, ...noFailure })
    try {
      const answer = await read(page)
      if (asked !== latest) return
      missesFirst = false
      const rows = rowsOf(answer)
      // A page that is read again after a removal brings rows that are there already.
      const known = new Set(removedBefore && page > 1 ? list.items.map(keyOf) : [])
      removed -= removedBefore
      if (page === 1) size = rows.length || 1
      const text = JSON.stringify(rows)
      const isRepeated = page > 1 && rows.length > 0 && text === before
      before = text
      if (page === 1 || rows.length || !grows) list.page = page
      list.finished = isRepeated || isLast(rows, answer)
      const shown = rows.filter((row) => shows(row) && !(known.size && known.has(keyOf(row))))
      if (page === 1) list.items = shown
      else if (!isRepeated) list.items = [...list.items, ...shown]
      if (rows.length) fillScreen()
    } catch (reason) {
      const failure = failureOf(reason)
      if (asked !== latest) return
      Object.assign(list, failure)
      missesFirst ||= page === 1
    } finally {
      if (asked === latest) list.loading = waiting = false
    }
  }

  return list
}
