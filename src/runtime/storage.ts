import { openDatabase } from './database.ts'

/**
 * The app's key-value storage. It answers at once from memory and writes behind to the browser's
 * database. Values are kept as JSON text, so that nobody changes a stored record by accident.
 */
const values = new Map<string, string>()
const clearListeners = new Set<() => void>()
const database = await openDatabase('storage')

for (const [key, text] of await database.entries().catch(logged(() => []))) {
  if (isReadable(text)) values.set(key, text)
}

/** A value that was half written counts as absent. */
function isReadable(text: unknown): text is string {
  try {
    JSON.parse(text as string)
    return typeof text === 'string'
  } catch {
    return false
  }
}

function logged<T>(substitute: () => T) {
  return (error: unknown): T => {
    console.error('The storage could not be read', error)
    return substitute()
  }
}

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

  /** Writes what has changed at once; resolves when it is safe. */
  async written(): Promise<void> {
    hurry()
    await writing
  },

  /** For modules that keep a copy of stored values: called when the storage is cleared. */
  onClear(listener: () => void): void {
    clearListeners.add(listener)
  },
}

const changed = new Set<string>()
let writing: Promise<void> | undefined

/** Values gather for a moment, so that many changes are written at once. */
const GATHERING = 50
const LONGEST_PAUSE = 10_000

function writeBehind(key: string): void {
  changed.add(key)
  writing ??= writeChanges().finally(() => (writing = undefined))
}

/** Writes what has changed; what fails is written again, and so is what changes meanwhile. */
async function writeChanges(): Promise<void> {
  let pause = GATHERING
  while (changed.size) {
    await new Promise((resolve) => {
      const timer = setTimeout(resolve, pause)
      hurry = () => {
        clearTimeout(timer)
        resolve(undefined)
      }
    })
    const keys = [...changed]
    changed.clear()
    try {
      await database.write(keys.map((key) => [key, values.get(key)] as const))
      pause = GATHERING
    } catch (error) {
      console.error('The storage could not be written', error)
      for (const key of keys) changed.add(key)
      pause = Math.min(pause * 4, LONGEST_PAUSE)
    }
  }
}

/** Ends the pause before the next writing. */
let hurry = () => {}

// The phone may end an app that is out of sight.
globalThis.document?.addEventListener('visibilitychange', () => document.hidden && hurry())
