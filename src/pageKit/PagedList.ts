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

/** What was read, from the first page on. */
interface Pages<Row> {
  items: Row[]
  /** The last page that counts. */
  page: number
  finished: boolean
  /** The rows of the page that came last, as text: a back end that repeats them has no more. */
  text: string
  isEmpty: boolean
  /** How many rows a page has. */
  size: number
}

const nothing: Pages<never> = {
  items: [],
  page: 0,
  finished: false,
  text: '',
  isEmpty: true,
  size: 1,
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
  /** Unlike `loading`, which list controls set by themselves. */
  let waiting = false
  let latest: Pages<Row> = nothing
  /** Rows that the back end has lost since the last page was read. */
  let removed = 0
  /** The pages up to this one were asked for again and did not come: the rows are old. */
  let missed = 0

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
    renew: () => ask(Math.max(1, list.page)),
    restart() {
      Object.assign(list, { items: [], page: 0, finished: false })
      return ask(1)
    },
    async more() {
      if (waiting || !list.page) return
      if (missed) await ask(missed)
      else if (!list.finished) await ask()
    },
    remove(isGone: (row: Row) => boolean) {
      const left = list.items.filter((row) => !isGone(row))
      removed += list.items.length - left.length
      list.items = left
      fillScreen()
    },
    outlive() {
      removed++
    },
  }) as PagedList<Row>

  /** Reads all pages up to one anew, whose rows then change places with the old ones at once; else the next page. */
  async function ask(last?: number): Promise<void> {
    const isLatest = reading.begin()
    waiting = true
    const failureOf = watchReading()
    Object.assign(list, { loading: true, ...noFailure })
    try {
      const pages = await (last ? readAnew(last, isLatest) : readOn(isLatest))
      if (!pages) return
      latest = pages
      missed = 0
      const { items, page, finished } = pages
      Object.assign(list, { items, page, finished })
      if (!pages.isEmpty) fillScreen()
    } catch (reason) {
      const failure = failureOf(reason)
      if (!isLatest()) return
      Object.assign(list, failure)
      if (last) missed = Math.max(missed, last)
    } finally {
      if (isLatest()) list.loading = waiting = false
    }
  }

  /** Undefined once something else was asked for. */
  async function readAnew(last: number, isLatest: () => boolean): Promise<Pages<Row> | undefined> {
    let pages: Pages<Row> = nothing
    do {
      const lost = removed
      const next = pages.page + 1
      const answer = await read(next)
      if (!isLatest()) return undefined
      removed -= lost
      pages = withPage(pages, next, answer, lost > 0)
    } while (pages.page < last && !pages.isEmpty && !pages.finished)
    return pages
  }

  /** As `readAnew`. What has moved up in the place of lost rows lies on a page that was read before. */
  async function readOn(isLatest: () => boolean): Promise<Pages<Row> | undefined> {
    const lost = removed
    const next = Math.max(1, list.page + 1 - Math.ceil(lost / latest.size))
    const answer = await read(next)
    if (!isLatest()) return undefined
    // Nobody knows whether this page was counted with the rows that were lost meanwhile.
    if (removed > lost) return readOn(isLatest)
    removed = 0
    const { items, page } = list
    return withPage({ ...latest, items, page }, next, answer, lost > 0)
  }

  /**
   * Puts a page behind those before it. After a removal, and behind newer rows, it brings some that are there. After
   * a removal it may be the same page again, which does not end the list.
   */
  function withPage(
    pages: Pages<Row>,
    number: number,
    answer: unknown,
    isMoved: boolean,
  ): Pages<Row> {
    const rows = rowsOf(answer)
    const text = JSON.stringify(rows)
    const isEmpty = !rows.length
    const isRepeated = number > 1 && !isEmpty && !isMoved && text === pages.text
    const known = new Set(isMoved || growsAhead ? pages.items.map(keyOf) : [])
    const added = rows.filter((row) => shows(row) && !(known.size && known.has(keyOf(row))))
    return {
      items: isRepeated ? pages.items : [...pages.items, ...added],
      page: number > 1 && isEmpty && grows ? pages.page : number,
      finished: isRepeated || isLast(rows, answer),
      text,
      isEmpty,
      size: number > 1 ? pages.size : rows.length || 1,
    }
  }

  return list
}
