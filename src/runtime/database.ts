import { begin, databasesOfNewFrame, untilShown } from './iPhoneDatabase.ts'
import { inTime } from './inTime.ts'

/** What must be stored under these keys, so that something may be changed. */
export interface Condition<Value = string> {
  keys: readonly string[]
  isMet(stored: readonly (Value | undefined)[]): boolean
}

export interface Database<Value = string> {
  entries(): Promise<[string, Value][]>
  /**
   * Stores each value under its key; an absent value removes the key. Where the condition is not met, nothing
   * changes, and it resolves false.
   */
  write(
    changes: readonly (readonly [string, Value | undefined])[],
    condition?: Condition<Value>,
  ): Promise<boolean>
}

const nothing: Database<never> = { entries: async () => [], write: async () => true }

/** The start waits for what is stored, but not for a database that does not answer. */
const READING_TIME = 6000
/** Nobody waits for a writing; one that hangs is tried again on a new connection. */
const WRITING_TIME = 30_000

/** A table of the browser's database; where there is none, it stays empty. */
export function openDatabase<Value = string>(name: string): Database<Value> {
  if (!globalThis.indexedDB) return nothing as Database<Value>
  let connection: Promise<IDBDatabase> | undefined

  /** Phones drop a connection at will: after a failure the next use opens another one. */
  async function use<Result>(
    time: number,
    work: (database: IDBDatabase) => Promise<Result>,
  ): Promise<Result> {
    await untilShown()
    connection ??= connect(name)
    const begun = connection.then(async (database) => {
      // It may have been laid aside meanwhile.
      await untilShown()
      return work(database)
    })
    try {
      return await inTime(begun, time)
    } catch (error) {
      connection = undefined
      throw error
    }
  }

  return {
    entries: () =>
      use(READING_TIME, async (database) => {
        const table = begin(database).objectStore('values')
        const [keys, values] = await Promise.all([
          answer(table.getAllKeys()),
          answer(table.getAll()),
        ])
        return keys.map((key, index) => [String(key), values[index]])
      }),
    write: (changes, condition) =>
      use(WRITING_TIME, async (database) => {
        const transaction = begin(database, 'readwrite')
        const table = transaction.objectStore('values')
        if (condition) {
          const stored = await Promise.all(condition.keys.map((key) => answer(table.get(key))))
          if (!condition.isMet(stored)) return false
        }
        for (const [key, value] of changes) {
          if (value === undefined) table.delete(key)
          else table.put(value, key)
        }
        await new Promise<void>((resolve, reject) => {
          transaction.oncomplete = () => resolve()
          transaction.onabort = () => reject(transaction.error)
        })
        return true
      }),
  }
}

async function connect(name: string): Promise<IDBDatabase> {
  try {
    return await open(indexedDB, name)
  } catch {
    return open(databasesOfNewFrame(), name)
  }
}

function open(databases: IDBFactory, name: string): Promise<IDBDatabase> {
  const opening = databases.open(`lanling-${name}`, 1)
  opening.onupgradeneeded = () => opening.result.createObjectStore('values')
  return answer(opening)
}

function answer<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })
}
