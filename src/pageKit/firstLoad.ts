import { reactive } from 'vue'
import { latestOnly } from '@/runtime/latestOnly'
import { noFailure, type ReadingFailure, watchReading } from './readingFailure'

/** What a page is about, from the first request until it is there. */
export interface FirstLoad<Content> extends ReadingFailure {
  /** Undefined until an answer brought it. */
  content?: Content
  loading: boolean
  /** The back end answered, and there is nothing. */
  readonly missing: boolean
  /** Reads again; what is there stays until the answer comes. */
  reload(): Promise<void>
  /** Starts anew for another day, tab or city: nothing of the former one stays, nor does its answer count. */
  restart(): Promise<void>
}

/**
 * Makes a first load for the `data` of a page; `PageContent` shows it. Reading never rejects. The latest
 * reading counts, and a fault in the page's own code reaches the console.
 *
 *     data() { return { venue: firstLoad<Venue>(() => this.readVenue()) } },
 *     load() { void this.venue.reload() },
 *     methods: { async readVenue() { return recordOf<Venue>(await this.$api.get(address, { id })) } }
 */
export function firstLoad<Content>(
  read: () => Promise<Content | null | undefined>,
): FirstLoad<Content> {
  const reading = latestOnly()

  const load = reactive({
    answered: false,
    content: undefined,
    loading: false,
    ...noFailure,
    get missing(): boolean {
      return load.answered && !load.loading && !load.failure && load.content === undefined
    },
    reload,
    restart() {
      load.content = undefined
      return reload()
    },
  }) as FirstLoad<Content> & { answered: boolean }

  async function reload(): Promise<void> {
    const isLatest = reading.begin()
    const failureOf = watchReading()
    Object.assign(load, { loading: true, ...noFailure })
    try {
      const content = await read()
      if (!isLatest()) return
      load.answered = true
      load.content = content ?? undefined
    } catch (reason) {
      const failure = failureOf(reason)
      if (isLatest()) Object.assign(load, failure)
    } finally {
      if (isLatest()) load.loading = false
    }
  }

  return load
}
