import { openDatabase, type Database } from './database.ts'

/**
 * The app's key-value storage. It answers at once from memory and writes behind to the browser's
 * database. Values are kept as JSON text, so that nobody changes a stored record by accident.
 */
const values = new Map<string, string>()
const clearListeners = new Set<() => void>()
const database = await openDatabase('storage')

for (const [key, text] of await database.entries()) values.set(key, text)

export const storage = {
  /** The stored value, or undefined. */
  // oxlint-disable-next-line typescript/no-explicit-any -- callers name the type they stored
  get<T = any>(key: string): T | undefined {
    const text = values.get(key)
    return text === undefined ? undefined : (JSON.parse(text) as T)
  },

  set(key: string, value: unknown): void {
    const text = JSON.stringify(value)
    if (text === undefined) return storage.remove(key)
    values.set(key, text)
    writeBehind(key)
  },

  has: (key: string) => values.has(key),

  keys: () => [...values.keys()],

  remove(key: string): void {
    if (values.delete(key)) writeBehind(key)
  },

  /** Forgets everything, in memory copies elsewhere too. */
  clear(): void {
    for (const key of storage.keys()) storage.remove(key)
    for (const listener of clearListeners) listener()
  },

  /** For modules that keep a copy of stored values: called when the storage is cleared. */
  onClear(listener: () => void): void {
    clearListeners.add(listener)
  },
}

const changed = new Set<string>()
let writing = false

function writeBehind(key: string): void {
  changed.add(key)
  if (!writing) void writeChanges(database)
}

/** Writes what has changed; what changes meanwhile goes with the next round. */
async function writeChanges(target: Database): Promise<void> {
  writing = true
  while (changed.size) {
    await new Promise((resolve) => setTimeout(resolve, 50))
    const changes = [...changed].map((key) => [key, values.get(key)] as const)
    changed.clear()
    try {
      await target.write(changes)
    } catch (error) {
      console.error('The storage could not be written', error)
    }
  }
  writing = false
}
