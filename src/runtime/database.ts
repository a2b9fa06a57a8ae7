export interface Database<Value = string> {
  entries(): Promise<[string, Value][]>
  /** Stores each value under its key; an absent value removes the key. */
  write(changes: readonly (readonly [string, Value | undefined])[]): Promise<void>
}

const nothing: Database<never> = { entries: async () => [], write: async () => {} }

/** A database that does not answer must not keep the app from starting. */
const PATIENCE = 3000

/** A table of the browser's database; where there is none, it stays empty. */
export async function openDatabase<Value = string>(name: string): Promise<Database<Value>> {
  if (!globalThis.indexedDB) return nothing as Database<Value>
  const opening = indexedDB.open(`lanling-${name}`, 1)
  opening.onupgradeneeded = () => opening.result.createObjectStore('values')
  try {
    const database = await answer(opening)
    return {
      async entries() {
        const table = database.transaction('values').objectStore('values')
        const [keys, values] = await Promise.all([
          answer(table.getAllKeys()),
          answer(table.getAll()),
        ])
        return keys.map((key, index) => [String(key), values[index]])
      },
      write(changes) {
        const transaction = database.transaction('values', 'readwrite')
        const table = transaction.objectStore('values')
        for (const [key, value] of changes) {
          if (value === undefined) table.delete(key)
          else table.put(value, key)
        }
        return new Promise((resolve, reject) => {
          transaction.oncomplete = () => resolve()
          transaction.onabort = () => reject(transaction.error)
        })
      },
    }
  } catch (error) {
    console.error('The browser keeps no data here', error)
    return nothing as Database<Value>
  }
}

function answer<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    const late = setTimeout(() => reject(new Error('The database does not answer')), PATIENCE)
    request.onsuccess = () => {
      clearTimeout(late)
      resolve(request.result)
    }
    request.onerror = () => {
      clearTimeout(late)
      reject(request.error)
    }
  })
}
